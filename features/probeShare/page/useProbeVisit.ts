/*
 * Holds the state of one visit and moves it along. An answer leads from question through
 * submitting to relation, toEcho and toCard lead on from there, and minting ends at the wall. A
 * write stores the client's reply before it opens the step that shows it; the echo step instead
 * opens at once with the echo in hand and changes when the reply comes.
 */
import { useState } from "react"
import { probeArchiveQuery } from "@/core/queries/probeArchive"
import { track } from "@/core/telemetry/track"
import { useWrite } from "@/ui/useWrite"
import {
  getSameSideEcho,
  mintOwnCard,
  type ProbeAnswerResult,
  recordAnswer,
  type SameSideEcho,
} from "../client/probeClient"
import type { ProbeLink, ProbeRecord } from "../client/sharedProbe"

export type Phase = "question" | "submitting" | "relation" | "echo" | "mint" | "wall"

/** The client's calls tell of a failure in their result. */
const NEVER_FAILS = { failed: () => undefined }

/** A visitor's way from the question to the wall. It only leads forward. */
export function useProbeVisit(probe: ProbeRecord, link: ProbeLink, firstPhase: Phase) {
  const [phase, setPhase] = useState(firstPhase)
  // 0 is also the first option's index, so this alone doesn't say that an answer was given.
  const [choiceIdx, setChoiceIdx] = useState(0)
  const [result, setResult] = useState<ProbeAnswerResult>()
  const [echo, setEcho] = useState<SameSideEcho>("thin")
  const [hasCard, setHasCard] = useState(false)
  const { probeId } = probe

  const answering = useWrite({
    ...NEVER_FAILS,
    send: async (index: number) => {
      // Parts the first answer from a resend, which stores its new result but neither moves the
      // visit nor is tracked.
      const isFirst = phase === "question"
      if (isFirst) {
        setChoiceIdx(index)
        setPhase("submitting")
      }
      const answered = await recordAnswer(probe, index, link)
      setResult(answered)
      if (!isFirst) return
      track("probe_loop_answer", { probeId, side: answered.relation })
      setPhase("relation")
    },
    refreshes: [probeArchiveQuery()],
  })

  const minting = useWrite({
    ...NEVER_FAILS,
    send: async (reason: string) => {
      // Whatever the client returns, the visit goes on to the wall once the call resolves.
      setHasCard(await mintOwnCard(probe, choiceIdx, reason))
      track("probe_loop_mint", { probeId })
      setPhase("wall")
    },
  })

  return {
    phase,
    choiceIdx,
    side: result?.relation ?? "unknown",
    echo,
    hasCard,
    /** The answer was meant for the service, and did not arrive. */
    isUnsent: probe.isLive && result?.isRecorded === false,
    answering,
    minting,
    toEcho: () => {
      setPhase("echo")
      void getSameSideEcho(probe, choiceIdx).then(setEcho)
    },
    toCard: () => setPhase("mint"),
  }
}
