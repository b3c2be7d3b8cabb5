import { Button, type ButtonLook, type ButtonProps } from "@/ui/Button"
import { FONT } from "@/ui/fonts"
import { withAlpha } from "@/ui/palette"
import { ARC, CARD, GOLD, INK, RED_INK, ZUR_BLUE } from "./palette"

const pill = (backgroundColor: string, borderColor: string, color: string): ButtonLook => ({
  box: { backgroundColor, borderColor, borderRadius: 999 },
  text: { color, fontFamily: FONT.serif, fontSize: 13 },
  pressed: { opacity: 0.78 },
})

const FROSTED = withAlpha("#FFFFFF", 0.6)

/** Its label goes on telling how things stand once it can no longer be pressed, so it doesn't pale. */
const telling = (look: ButtonLook): ButtonLook => ({ ...look, disabled: {} })

const TONES = {
  gold: telling(pill(ARC.gold, GOLD, INK)),
  agreed: telling(pill(ARC.blue, ZUR_BLUE, ZUR_BLUE)),
  solid: pill(ZUR_BLUE, ZUR_BLUE, CARD),
  outline: pill(FROSTED, ZUR_BLUE, ZUR_BLUE),
  danger: pill(FROSTED, RED_INK, RED_INK),
  text: pill("transparent", "transparent", ZUR_BLUE),
  dangerText: pill("transparent", "transparent", RED_INK),
}

export type GalaPillButtonProps = Omit<ButtonProps, "look"> & { tone?: keyof typeof TONES }

/** The round-ended button of the sections in which guests reach one another. */
export function GalaPillButton({ tone = "outline", ...props }: GalaPillButtonProps) {
  return <Button {...props} look={TONES[tone]} />
}
