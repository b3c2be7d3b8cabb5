import type { ButtonLook } from "@/ui/Button"
import { FONT } from "@/ui/fonts"
import { MARITIME } from "@/ui/palette"

const MONO = { fontFamily: FONT.mono, fontSize: 12 }

/** An event looks like a printed bill: black, with signal yellow. */
export const EVENT_BUTTONS = {
  interested: {
    box: { paddingHorizontal: 20, borderColor: MARITIME.nearBlack, backgroundColor: MARITIME.nearBlack },
    text: { ...MONO, color: MARITIME.signal },
  },
  later: {
    box: { borderColor: MARITIME.nearBlack },
    text: { ...MONO, fontWeight: "400", color: MARITIME.nearBlack },
  },
} satisfies Record<string, ButtonLook>

/** The palette's reds are too dark to read on black in small letters. */
export const EVENT_NUMBER_RED = "#ff6b5e"
