// Shells are the gala's currency: earned by ten tasks, and spent in the auction. Only the service's flags count.

import { wholeCount } from "@/core/numbers"
import type { GalaTasks } from "../records/me"
import type { GalaTicket } from "../records/wall"

export const GALA_SHELL_REFERRAL_PEOPLE = 5
const GALA_SHELL_EXCHANGE_EDGES = 5

/** The shells for each time that a task is done, and how many times count. */
const GALA_SHELL_TASKS = {
  lit: { unit: 3, times: 1 },
  bio: { unit: 1, times: 1 },
  persona: { unit: 1, times: 1 },
  stance: { unit: 1, times: 1 },
  signal: { unit: 1, times: 1 },
  mutual: { unit: 1, times: 1 },
  meetup: { unit: 2, times: 1 },
  referral: { unit: 2, times: GALA_SHELL_REFERRAL_PEOPLE },
  offer: { unit: 2, times: 1 },
  exchange: { unit: 1, times: GALA_SHELL_EXCHANGE_EDGES },
} as const

export type GalaShellKey = keyof typeof GALA_SHELL_TASKS

const TASK_KEYS = Object.keys(GALA_SHELL_TASKS) as GalaShellKey[]

/** Bringing classmates in is suggested early: it is what fills the wall. */
const SUGGESTED_ORDER: readonly GalaShellKey[] = [
  "lit",
  "bio",
  "signal",
  "referral",
  "persona",
  "stance",
  "offer",
  "mutual",
  "meetup",
  "exchange",
]

export const GALA_SHELL_MAX = Object.values(GALA_SHELL_TASKS).reduce(
  (sum, { unit, times }) => sum + unit * times,
  0,
)

export type GalaShellInput = {
  tasks?: Partial<GalaTasks> | null
  myTicket?: Partial<GalaTicket> | null
  referrals?: { count: number } | null
  /** Classmates with whom a petal was ticked both ways. */
  mutualEdges?: number | null
}

export type GalaShellItem = { key: GalaShellKey; earned: number; cap: number; unit: number; done: boolean }

export type GalaShellLedger = {
  /** What was earned; the ledger knows nothing of bids. */
  total: number
  items: GalaShellItem[]
  /** The task to suggest; null when all are done. */
  nextKey: GalaShellKey | null
}

const isFilled = (text: string | undefined) => !!text?.trim()

function timesDone({ tasks, myTicket, referrals, mutualEdges }: GalaShellInput) {
  return {
    lit: tasks?.lit || myTicket?.lit || isFilled(myTicket?.id),
    bio: tasks?.hasBio || isFilled(myTicket?.bio),
    persona: tasks?.hasPersona || isFilled(myTicket?.persona) || isFilled(myTicket?.archetype),
    stance: tasks?.answeredStance,
    signal: tasks?.hasSentGreeting,
    mutual: tasks?.hasMutualGreeting,
    meetup: tasks?.hasAcceptedMeetup,
    referral: referrals?.count,
    offer: tasks?.hasAuctionSubmission,
    exchange: mutualEdges,
  }
}

export function galaShells(input?: GalaShellInput | null): GalaShellLedger {
  const counts = timesDone(input ?? {})
  const items = TASK_KEYS.map((key) => {
    const { unit, times } = GALA_SHELL_TASKS[key]
    const counted = Math.min(times, wholeCount(Number(counts[key])))
    return { key, unit, earned: unit * counted, cap: unit * times, done: counted === times }
  })
  return {
    total: items.reduce((sum, { earned }) => sum + earned, 0),
    items,
    nextKey: SUGGESTED_ORDER.find((key) => items.some((item) => item.key === key && !item.done)) ?? null,
  }
}
