import { calledName } from "@/core/calledName"
import type { ChatMatches } from "@/core/chat/messages"
import { forWhom } from "@/core/sentences/forWhom"
import { CARDS_FOR_ONE } from "@/core/sentences/nameFeatures"
import * as reader from "@/core/sentences/people"
import { detectIntent } from "@/features/cards/detectIntent"
import type { Member } from "../members/member"
import { lastShown } from "./cards/shownPeople"
import type { Language } from "./matchPeople"
import { FOR_MORE } from "./questions"
import type { Situation } from "./situation"

export type Turn = { role: "user" | "assistant"; content: string }
export type Reply = { text: string; people?: ChatMatches }

/** The question at hand, and the turns before it. */
export type Talk = Situation & { question: string; language: Language; turns: Turn[] }

/** Whom a question may name. */
export const othersIn = ({ members, asker }: Talk) => members.filter(({ id }) => id !== asker.id)

/** The others whom a text names, in its order. */
export const everyNamedIn = (text: string, talk: Talk): Member[] => reader.namedIn(text, othersIn(talk))

export const namedIn = (text: string, talk: Talk): Member | undefined => everyNamedIn(text, talk)[0]

/** The card that a question has raised, where it is one that picks its people by itself. */
function pickingCardOf({ role, content }: Turn): "fate" | "near_miss" | undefined {
  if (role !== "user") return undefined
  // The button of another card, which hands on the one with the switch.
  if (content.startsWith("帮我开启位置漂流")) return "near_miss"
  const intent = detectIntent(content)
  return intent === "fate" || intent === "near_miss" ? intent : undefined
}

/** The person whom such a card has picked. */
function pickedFor(turn: Turn, { community, asker, members }: Talk): Member | undefined {
  const card = pickingCardOf(turn)
  const personId = card && lastShown(community, asker.id, card)
  return members.find(({ id }) => id === personId)
}

/** Whether the talk ends in such a card that has picked nobody. */
export function isBelowEmptyCard(talk: Talk): boolean {
  const question = talk.turns.findLast(({ role }) => role === "user")
  return !!question && !!pickingCardOf(question) && !pickedFor(question, talk)
}

/** Who is meant when no name is given: the first one whom the latest turn with anybody in it speaks of. */
export function lastNamed(talk: Talk): Member | undefined {
  for (const turn of [...talk.turns].reverse()) {
    const person = pickedFor(turn, talk) ?? namedIn(turn.content, talk)
    if (person) return person
  }
  return undefined
}

/** Those whom the captain has last shown in lines of their own or side by side, in their order. */
const lastList = (talk: Talk): Member[] =>
  talk.turns
    .map(({ role, content }) => ({
      people: role === "user" ? [] : everyNamedIn(content, talk),
      inLines: content.includes("\n**"),
    }))
    .findLast(({ people, inLines }) => people.length > (inLines ? 0 : 1))?.people ?? []

/** Somebody in that list, by their place or by the name that friends use; whoever was named last, for "tell me more". */
export function pointedAt(talk: Talk): Member | undefined {
  if (FOR_MORE.test(talk.question)) return lastNamed(talk)
  const place = reader.placeIn(talk.question)
  const people = lastList(talk)
  return place === undefined
    ? people.find(({ name }) => talk.question.includes(calledName(name)))
    : people.at(place)
}

/** Whether the question speaks of somebody without their name. */
export const pointsAtSomebody = (question: string): boolean =>
  reader.hasPronoun(question) || reader.placeIn(question) !== undefined

/** Whom the question's card is for, as the app reads it: several where the member chooses there. */
function cardIsFor(talk: Talk): Member[] | undefined {
  const intent = detectIntent(talk.question)
  const card = CARDS_FOR_ONE.find((one) => one === intent)
  return card && forWhom(card, talk.question, othersIn(talk))
}

/** Of namesakes the one whom the question describes, as a button's does: "给 周屿（物理系新生，关注 物理）". */
const describedIn = (question: string, people: Member[]): Member | undefined =>
  people.find(({ role }) => role !== "" && question.includes(role)) ?? people[0]

/** Whom the question is about: by name, by their place among those last shown, or as "TA" after somebody was named. */
export function personMeant(talk: Talk): Member | undefined {
  const people = cardIsFor(talk) ?? reader.meantIn(talk.question, othersIn(talk)).slice(0, 1)
  const [person] = people
  if (person)
    return people.every(({ name }) => name === person.name) ? describedIn(talk.question, people) : undefined
  return pointedAt(talk) ?? (reader.hasPronoun(talk.question) ? lastNamed(talk) : undefined)
}
