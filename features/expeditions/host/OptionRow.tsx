import { StyleSheet, View } from "react-native"
import { Icon, type IconName } from "@/ui/Icon"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"

type OptionRowProps = {
  icon: IconName
  label: string
  note: string
  tone: string
  isChosen: boolean
  onPress?: () => void
}

/** One answer of a radio group, with a line that explains it. */
export function OptionRow({ icon, label, note, tone, isChosen, onPress }: OptionRowProps) {
  return (
    <Pressable
      role="radio"
      aria-checked={isChosen}
      onPress={onPress}
      style={[styles.row, isChosen && [styles.chosen, { borderColor: tone }]]}
    >
      <Icon name={icon} size={22} color={isChosen ? tone : MARITIME.dim} />
      <View style={styles.lines}>
        <Text variant="body" bold>
          {label}
        </Text>
        <Text variant="caption" tone="dim">
          {note}
        </Text>
      </View>
      {isChosen && <Icon name="checkmark" size={18} color={tone} />}
    </Pressable>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    paddingHorizontal: 12,
    paddingVertical: 10,
    borderWidth: 1.5,
    borderRadius: 8,
    borderColor: MARITIME.line,
    backgroundColor: MARITIME.veil,
  },
  chosen: { backgroundColor: MARITIME.surface },
  lines: { flex: 1 },
})
