import type { ChatMatches } from "@/core/chat/messages"
import type { Member } from "../members/member"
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

/** Who is meant when no name is given: the first one named in the latest turn that names anybody. */
export const lastNamed = (talk: Talk): Member | undefined =>
  namedIn(talk.turns.findLast(({ content }) => namedIn(content, talk))?.content ?? "", talk)

const A_PRONOUN = /(?<![a-z])ta(?![a-z])|(?<!其)[他她]/i

/** Whom the question is about: by name, or as "TA" after somebody was named. */
export const personMeant = (talk: Talk): Member | undefined =>
  namedIn(talk.question, talk) ?? (A_PRONOUN.test(talk.question) ? lastNamed(talk) : undefined)
