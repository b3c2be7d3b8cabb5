/*
 * Turns the roster into what the codex shows: filtered lists, topics that several guests share,
 * tiers with and without a card, and columns. Bios are parsed anew from their text wherever a
 * field is needed, and nothing here changes the tickets it is given. Whether a guest has a card is
 * decided by a function the caller may replace, so filter and tiers should be given the same one.
 */
import type { GalaTicket } from "../records/wall"
import { type GalaLookUp, galaText } from "../texts/galaText"
import { galaMottoText } from "../ticket/mottos"
import { galaAffinity } from "./archetypes"
import { parseTriLineBio } from "./bioFields"
import { galaCodexTokens, galaWordOverlap, longestFirst } from "./tokens"

/**
 * `value` matters only to class, motto and topic.
 */
export type CodexFilter = { kind?: "all" | "lit" | "carded" | "class" | "motto" | "topic"; value?: string }
export type TopicCluster = { topic: string; ids: string[]; count: number }

export const galaCodexHasCard = ({ bio }: Pick<GalaTicket, "bio">): boolean => bio.trim() !== ""

type HasCard = (ticket: GalaTicket) => boolean

/** For a visitor, from whom the wall keeps every bio. */
export const mayHaveCard: HasCard = ({ lit }) => lit

function matches(ticket: GalaTicket, { kind = "all", value = "" }: CodexFilter, hasCard: HasCard): boolean {
  const wanted = value.trim()
  switch (kind) {
    case "lit":
      return ticket.lit
    case "carded":
      return hasCard(ticket)
    case "class":
      return !wanted || ticket.classLabel === wanted
    case "motto":
      // Both sides are turned into text first, so a key and its written-out motto match. A value
      // that yields no text lets everyone pass.
      return !galaMottoText(wanted) || galaMottoText(ticket.motto) === galaMottoText(wanted)
    case "topic":
      // Looks for a substring in what the guest offers to talk about, not in the whole bio. An
      // empty value is part of any text, so it keeps everyone.
      return (parseTriLineBio(ticket.bio).canTalk ?? "").toLowerCase().includes(wanted.toLowerCase())
    default:
      return true
  }
}

export function galaCodexFilters(
  roster: readonly GalaTicket[],
  filter: CodexFilter = {},
  hasCard: HasCard = galaCodexHasCard,
) {
  const tickets = roster.filter((ticket) => matches(ticket, filter, hasCard))
  return { tickets, count: tickets.length }
}

/** The text of the motto that both picked. */
export function galaSharedMotto(mine: string, theirs: string): string | null {
  // The check for a text comes first, or two guests without a motto would seem to share one.
  const motto = galaMottoText(mine)
  return motto && motto === galaMottoText(theirs) ? motto : null
}

/** Up to three sentences on what the member has in common with another guest. */
export function galaCommonGround(
  me: GalaTicket | null | undefined,
  other: GalaTicket,
  t: GalaLookUp = galaText,
): string[] {
  if (!me || me.id === other.id) return []
  const motto = galaSharedMotto(me.motto, other.motto)
  const affinity = galaAffinity(me.archetype, other.archetype)
  // Looks one way only: 在做：增长 on the member's side meets 想找：增长 on the other's, but not the
  // reverse.
  const word = galaWordOverlap(parseTriLineBio(me.bio).doing, parseTriLineBio(other.bio).seeking)
  return [
    motto && t("gala.codex.sameMotto", { motto }),
    affinity && t(`gala.codex.${affinity}Archetype`, { archetype: other.archetype.trim() }),
    word && t("gala.codex.seekingMatch", { word }),
  ].flatMap((line) => line || [])
}

/** What several guests offer to talk about, the most shared first. */
export function galaTopicClusters(tickets: readonly GalaTicket[], minimum = 3): TopicCluster[] {
  // Sets of ids, so a guest who repeats a word counts once towards the minimum.
  const idsByTopic = new Map<string, Set<string>>()
  for (const { id, bio } of tickets.filter(({ id }) => id)) {
    for (const topic of galaCodexTokens(parseTriLineBio(bio).canTalk))
      idsByTopic.set(topic, (idsByTopic.get(topic) ?? new Set<string>()).add(id))
  }
  const clusters = [...idsByTopic]
    .map(([topic, ids]) => ({ topic, ids: [...ids], count: ids.size }))
    .filter(({ count }) => count >= minimum)
  // Whoever names 机器学习 has also named 机器 and 器学.
  const isFragment = ({ topic, count }: TopicCluster) =>
    clusters.some((whole) => whole.count === count && whole.topic !== topic && whole.topic.includes(topic))
  // A fragment goes only if its count equals that of the longer topic. With 机器 at 4 and 机器学习 at 3
  // both stay, as one guest named the shorter word without the longer.
  return clusters
    .filter((cluster) => !isFragment(cluster))
    .sort((a, b) => b.count - a.count || longestFirst(a.topic, b.topic))
}

/** Those with a card, and those without, also class by class. Classes outside `classOrder` come last. */
export function splitCodexTiers(
  roster: readonly GalaTicket[],
  classOrder: readonly string[] = [],
  hasCard: HasCard = galaCodexHasCard,
) {
  const withoutCard = (among: readonly GalaTicket[]) => among.filter((ticket) => !hasCard(ticket))
  const tickets = roster.filter(({ id }) => id)
  // A set keeps the order of insertion and drops repeats: 1班, 3班 followed by tickets of 3班 and 6班
  // gives 1班, 3班, 6班.
  const labels = new Set([...classOrder, ...tickets.map(({ classLabel }) => classLabel)])
  const groups = [...labels].flatMap((classLabel) => {
    const members = tickets.filter((ticket) => ticket.classLabel === classLabel)
    const waiting = withoutCard(members)
    const total = members.length
    // A class in which everybody has a card, or which has no tickets, gets no group.
    return waiting.length > 0 ? { classLabel, waiting, written: total - waiting.length, total } : []
  })
  return { carded: tickets.filter(hasCard), waiting: withoutCard(tickets), groups }
}

/** Deals the items out like cards, so that they read from left to right. */
export function galaCodexColumns<Item>(items: readonly Item[], columnCount: number): Item[][] {
  // NaN and infinity give one column, as do zero and negative numbers; 2.9 gives two.
  const length = Number.isFinite(columnCount) ? Math.max(1, Math.floor(columnCount)) : 1
  // Five items in two columns become 0, 2, 4 and 1, 3. With fewer items than columns, the last
  // ones stay empty.
  return Array.from({ length }, (_, column) => items.filter((_item, index) => index % length === column))
}
