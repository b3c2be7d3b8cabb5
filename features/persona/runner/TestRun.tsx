/*
 * Runs a test from its first question to its result. An answer is recorded at once; after the
 * pause the run moves a step on or, after the last probe, builds the persona, shows it and hands
 * it to finish, which stores and sends it. The questions are rendered until there is a result,
 * then the result card.
 */
import { useEffect, useState } from "react"
import { events, track } from "@/core/telemetry/track"
import { FreshResultActions } from "../result/FreshResultActions"
import { ResultCard } from "../result/ResultCard"
import { type Inviter, matchWithInviter } from "../scoring/compat"
import type { PersonaResult, PersonaTest } from "../scoring/persona"
import type { OwnPersonas } from "../useOwnPersonas"
import { QuestionPage } from "./QuestionPage"
import { leaveTests } from "./testNavigation"
import type { AfterPause } from "./useAnswerPause"
import { useFinishTest } from "./useFinishTest"

type TestRunProps = { test: PersonaTest; own: OwnPersonas; inviter?: Inviter; afterPause: AfterPause }

/** One go at a test: its questions one at a time, then the result. */
export function TestRun({ test, own, inviter, afterPause }: TestRunProps) {
  const [step, setStep] = useState(0)
  const [answers, setAnswers] = useState<readonly string[]>([])
  const [result, setResult] = useState<PersonaResult>()
  const { finish, isSubmitting } = useFinishTest(test, own)
  const isVisitor = !own.scope

  // Kept in an effect so that the renders after each answer don't send the start event again.
  useEffect(() => {
    track(events.personaTestStart, { dim: test.id, anon: isVisitor })
  }, [test.id, isVisitor])

  function answer(tag: string) {
    // Cut to the current step before adding, so a second answer during the pause replaces the
    // first: at step 2, answers a, b, c followed by d give a, b, d.
    const tags = [...answers.slice(0, step), tag]
    setAnswers(tags)
    afterPause(() => {
      if (tags.length < test.probes.length) return setStep(tags.length)
      const finished = { persona: test.build(tags), tags }
      setResult(finished)
      void finish(finished)
    })
  }

  function skip() {
    track(events.burstSkipped, { atStep: step, test: test.id })
    leaveTests()
  }

  if (!result)
    return <QuestionPage test={test} step={step} answers={answers} onAnswer={answer} onSkip={skip} />

  // The device may have refused to keep this one.
  const doneIds = [...new Set([...own.doneIds, test.id])]
  // Undefined without an inviter, and the card then shows no comparison.
  const match = inviter && matchWithInviter(result.persona, inviter)
  return (
    <ResultCard test={test} result={result} doneCount={doneIds.length} match={match}>
      <FreshResultActions doneIds={doneIds} isSubmitting={isSubmitting} />
    </ResultCard>
  )
}
