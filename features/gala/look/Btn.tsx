/*
 * Dresses the kit's `Button` in one of two ready-made looks, with serif lettering.
 */
import { Button, type ButtonLook, type ButtonProps } from "@/ui/Button"
import { FONT } from "@/ui/fonts"
import { CARD, INK, LINE, ZUR_BLUE } from "./palette"

const look = (backgroundColor: string, borderColor: string, color: string): ButtonLook => ({
  box: { backgroundColor, borderColor },
  text: { color, fontFamily: FONT.serif, fontSize: 13 },
})

const TONES = { ghost: look("transparent", LINE, INK), solid: look(ZUR_BLUE, ZUR_BLUE, CARD) }

/**
 * `look` and `description` are taken out, so a caller reaches them only through `tone` and `a11y`.
 */
type BtnProps = Omit<ButtonProps, "look" | "description"> & {
  tone?: keyof typeof TONES
  /** For screen readers, in place of the label. */
  a11y?: string
}

/** The gala's button. */
export function Btn({ tone = "ghost", a11y, ...props }: BtnProps) {
  return <Button {...props} look={TONES[tone]} description={a11y} />
}
