import { calledName } from "@/core/calledName"
import type { ChatMatches } from "@/core/chat/messages"
import { forWhom } from "@/core/sentences/forWhom"
import { CARDS_FOR_ONE } from "@/core/sentences/nameFeatures"
import * as reader from "@/core/sentences/people"
import { detectIntent } from "@/features/cards/detectIntent"
import type { Member } from "../members/member"
import type { Language } from "./matchPeople"
import type { Situation } from "./situation"
import { knownOf } from "./topics"
import type { Below } from "./wants/kinds"
import { REFUSED, topicsOf } from "./wish"

export type Turn = { role: "user" | "assistant"; content: string }
export type Reply = { text: string; people?: ChatMatches }

/** Where a talk stands after its turns so far. */
export type Standing = {
  /** What the member can press below the last reply: people, a draft, a table, or a card of another kind. */
  below?: Below | "card"
  /** What the member has said of whom they look for, since they began to. */
  wished: readonly string[]
  /** Everybody who was shown since then, in their order. */
  shown: readonly Member[]
  /** Those who were last shown side by side. */
  list: readonly Member[]
  /** Whom the talk is about now. */
  person?: Member
  /** A card that picks somebody by itself lies above, and has found nobody. */
  isCardEmpty?: boolean
}

/** The question at hand, the turns before it, and where they have led. */
export type Talk = Situation & { question: string; language: Language; turns: Turn[]; standing: Standing }

type People = Pick<Situation, "members" | "asker">

/** The same list for as long as the members are the same, so that what is read among them is read once. */
const othersOf = new WeakMap<readonly Member[], { asker: Member; others: readonly Member[] }>()

/** Whom a question may name. */
export function othersIn({ members, asker }: People): readonly Member[] {
  const known = othersOf.get(members)
  if (known?.asker === asker) return known.others
  const others = members.filter(({ id }) => id !== asker.id)
  othersOf.set(members, { asker, others })
  return others
}

/** The others whom a text names, in its order. */
export const everyNamedIn = (text: string, people: People): Member[] => reader.namedIn(text, othersIn(people))

export const namedIn = (text: string, people: People): Member | undefined => everyNamedIn(text, people)[0]

/** The first of all who were shown: "最开始那位". */
const FIRST_OF_ALL = /[最一]开始|\b(original|very first)\b/i
/** "头一位", "最上面那位", "first person on your list". */
const ON_TOP = /头一[位个]|最[前上](面|头)?那?一?[位个]|排(在)?(第一|最前)|\bfirst\b|\btop one\b/i

/** "乔律师", "陈学姐" */
const TITLED =
  /([\u4e00-\u9fff])(?:律师|医生|大夫|老师|教授|博士|总(?!是|之|算)|学[长姐弟妹]|师[兄姐弟妹]|同学)/g
/** "投资那位", "做 AI 的那个", "the film guy", "the one with the walks" */
const DESCRIBES =
  /[^，,。.！!？?；;\n]*(?:那一?[位个](?!月|时|星期|周)|\bthe (?:\w+ ){1,2}(?:guy|girl|woman|man|lady|person|student|one)\b|\bthe one (?:who|with|from|in|doing)\b)[^，,。.！!？?；;\n]*/i

/** Where it fits several, the one whom the talk is about goes first. */
function describedAmong(text: string, { list, person }: Standing): Member | undefined {
  const families = [...text.matchAll(TITLED)].map(([, family = ""]) => family)
  const [titled, another] = list.filter(({ name }) => families.includes(name.charAt(0)))
  if (titled && !another) return titled
  const [description = ""] = DESCRIBES.exec(text) ?? []
  if (!description || description.search(REFUSED) >= 0) return undefined
  const topics = topicsOf(description, list)
  const countOf = (one: Member) =>
    topics.filter(({ said, words }) => (said ?? words).test(knownOf(one))).length
  const [best] = [...list].sort(
    (one, other) => countOf(other) - countOf(one) || Number(other === person) - Number(one === person),
  )
  return best && countOf(best) > 0 ? best : undefined
}

/** "drop the lawyer", "把那个律师去掉" */
const DROPS_ONE =
  /\b(?:drop|remove|lose|skip|without|not|take(?: out)?|leave out) the ([a-z]+(?: (?!out)[a-z]+)?)|(?:把|不要|别叫|换掉|去掉)那一?[个位]([^，,。！!]{1,6}?)(?:的?(?:去掉|换掉|拿掉))?(?:$|[，,。！!吧])/i

/** Who of those at a table is described as not to come. */
export function describedOut(text: string, guests: readonly Member[]): Member | undefined {
  const [, inEnglish, said = inEnglish] = DROPS_ONE.exec(text) ?? []
  const topics = said ? topicsOf(said, guests) : []
  const [one, another] = guests.filter((guest) =>
    topics.some((topic) => (topic.said ?? topic.words).test(knownOf(guest))),
  )
  return another ? undefined : one
}

/** Somebody of those who were shown, by their place or by the name that friends use. */
export function pointedAt(text: string, standing: Standing): Member | undefined {
  const { list, shown } = standing
  if (FIRST_OF_ALL.test(text)) return shown[0]
  const place = reader.placeIn(text)
  if (place !== undefined) return list.at(place)
  return (
    list.find(({ name }) => text.includes(calledName(name))) ??
    (ON_TOP.test(text) ? list[0] : describedAmong(text, standing))
  )
}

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
  const { question, standing } = talk
  const people = cardIsFor(talk) ?? reader.meantIn(question, othersIn(talk)).slice(0, 1)
  const [person] = people
  if (person)
    return people.every(({ name }) => name === person.name) ? describedIn(question, people) : undefined
  return pointedAt(question, standing) ?? (reader.hasPronoun(question) ? lastNamed(talk) : undefined)
}

/** Who is meant when no name is given: whom the talk is about, or the first one of the last list. */
export const lastNamed = ({ standing: { person, list } }: Talk): Member | undefined => person ?? list[0]
