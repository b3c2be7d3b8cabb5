import { withAlpha } from "@/ui/palette"
import { galaAccentInk } from "../../look/galaAccentInk"
import { CARD, INK, ZUR_BLUE } from "../../look/palette"
import { classColorOf, classKeyOf, type GalaClassKey, type OfClass } from "../../records/classes"

const BLACK = "#000000"
const INK_ON_ACCENT: Record<GalaClassKey, string> = {
  c1: BLACK,
  c2: CARD,
  c3: BLACK,
  c4: INK,
  c5: INK,
  cg: BLACK,
  cs: CARD,
}

/** A card's colours, all from its guest's class. */
export function cardColors(guest: OfClass) {
  const key = classKeyOf(guest)
  const accent = classColorOf(guest) ?? ZUR_BLUE
  return {
    accent,
    onAccent: key ? INK_ON_ACCENT[key] : CARD,
    ink: galaAccentInk(accent),
    tint: withAlpha(accent, 0.085),
    border: withAlpha(accent, 0.34),
  }
}
