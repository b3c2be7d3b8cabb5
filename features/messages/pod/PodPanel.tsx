/*
 * Frames its content as a flat sheet of paper, headed by a brass plate if one is given.
 */
import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { BrassPlate } from "@/ui/panels/BrassPlate"
import { PaperPanel } from "@/ui/panels/PaperPanel"

/**
 * `beside` sits in the plate's row, so it shows only together with a `plate` that isn't empty.
 */
type PodPanelProps = { plate?: string; beside?: ReactNode; children: ReactNode }

/** The frame of the panels above a pod's messages, with its name plate. */
export function PodPanel({ plate, beside, children }: PodPanelProps) {
  return (
    <PaperPanel texture={false} screws={false} style={styles.flat} contentStyle={styles.content}>
      {!!plate && (
        <View style={styles.head}>
          <View>
            <BrassPlate>{plate}</BrassPlate>
          </View>
          {beside}
        </View>
      )}
      {children}
    </PaperPanel>
  )
}

/**
 * `flat` takes the panel's shadow away: `elevation` counts on Android, `shadowOpacity` on iOS.
 */
const styles = StyleSheet.create({
  flat: { shadowOpacity: 0, elevation: 0 },
  content: { gap: 5, paddingHorizontal: 14, paddingVertical: 11 },
  head: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "space-between",
    gap: 6,
  },
})
