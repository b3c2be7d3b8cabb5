/*
 * Draws the heading line of a section: a number, a short rule and the title. The number is a
 * string so that a leading zero, as in "01", is kept.
 */
import { StyleSheet, View } from "react-native"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"

export function SecretarySectionLabel({ number, title }: { number: string; title: string }) {
  return (
    <View style={styles.line}>
      <Text variant="meta" tone="brass">
        {number}
      </Text>
      <View style={styles.rule} />
      <Text role="heading" variant="heading">
        {title}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: "row", alignItems: "center", gap: 8 },
  rule: { width: 18, height: 1, backgroundColor: MARITIME.brass },
})
