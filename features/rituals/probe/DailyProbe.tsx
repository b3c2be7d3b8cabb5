/*
 * Shows the day's question and carries the member from the choice to the result. DailyProbe holds
 * the day and gives TodaysProbe a key made from it; inside, useTodaysProbe supplies the question
 * and the answer, and useSameSide the part about other people. The card is either an open question
 * with its options, an answered one with its result, or a ProbeMark while an answer is folded
 * away.
 */
import { useEffect, useState } from "react"
import { StyleSheet, View } from "react-native"
import { useOwnTexts } from "@/ui/texts/locale"
import { useWakeCard, type WakeCardProps } from "@/ui/useWakeCard"
import { ChoiceStrip } from "../daily/ChoiceStrip"
import { DailyPanel } from "../daily/DailyPanel"
import { type DayCardProps, useCardDay } from "../daily/useCardDay"
import { CompletenessMeter } from "./CompletenessMeter"
import { ProbeMark } from "./ProbeMark"
import { ProbeResult } from "./ProbeResult"
import { PROBE_TEXTS } from "./probeTexts"
import { useSameSide } from "./useSameSide"
import { useTodaysProbe } from "./useTodaysProbe"

type DailyProbeProps = WakeCardProps & {
  /** The divide below still waits for the member's side. */
  stancePending?: boolean
  /** A link has led to the day's question: an answered one opens. */
  isAsked?: boolean
}

/** The question of the day: one tap, then an insight, how the others answered, and who of them would like to talk. */
export function DailyProbe(props: DailyProbeProps) {
  const { day, setIsBusy } = useCardDay()
  // A new day remounts the inner component, so a skip or an opened result does not carry over. The
  // busy flag travels up through setIsBusy because the day is held above the part that is
  // remounted.
  return <TodaysProbe key={day} {...props} onBusyChange={setIsBusy} />
}

function TodaysProbe({
  stancePending = false,
  isAsked = false,
  onStatusChange,
  onBusyChange,
}: DailyProbeProps & DayCardProps) {
  const t = useOwnTexts(PROBE_TEXTS)
  const { read, openQuestion, answered, answer, isSending } = useTodaysProbe()
  const sameSide = useSameSide(answered?.probe.id ?? "")
  const isBusy = isSending || sameSide.reveal.isRunning || sameSide.ask.isRunning
  useEffect(() => onBusyChange(isBusy), [isBusy, onBusyChange])
  const [isSkipped, setIsSkipped] = useState(false)
  const [showsResult, setShowsResult] = useState(false)
  // This only opens: isAsked going back to false does not fold the result, and a member who folds
  // it by hand keeps it folded until isAsked turns true again.
  useEffect(() => {
    if (isAsked) setShowsResult(true)
  }, [isAsked])
  // Tests whether `done` is present, not whether it is true: an unanswered day with `done: false`
  // has content as well.
  const hasContent = read.data?.done !== undefined && !isSkipped
  if (!useWakeCard(read, { hasContent, onStatusChange })) return null

  // An open question comes first, whatever showsResult says. An answered one is shown only while
  // showsResult is true; otherwise ProbeMark stands in, and its onOpen brings the result back.
  const probe = openQuestion ?? (showsResult ? answered?.probe : undefined)
  if (!probe)
    return (
      <ProbeMark
        question={answered?.probe.q}
        stancePending={stancePending}
        onOpen={() => setShowsResult(true)}
      />
    )

  const stateOf = (index: number) => (index === answered?.picked ? "chosen" : "passedOver")
  return (
    <DailyPanel
      ritual="probe"
      title={t.title}
      question={`${probe.emoji} ${probe.q}`.trim()}
      prompt={probe.sub}
      exit={answered ? "collapse" : "skip"}
      onExit={() => (answered ? setShowsResult(false) : setIsSkipped(true))}
    >
      <View style={styles.options}>
        {probe.opts.map((option, picked) => (
          <ChoiceStrip
            key={option.t}
            label={option.t}
            hint={option.tag}
            state={answered ? stateOf(picked) : "open"}
            onPress={() => {
              // Set before the answer is sent. Otherwise the card would shrink to ProbeMark, and
              // not show the result, once the question is answered and no longer open.
              setShowsResult(true)
              answer({ probe, picked })
            }}
          />
        ))}
      </View>
      {answered ? (
        <ProbeResult answered={answered} sameSide={sameSide} stancePending={stancePending} />
      ) : (
        <CompletenessMeter pct={read.data?.pct} />
      )}
    </DailyPanel>
  )
}

const styles = StyleSheet.create({ options: { gap: 8 } })
