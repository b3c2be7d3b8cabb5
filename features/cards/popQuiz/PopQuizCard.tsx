/*
 * Draws a quiz at random, shows its question with the possible answers as chips, and takes one
 * answer. The question and the answer both live in card state. The first tap is also appended to
 * the device's stored list of answers; later taps change nothing. Once an answer stands, the
 * quiz's insight appears with a button whose seed text quotes that answer and the question.
 */
import { StyleSheet, View } from "react-native"
import { KEYS } from "@/core/stores/keys"
import { storage } from "@/core/stores/storage"
import { Chip } from "@/ui/Chip"
import { ChipRow } from "@/ui/ChipRow"
import { MARITIME, withAlpha } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { Card } from "../kit/Card"
import { POP_QUIZZES } from "../kit/cardContents"
import { useCardState } from "../kit/cardState"
import { FollowUpButton } from "../kit/FollowUpButton"

/**
 * Each text is a pair, Chinese first and English second, from which useOwnTexts gives the one to
 * show.
 */
const TEXTS = { why: ["你怎么看自己选这个？→", "Why did you pick that? →"] } as const

/**
 * Math.random stays below 1, so the index never reaches the length: with 4 quizzes a draw of 0.74
 * gives floor(2.96) = 2.
 */
const drawQuiz = () => POP_QUIZZES[Math.floor(Math.random() * POP_QUIZZES.length)] ?? POP_QUIZZES[0]

/**
 * Appends to the stored list by writing a new array. A stored value that is no array counts as an
 * empty list, since spreading it could throw or split a string into letters.
 */
function logAnswer(kind: string, opt: string): void {
  const logged = storage.get(KEYS.popQuiz, [])
  const answers = [...(Array.isArray(logged) ? logged : []), { kind, opt, t: Date.now() }]
  storage.set(KEYS.popQuiz, answers)
}

/**
 * The button's label follows the language of the app, but this seed is Chinese in either case. The
 * option and the question go in word for word.
 */
const whySeed = (opt: string, q: string) =>
  `我选了「${opt}」回答「${q}」——帮我剖析一下我为什么这么想，然后给我一个让这个判断动摇的反例`

/** One question of taste, one answer, and what it tends to say. */
export function PopQuizCardImpl() {
  const t = useOwnTexts(TEXTS)
  // The draw goes through card state because drawing in the render itself would swap the question
  // on each rerender, also on the one that follows the tap.
  const [{ emoji, subject, meta, q, opts, insight }] = useCardState("quiz", drawQuiz)
  const [chosen, setChosen] = useCardState<string | undefined>("answer", undefined)

  // A card's state is set at once, so a second tap before the next drawing finds the first.
  const answer = (opt: string) =>
    setChosen((earlier) => {
      // The log is written only while no answer stands, so a drawn question adds at most one
      // entry. The emoji serves as the entry's kind.
      if (earlier === undefined) logAnswer(emoji, opt)
      return earlier ?? opt
    })

  return (
    <Card>
      <View style={styles.head}>
        <View aria-hidden style={styles.square}>
          <Text variant="title" allowFontScaling={false}>
            {emoji}
          </Text>
        </View>
        <View style={styles.subject}>
          <Text variant="heading">{subject}</Text>
          <Text variant="meta" tone="dim">
            {meta}
          </Text>
        </View>
      </View>
      <Text variant="reading">{q}</Text>
      <ChipRow>
        {opts.map((opt) => (
          <Chip
            key={opt}
            label={opt}
            selected={opt === chosen}
            disabled={chosen !== undefined && opt !== chosen}
            onPress={() => answer(opt)}
          />
        ))}
      </ChipRow>
      {chosen !== undefined && (
        <>
          <Text role="status" variant="small" style={styles.insight}>
            {insight}
          </Text>
          <FollowUpButton byKind={{ thinker: { label: t.why, seed: whySeed(chosen, q) } }} />
        </>
      )}
    </Card>
  )
}

const styles = StyleSheet.create({
  head: { flexDirection: "row", alignItems: "center", gap: 12 },
  square: {
    alignItems: "center",
    justifyContent: "center",
    width: 48,
    height: 48,
    borderRadius: 8,
    backgroundColor: MARITIME.paperDeep,
  },
  subject: { flex: 1 },
  insight: {
    padding: 12,
    borderLeftWidth: 3,
    borderLeftColor: MARITIME.signal,
    backgroundColor: withAlpha(MARITIME.signal, 0.16),
  },
})
