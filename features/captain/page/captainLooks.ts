import { StyleSheet } from "react-native"
import { FONT } from "@/ui/fonts"
import { MARITIME } from "@/ui/palette"

/** What the blocks of the captain's page share. */
export const captainLooks = StyleSheet.create({
  /** Cards stand side by side as far as they fit, and shrink only when alone on a line. */
  cards: { flexDirection: "row", flexWrap: "wrap", gap: 14 },
  card: { flexGrow: 1, flexShrink: 1 },
  between: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", gap: 12 },
  bar: { width: 34, height: 3, borderRadius: 2 },
  eyebrow: { fontSize: 9, lineHeight: 14 },
  cardTitle: { fontSize: 21, lineHeight: 30 },
  cardBody: { fontFamily: FONT.serif, lineHeight: 24 },
  slot: {
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1,
    borderColor: MARITIME.frame,
    borderRadius: 7,
    backgroundColor: MARITIME.background,
  },
})
