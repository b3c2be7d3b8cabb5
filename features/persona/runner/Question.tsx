/*
 * Shows one question with its answer options and reports the tag of the option pressed. It keeps
 * no state: the chosen tag comes down from the run, and once set it disables the options,
 * highlights the chosen one, fades the rest and fills in the note below. That lasts for the pause
 * after the answer, until the run moves on.
 */
import { StyleSheet, View } from "react-native"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { Text } from "@/ui/Text"
import type { PersonaProbe } from "../dimensions/dimensionTest"

const LONG_QUESTION = 20

type QuestionProps = {
  probe: PersonaProbe
  number: number
  total: number
  /** The tag of the answer, once one is given. */
  chosen: string | undefined
  /**
   * Gets the option's tag, not its position, so tags must differ within a question. They are the
   * React keys of the options too.
   */
  onAnswer: (tag: string) => void
}

export function Question({ probe, number, total, chosen, onAnswer }: QuestionProps) {
  // A text of 20 characters gets base 22: size 29 on lines of 39, with the emoji at 25. At 21
  // characters the base is 18, which makes that 25, 35 and 21.
  const base = probe.q.length > LONG_QUESTION ? 18 : 22
  const isAnswered = chosen !== undefined
  // The question loses a closing "——" and breaks after each "，" that has text behind it: "周末，你会——"
  // becomes two lines, "周末，" and "你会".
  return (
    <PaperPanel texture={false} contentStyle={styles.panel}>
      <View style={styles.counter}>
        <Text variant="meta" tone="brass" bold>
          深度测评
        </Text>
        <Text variant="meta" tone="brass" bold>
          {number} / {total}
        </Text>
      </View>
      <Text
        role="heading"
        aria-level={2}
        variant="display"
        style={{ fontSize: base + 7, lineHeight: base + 17 }}
      >
        <Text style={{ fontSize: base + 3 }}>{probe.emoji}</Text>
        {"  "}
        {probe.q.replace(/——$/, "").replace(/，(?=.)/g, "，\n")}
      </Text>
      <Text variant="body" tone="dim">
        {probe.sub}
      </Text>
      <View testID="answer-options" style={styles.options}>
        {probe.opts.map(({ t, tag }) => (
          <Pressable
            key={tag}
            disabled={isAnswered}
            onPress={() => onAnswer(tag)}
            style={[styles.option, isAnswered && (tag === chosen ? styles.chosen : styles.passedOver)]}
          >
            <Text variant="reading" tone={tag === chosen ? "onDark" : "ink"} bold={tag === chosen}>
              {t}
            </Text>
          </Pressable>
        ))}
      </View>
      <Text aria-live="polite" variant="caption" tone="success" centered style={styles.note}>
        {isAnswered && "✓ 已记录航线信号，下一题马上出现。"}
      </Text>
    </PaperPanel>
  )
}

const styles = StyleSheet.create({
  panel: { gap: 10, paddingHorizontal: 18, paddingTop: 20, paddingBottom: 12 },
  counter: { flexDirection: "row", justifyContent: "space-between" },
  options: { gap: 10, marginTop: 6 },
  option: {
    justifyContent: "center",
    minHeight: 54,
    paddingHorizontal: 16,
    paddingVertical: 10,
    borderWidth: 1.5,
    borderRadius: 8,
    borderColor: MARITIME.line,
    backgroundColor: MARITIME.surface,
  },
  chosen: { borderColor: MARITIME.red, backgroundColor: MARITIME.ink },
  passedOver: { opacity: 0.38 },
  // Its room is kept, or the panel would jump at every answer.
  note: { minHeight: 18 },
})
