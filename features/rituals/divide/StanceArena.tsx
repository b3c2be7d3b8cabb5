/*
 * Runs the daily divide from question to result. The record of the day is read once per card;
 * choosing a side is kept locally until the majority is guessed, and then both are sent together,
 * while abstaining sends at once. The settled result opens, can be folded into a small mark and
 * opened again. Throughout, the card tells its parent whether an answer is pending and tells
 * useCardDay whether it is busy, which holds back the change of day.
 */
import { useEffect, useState } from "react"
import { readFromService } from "@/core/queries/serverQuery"
import { stanceSpectrumQuery } from "@/core/queries/stanceSpectrum"
import { track } from "@/core/telemetry/track"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { useReadOnce } from "@/ui/useReadOnce"
import { useWakeCard, type WakeCardProps } from "@/ui/useWakeCard"
import { useWrite } from "@/ui/useWrite"
import { DailyPanel } from "../daily/DailyPanel"
import { DAILY_TEXTS } from "../daily/dailyTexts"
import { FoldedMark } from "../daily/FoldedMark"
import { type DayCardProps, useCardDay } from "../daily/useCardDay"
import { DivideResult } from "./DivideResult"
import { type Side, TodayDivideSchema } from "./divideRecords"
import { DIVIDE_TEXTS } from "./divideTexts"
import { MajorityGuess, SideChoice } from "./StanceChoices"
import { earlierResult, type Settled, sendTake, trackReveal } from "./sendTake"

const PATH = "/api/opinion/today"

type StanceArenaProps = WakeCardProps & {
  /** Told whether the divide waits for the member's side. */
  onPending?: (isPending: boolean) => void
}

/** The divide of the day: take a side, guess the majority, and see how the members split. */
export function StanceArena(props: StanceArenaProps) {
  const { day, setIsBusy } = useCardDay()
  // The day as key discards the whole state of the card when it changes: the read, the side, the
  // result and the skip.
  return <TodaysDivide key={day} {...props} onBusyChange={setIsBusy} />
}

function TodaysDivide({ onPending, onStatusChange, onBusyChange }: StanceArenaProps & DayCardProps) {
  const t = useOwnTexts(DIVIDE_TEXTS)
  const { notSent } = useOwnTexts(DAILY_TEXTS)
  const read = useReadOnce(["daily-ritual", PATH], () => readFromService(PATH, TodayDivideSchema))
  // Any defined `skip`, even false, means there is no divide to show.
  const today = read.data?.skip === undefined ? read.data : undefined
  const [isSkipped, setIsSkipped] = useState(false)
  const [side, setSide] = useState<Side>()
  // Three cases: undefined when nothing was sent from this card, an object with a result, and an
  // object without one when the take stands but its result couldn't be had.
  const [taken, setTaken] = useState<{ result: Settled | undefined }>()
  const [showsResult, setShowsResult] = useState(false)
  const take = useWrite({
    send: sendTake,
    refreshes: [stanceSpectrumQuery()],
    refreshesOnFailure: true,
    failed: () => notSent,
    // Without a result there is nothing to track as revealed.
    onDone: (result, { propId }) => result && trackReveal(propId, result),
    onDoneHere: (result) => {
      setTaken({ result })
      setShowsResult(true)
    },
  })

  const isVisible = useWakeCard(read, { hasContent: today !== undefined && !isSkipped, onStatusChange })
  // Stays true while a take is being sent and turns false once `taken` is set, even if it holds no
  // result.
  const isPending = isVisible && !today?.done && !taken
  // Choosing a side makes the card busy until the take settles or the member skips. Merely looking
  // at the question doesn't, so an untouched card may move on to the new day.
  const isBusy = take.isRunning || (isPending && side !== undefined)
  useEffect(() => onBusyChange(isBusy), [isBusy, onBusyChange])
  useEffect(() => {
    onPending?.(isPending)
    // Withdraws the reminder on unmount too, or a removed card would leave its parent waiting.
    return () => onPending?.(false)
  }, [isPending, onPending])
  // A divide already done when read isn't counted as a view.
  useEffect(() => {
    if (today?.prop && !today.done)
      track("stance_view", { propId: today.prop.id, category: today.prop.category })
  }, [today])

  // Must stay below the hooks, which have to run in the same order on every render.
  if (!isVisible || !today) return null
  const { prop } = today
  // Once `taken` is set it wins, even with no result inside; the record read at the start may hold
  // none.
  const result = taken ? taken.result : earlierResult(today)
  const panel = { ritual: "divide", title: t.title, question: prop?.text ?? "" } as const

  if (prop && isPending)
    return (
      <DailyPanel
        {...panel}
        prompt={t.prompts[side ? "predict" : "prop"]}
        exit="skip"
        onExit={() => setIsSkipped(true)}
      >
        {side ? (
          <MajorityGuess
            side={side}
            isSending={take.isRunning}
            onGuess={(predictSide) => take.run({ propId: prop.id, stance: side, predictSide })}
          />
        ) : (
          <SideChoice
            prop={prop}
            isSending={take.isRunning}
            onSide={setSide}
            onAbstain={() => take.run({ propId: prop.id, stance: "note" })}
          />
        )}
      </DailyPanel>
    )

  // An earlier result starts folded, as `showsResult` is false at first; a take sent from here
  // opens it directly.
  if (result && showsResult) {
    const collapse = () => {
      // Clears `already`, so the remark about an earlier take isn't repeated when the result is
      // opened again.
      setTaken({ result: { ...result, already: false } })
      setShowsResult(false)
    }
    return (
      <DailyPanel {...panel} prompt={t.prompts.settled} exit="collapse" onExit={collapse}>
        <DivideResult result={result} />
      </DailyPanel>
    )
  }

  // With no result `onOpen` is undefined, which makes the mark a plain line that points to
  // tomorrow instead of a tile to press.
  return (
    <FoldedMark onOpen={result && (() => setShowsResult(true))}>
      <Text variant="small" tone="soft">{`${t.done} · ${result ? t.review : t.tomorrow}`}</Text>
    </FoldedMark>
  )
}
