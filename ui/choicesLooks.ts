/*
 * Holds the looks a row of choices can take, as ready style sheets under one name each. Every look
 * fills the same five slots, so the component that draws the choices can switch looks without
 * other changes.
 */
import { StyleSheet, type TextStyle, type ViewStyle } from "react-native"
import { FONT } from "./fonts"
import { MARITIME } from "./palette"

/**
 * The first three slots style boxes and the last two style text, so a look can't put a font on a
 * box.
 */
export type ChoicesLook = Record<"bar" | "option" | "chosen", ViewStyle> &
  Record<"text" | "chosenText", TextStyle>

/**
 * Spread first wherever it is used, so later keys win: an option in boxes keeps the border but
 * swaps the paper background for the surface colour.
 */
const FRAMED = { borderWidth: 1, borderColor: MARITIME.line, backgroundColor: MARITIME.paper }

/**
 * The chosen slots hold only what differs from option and text, and rely on being laid over them.
 * Where choosing shows a coloured edge, in underlined, segments and tabs, the plain option already
 * has a transparent border of the same width; without it the content would shift when chosen. In
 * segments the 3 of top padding balances the 3 of bottom border. The tabs look colours two edges
 * by name, which outranks the option's general borderColor.
 */
export const CHOICES_LOOKS = {
  boxes: StyleSheet.create({
    bar: { flexWrap: "wrap", gap: 8 },
    option: {
      ...FRAMED,
      flexGrow: 1,
      paddingHorizontal: 10,
      paddingVertical: 6,
      borderRadius: 6,
      backgroundColor: MARITIME.surface,
    },
    chosen: { borderColor: MARITIME.ink, backgroundColor: MARITIME.ink },
    text: { color: MARITIME.ink, fontSize: 13, lineHeight: 18 },
    chosenText: { color: MARITIME.onDark, fontWeight: "700" },
  }),
  pills: StyleSheet.create({
    bar: { ...FRAMED, gap: 4, padding: 4, borderRadius: 10 },
    option: { flex: 1, minHeight: 42, borderRadius: 7 },
    chosen: { backgroundColor: MARITIME.ink },
    text: { color: MARITIME.dim, fontSize: 15, fontWeight: "600" },
    chosenText: { color: MARITIME.onDark },
  }),
  underlined: StyleSheet.create({
    bar: { gap: 22 },
    option: { borderBottomWidth: 2, borderColor: "transparent", outlineOffset: 2 },
    chosen: { borderColor: MARITIME.red },
    text: { color: MARITIME.dim, fontSize: 14 },
    chosenText: { color: MARITIME.ink, fontWeight: "700" },
  }),
  segments: StyleSheet.create({
    bar: { ...FRAMED, borderRadius: 6, overflow: "hidden" },
    option: { flex: 1, minHeight: 44, paddingTop: 3, borderBottomWidth: 3, borderColor: "transparent" },
    chosen: { borderColor: MARITIME.ink, backgroundColor: MARITIME.notice },
    text: { color: MARITIME.dim, fontFamily: FONT.serif, fontSize: 15 },
    chosenText: { color: MARITIME.ink, fontWeight: "900" },
  }),
  tabs: StyleSheet.create({
    bar: { ...FRAMED, borderRadius: 6, overflow: "hidden" },
    option: { flex: 1, minHeight: 46, borderBottomWidth: 3, borderLeftWidth: 3, borderColor: "transparent" },
    chosen: {
      borderBottomColor: MARITIME.brass,
      borderLeftColor: MARITIME.brassDeep,
      backgroundColor: MARITIME.paperSoft,
    },
    text: { color: MARITIME.dim, fontFamily: FONT.serif, fontSize: 13, fontWeight: "600" },
    chosenText: { color: MARITIME.ink, fontWeight: "800" },
  }),
}
