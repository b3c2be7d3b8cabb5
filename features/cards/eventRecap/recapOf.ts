/*
 * Condenses the notes of the last 72 hours into one recap. Both sources are brought into the
 * device's shape, freed of copies and sorted, and everything else is read from that one list. Its
 * order, newest first, also settles the time of the recap, the order of guests and which of two
 * equally long notes wins.
 */
import { cutText } from "@/core/cutText"
import { mostFrequent } from "@/core/mostFrequent"
import type { MemberCard } from "@/core/queries/members"
import type { Memo } from "@/core/queries/memos"
import { HOUR_MS } from "@/core/shanghaiTime"
import type { DeviceMemo } from "../kit/deviceList"

const WINDOW_MS = 72 * HOUR_MS
const SENTENCE_LENGTH = 52
const TOPICS = 3

type Sources = {
  fromService: readonly Memo[]
  onDevice: readonly DeviceMemo[]
  members: readonly MemberCard[]
  now: number
}

export type EventRecap = NonNullable<ReturnType<typeof recapOf>>

/** The newest first. */
function recentNotes({ fromService, onDevice, now }: Sources): DeviceMemo[] {
  // An unreadable createdAt parses to NaN, which fails the comparison with the window, so that
  // note drops out.
  const sent = fromService.map(({ aboutUserId, text, tags, createdAt }) => ({
    mid: aboutUserId,
    text,
    tags,
    t: Date.parse(createdAt),
  }))
  // A copy is known by its time alone: a device note with the very millisecond of one from the
  // service gives way to it.
  return [...sent, ...onDevice.filter((note) => !sent.some(({ t }) => t === note.t))]
    .filter(({ t }) => t >= now - WINDOW_MS)
    .sort((one, other) => other.t - one.t)
}

function keySentenceOf(text: string): string {
  const sentence = cutText(text.replace(/#\S+/g, "").trim(), SENTENCE_LENGTH)
  // Length is judged before the tags are removed. "好" followed by twenty tags becomes "好…", while
  // tags alone leave an empty sentence without a mark.
  return sentence && text.length > SENTENCE_LENGTH ? `${sentence}…` : sentence
}

/** The last gathering as the member's notes of three days tell it; undefined without any. */
export function recapOf(sources: Sources) {
  const notes = recentNotes(sources)
  const [newest] = notes
  if (!newest) return undefined
  const memberOf = (mid: string) => sources.members.find(({ id }) => id === mid)
  // The strict comparison keeps the earlier entry among equals, which is the newer note. Tags
  // count towards the length here.
  const longest = notes.reduce((best, note) => (note.text.length > best.text.length ? note : best))
  return {
    at: newest.t,
    noteCount: notes.length,
    isLocalOnly: sources.fromService.length === 0,
    attendees: [...new Set(notes.map(({ mid }) => mid))].flatMap((mid) => memberOf(mid) ?? []),
    keySentence: keySentenceOf(longest.text),
    keySource: memberOf(longest.mid)?.name,
    topics: mostFrequent(notes.flatMap(({ tags }) => tags))
      .slice(0, TOPICS)
      .map(([tag]) => tag),
  }
}
