import { isMedium } from "@/core/plan/plan"
import { isSelfDiscoverable } from "@/ui/selfDiscoverable"
import type { Member, Texts } from "../members/member"
import { tellAbout } from "./aboutOne"
import { ANGLES } from "./angles"
import { isNear, somePeople, whoIsAway } from "./cards/company"
import { introducePeople, portraitOf } from "./introducePeople"
import { type Match, matchItem, matchPeople, rankPeople } from "./matchPeople"
import { FURTHER_ON, NOBODY_ELSE, NOBODY_FITS, wayOnAfter } from "./sayings"
import { othersIn, type Reply, type Talk } from "./talk"
import { type Topic, topicsIn, topicsNeeded, tradeOf } from "./topics"
import { ANYBODY, isEmptyWish, REFUSED, readWish, type Wish } from "./wish"

/** All that was asked for, and the fields that nobody may be from. */
type Search = Wish & { without: Topic[]; notIn?: Wish["city"] }

const NOTHING: Search = { ...ANYBODY, without: [] }

const ASKS = /[想要]|有没?有?|找|求|换|\b(any|want|find|need|looking|prefer)\b/i

/** "医生让我动一动，想找人跑步", "急诊医生…… 有没有做hr的": what leads up to the wish names no field for it. */
function fromTheWishOn(text: string): string {
  const parts = text.split(/(?<=[，,。.！!？?…\n])/)
  const begins = parts.findIndex((part) => ASKS.test(part) && topicsIn(part).length > 0)
  return parts.slice(Math.max(begins, 0)).join("")
}

function readSearch(text: string, talk: Talk): Search {
  const { asker } = talk
  // What only the member has on their card finds nobody.
  const others = othersIn(talk)
  const refused = text.match(REFUSED)?.join() ?? ""
  const wanted = readWish(text, asker, others)
  const sought = text.replace(REFUSED, "")
  const { city } = readWish(sought, asker, others)
  const { topics } = readWish(fromTheWishOn(sought), asker, others)
  // "不要新加坡的"
  const notIn = refused ? readWish(refused, asker, others).city : undefined
  // "不要医生，要做新药的"
  const without = topicsIn(refused).map((topic) => {
    const [word = ""] = topic.words.exec(refused) ?? []
    return topics.includes(topic) ? { ...topic, words: new RegExp(word, "i") } : topic
  })
  return { ...wanted, topics, city, without, notIn }
}

/** Whether a message says anything that cards tell. */
export const saysWhom = (talk: Talk): boolean => !isEmptySearch(readSearch(talk.question, talk))

const isEmptySearch = (search: Search) => isEmptyWish(search) && search.without.length === 0 && !search.notIn

/** Another field adds to what is looked for; another city, school or circle takes the place of the one before. */
const withCondition = (search: Search, more: Search): Search => ({
  text: `${search.text}\n${more.text}`,
  topics: [
    ...search.topics.filter(
      ({ label }) => ![...more.topics, ...more.without].some((one) => one.label.zh === label.zh),
    ),
    ...more.topics,
  ],
  city: more.city ?? search.city,
  school: more.school ?? search.school,
  circle: more.circle ?? search.circle,
  without: [...search.without, ...more.without],
  notIn: more.notIn ?? search.notIn,
})

const searchSoFar = (talk: Talk): Search =>
  talk.standing.wished.map((text) => readSearch(text, talk)).reduce(withCondition, NOTHING)

function search(wish: Search, talk: Talk, isMeant: (member: Member) => boolean = () => true): Match[] {
  const findable = talk.members.filter(
    (member) =>
      isSelfDiscoverable(member) &&
      isMeant(member) &&
      (!wish.notIn || member.city !== wish.notIn.name) &&
      !wish.without.some(({ words }) => words.test(tradeOf(member))),
  )
  return matchPeople(talk.asker, findable, wish, talk.now)
}

/** For what one does together; whoever lives elsewhere may still travel. */
function nearFirst(wish: Search, talk: Talk): Match[] {
  const isHere = isNear(talk.asker)
  const near = wish.city || isMedium(wish.text) ? [] : search(wish, talk, isHere)
  return [...near, ...search(wish, talk, (one) => !near.some(({ member }) => member === one))].slice(0, 3)
}

/** Where he has looked, and nobody fits: the card below says so, too. */
const nobodyFits = ({ language }: Talk): Reply => ({
  text: NOBODY_FITS[language],
  people: { demandLabel: null, weak: false, items: [] },
})

function withPeople(matches: Match[], wish: Wish, talk: Talk): Reply {
  const { asker, language } = talk
  const [first, ...rest] = matches
  if (!first) return nobodyFits(talk)
  const { text, demandLabel, isWeak } = introducePeople(asker, wish, [first, ...rest], language)
  const items = matches.map((match) => matchItem(match, language))
  return { text, people: { demandLabel, weak: isWeak, items } }
}

/** They alone are on the card below. */
export function withAll(people: readonly Member[], text: string, { asker, language, now }: Talk): Reply {
  const items = people
    .flatMap((one) => matchPeople(asker, [one], ANYBODY, now))
    .map((match) => matchItem(match, language))
  return { text, people: { demandLabel: people[0]?.name ?? null, weak: false, items } }
}

export const withOne = (member: Member, text: string, talk: Talk): Reply => withAll([member], text, talk)

export const introduceOne = (member: Member, talk: Talk): Reply =>
  withOne(member, tellAbout(member, talk), talk)

/** Those who were shown last, in the same order and for the same reasons. */
export function showAgain(talk: Talk, opening: Texts, closing?: Texts): Reply {
  const { asker, language, now, standing } = talk
  const wish = searchSoFar(talk)
  const matches = standing.list.flatMap((one) => {
    const [match] = rankPeople(asker, [one], wish, now)
    return match ?? rankPeople(asker, [one], ANYBODY, now)
  })
  const lines = matches.map(({ member }) => portraitOf(member, language)).join("\n")
  return {
    text: [opening[language], lines, closing?.[language]].filter(Boolean).join("\n\n"),
    people: { demandLabel: null, weak: false, items: matches.map((match) => matchItem(match, language)) },
  }
}

const WHO_IS_NEAR: Texts = {
  zh: "谁有空，得问了才知道。同城的，我先想到这几位：",
  en: "Who has time, only they can say. In your own city I would ask these first:",
}

/**
 * For a new request. Where it holds nothing that cards tell, those whom he would pick anyway; for company, those who live
 * near.
 */
export function findPeople(talk: Talk, { isForCompany = false } = {}): Reply {
  const { question, language, asker, turns } = talk
  const said = readSearch(question, talk)
  if (said.unclear) return { text: said.unclear[language] }
  const needed = { ...said, topics: topicsNeeded(question) }
  const isHelped = !isForCompany && !said.topics.length && needed.topics.length && search(needed, talk).length
  const wish = isHelped ? needed : said
  const matches = isEmptySearch(wish) ? [] : isForCompany ? nearFirst(wish, talk) : search(wish, talk)
  const wayOn = wayOnAfter(turns.at(-1)?.content)
  if (!matches.length && wayOn) return { text: wayOn[language] }
  const found = (people: Match[]): Reply => {
    const reply = withPeople(people, wish, talk)
    const members = people.map(({ member }) => member)
    const away = isForCompany ? whoIsAway(members, talk) : ""
    return away ? { ...reply, text: `${reply.text}\n\n${away.trim()}` } : reply
  }
  if (!isEmptySearch(wish)) return found(matches)
  const angle = ANGLES.find(({ asked }) => asked.test(question))
  const seen =
    (angle && somePeople(talk, angle.opening[language], (member) => angle.fits(member, asker))) ??
    (isForCompany ? somePeople(talk, WHO_IS_NEAR[language], isNear(asker)) : undefined)
  return seen?.people ? seen : found(search(wish, talk))
}

const NOT_ON_CARDS: Texts = {
  zh: "这一点名片上看不出来，我不乱猜。先不换人，问一句就知道：",
  en: "Cards don't tell that, and I won't guess. It is the same people; they will tell you at once:",
}
/** For the next such condition. */
const KEPT_IN_MIND: Texts = {
  zh: "这条也记着，见面前先问 TA。人先不换：",
  en: "I keep that in mind, too; ask them before you meet. It is still these:",
}
const NOBODY_WITH_BOTH: Texts = {
  zh: "再加上这一条，船上就没有人了。先不换人：",
  en: "With that condition nobody is left. I keep these:",
}

/** With one condition more. */
export function narrowDown(talk: Talk): Reply {
  const { question, language, standing, turns } = talk
  const more = readSearch(question, talk)
  if (more.unclear) return { text: more.unclear[language] }
  const isShown = standing.list.length > 0
  if (isEmptySearch(more)) {
    const hasSaidSo = turns.at(-1)?.content.startsWith(NOT_ON_CARDS[language])
    return isShown ? showAgain(talk, hasSaidSo ? KEPT_IN_MIND : NOT_ON_CARDS) : findPeople(talk)
  }
  const wish = withCondition(searchSoFar(talk), more)
  // Who was shown before the last list has been turned down.
  const matches = search(
    wish,
    talk,
    (member) => !standing.shown.includes(member) || standing.list.includes(member),
  )
  return matches.length || !isShown ? withPeople(matches, wish, talk) : showAgain(talk, NOBODY_WITH_BOTH)
}

/** Others than all who were shown: those who fit as well, and then those worth meeting anyway. */
export function findOthers(talk: Talk): Reply {
  const { question, language, standing, asker } = talk
  const more = readSearch(question, talk)
  const wish = more.topics.length ? more : withCondition(searchSoFar(talk), more)
  const isNew = (member: Member) => !standing.shown.includes(member)
  const matches = isEmptySearch(wish) ? [] : search(wish, talk, isNew)
  if (matches.length) return withPeople(matches, wish, talk)
  const opening = isEmptySearch(wish) ? FURTHER_ON : NOBODY_ELSE
  const isNearToo = isNear(asker)
  // Who was shown for company tonight lives near, and so do the next.
  const near = standing.list.every(isNearToo)
    ? somePeople({ ...talk, question: "" }, opening[language], (one) => isNew(one) && isNearToo(one))
    : undefined
  return near?.people ? near : somePeople({ ...talk, question: "" }, opening[language], isNew)
}
