/*
 * Fills a dark gold panel with a row holding a brass plate and an optional button, then the page's
 * title as its level 1 heading, then one dimmed line.
 */
import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { Text } from "../Text"
import { BrassPlate } from "./BrassPlate"
import { DarkGoldPanel } from "./DarkGoldPanel"

type ListHeroProps = { plate: string; title: string; line: string; refreshButton?: ReactNode }

/** The dark head of a page that lists something. */
export function ListHero({ plate, title, line, refreshButton }: ListHeroProps) {
  return (
    <DarkGoldPanel contentStyle={styles.panel}>
      <View style={styles.top}>
        <BrassPlate style={styles.plate}>{plate}</BrassPlate>
        {refreshButton}
      </View>
      <Text role="heading" aria-level={1} variant="title" tone="onDark" style={styles.title}>
        {title}
      </Text>
      <Text variant="small" tone="onDarkDim">
        {line}
      </Text>
    </DarkGoldPanel>
  )
}

/**
 * The plate may shrink, so a long one gives way to the button beside it. Its alignSelf replaces
 * the plate's own flex-start, which would hold it at the top of the row.
 */
const styles = StyleSheet.create({
  panel: { gap: 8, paddingHorizontal: 20, paddingTop: 22, paddingBottom: 20 },
  top: { flexDirection: "row", alignItems: "center", gap: 8 },
  plate: { flexShrink: 1, alignSelf: "center" },
  title: { marginTop: 2, fontSize: 24, lineHeight: 34 },
})
