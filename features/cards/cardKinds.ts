import type { IntentKind } from "@/core/chat/intentKinds"
import type { UserKind } from "@/core/queries/portraitPct"
import { BRIEFING_LOCKS, type Lock, OPENER_LOCKS } from "./locks/locks"

export type CardKind = {
  /** As it appears, it looks for a name in the directory. */
  needsDirectory?: true
  /** Until the member's profile says enough, a lock stands in its place. */
  locks?: readonly Lock[]
  /** Whose card it is; everybody's without it. */
  isFor?: (kind: UserKind) => boolean

  /** Whoever says its words wants it, also where somebody is to be met. */
  keepsItsWords?: true
  /** Its words also catch searches for people, such as "我想找做数据分析的同学": people go first. */
  givesWayToPeople?: true
  /** Its words also stand in requests for people: "好久没打羽毛球了，想找个搭子". */
  isCalledByChance?: true
  /** It is for somebody: where a question has nobody in mind, whom the reply brings comes first. */
  isForSomebody?: true
  /** It wants something of its own of whoever is named, which no yes to them replaces. */
  isOfItsOwn?: true
  /** It leads to people whom the member hasn't described. */
  leadsToAnybody?: true
  /** The talk above it is about whom to meet, and goes on below it; "within" where its question says nothing of when and where. */
  goesOnMeeting?: true | "within"
}

const notForLurkers = (kind: UserKind) => kind !== "lurker"

/** What sets each kind of card apart. */
export const CARD_KINDS: Readonly<Record<IntentKind, CardKind>> = {
  match: { goesOnMeeting: true },
  annual_dinner: { isCalledByChance: true },
  annual_snapshot: { isCalledByChance: true },
  badges: { isCalledByChance: true },
  bounty: { isCalledByChance: true },
  briefing: { locks: BRIEFING_LOCKS, isCalledByChance: true },
  broker_online: { leadsToAnybody: true },
  credit: { givesWayToPeople: true },
  curator: { isFor: (kind) => kind === "curator" },
  direct_meetup: { needsDirectory: true, keepsItsWords: true, isForSomebody: true, goesOnMeeting: true },
  disagree: { isCalledByChance: true },
  du: { leadsToAnybody: true },
  event_recap: { isCalledByChance: true },
  events_related: { isCalledByChance: true },
  fake_asleep: { isFor: notForLurkers, isCalledByChance: true },
  fate: { isCalledByChance: true },
  idea: { isCalledByChance: true, goesOnMeeting: true },
  idea_browse: {},
  intro: { needsDirectory: true, keepsItsWords: true, isForSomebody: true, isOfItsOwn: true },
  meetup: { needsDirectory: true, keepsItsWords: true, isOfItsOwn: true, goesOnMeeting: true },
  memo: { needsDirectory: true, keepsItsWords: true, isOfItsOwn: true },
  mind_change: { isCalledByChance: true },
  near_miss: { isCalledByChance: true },
  opener: {
    needsDirectory: true,
    locks: OPENER_LOCKS,
    keepsItsWords: true,
    isOfItsOwn: true,
    goesOnMeeting: "within",
  },
  partner: { leadsToAnybody: true, goesOnMeeting: true },
  pop_quiz: { isCalledByChance: true },
  profile_build: { keepsItsWords: true, givesWayToPeople: true },
  proximity: { isCalledByChance: true },
  regret: { keepsItsWords: true, isOfItsOwn: true, goesOnMeeting: "within" },
  rehearsal: { keepsItsWords: true, isCalledByChance: true, isOfItsOwn: true },
  secretary: { isForSomebody: true, isOfItsOwn: true },
  shadow: { isCalledByChance: true },
  silent_answer: { isFor: notForLurkers, isCalledByChance: true },
  time_capsule: { isCalledByChance: true },
  trait: { isCalledByChance: true },
  weekly_recap: { isCalledByChance: true },
  whisper: { keepsItsWords: true, isCalledByChance: true, isOfItsOwn: true },
}

/** Whether such a card is for members of this kind; while the kind is unknown, every card is. */
export const isMeantFor = (card: IntentKind, userKind: UserKind | null): boolean =>
  userKind === null || CARD_KINDS[card].isFor?.(userKind) !== false

/** What still keeps such a card from the member, if anything. */
export function lockOn(card: IntentKind, userKind: UserKind | null, pct: number): Lock | undefined {
  const lock = CARD_KINDS[card].locks?.find(({ kind }) => kind === undefined || kind === userKind)
  return lock && pct < lock.threshold ? lock : undefined
}
