import { DAY_MS } from "@/core/shanghaiTime"
import { type Language, textsIn } from "@/ui/texts/pairs"
import type { InviteDirection } from "./inviteTexts"

const INVITE_AGING_STALE_DAYS = 7
const INVITE_AGING_EXPIRED_DAYS = 30

/** Whole days between two times in milliseconds; undefined for a time that isn't one, or an end before the start. */
function inviteAgeDays(from: number, to: number): number | undefined {
  const days = Math.floor((to - from) / DAY_MS)
  return days >= 0 && Number.isFinite(days) ? days : undefined
}

const LABELS = {
  stale: {
    received: [
      (days: number) => `等待回应 ${days} 天`,
      (days: number) => `Waiting ${days} days for your reply`,
    ],
    sent: [(days: number) => `对方已 ${days} 天未回应`, (days: number) => `No reply for ${days} days`],
  },
  expired: {
    received: [
      (days: number) => `已过 ${days} 天 · 对方可能不再等待`,
      (days: number) => `${days} days ago · they may no longer be waiting`,
    ],
    sent: [
      (days: number) => `已过 ${days} 天 · 可以另找同路人`,
      (days: number) => `${days} days ago · consider another connection`,
    ],
  },
} as const

/** How long an invitation has gone unanswered, once that is worth a word. */
export function inviteAgingLabel(
  createdAt: number,
  now: number,
  direction: InviteDirection,
  lang: Language = "zh",
): string | undefined {
  const days = inviteAgeDays(createdAt, now)
  if (days === undefined || days < INVITE_AGING_STALE_DAYS) return undefined
  const labels = days < INVITE_AGING_EXPIRED_DAYS ? LABELS.stale : LABELS.expired
  return textsIn(labels, lang)[direction](days)
}
