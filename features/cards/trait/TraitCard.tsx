/*
 * Asks the questions of `TRAIT_Q` one by one, sends the chosen options off after the last, and
 * then shows the portrait. The number of answers is the sole pointer to the current question, so
 * no separate position can drift from it. Three views follow from the state: the portrait if there
 * is one, a question while some remain, and a loading line in between.
 */
import { KEYS } from "@/core/stores/keys"
import { storage } from "@/core/stores/storage"
import { events, track } from "@/core/telemetry/track"
import { LoadingLine } from "@/ui/LoadingLine"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { Btn } from "../kit/Btn"
import { Card } from "../kit/Card"
import { TRAIT_Q } from "../kit/cardContents"
import { useCardState, useCardWrite } from "../kit/cardState"
import { Label } from "../kit/Label"
import { PortraitView } from "./PortraitView"
import { requestTraitPortrait, SAMPLE_TRAIT_PORTRAIT, type TraitPortrait } from "./traitPortrait"

const TEXTS = {
  step: [
    (at: number, of: number) => `✦ 对话式画像 · 第 ${at} / ${of} 题`,
    (at: number, of: number) => `✦ YOUR PORTRAIT · QUESTION ${at} / ${of}`,
  ],
  hint: ["选一个最贴近的 · 后面能调", "Pick the closest · it can change later"],
  analysing: ["✦ AI 分析中…", "✦ ANALYSING…"],
  drawing: ["正在生成你的画像", "Drawing your portrait"],
} as const

/** Three questions, then the portrait that the service draws from the answers. */
export function TraitCardImpl() {
  const t = useOwnTexts(TEXTS)
  const [answers, setAnswers] = useCardState<number[]>("answers", [])
  const [portrait, setPortrait] = useCardState<TraitPortrait | undefined>("portrait", undefined)
  const analysis = useCardWrite("portrait", {
    send(given: number[]) {
      // Set before the request goes out, so it stays set even if the request fails.
      storage.set(KEYS.trait, "1")
      return requestTraitPortrait(given)
    },
    onDone(drawn) {
      track(events.matchCreate, { via: "trait" })
      setPortrait(drawn)
    },
    // A failure ends in the sample, and the member isn't left on the loading line.
    onFailed: () => setPortrait(SAMPLE_TRAIT_PORTRAIT),
    failed: () => undefined,
  })

  function answer(option: number): void {
    // Kept in a variable because `answers` still holds the old list after the setter is called;
    // testing its length would miss the last answer.
    const given = [...answers, option]
    setAnswers(given)
    if (given.length === TRAIT_Q.length) analysis.run(given)
  }

  // Told apart by reference: a copy of the sample with equal contents would count as the member's
  // own.
  if (portrait) return <PortraitView portrait={portrait} isSample={portrait === SAMPLE_TRAIT_PORTRAIT} />
  const question = TRAIT_Q[answers.length]
  // With three questions and three answers, index 3 finds nothing: all is answered and the
  // portrait is still to come.
  if (!question) {
    return (
      <Card>
        <Label>{t.analysing}</Label>
        <LoadingLine text={t.drawing} />
      </Card>
    )
  }
  return (
    <Card>
      <Label>{t.step(answers.length + 1, TRAIT_Q.length)}</Label>
      <Text role="heading" variant="heading" aria-live="polite">
        {question.q}
      </Text>
      {question.opts.map((label, option) => (
        // By place, so that the keyboard's focus stays from one question to the next.
        <Btn key={option} label={label} onPress={() => answer(option)} />
      ))}
      <Text variant="caption" tone="dim">
        {t.hint}
      </Text>
    </Card>
  )
}
