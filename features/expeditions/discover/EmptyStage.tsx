/*
 * Fills the space of the game cards with a paper panel whose minimum height comes from the layout,
 * so the page keeps its shape whatever the panel holds. StageNotice puts a notice with a brass
 * plate inside it.
 */
import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { EmptyState, type EmptyStateProps } from "@/ui/EmptyState"
import { BrassPlate } from "@/ui/panels/BrassPlate"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { useExpeditionLayout } from "../parts/useExpeditionLayout"

/** Holds the place of the cards, equally high while the list is read, has failed or is empty. */
export function EmptyStage({ children }: { children: ReactNode }) {
  const minHeight = useExpeditionLayout().emptyStateMinHeight
  return (
    <PaperPanel textureOpacity={0.1}>
      <View testID="expedition-index-empty-stage" style={[styles.stage, { minHeight }]}>
        {children}
      </View>
    </PaperPanel>
  )
}

/**
 * The plate is taken out and the rest goes to EmptyState last, so a picture among the props would
 * replace the plate.
 */
export function StageNotice({ plate, ...notice }: EmptyStateProps & { plate: string }) {
  return (
    <EmptyStage>
      <EmptyState bare picture={<BrassPlate style={styles.plate}>{plate}</BrassPlate>} {...notice} />
    </EmptyStage>
  )
}

const styles = StyleSheet.create({ stage: { justifyContent: "center" }, plate: { alignSelf: "center" } })
