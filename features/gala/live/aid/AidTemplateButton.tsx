/*
 * Draws one template of the composer as a button with a label and a hint, both looked up by the
 * template's key. It holds no state: the parent says whether it is chosen and handles the press.
 */
import { StyleSheet } from "react-native"
import { Pressable } from "@/ui/Pressable"
import { useText } from "@/ui/texts/locale"
import { GalaCopy } from "../../look/GalaCopy"
import { ARC, LINE, PAPER, ZUR_BLUE } from "../../look/palette"
import type { GalaAidKey } from "./aidRules"
import { aidTable, TEMPLATE_TEXTS } from "./aidTexts"

type AidTemplateButtonProps = { template: GalaAidKey; isChosen: boolean; onPress: () => void }

export function AidTemplateButton({ template, isChosen, onPress }: AidTemplateButtonProps) {
  const t = useText(aidTable)
  const label = t(TEMPLATE_TEXTS[template].label)
  // The aria-label is read in place of the two visible texts. The expanded state tells a screen
  // reader that the button opens and closes a form, which the colours alone would not.
  return (
    <Pressable
      aria-label={t("gala.aid.openA11y", { label })}
      aria-expanded={isChosen}
      style={[styles.button, isChosen && styles.chosen]}
      onPress={onPress}
    >
      <GalaCopy bold tone={isChosen ? "deep" : "ink"}>
        {label}
      </GalaCopy>
      <GalaCopy variant="caption" tone={isChosen ? "deep" : "dim"}>
        {t(TEMPLATE_TEXTS[template].hint)}
      </GalaCopy>
    </Pressable>
  )
}

/**
 * Buttons start from a width of 128 and grow to share what is left of the row.
 */
const styles = StyleSheet.create({
  button: {
    flexGrow: 1,
    flexBasis: 128,
    alignSelf: "stretch",
    paddingHorizontal: 12,
    paddingVertical: 9,
    borderWidth: 1,
    borderColor: LINE,
    borderRadius: 8,
    backgroundColor: PAPER,
  },
  chosen: { borderColor: ZUR_BLUE, backgroundColor: ARC.blue },
})
