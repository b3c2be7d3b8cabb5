/*
 * Picks the guests whom a member could meet on a given day, and words the reasons. The roster is
 * first narrowed to candidates and put in an order drawn from a hash of the day, the member and
 * the guest. The pool then walks that order and keeps a guest only if a reason is found, until it
 * is full. No pick is stored: the order follows from the three ids alone, so it holds through the
 * day without any record of it.
 */
import type { GalaTicket } from "../records/wall"
import { type GalaLookUp, galaText } from "../texts/galaText"
import { galaAffinity, galaComplementNote } from "./archetypes"
import { galaCodexHasCard, galaSharedMotto } from "./codex"
import { galaCodexHash } from "./dailyOrder"
import { byCodeUnits, galaSharedToken } from "./tokens"
import { readTriLineBio } from "./triLineBio"

/**
 * Counts candidates looked at, not matches found: a guest with good reasons in the 21st place is
 * not reached, even if the pool is still short.
 */
const GALA_MATCH_SCAN_LIMIT = 20
const GALA_MATCH_REASON_MAX = 3
const GALA_MATCH_POOL_MAX = 5

export type GalaMatchReason =
  | { kind: "complement"; vars: { mine: string; theirs: string; note: string } }
  | { kind: "fit" | "topic"; vars: { token: string } }
  | { kind: "motto"; vars: { motto: string } }

/** `reasons` are the sentences of `details`. */
export type GalaMatchEntry = { ticket: GalaTicket; reasons: string[]; details: GalaMatchReason[] }

type Me = Pick<GalaTicket, "id" | "classLabel" | "motto" | "bio" | "archetype">

const TAGS = {
  complement: "gala.match.tagComplement",
  fit: "gala.match.tagFit",
  motto: "gala.match.tagMotto",
  topic: "gala.match.tagTopic",
} as const

export const galaMatchReasonTag = (kind: GalaMatchReason["kind"], t: GalaLookUp = galaText): string =>
  t(TAGS[kind])

/**
 * The kind is part of the text's key, so a new kind needs a sentence under `gala.matchReason` as
 * well as a tag.
 */
export const galaMatchReasonText = ({ kind, vars }: GalaMatchReason, t: GalaLookUp = galaText): string =>
  t(`gala.matchReason.${kind}`, vars)

/** The three lines, or all of a bio in prose. */
function topicTexts(bio: string): string[] {
  const { doing, seeking, canTalk } = readTriLineBio(bio)
  // A bio that fills only the ask-me line counts as prose here and is compared whole.
  return doing || seeking || canTalk ? [doing, seeking, canTalk] : [bio]
}

function reasonsFor(me: Me, other: GalaTicket, t: GalaLookUp): GalaMatchReason[] {
  const { doing, canTalk } = readTriLineBio(me.bio)
  const note =
    galaAffinity(me.archetype, other.archetype) === "complement" && galaComplementNote(me.archetype, t)
  // This runs one way: what the other seeks against what the member does or can talk about. The
  // reverse can still come out as a topic.
  const fit = galaSharedToken([readTriLineBio(other.bio).seeking], [doing, canTalk])
  const motto = galaSharedMotto(me.motto, other.motto)
  const topic = galaSharedToken(topicTexts(me.bio), topicTexts(other.bio))

  const reasons: GalaMatchReason[] = []
  if (note)
    reasons.push({
      kind: "complement",
      vars: { mine: me.archetype.trim(), theirs: other.archetype.trim(), note },
    })
  if (fit) reasons.push({ kind: "fit", vars: { token: fit } })
  if (motto) reasons.push({ kind: "motto", vars: { motto } })
  // Only the longest shared word is known here. If it is the word that already fits, the topic is
  // dropped and no shorter one is tried.
  if (topic && topic !== fit) reasons.push({ kind: "topic", vars: { token: topic } })
  // The order of the pushes is the priority: with four reasons, the topic is the one that is cut.
  return reasons.slice(0, GALA_MATCH_REASON_MAX)
}

/** Lit guests of other classes who have a card, in an order that is this member's own for this day. */
function candidatesOf(roster: readonly GalaTicket[], me: Me, dayKey: string): GalaTicket[] {
  // A member without a class label excludes no class.
  const myClass = me.classLabel.trim()
  return roster
    .filter((ticket) => ticket.id !== me.id && ticket.lit && galaCodexHasCard(ticket))
    .filter(({ classLabel }) => !myClass || classLabel.trim() !== myClass)
    .map((ticket) => ({ ticket, place: galaCodexHash(`${dayKey}|${me.id}|${ticket.id}`) }))
    .sort((a, b) => a.place - b.place || byCodeUnits(a.ticket.id, b.ticket.id))
    .map(({ ticket }) => ticket)
}

/** Whom to meet today. Nobody is suggested without a reason, so the pool may be short or empty. */
export function galaDailyMatchPool(
  roster: readonly GalaTicket[],
  me: Me | null | undefined,
  dayKey: string,
  { max = GALA_MATCH_POOL_MAX, t = galaText }: { max?: number; t?: GalaLookUp } = {},
): GalaMatchEntry[] {
  if (!me?.id || !dayKey) return []
  const pool: GalaMatchEntry[] = []
  for (const ticket of candidatesOf(roster, me, dayKey).slice(0, GALA_MATCH_SCAN_LIMIT)) {
    // Checked before the push, so a `max` of 0 gives an empty pool.
    if (pool.length >= max) break
    const details = reasonsFor(me, ticket, t)
    if (details.length > 0)
      pool.push({ ticket, reasons: details.map((reason) => galaMatchReasonText(reason, t)), details })
  }
  return pool
}

/**
 * The same walk as for the pool, stopped at the first hit, so this is also the first entry of the
 * day's pool.
 */
export const galaDailyMatch = (roster: readonly GalaTicket[], me: Me | null | undefined, dayKey: string) =>
  galaDailyMatchPool(roster, me, dayKey, { max: 1 })[0] ?? null
