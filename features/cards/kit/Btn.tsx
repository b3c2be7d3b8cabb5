import { haptics } from "@/platform/haptics"
import { Button, type ButtonLook, type ButtonProps } from "@/ui/Button"
import { MARITIME } from "@/ui/palette"

type BtnProps = Omit<ButtonProps, "look" | "size"> & {
  /** What the card is for: the one button that can be felt. */
  primary?: boolean
  /** Stands on a dark card. */
  dark?: boolean
}

/** The button of a plain card. */
export function Btn({ onPress, primary, dark, ...props }: BtnProps) {
  const press = () => {
    if (primary) haptics.lightTap()
    onPress()
  }
  return <Button {...props} look={LOOKS[primary ? "primary" : dark ? "onDark" : "plain"]} onPress={press} />
}

const look = (backgroundColor: string, borderColor: string, color: string): ButtonLook => ({
  box: { paddingHorizontal: 8, backgroundColor, borderColor },
  text: { fontSize: 13, fontWeight: "600", color },
})

const LOOKS = {
  plain: look(MARITIME.surface, MARITIME.line, MARITIME.ink),
  onDark: look(MARITIME.surface, MARITIME.surface, MARITIME.ink),
  primary: look(MARITIME.ink, MARITIME.ink, MARITIME.onDark),
}
