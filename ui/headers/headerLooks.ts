import { StyleSheet } from "react-native"
import { FONT } from "../fonts"
import { MARITIME } from "../palette"

/** The type that all page headers share. */
export const HEADER_LOOKS = StyleSheet.create({
  chevron: { marginTop: -2, color: MARITIME.ink, fontSize: 24, lineHeight: 26 },
  title: { color: MARITIME.ink, fontFamily: FONT.serif, fontSize: 17, fontWeight: "900" },
  titleOfTwoLines: { fontSize: 15 },
  subtitle: { marginTop: 1, color: MARITIME.dim, fontFamily: FONT.mono, fontSize: 10 },
})
