/*
 * Shared looks for this feature's detail views: a dark filled button, an outlined button whose
 * border and text both take the accent it is given, and a bordered box.
 */
import type { ButtonLook } from "@/ui/Button"
import { FONT } from "@/ui/fonts"
import { MARITIME } from "@/ui/palette"

export const BLACK_BUTTON: ButtonLook = {
  box: { backgroundColor: MARITIME.nearBlack, borderColor: MARITIME.nearBlack },
  text: { color: MARITIME.onDark },
}

export const outlinedIn = (accent: string): ButtonLook => ({
  box: { borderColor: accent, backgroundColor: MARITIME.veil },
  text: { color: accent, fontFamily: FONT.mono },
})

export const DETAIL_BOX = {
  borderWidth: 1,
  borderRadius: 8,
  borderColor: MARITIME.line,
  backgroundColor: MARITIME.notice,
}
