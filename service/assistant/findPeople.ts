/*
 * Turns a request for people into a reply with a text and matching cards. A message is read into a
 * search, the search is run over the discoverable members, and the matches go through withPeople
 * to be introduced. findPeople serves a new request, narrowDown adds a condition to the one
 * before, and findOthers leaves out who was shown. All three fall back step by step, to a plainer
 * search, to people near by or to the last list, before they admit that nobody fits. What was
 * asked and shown earlier comes in with the talk.
 */
import { isMedium } from "@/core/plan/plan"
import { cut } from "@/core/sentences/cut"
import { is, isTime } from "@/core/sentences/wordKinds"
import { isSelfDiscoverable } from "@/ui/selfDiscoverable"
import type { Member, Texts } from "../members/member"
import { tellAbout } from "./aboutOne"
import { ANGLES } from "./angles"
import { isNear, somePeople, whoIsAway } from "./cards/company"
import { introducePeople, portraitOf } from "./introducePeople"
import { type Match, matchItem, matchPeople, rankPeople, STRONG_FIT } from "./matchPeople"
import {
  askedIn,
  fieldsAskedFor,
  fromTheWishOn,
  GOING_OUT,
  isEmptySearch,
  isOf,
  readSearch,
  type Search,
  searchSoFar,
  withCondition,
} from "./readSearch"
import { fitTo } from "./reasons"
import { FURTHER_ON, NOBODY_ELSE, NOBODY_FITS, wayOnAfter } from "./sayings"
import type { Reply, Talk } from "./talk"
import { CITIES, nearnessOf, topicsIn } from "./topics"
import { firstWishOf } from "./wants/wants"
import { ANYBODY } from "./wish"

function search(wish: Search, talk: Talk, isMeant: (member: Member) => boolean = () => true): Match[] {
  // Refusals are applied before the matching, so a refused member can't return through a high
  // score.
  const findable = talk.members.filter(
    (member) =>
      isSelfDiscoverable(member) && isMeant(member) && !wish.refused.some((one) => isOf(member, one)),
  )
  return matchPeople(talk.asker, findable, wish, talk.now)
}

const TOGETHER = /一[起块道]|[陪带]我|搭子|\b(together|join|with me|walk|show (me|us) around|anyone up)\b/i
/** "借个三脚架": nobody lends it from another city. */
const LENDS = /借(?![鉴此口助])|\b(borrow|lend)\b/i
const namesTime = (text: string): boolean => cut(text, []).some(isTime)

const nearnessTo =
  ({ city }: Member) =>
  (member: Member) =>
    nearnessOf(city, member.city)

/**
 * Read by nearFirst: for something this soon, a weak match near by beats a strong one far away.
 */
const IS_SOON = /今|明[天早晚儿]|现在|这会儿|马上|[待等]会|\b(tonight|today|tomorrow|now)\b/i

/** For what two do in one place: who lives near comes first, and what is soon is for nobody else. */
function nearFirst(wish: Search, talk: Talk, isMeant: (member: Member) => boolean): Match[] {
  const nearness = nearnessTo(talk.asker)
  const isStrong = ({ fit }: Match) => fit >= STRONG_FIT
  const near = search(wish, talk, (one) => isMeant(one) && nearness(one) > 0)
  // The sort is stable, so members who are equally near keep the order that matchPeople gave them.
  near.sort((one, other) => nearness(other.member) - nearness(one.member))
  // Near and far are never mixed in one list. With weak matches near by and a strong one far off,
  // "今晚" gives the near ones and "周末" the far ones. With nobody near, the far ones are given even
  // for tonight.
  if (near.some(isStrong) || (near.length > 0 && IS_SOON.test(wish.text))) return near
  const far = search(wish, talk, (one) => isMeant(one) && nearness(one) === 0)
  return near.length > 0 && !far.some(isStrong) ? near : far
}

/** "明早一起跑步", but not "明晚线上一起对稿" */
function isMeeting(text: string): boolean {
  if (isMedium(text)) return false
  // Kept as functions so that the sentence is cut up and its wishes read only if the cheaper tests
  // before them haven't decided.
  const goesOut = () => TOGETHER.test(text) || cut(text, []).some((word) => is(word, ...GOING_OUT))
  // The text may be several messages joined by line breaks, as in findOthers, so the first wish of
  // each line is looked at.
  const isForCompany = () => text.split("\n").some((said) => firstWishOf(said) === "company")
  return LENDS.test(text) || (namesTime(text) && goesOut()) || isForCompany()
}

/**
 * A named city or a medium already settles the place, so nearness to the asker no longer sorts or
 * excludes anybody.
 */
const searchFor = (wish: Search, talk: Talk, isThere: boolean, isMeant = (_member: Member) => true) =>
  isThere && !wish.city && !isMedium(wish.text) ? nearFirst(wish, talk, isMeant) : search(wish, talk, isMeant)

/** Where he has looked, and nobody fits: the card below says so, too. */
const nobodyFits = ({ language }: Talk): Reply => ({
  text: NOBODY_FITS[language],
  people: { demandLabel: null, weak: false, items: [] },
})

function withPeople(matches: Match[], wish: Search, talk: Talk, isThere = isMeeting(wish.text)): Reply {
  const { asker, language } = talk
  const [first, ...rest] = matches
  if (!first) return nobodyFits(talk)
  const { shown } = talk.standing
  // True when these are a further helping: one topic, nobody among them shown before, and somebody
  // shown earlier who fits it strongly. introducePeople is told, as its words may build on that.
  const isFurther =
    wish.topics.length === 1 &&
    !matches.some(({ member }) => shown.includes(member)) &&
    search(wish, talk, (one) => shown.includes(one)).some(({ fit }) => fit >= STRONG_FIT)
  const purpose = { isThere, isFurther, isNearBy: isThere && !wish.city && !isMedium(wish.text) }
  const { text, demandLabel, isWeak } = introducePeople(asker, wish, [first, ...rest], language, purpose)
  const items = matches.map((match) => matchItem(match, language))
  return { text, people: { demandLabel, weak: isWeak, items } }
}

/** They alone are on the card below. */
export function withAll(people: readonly Member[], text: string, { asker, language, now }: Talk): Reply {
  // Matched one by one to keep the order of the caller; somebody for whom matchPeople returns
  // nothing gets no card.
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
  // Ranking the whole list at once could reorder it, so each member is ranked alone. Whoever no
  // longer fits the wish is ranked for ANYBODY instead, which keeps a change of wish from dropping
  // them.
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

const NOBODY_ELSE_IN = {
  zh: (city: string) => `${city}没有别的同学了。`,
  en: (city: string) => `Nobody else lives in ${city}. `,
}
const CAN_COME_OVER: Texts = {
  zh: "住得近、能过来的，我先想到这几位：",
  en: "These live close enough to come over:",
}
const STILL_THESE: Texts = { zh: "先不换人：", en: "It is still these:" }

/** Those next door to a city where nobody else lives. */
function whoIsNextDoor(city: string, talk: Talk): Reply {
  const english = CITIES.find(({ name }) => name === city)?.english ?? city
  const nobody = { zh: NOBODY_ELSE_IN.zh(city), en: NOBODY_ELSE_IN.en(english) }
  const opening = nobody[talk.language] + CAN_COME_OVER[talk.language]
  const near = somePeople(talk, opening, (one) => nearnessOf(city, one.city) === 1)
  // With nobody next door and a list shown before, that list is repeated under the same opening,
  // so the member still learns that the city is empty.
  if (near.people || talk.standing.list.length === 0) return near
  return showAgain(talk, { zh: nobody.zh + STILL_THESE.zh, en: nobody.en + STILL_THESE.en })
}

/**
 * An empty city isn't deserted, it is unknown. The asker doesn't count as living there.
 */
const isDeserted = (city: string, { members, asker }: Talk): boolean =>
  city !== "" && !members.some((one) => one !== asker && one.city === city)

function whoIsNear(asked: Talk): Reply {
  const talk = { ...asked, question: fromTheWishOn(asked.question) }
  const { city } = talk.asker
  if (isDeserted(city, talk)) return whoIsNextDoor(city, talk)
  return somePeople(talk, WHO_IS_NEAR[talk.language], isNear(talk.asker))
}

/**
 * For a new request. Where it holds nothing that cards tell, those whom he would pick anyway; for company, those who live
 * near.
 */
export function findPeople(talk: Talk, { wantsCompany = false } = {}): Reply {
  const { question, language, asker, turns } = talk
  const isForCompany = wantsCompany || isMeeting(question)
  const said = readSearch(question, talk)
  if (said.unclear) return { text: said.unclear[language] }
  // The topics are narrowed or filled in by fieldsAskedFor; said stays as it was read, because the
  // fallback below needs it.
  const needed = { ...said, topics: fieldsAskedFor(question, said) }
  // A camera isn't lent from another city.
  const canHelp = (one: Member) => !isForCompany || nearnessTo(asker)(one) > 0
  // Topics that the message didn't hold itself are kept only if they find somebody, for company
  // somebody near. Otherwise the search goes on with what was said.
  const isHelped = said.topics.length > 0 || search(needed, talk, canHelp).length > 0
  const wish = isHelped ? needed : said
  // An empty search would fit everybody, so it counts as no match and leads to the fallbacks
  // below.
  const matches = isEmptySearch(wish) ? [] : searchFor(wish, talk, isForCompany)
  const wayOn = wayOnAfter(turns.at(-1)?.content)
  if (!matches.length && wayOn) return { text: wayOn[language] }
  // For company the reply also gets a note on who of these people is away, if whoIsAway has one.
  const found = (people: Match[], sought = wish): Reply => {
    const reply = withPeople(people, sought, talk, isForCompany)
    const members = people.map(({ member }) => member)
    const away = isForCompany ? whoIsAway(members, talk) : ""
    return away ? { ...reply, text: `${reply.text}\n\n${away.trim()}` } : reply
  }
  const isNamed = topicsIn(askedIn(question)).length > 0 || said.topics.length === 0
  // Without a match, a clear request that isn't for company ends here, and withPeople then says
  // that nobody fits. Company, empty searches and topics that were merely inferred go on to an
  // angle, to those near by and to a wider search.
  if (matches.length || (!isForCompany && !isEmptySearch(wish) && isNamed)) return found(matches)
  const angle = ANGLES.find(({ asked }) => asked.test(question))
  const seen = angle && somePeople(talk, angle.opening[language], (member) => angle.fits(member, asker))
  if (seen?.people) return seen
  const near = isForCompany ? whoIsNear(talk) : undefined
  // "生态调查的汇报，谁帮我看看" is for anybody where nobody does ecology.
  const forAnybody = isNamed ? wish : { ...wish, topics: [] }
  return near?.people ? near : found(search(forAnybody, talk), forAnybody)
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
    // Relies on showAgain putting its opening first: the last reply begins with NOT_ON_CARDS if
    // the previous condition couldn't be read from cards either.
    const hasSaidSo = turns.at(-1)?.content.startsWith(NOT_ON_CARDS[language])
    return isShown ? showAgain(talk, hasSaidSo ? KEPT_IN_MIND : NOT_ON_CARDS) : findPeople(talk)
  }
  // "都不在我这儿啊，有没有同城的"
  if (isShown && more.city && isDeserted(more.city.name, talk))
    return whoIsNextDoor(more.city.name, { ...talk, question: standing.wished.join("\n") })
  // The wish so far, from which the topics that nobody on the list fits are dropped next. Kept,
  // they would turn down the very people shown in spite of them.
  const asked = searchSoFar(talk)
  // "想参加天文社的观测，有人拼车吗": whom he has shown for want of an astronomer needn't be one.
  const topics = asked.topics.filter((one) => standing.list.some((member) => fitTo(member, one, asked.text)))
  const wish = withCondition(isShown ? { ...asked, topics } : asked, more)
  // Who was shown before the last list has been turned down, unless the member now describes them.
  const isLeft = (member: Member) =>
    more.topics.length > 0 || !standing.shown.includes(member) || standing.list.includes(member)
  const matches = searchFor(wish, talk, isMeeting(wish.text), isLeft)
  // Nothing was shown, so there is no list to hold on to, and even an empty result is the answer.
  if (matches.length || !isShown) return withPeople(matches, wish, talk)
  // "上海的太远了，有没有学生" wants others, and "有没有学生" alone is one condition more.
  const isAnother = more.topics.length + more.refused.length > 0
  // A message with a topic or a refusal of its own is tried alone, among people not shown yet.
  // Failing that, the old list stays and the reply says that the condition left nobody.
  const others = isAnother ? search(more, talk, isNewTo(talk)) : []
  return others.length ? withPeople(others, more, talk) : showAgain(talk, NOBODY_WITH_BOTH)
}

const isNewTo =
  ({ standing: { shown } }: Talk) =>
  (member: Member) =>
    !shown.includes(member)

/** Others than all who were shown: those who fit as well, and then those worth meeting anyway. */
export function findOthers(talk: Talk): Reply {
  const { question, language, standing, asker } = talk
  const more = readSearch(question, talk)
  // New topics replace the old wish; a message without any, such as one that names a city, is
  // added to it.
  const wish = more.topics.length ? more : withCondition(searchSoFar(talk), more)
  const isNew = isNewTo(talk)
  // "不是古琴，是吉他" and "程牧远在上海太远，有没有北京的" mean one of those three.
  const isMeant = (one: Member) =>
    isNew(one) ||
    ((more.topics.length > 0 || more.city !== undefined) &&
      standing.list.length > 1 &&
      standing.list.includes(one) &&
      one !== standing.person)
  // The earlier wishes are joined to the question, since "换一个" alone doesn't tell that the two are
  // to meet.
  const matches = isEmptySearch(wish)
    ? []
    : searchFor(wish, talk, isMeeting([...standing.wished, question].join("\n")), isMeant)
  if (matches.length) return withPeople(matches, wish, talk)
  // Second try with the new words alone and without putting near members first; just for people
  // not shown yet.
  const asked = more.topics.length ? search(more, talk, isNew) : []
  if (asked.length) return withPeople(asked, more, talk)
  const opening = isEmptySearch(wish) ? FURTHER_ON : NOBODY_ELSE
  const isNearToo = isNear(asker)
  // Who was shown for company tonight lives near, and so do the next.
  const near = standing.list.every(isNearToo)
    ? somePeople({ ...talk, question: "" }, opening[language], (one) => isNew(one) && isNearToo(one))
    : undefined
  const isThere = (one: Member) => isNew(one) && (!more.city || one.city === more.city.name)
  // Last resort: anybody not shown yet, in the named city if there is one. The near ones are tried
  // before, also when the list was empty, as every() is true for it.
  return near?.people ? near : somePeople({ ...talk, question: "" }, opening[language], isThere)
}
