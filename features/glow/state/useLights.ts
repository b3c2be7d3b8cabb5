/*
 * Lets the member light a candidate, or return a light, and keeps what came of it during this
 * visit. Both entrances meet in one send function, which either refuses with a toast or starts the
 * write. Marks are read from two places, the lights that were answered and the writes still under
 * way, so a mark appears at once and goes when its write fails. An answer that says mutual also
 * opens the celebration.
 */
import { useState } from "react"
import { dmListQuery } from "@/core/queries/dmList"
import { GLOW_BASELINE_COUNT } from "@/features/persona/glowBaselineTests"
import { haptics } from "@/platform/haptics"
import { useToast } from "@/ui/ToastProvider"
import { useIsMounted } from "@/ui/useIsMounted"
import { useWrite } from "@/ui/useWrite"
import type { GlowPoolCandidate } from "../model/candidate"
import { glowInboxQuery, glowPoolQuery, sendLight } from "./glowRecords"
import type { GlowStanding } from "./useGlowStanding"

/** What keeps the member from lighting anybody. */
export type ActionLock = "readiness" | "baseline" | "participation"

const REFUSALS: Record<ActionLock, string> = {
  readiness: "画像状态确认后 · 才能亮灯",
  baseline: `先完成 ${GLOW_BASELINE_COUNT} 套基线测评 · 才能亮灯`,
  participation: "先选择进入同频池 · 再亮灯",
}

/**
 * The order matters: an unread or locked standing is never live, so testing signatureLive first
 * would tell everyone to join the pool. A visitor ends up with "participation".
 */
function actionLockOf({ status, signatureLive }: GlowStanding): ActionLock | undefined {
  if (status === "loading" || status === "error") return "readiness"
  if (status === "locked") return "baseline"
  return signatureLive ? undefined : "participation"
}

/** Two lights have met. The conversation's id is empty where the service named none. */
export type Celebration = { candidate: GlowPoolCandidate; convId: string }

type Light = { candidate: GlowPoolCandidate; isReturned: boolean }

export type Lights = ReturnType<typeof useLights>

/** The lights of this visit. One that is on its way is shown as given, and so a failure takes its mark back. */
export function useLights(standing: GlowStanding) {
  const { show } = useToast()
  const isMounted = useIsMounted()
  // Holds answered lights only. Those under way stay out of it, so a failure has nothing to undo
  // here.
  const [given, setGiven] = useState<ReadonlyMap<string, "lit" | "mutual">>(new Map())
  const [celebration, setCelebration] = useState<Celebration>()
  const actionLock = actionLockOf(standing)

  const write = useWrite({
    send: ({ candidate }: Light) => sendLight(candidate.id),
    laneOf: ({ candidate }) => candidate.id,
    refreshes: [glowPoolQuery(standing.memberId), glowInboxQuery(standing.memberId), dmListQuery()],
    refreshesOnFailure: true,
    // After the screen has gone no message is returned.
    failed(_error, { isReturned }) {
      if (!isMounted()) return undefined
      return isReturned ? "没成功 · 稍后再试" : "亮灯没成功 · 稍后再试"
    },
    onDoneHere({ mutual, convId }, { candidate, isReturned }) {
      // A new Map is made because React compares state by identity and would skip a change made in
      // place.
      setGiven((before) => new Map(before).set(candidate.id, mutual ? "mutual" : "lit"))
      if (mutual) setCelebration({ candidate, convId })
      // A returned light that turns out mutual gets the celebration alone. A first light shows the
      // toast in either case.
      if (!(mutual && isReturned)) show("已亮灯 · 等 ta 也对你亮 …")
    },
  })

  // A refusal stops here, with a warning and its reason, before any request is made.
  function send(light: Light, refusal: string | undefined) {
    if (refusal) {
      haptics.warning()
      show(refusal)
      return
    }
    haptics.success()
    write.run(light)
  }

  const underWay = (id: string) => write.underWay.find(({ candidate }) => candidate.id === id)
  const isUnlocked = (id: string) => given.get(id) === "mutual"
  return {
    actionLock,
    isUnlocked,
    isLit: (id: string) => given.has(id) || underWay(id) !== undefined,
    // A returned light counts as mutual while still under way, since the other side has lit
    // already; a first light has to wait for the answer.
    isReciprocated: (id: string) => isUnlocked(id) || underWay(id)?.isReturned === true,
    onGlow: (candidate: GlowPoolCandidate) =>
      send({ candidate, isReturned: false }, actionLock && REFUSALS[actionLock]),
    onInboxReciprocate: (candidate: GlowPoolCandidate) =>
      send({ candidate, isReturned: true }, actionLock && "当前不能回亮 · 请确认画像与入池状态"),
    celebration,
    endCelebration: () => setCelebration(undefined),
  }
}
