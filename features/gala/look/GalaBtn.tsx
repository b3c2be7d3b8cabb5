import { Button, type ButtonLook, type ButtonProps } from "@/ui/Button"
import { FONT } from "@/ui/fonts"
import { CARD, INK, LINE, RED_INK, ZUR_BLUE } from "./palette"

const look = (backgroundColor: string, borderColor: string, color: string): ButtonLook => ({
  box: { backgroundColor, borderColor },
  text: { color, fontFamily: FONT.serif, fontSize: 13 },
})

const GREYED = "#c9bda6"

const TONES = {
  ghost: look("transparent", LINE, INK),
  solid: look(ZUR_BLUE, ZUR_BLUE, CARD),
  /** For what the host does before the whole hall. */
  now: { ...look(RED_INK, RED_INK, CARD), disabled: look(GREYED, GREYED, INK) },
}

type GalaBtnProps = Omit<ButtonProps, "look" | "description"> & {
  tone?: keyof typeof TONES
  /** For screen readers, in place of the label. */
  a11y?: string
}

/** The gala's button. */
export function GalaBtn({ tone = "ghost", a11y, ...props }: GalaBtnProps) {
  return <Button {...props} look={TONES[tone]} description={a11y} />
}
