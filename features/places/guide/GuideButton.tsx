/*
 * Draws buttons in the accent that `useGuide` supplies. A look stays a name until render, when
 * `LOOKS` turns it and the accent into the style object that `Button` takes. `OutsideLink` goes
 * through `GuideButton` too, and swaps the press handler for one that opens its `url`.
 */
import { BUTTON_LOOKS, Button, type ButtonLook, type ButtonProps } from "@/ui/Button"
import { openOutside } from "@/ui/openOutside"
import { MARITIME, withAlpha } from "@/ui/palette"
import { useGuide } from "./useGuide"

const PILL = { borderRadius: 999, paddingHorizontal: 16 }

const LOOKS = {
  filled: (accent) => ({
    box: { ...PILL, backgroundColor: accent, borderColor: accent },
    text: { color: MARITIME.onDark },
    disabled: BUTTON_LOOKS.primary.disabled,
  }),
  outline: (accent) => ({ box: { ...PILL, borderColor: withAlpha(accent, 0.4) }, text: { color: accent } }),
  text: (accent) => ({ box: BUTTON_LOOKS.link.box, text: { color: accent } }),
} satisfies Record<string, (accent: string) => ButtonLook>

type GuideButtonProps = Omit<ButtonProps, "look"> & { look?: keyof typeof LOOKS }

/** A pill in the school's colour. */
export function GuideButton({ look = "filled", ...props }: GuideButtonProps) {
  const { accent } = useGuide()
  // `size` stands before the spread, so a caller's own size wins.
  return <Button size="small" {...props} look={LOOKS[look](accent)} />
}

/** Leads to a university's own page. */
export function OutsideLink({ url, ...props }: Omit<GuideButtonProps, "onPress"> & { url: string }) {
  // A caller may change the outline look, but `role` and `onPress` follow the spread and stay
  // fixed.
  return <GuideButton look="outline" {...props} role="link" onPress={() => openOutside(url)} />
}
