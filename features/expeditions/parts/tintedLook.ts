import type { ButtonLook } from "@/ui/Button"
import { withAlpha } from "@/ui/palette"

/** A button written in a colour, on a faint ground of the same. */
export const tintedLook = (color: string): ButtonLook => ({
  box: { borderColor: withAlpha(color, 0.5), backgroundColor: withAlpha(color, 0.07) },
  text: { color },
})
