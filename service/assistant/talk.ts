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

const A_PRONOUN = /(?<![a-z])ta(?![a-z])|(?<!其)[他她]/i

/** Whom the question is about: by name, or as "TA" after somebody was named. */
export const personMeant = (talk: Talk): Member | undefined =>
  namedIn(talk.question, talk) ?? (A_PRONOUN.test(talk.question) ? lastNamed(talk) : undefined)
