import { useQuery } from "@tanstack/react-query"
import { clampPercent } from "@/core/numbers"
import { HEAVY_GATE_PCT, IDEA_GATE_PCT } from "@/core/progression/gates"
import { portraitPctQuery, type UserKind } from "@/core/queries/portraitPct"
import { useUser } from "@/core/session/InviteAuthProvider"
import { useOwnTexts } from "@/ui/texts/locale"

const TEXTS = {
  failed: ["画像没读到 · 切走再回来会重试", "PROFILE UNAVAILABLE · RETRY ON REFOCUS"],
  syncing: ["画像同步中", "SYNCING PROFILE"],
} as const

export const CAST_COUNT = 4

/** Two ways to cast are open to everybody; each gate adds one. */
export const castsUnlockedAt = (pct: number): number =>
  CAST_COUNT - [IDEA_GATE_PCT, HEAVY_GATE_PCT].filter((gate) => pct < gate).length

export type CompletenessState = {
  /** From 0 to 100; undefined while it is unknown. */
  pct: number | undefined
  kind: UserKind | null
  hasFailed: boolean
  /** Stands in for the figure while it is unknown. */
  statusLabel: string
}

/** How complete the member's profile is, as every section of the home reads it. */
export function useCompleteness(): CompletenessState {
  const t = useOwnTexts(TEXTS)
  const enabled = Boolean(useUser().user)
  const { data, isError } = useQuery({ ...portraitPctQuery(), staleTime: 60_000, retry: false, enabled })
  return {
    pct: typeof data?.pct === "number" ? clampPercent(data.pct) : undefined,
    kind: data?.kind ?? null,
    hasFailed: isError,
    statusLabel: isError ? t.failed : t.syncing,
  }
}
