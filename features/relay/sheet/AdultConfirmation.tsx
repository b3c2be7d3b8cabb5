import { StyleSheet, View } from "react-native"
import { CheckMark } from "@/ui/CheckMark"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"

const TEXTS = {
  label: ["我确认已满18周岁", "I confirm I am 18 or older"],
  declaration: [
    "我确认本人已满 18 周岁，并同意按本次活动同行安全规则开启匹配。",
    "I confirm I am 18 or older and agree to activate matching under the event companion safety policy.",
  ],
  reach: ["仅本次明确开启有效 · 可随时暂停", "Applies only to this explicit activation · Pause anytime"],
} as const

export function AdultConfirmation({ checked, onToggle }: { checked: boolean; onToggle: () => void }) {
  const t = useOwnTexts(TEXTS)
  return (
    <Pressable
      role="checkbox"
      aria-checked={checked}
      aria-label={t.label}
      onPress={onToggle}
      style={[styles.row, checked && styles.checked]}
    >
      <CheckMark checked={checked} />
      <View style={styles.lines}>
        <Text variant="small">{t.declaration}</Text>
        <Text variant="caption" tone="dim">
          {t.reach}
        </Text>
      </View>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    gap: 10,
    padding: 12,
    borderWidth: 1,
    borderColor: MARITIME.line,
    borderRadius: 8,
    backgroundColor: MARITIME.surface,
  },
  checked: { borderColor: MARITIME.success },
  lines: { flex: 1, gap: 2 },
})
