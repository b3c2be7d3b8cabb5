import { Button, type ButtonLook, type ButtonProps } from "@/ui/Button"
import { MARITIME } from "@/ui/palette"

type SignInButtonProps = Pick<ButtonProps, "busy" | "disabled" | "label" | "onPress"> & {
  /** Until the terms are accepted it looks disabled, though a press still tells what is missing. */
  areTermsAccepted: boolean
}

const HELD_BACK: ButtonLook = {
  box: { backgroundColor: MARITIME.paperDeep, borderColor: MARITIME.line },
  text: { color: MARITIME.brassDeep },
}

export function SignInButton({ areTermsAccepted, ...button }: SignInButtonProps) {
  return (
    <Button {...button} size="large" look={areTermsAccepted || button.disabled ? "primary" : HELD_BACK} />
  )
}
