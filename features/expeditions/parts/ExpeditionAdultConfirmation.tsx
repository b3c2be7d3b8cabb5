import { StyleSheet, View } from "react-native"
import { CheckMark } from "@/ui/CheckMark"
import { Pressable } from "@/ui/Pressable"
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
  return (
    <Pressable
      role="checkbox"
      aria-checked={checked}
      aria-label={`18+ 现场活动确认。${EXPEDITION_ADULT_CONFIRMATION_COPY}`}
      accessibilityHint="确认后才能创建或加入这项校内线下实景活动"
      onPress={() => onChange(!checked)}
      style={[styles.row, compact && styles.compact, colors]}
    >
      <CheckMark checked={checked} warns />
      <View style={styles.lines}>
        <Text variant={compact ? "small" : "body"} tone={tone} bold>
          18+ 现场活动确认
        </Text>
        <Text variant={compact ? "caption" : "small"} tone="soft">
          {EXPEDITION_ADULT_CONFIRMATION_COPY}
        </Text>
      </View>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", gap: 10, padding: 12, borderWidth: 1, borderRadius: 10 },
  compact: { gap: 8, padding: 9 },
  lines: { flex: 1, gap: 2 },
})
