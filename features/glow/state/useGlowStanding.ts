import type { GlowReadiness } from "@/features/persona/glowBaseline"
import { useGlowReadiness } from "@/features/persona/useGlowReadiness"

/**
 * Whether the signature is in the pool, as the service says right now. It is "syncing" while the service is being
 * asked, and "open" when the read has failed or the record names no choice.
 */
type PoolChoice = "in" | "out" | "syncing" | "open"

export type GlowStanding = GlowReadiness & {
  /** Null for a visitor. */
  memberId: string | null
  choice: PoolChoice
  /** The member may light others, and be lit. */
  signatureLive: boolean
  readAgain: () => void
}

function choiceOf(isSyncing: boolean, active: boolean | undefined): PoolChoice {
  if (isSyncing) return "syncing"
  if (active === undefined) return "open"
  return active ? "in" : "out"
}

/** How far the member is with the persona tests and with the pool; read anew whenever the screen comes back. */
export function useGlowStanding(): GlowStanding {
  const { readiness, memberId, me, remoteState, isFetching, refetch } = useGlowReadiness()
  const choice = choiceOf(
    remoteState === "loading" || isFetching,
    remoteState === "success" ? me?.glowMatchingActive : undefined,
  )
  return {
    ...readiness,
    memberId,
    choice,
    signatureLive: readiness.status === "eligible" && choice === "in",
    readAgain: () => void refetch(),
  }
}

/** One name for where the member stands: before the baseline it is the readiness, afterwards the choice. */
export type GlowStage = Exclude<GlowReadiness["status"], "eligible"> | PoolChoice

export const glowStageOf = ({ status, choice }: GlowStanding): GlowStage =>
  status === "eligible" ? choice : status
