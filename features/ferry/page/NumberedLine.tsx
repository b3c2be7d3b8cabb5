/*
 * Draws a row with a rule above it, a number, and a title over its body. `numberOf` is exported so
 * that the candidate cards count in the same way.
 */
import { StyleSheet, View } from "react-native"
import { twoDigits } from "@/core/numbers"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"

/** "01" for the first of a list. */
export const numberOf = (index: number) => twoDigits(index + 1)

/**
 * `dark` switches the rule, number, title and body together; left out, the row suits a light
 * ground.
 */
type NumberedLineProps = { index: number; title: string; body: string; dark?: boolean }

/** One of a few ruled steps. */
export function NumberedLine({ index, title, body, dark }: NumberedLineProps) {
  return (
    <View style={[styles.line, { borderColor: dark ? MARITIME.frameOnDark : MARITIME.hairline }]}>
      <Text variant="meta" tone={dark ? "gold" : "danger"}>
        {numberOf(index)}
      </Text>
      <View style={styles.words}>
        <Text variant="heading" tone={dark ? "onDark" : "ink"}>
          {title}
        </Text>
        <Text variant="small" tone={dark ? "onDarkDim" : "dim"}>
          {body}
        </Text>
      </View>
    </View>
  )
}

/**
 * `words` takes the width beside the number, so long text wraps there.
 */
const styles = StyleSheet.create({
  line: { flexDirection: "row", alignItems: "baseline", gap: 14, paddingVertical: 10, borderTopWidth: 1 },
  words: { flex: 1 },
})
