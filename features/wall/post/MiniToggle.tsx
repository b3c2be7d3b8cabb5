import { StyleSheet, View } from "react-native"
import { Icon } from "@/ui/Icon"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"

type MiniToggleProps = { label: string; hint?: string; isOn: boolean; onChange: (isOn: boolean) => void }

export function MiniToggle({ label, hint, isOn, onChange }: MiniToggleProps) {
  return (
    <Pressable role="checkbox" aria-checked={isOn} onPress={() => onChange(!isOn)} style={styles.line}>
      <View style={[styles.box, isOn && styles.checked]}>
        {isOn && <Icon name="checkmark" size={12} color={MARITIME.onDark} />}
      </View>
      <Text variant="caption" style={styles.words}>
        {label}
        {!!hint && <Text tone="dim"> · {hint}</Text>}
      </Text>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: "row", alignItems: "center", gap: 6, maxWidth: "100%" },
  box: {
    alignItems: "center",
    justifyContent: "center",
    width: 16,
    height: 16,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: MARITIME.dim,
  },
  checked: { borderColor: MARITIME.ink, backgroundColor: MARITIME.ink },
  words: { flexShrink: 1 },
})
