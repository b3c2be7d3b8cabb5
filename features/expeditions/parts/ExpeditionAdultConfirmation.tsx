/*
 * Draws the adult confirmation as a boxed tick row around the shared safety copy. It keeps no
 * state: the caller passes `checked`, and the tone of the heading, the border and the ground all
 * follow from it.
 */
import { StyleSheet } from "react-native"
import { CheckRow } from "@/ui/CheckRow"
import { MARITIME, withAlpha } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { EXPEDITION_ADULT_CONFIRMATION_COPY } from "../rules/safety"

type ExpeditionAdultConfirmationProps = {
  checked: boolean
  onChange: (next: boolean) => void
  compact?: boolean
}

/** What a member ticks before every create, sign-up and join. Unticked, it reads as a warning. */
export function ExpeditionAdultConfirmation({
  checked,
  onChange,
  compact,
}: ExpeditionAdultConfirmationProps) {
  const tone = checked ? "success" : "danger"
  const colors = {
    borderColor: withAlpha(MARITIME[tone], 0.45),
    backgroundColor: withAlpha(MARITIME[tone], 0.05),
  }
  // The description joins the heading and the copy in one string, while the two texts below show
  // them apart, so a new heading has to be written in both places.
  return (
    <CheckRow
      boxed
      warns
      checked={checked}
      onChange={onChange}
      description={`18+ 现场活动确认。${EXPEDITION_ADULT_CONFIRMATION_COPY}`}
      accessibilityHint="确认后才能创建或加入这项校内线下实景活动"
      style={[compact && styles.compact, colors]}
    >
      <Text variant={compact ? "small" : "body"} tone={tone} bold>
        18+ 现场活动确认
      </Text>
      <Text variant={compact ? "caption" : "small"} tone="soft">
        {EXPEDITION_ADULT_CONFIRMATION_COPY}
      </Text>
    </CheckRow>
  )
}

const styles = StyleSheet.create({
  compact: { gap: 8, padding: 9 },
})
