/*
 * Draws a button with a fixed label, outlined in the caller's accent; look and label follow the
 * spread props, so passed props can't replace them.
 */
import { Button, type ButtonProps } from "@/ui/Button"
import { useOwnTexts } from "@/ui/texts/locale"
import { outlinedIn } from "./look"

const TEXTS = { label: ["找人一起去 →", "Find someone to join →"] } as const

type FindCompanyButtonProps = Pick<ButtonProps, "onPress" | "style" | "tabIndex"> & { accent: string }

export function FindCompanyButton({ accent, ...props }: FindCompanyButtonProps) {
  return <Button {...props} look={outlinedIn(accent)} label={useOwnTexts(TEXTS).label} />
}
