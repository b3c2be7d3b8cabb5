import { StyleSheet, View } from "react-native"
import { Text } from "@/ui/Text"

type CircleFactLineProps = { label: string; value?: string; isSentence?: boolean }

/** A label and its value, which goes below it when the two don't fit side by side. */
export function CircleFactLine({ label, value = "…", isSentence = false }: CircleFactLineProps) {
  return (
    <View style={styles.line}>
      <Text variant="reading" bold>
        {label}
      </Text>
      <Text
        variant={isSentence ? "small" : "heading"}
        tone={isSentence ? "dim" : "brass"}
        style={styles.value}
      >
        {value}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  line: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "space-between",
    columnGap: 12,
    rowGap: 2,
  },
  value: { flexShrink: 1 },
})
