import { StyleSheet, View } from "react-native"
import { MARITIME, withAlpha } from "./palette"
import { Text } from "./Text"

const LOOKS = {
  soft: { borderColor: MARITIME.line, backgroundColor: MARITIME.surface },
  ink: { borderColor: MARITIME.dim, backgroundColor: MARITIME.surface },
  dim: { borderColor: MARITIME.hairline, backgroundColor: MARITIME.veil },
  success: { borderColor: withAlpha(MARITIME.success, 0.4), backgroundColor: MARITIME.successSoft },
}

type TagProps = { label: string; description?: string; tone?: keyof typeof LOOKS }

/** A small chip that only tells something. */
export function Tag({ label, description, tone = "soft" }: TagProps) {
  return (
    <View
      {...(description && { accessible: true, role: "img", "aria-label": description })}
      style={[styles.tag, LOOKS[tone]]}
    >
      <Text variant="caption" tone={tone}>
        {label}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  tag: { maxWidth: "100%", paddingHorizontal: 9, paddingVertical: 3, borderWidth: 1, borderRadius: 13 },
})
