import { isMedium } from "@/core/plan/plan"
import { refusedIn } from "@/core/sentences/people"
import { isSelfDiscoverable } from "@/ui/selfDiscoverable"
import { lastContactsOf } from "../../features/fate/lastContacts"
import type { Member, Texts } from "../../members/member"
import { portraitOf } from "../introducePeople"
import { type Match, matchItem, rankByWish, rankPeople } from "../matchPeople"
import { everyNamedIn, type Reply, type Talk } from "../talk"
import { CITIES } from "../topics"
import { ANYBODY, isEmptyWish, REFUSED, readWish } from "../wish"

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
function ranked(talk: Talk, forWhom: Member, words: string): { fitting: Match[]; rest: Match[] } {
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
  const wish = readWish(words.replace(REFUSED, ""), forWhom, members)
  const fitting = isEmptyWish(wish) ? [] : rankByWish(forWhom, others, wish, now)
  const rest = others.filter((other) => !fitting.some(({ member }) => member === other))
  return { fitting, rest: rankPeople(forWhom, rest, ANYBODY, now) }
}

function bestFor(talk: Talk, forWhom: Member, words: string): Match[] {
  const { fitting, rest } = ranked(talk, forWhom, words)
  return [...fitting, ...rest]
}

/** Whoever lives in the asker's city can come tonight. */
export const isNear =
  ({ city }: Member) =>
  (member: Member) =>
    city !== "" && member.city === city

/** "明晚吃饭": who lives in another city than the one where that is can hardly come. */
export function whoIsAway(people: readonly Member[], talk: Talk): string {
  const { question, standing, asker, language, turns } = talk
  const words = [...standing.wished, question].join("\n")
  const named = CITIES.find((city) => city.words.test(words))?.name
  const here = named ?? asker.city
  const away = people.filter(({ city }) => city && here && city !== here)
  if (away.length === 0 || isMedium(words)) return ""
  const cities = [...new Set(away.map(({ city }) => city))].map((city) => {
    const names = away.filter((one) => one.city === city).map(({ name }) => name)
    const english = CITIES.find(({ name }) => name === city)?.english ?? city
    return language === "zh" ? `${names.join("、")}常住${city}` : `${names.join(" and ")} in ${english}`
  })
  const told =
    language === "zh"
      ? `${cities.join("，")}，来不来得了，先问一声。`
      : `Not everybody lives near: ${cities.join(", ")}. Ask first whether they can come. `
  return turns.some(({ content }) => content.includes(told)) ? "" : told
}

const seat = (guests: Match[], talk: Talk, opening: string, closing: string): Reply =>
  present(
    guests,
    talk,
    opening,
    whoIsAway(
      guests.map(({ member }) => member),
      talk,
    ) + closing,
  )

const ON_THE_TABLES_CARD: Texts = {
  zh: "人和时间在卡片上定，你按下发送才算数。",
  en: "Guests and time are settled on the card, and nothing goes out until you press send.",
}
const A_TABLE: Texts = {
  zh: "这一桌人，方向挨着又不重样才聊得开。我会请这几位：",
  en: "This table needs people from fields that touch without being the same. I would ask these:",
}
const SAME_TABLE: Texts = { zh: "好的，这一桌就是这几位：", en: "Sure, this table it is:" }

/**
 * Two to four: everybody whom the question names, filled up to three. By how `opening` begins, the app knows a table where
 * the question's words don't tell.
 */
export function aTable(
  talk: Talk,
  opening = A_TABLE[talk.language],
  closing = ON_THE_TABLES_CARD[talk.language],
): Reply {
  const named = everyNamedIn(talk.question, talk)
  const isNamed = ({ member }: Match) => Number(named.includes(member))
  const comesSoon = ({ member }: Match) => Number(isNear(talk.asker)(member))
  const { fitting, rest } = ranked(talk, talk.asker, talk.question)
  const guests = [...fitting, ...rest.sort((one, other) => comesSoon(other) - comesSoon(one))].sort(
    (one, other) => isNamed(other) - isNamed(one),
  )
  const seats = Math.min(MOST_AT_A_TABLE, Math.max(MOST_NAMED, named.length))
  return seat(guests.slice(0, seats), talk, opening, closing)
}

/** These guests, with what was changed. */
export function setTableFor(people: readonly Member[], talk: Talk, changed: string, question = ""): Reply {
  const { asker, now, language } = talk
  const guests = people.flatMap((one) => rankPeople(asker, [one], ANYBODY, now))
  const opening =
    language === "zh" ? `好的，这一桌${changed || "照旧"}：` : `Sure, this table: ${changed || "as it was"}.`
  return seat(guests, talk, opening, question || ON_THE_TABLES_CARD[language])
}

/** The same guests, for another plan. */
export function sameTable(talk: Talk): Reply {
  const { asker, now, language, standing } = talk
  const guests = standing.list.flatMap((one) => rankPeople(asker, [one], ANYBODY, now))
  return guests.length ? seat(guests, talk, SAME_TABLE[language], ON_THE_TABLES_CARD[language]) : aTable(talk)
}

/** The table with whatever was asked of it since; `others` than who has been shown, where they aren't wanted. */
export function anotherTable(talk: Talk, { others }: { others: boolean }): Reply {
  const { standing, question, language } = talk
  const words = [...standing.wished, question].join("\n")
  const members = others ? talk.members.filter((member) => !standing.shown.includes(member)) : talk.members
  return aTable({ ...talk, members, question: words }, SAME_TABLE[language])
}

/** People close to another member's field. */
export const peopleAround = (person: Member, talk: Talk, opening: string): Reply =>
  present(bestFor(talk, person, person.tags.join(" ")).slice(0, MOST_NAMED), talk, opening)

/** Of those whom `fits` picks, the ones who suit the asker best. */
export function somePeople(talk: Talk, opening: string, fits: (member: Member) => boolean): Reply {
  const picked = bestFor(talk, talk.asker, talk.question).filter(({ member }) => fits(member))
  return present(picked.slice(0, MOST_NAMED), talk, opening)
}

export const isUnnamed =
  ({ standing }: Talk) =>
  (member: Member) =>
    !standing.shown.includes(member)

/** Others for what the talk is about than it has shown. */
export const othersThanNamed = (talk: Talk, opening: string): Reply =>
  somePeople({ ...talk, question: talk.standing.wished.join("\n") }, opening, isUnnamed(talk))

/** People with whom the asker has had nothing to do yet. */
export function strangers(talk: Talk, opening: string, fits = (_member: Member) => true): Reply {
  const contacts = lastContactsOf(talk.community, talk.asker.id)
  return somePeople(talk, opening, (member) => !contacts.has(member.id) && fits(member))
}

export const fieldOf = ({ tags, role }: Member) => tags[0] ?? (role || "手头的事")

/** Shares none of the asker's tags. */
export const isFarFrom = (asker: Member) => (member: Member) =>
  member.tags.length > 0 && !member.tags.some((tag) => asker.tags.includes(tag))
