import type { ChatMatches } from "@/core/chat/messages"
import { detectIntent } from "@/features/cards/detectIntent"
import type { Member } from "../members/member"
import { lastShown } from "./cards/shownPeople"
import type { Language } from "./matchPeople"
import type { Situation } from "./situation"

export type Turn = { role: "user" | "assistant"; content: string }
export type Reply = { text: string; people?: ChatMatches }

/** The question at hand, and the turns before it. */
export type Talk = Situation & { question: string; language: Language; turns: Turn[] }

/** The others whom a text names, in its order; of two names at one place the longer comes first. */
export const everyNamedIn = (text: string, { members, asker }: Talk): Member[] =>
  members
    .filter(({ name, id }) => name && id !== asker.id && text.includes(name))
    .sort(
      (one, other) =>
        text.indexOf(one.name) - text.indexOf(other.name) || other.name.length - one.name.length,
    )

export const namedIn = (text: string, talk: Talk): Member | undefined => everyNamedIn(text, talk)[0]

/** The person on the card that a question has raised, where the card has picked them by itself. */
function pickedFor({ role, content }: Turn, { community, asker, members }: Talk): Member | undefined {
  const intent = role === "user" ? detectIntent(content) : null
  if (intent !== "fate" && intent !== "near_miss") return undefined
  const personId = lastShown(community, asker.id, intent)
  return members.find(({ id }) => id === personId)
}

/** Who is meant when no name is given: the first one whom the latest turn with anybody in it speaks of. */
export function lastNamed(talk: Talk): Member | undefined {
  for (const turn of [...talk.turns].reverse()) {
    const person = pickedFor(turn, talk) ?? namedIn(turn.content, talk)
    if (person) return person
  }
  return undefined
}

/** "第二个" and "the second one", but not "我的第二个项目". */
const place = (zh: string, digit: number, en: string) =>
  new RegExp(`(?<![我的])第[${zh}${digit}][个位](?!问题)|^${digit}$|\\b${en}( one|$)`, "i")
const PLACES = [
  place("一", 1, "first"),
  place("二", 2, "second"),
  place("三", 3, "third"),
  place("四", 4, "fourth"),
]
const LAST_PLACE = /最后(一|那)?[个位](?!问题)|\blast one\b/i

/** The place that a question points at, counted from 0, or from the end with -1. */
export function placeIn(question: string): number | undefined {
  if (LAST_PLACE.test(question)) return -1
  const place = PLACES.findIndex((words) => words.test(question))
  return place < 0 ? undefined : place
}

/** Somebody in the latest list of several people, by their place in it. */
function pointedAt(talk: Talk): Member | undefined {
  const place = placeIn(talk.question)
  if (place === undefined) return undefined
  const lists = talk.turns.map(({ role, content }) => (role === "user" ? [] : everyNamedIn(content, talk)))
  return lists.findLast(({ length }) => length > 1)?.at(place)
}

const A_PRONOUN = /(?<![a-z])ta(?![a-z])|(?<!其)[他她]|[这那]位|就[这那]个|\b(him|her|he|she)\b/i

/** Whether the question speaks of somebody without their name. */
export const pointsAtSomebody = (question: string): boolean =>
  A_PRONOUN.test(question) || placeIn(question) !== undefined

/** Whom the question is about: by name, by their place among those last shown, or as "TA" after somebody was named. */
export const personMeant = (talk: Talk): Member | undefined =>
  namedIn(talk.question, talk) ??
  pointedAt(talk) ??
  (A_PRONOUN.test(talk.question) ? lastNamed(talk) : undefined)
