import type { ViewStyle } from "react-native"
import { MARITIME } from "@/ui/palette"

/** The card around a `SheetContent` that stands in the middle of the screen at every width. */
export const SHEET_CARD: ViewStyle = {
  width: "100%",
  maxWidth: 360,
  maxHeight: "100%",
  borderRadius: 14,
  backgroundColor: MARITIME.paperSoft,
  overflow: "hidden",
}
