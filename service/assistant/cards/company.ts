import { refusedIn } from "@/core/sentences/people"
import { isSelfDiscoverable } from "@/ui/selfDiscoverable"
import { lastContactsOf } from "../../features/fate/lastContacts"
import type { Member } from "../../members/member"
import { portraitOf } from "../introducePeople"
import { type Match, matchItem, rankByWish, rankPeople } from "../matchPeople"
import { everyNamedIn, type Reply, type Talk } from "../talk"
import { ANYBODY, readWish } from "../wish"

const MOST_NAMED = 3
const MOST_AT_A_TABLE = 4

/** Names people between two lines of the captain's, and hands them over as a block. */
function present(matches: Match[], { language }: Talk, opening: string, closing = ""): Reply {
  if (matches.length === 0) {
    return {
      text: language === "zh" ? "船上暂时没有这样的人，我不拿别人来凑数。" : "Nobody aboard fits that yet.",
    }
  }
  const lines = matches.map(({ member }) => portraitOf(member, language)).join("\n")
  return {
    text: [opening, lines, closing].filter(Boolean).join("\n\n"),
    people: { demandLabel: null, weak: false, items: matches.map((match) => matchItem(match, language)) },
  }
}

/**
 * Those who fit the words best, then whoever suits the one they are chosen for. Who has yet to write a card is among them
 * only where the question names them.
 */
function ranked(talk: Talk, forWhom: Member, words: string): Match[] {
  const { asker, members, now } = talk
  const named = everyNamedIn(talk.question, talk)
  // "别叫唐棣"
  const refused = refusedIn(talk.question, members)
  const others = members.filter(
    (member) =>
      member.id !== asker.id &&
      !refused.includes(member) &&
      (isSelfDiscoverable(member) || named.includes(member)),
  )
  const fitting = rankByWish(forWhom, others, readWish(words, forWhom, members), now)
  const rest = others.filter((other) => !fitting.some(({ member }) => member === other))
  return [...fitting, ...rankPeople(forWhom, rest, ANYBODY, now)]
}

/** Two to four: everybody whom the question names, filled up to three. */
export function aTable(talk: Talk, opening: string, closing: string): Reply {
  const named = everyNamedIn(talk.question, talk)
  const isNamed = ({ member }: Match) => Number(named.includes(member))
  const guests = ranked(talk, talk.asker, talk.question).sort((one, other) => isNamed(other) - isNamed(one))
  const seats = Math.min(MOST_AT_A_TABLE, Math.max(MOST_NAMED, named.length))
  return present(guests.slice(0, seats), talk, opening, closing)
}

/** People close to another member's field. */
export const peopleAround = (person: Member, talk: Talk, opening: string): Reply =>
  present(ranked(talk, person, person.tags.join(" ")).slice(0, MOST_NAMED), talk, opening)

/** Of those whom `fits` picks, the ones who suit the asker best. */
export function somePeople(talk: Talk, opening: string, fits: (member: Member) => boolean): Reply {
  const picked = ranked(talk, talk.asker, talk.question).filter(({ member }) => fits(member))
  return present(picked.slice(0, MOST_NAMED), talk, opening)
}

/** What the talk was about before this follow-up, which may have come several times, and whom it has named since. */
function subjectOf(talk: Talk): { question: string; named: Member[] } {
  const { turns } = talk
  const start = turns.findLastIndex(({ role, content }) => role === "user" && content !== talk.question)
  const replies = turns.slice(Math.max(0, start)).filter(({ role }) => role === "assistant")
  const named = everyNamedIn(replies.map(({ content }) => content).join("\n"), talk)
  return { question: turns[start]?.content ?? "", named }
}

export function isUnnamed(talk: Talk): (member: Member) => boolean {
  const { named } = subjectOf(talk)
  return (member) => !named.includes(member)
}

/** Others for the question before this one than its replies have named. */
export const othersThanNamed = (talk: Talk, opening: string): Reply =>
  somePeople({ ...talk, question: subjectOf(talk).question }, opening, isUnnamed(talk))

/** People with whom the asker has had nothing to do yet. */
export function strangers(talk: Talk, opening: string, fits = (_member: Member) => true): Reply {
  const contacts = lastContactsOf(talk.community, talk.asker.id)
  return somePeople(talk, opening, (member) => !contacts.has(member.id) && fits(member))
}

export const fieldOf = ({ tags, role }: Member) => tags[0] ?? (role || "手头的事")

/** Shares none of the asker's tags. */
export const isFarFrom = (asker: Member) => (member: Member) =>
  member.tags.length > 0 && !member.tags.some((tag) => asker.tags.includes(tag))
