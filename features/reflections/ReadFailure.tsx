/*
 * Shows that a read has failed, with a button that hands the retry to the caller.
 */
import { StyleSheet, View } from "react-native"
import { Button } from "@/ui/Button"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { Text } from "@/ui/Text"

/**
 * The visible label is the same for every failure, so `retryDescription` has to say for screen
 * readers what is read again.
 */
export type ReadFailureTexts = { title: string; note: string; retryDescription: string }

/** Stands where reflections could not be read, so that this never looks like having none. */
export function ReadFailure({
  title,
  note,
  retryDescription,
  onRetry,
}: ReadFailureTexts & { onRetry: () => void }) {
  // The alert holds the words alone; the button stands outside it and is not part of what is
  // announced.
  return (
    <PaperPanel texture={false} screws={false} contentStyle={styles.content}>
      <View role="alert" style={styles.words}>
        <Text variant="heading">{title}</Text>
        <Text variant="caption" tone="dim">
          {note}
        </Text>
      </View>
      <Button look="outline" size="small" label="重新读取" description={retryDescription} onPress={onRetry} />
    </PaperPanel>
  )
}

const styles = StyleSheet.create({
  content: { flexDirection: "row", alignItems: "center", gap: 12, padding: 14 },
  words: { flex: 1, gap: 2 },
})
