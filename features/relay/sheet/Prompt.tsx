/*
 * Shows a step's question as a heading for assistive technology, with a dim note beneath it unless
 * the note is missing or empty.
 */
import { StyleSheet, View } from "react-native"
import { Text } from "@/ui/Text"

/** The question of a step. */
export function Prompt({ question, note }: { question: string; note?: string }) {
  return (
    <View style={styles.prompt}>
      <Text role="heading" variant="heading">
        {question}
      </Text>
      {!!note && (
        <Text variant="caption" tone="dim">
          {note}
        </Text>
      )}
    </View>
  )
}

const styles = StyleSheet.create({ prompt: { gap: 2 } })
