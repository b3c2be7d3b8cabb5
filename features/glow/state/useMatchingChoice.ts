import { useQueryClient } from "@tanstack/react-query"
import { useState } from "react"
import { glowReadinessQuery } from "@/core/queries/me"
import { sendOrFind } from "@/core/writes/sendOrFind"
import { haptics } from "@/platform/haptics"
import { useToast } from "@/ui/ToastProvider"
import { useIsMounted } from "@/ui/useIsMounted"
import { useWrite } from "@/ui/useWrite"
import { sendMatchingChoice } from "./glowRecords"
import { readGlowMatchingPreference, writeGlowMatchingPreference } from "./matchingPreference"
import type { GlowStanding } from "./useGlowStanding"

/** The ways into and out of the pool: the first two change a known state, the others answer an open question. */
const MOVES = {
  join: { active: true, done: "已开始匹配 · 你的画像已入池", failed: "入池没成功 · 当前状态没有改变" },
  pause: { active: false, done: "签名已暂时离场 · 池里看不到你", failed: "操作没成功 · 当前仍在池中" },
  goOn: { active: true, done: "已继续匹配 · 你的画像在池中", failed: "选择没能确认 · 不会显示为已入池" },
  stayOut: { active: false, done: "已确认暂不入池", failed: "选择没能确认 · 不会显示为已离池" },
}

type PoolMove = keyof typeof MOVES

export type MatchingChoice = {
  confirm: (move: PoolMove) => void
  isWriting: boolean
  /** The last write failed. */
  isNotConfirmed: boolean
  /** The service has the choice, but this device could not keep it. */
  isNotSaved: boolean
  /** The last choice known here. It words a button while the service's is unknown, and decides nothing. */
  wasActive: boolean
}

export function useMatchingChoice({ memberId, choice }: GlowStanding, onPaused: () => void): MatchingChoice {
  const { show } = useToast()
  const cache = useQueryClient()
  const isMounted = useIsMounted()
  const [isNotSaved, setIsNotSaved] = useState(false)
  const [wasActive, setWasActive] = useState(() => readGlowMatchingPreference(memberId))
  if (choice === (wasActive ? "out" : "in")) setWasActive(!wasActive)

  const readiness = glowReadinessQuery(memberId)

  /** Told that nothing has changed, the member would be in the pool, or out of it, without knowing. */
  async function findChoice(active: boolean): Promise<true | undefined> {
    const { glowMatchingActive } = await cache.fetchQuery(readiness)
    return glowMatchingActive === active || undefined
  }

  const write = useWrite({
    send: (move: PoolMove) => {
      const { active } = MOVES[move]
      return sendOrFind<unknown>(
        () => sendMatchingChoice(active),
        () => findChoice(active),
      )
    },
    refreshes: [readiness],
    failed: (_error, move) => (isMounted() ? MOVES[move].failed : undefined),
    onDone: (_answer, move) => setIsNotSaved(!writeGlowMatchingPreference(memberId, MOVES[move].active)),
    onDoneHere(_answer, move) {
      setWasActive(MOVES[move].active)
      show(MOVES[move].done)
      if (move === "join") haptics.success()
      if (move === "pause") onPaused()
    },
  })

  return {
    confirm(move) {
      if (move === "pause") haptics.lightTap()
      setIsNotSaved(false)
      write.run(move)
    },
    isWriting: write.isRunning,
    isNotConfirmed: write.failure !== undefined,
    isNotSaved,
    wasActive,
  }
}
