/*
 * Draws an answered probe once it is folded away, in one of two forms. With the question's text at
 * hand the mark carries it and can be opened again through onOpen; without it a single dim line
 * says that the question is answered, and onOpen goes unused. The reminder of the pending stance
 * stands beneath either form, outside the folded mark, so it isn't part of what a press opens.
 */
import { StyleSheet, View } from "react-native"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { FoldedMark } from "../daily/FoldedMark"
import { PROBE_TEXTS } from "./probeTexts"

type ProbeMarkProps = {
  /** Absent where the service has not sent the answer along: there is then nothing to open. */
  question: string | undefined
  /**
   * Independent of the question: it adds the line about the remaining divide to both forms.
   */
  stancePending: boolean
  onOpen: () => void
}

export function ProbeMark({ question, stancePending, onOpen }: ProbeMarkProps) {
  const t = useOwnTexts(PROBE_TEXTS)
  return (
    <View style={styles.mark}>
      {question === undefined ? (
        <FoldedMark>
          <Text variant="small" tone="dim">
            {t.answered}
          </Text>
        </FoldedMark>
      ) : (
        <FoldedMark onOpen={onOpen}>
          <Text variant="meta" tone="brass">
            {t.saved}
          </Text>
          <Text variant="body" bold numberOfLines={1}>
            {question}
          </Text>
          <Text variant="caption" tone="dim">
            {t.review}
          </Text>
        </FoldedMark>
      )}
      {stancePending && (
        <Text variant="caption" tone="danger">
          {t.divideRemains}
        </Text>
      )}
    </View>
  )
}

const styles = StyleSheet.create({ mark: { gap: 6 } })
