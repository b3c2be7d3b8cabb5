/*
 * Reads today's probe, sends the chosen option and merges three sources into one view: the outcome
 * of a finished write, the choice under way, and the stored answer. The outcome wins over the
 * choice, and the choice over what was read at first. A send that fails is checked against the
 * service before it counts as a failure, and only an answer posted from here is tracked as one.
 */
import { useEffect, useState } from "react"
import * as v from "valibot"
import { postAction } from "@/core/api/actions"
import { meQuery } from "@/core/queries/me"
import { ownProfileQuery } from "@/core/queries/ownProfile"
import { portraitPctQuery } from "@/core/queries/portraitPct"
import { probeArchiveQuery } from "@/core/queries/probeArchive"
import { readFromService } from "@/core/queries/serverQuery"
import { events, track } from "@/core/telemetry/track"
import { useOwnTexts } from "@/ui/texts/locale"
import { useReadOnce } from "@/ui/useReadOnce"
import { useWrite, type WriteCall } from "@/ui/useWrite"
import { DAILY_TEXTS } from "../daily/dailyTexts"
import {
  type DailyProbeAnswered,
  type DailyProbeQuestion,
  ProbeAnswerReplySchema,
  TodayProbeSchema,
} from "./probeRecords"
import { PROBE_TEXTS } from "./probeTexts"

const PATH = "/api/probe"

const readToday = () => readFromService(PATH, TodayProbeSchema)

type Choice = { probe: DailyProbeQuestion; picked: number }
/**
 * An outcome may lack its answer, where the service says done but sends no readable record; the
 * question still counts as closed.
 */
type Outcome = { answered: DailyProbeAnswered | undefined; wasPosted: boolean }

async function sendAnswer({ probe, picked }: Choice, { identity }: WriteCall): Promise<Outcome> {
  try {
    const reply = await postAction(PATH, { probeId: probe.id, optionIndex: picked })
    // The reply is flat, while an answered record nests the payoff: whatever is left after the
    // four named fields, such as dist and samePeers, becomes that object. A reply that doesn't fit
    // the schema throws and takes the same path as a broken connection.
    const { insight, pct, echoes, share, ...payoff } = v.parse(ProbeAnswerReplySchema, reply)
    return { answered: { probe, picked, insight, pct, echoes, share, payoff }, wasPosted: true }
  } catch (error) {
    // Under another identity a fresh read would say nothing about this answer, so the error goes
    // on as it is.
    if (!identity.isCurrent()) throw error
    // Only the service knows whether the answer arrived before the connection broke.
    const { done, answered } = await readToday()
    // Not done, or no question at all, means that the answer never arrived, and the first error is
    // the one to report.
    if (!done) throw error
    // The stored answer may differ from the tap: with option 2 tapped and option 0 stored, the
    // view shows 0 and the done text says it was answered elsewhere.
    return { answered, wasPosted: false }
  }
}

/**
 * The echo and distribution events are sent only if there is something of the kind to see; an
 * empty list or a missing payoff sends neither.
 */
function trackAnswer({ probe: { id: probeId }, picked, echoes, payoff }: DailyProbeAnswered) {
  track(events.probeAnswer, { probeId, optionIndex: picked, echoCount: echoes.length })
  if (echoes.length > 0) track(events.probeEchoHit, { probeId })
  if (payoff?.dist.length) track(events.probeDistView, { probeId, seeded: payoff.distSeeded })
}

/** Today's question and the member's answer, which shows from the tap on and goes again if the service never got it. */
export function useTodaysProbe() {
  const t = useOwnTexts(DAILY_TEXTS)
  const { already } = useOwnTexts(PROBE_TEXTS)
  const read = useReadOnce(["daily-ritual", PATH], readToday)
  const today = read.data
  const [outcome, setOutcome] = useState<Outcome>()
  const write = useWrite({
    send: sendAnswer,
    refreshes: [meQuery(), ownProfileQuery(), probeArchiveQuery(), portraitPctQuery()],
    // A connection that broke after the answer had arrived is nothing to tell.
    done: ({ answered }, { picked }) => (answered && answered.picked !== picked ? already : undefined),
    failed: () => t.notSent,
    onDone: ({ answered, wasPosted }) => wasPosted && answered && trackAnswer(answered),
    onDoneHere: setOutcome,
  })

  // Counts a view only for an open question: done must be false, as undefined stands for a day
  // without one.
  useEffect(() => {
    if (today?.done === false)
      track(events.probeView, { probeId: today.probe?.id, generated: today.generated })
  }, [today])

  const [sending] = write.underWay
  const ahead: DailyProbeAnswered | undefined = sending && {
    ...sending,
    insight: "…",
    pct: today?.pct,
    echoes: [],
    share: null,
  }
  const stored = today?.done ? today.answered : undefined
  return {
    read,
    /** Absent once it is answered. */
    openQuestion: today?.done === false && !outcome && !ahead ? today.probe : undefined,
    answered: outcome ? outcome.answered : (ahead ?? stored),
    answer: write.run,
    isSending: write.isRunning,
  }
}
