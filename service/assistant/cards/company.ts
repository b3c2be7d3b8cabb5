import { guestsAskedFor, SOMEBODY_INSTEAD } from "@/core/plan/howMany"
import { isMedium } from "@/core/plan/plan"
import { refusedIn } from "@/core/sentences/people"
import { BEGINS_A_TABLE, SEATS } from "@/features/cards/planOfTalk"
import { isSelfDiscoverable } from "@/ui/selfDiscoverable"
import { lastContactsOf } from "../../features/fate/lastContacts"
import type { Member, Texts } from "../../members/member"
import { factAbout } from "../aboutOne"
import { portraitOf } from "../introducePeople"
import { type Match, matchItem, rankByWish, rankPeople } from "../matchPeople"
import { everyNamedIn, othersIn, type Reply, type Talk } from "../talk"
import { CITIES, type Topic, topicsIn, tradeOf } from "../topics"
import { ANYBODY, isEmptyWish, REFUSED, readWish } from "../wish"
import {
  asksForTrade,
  describedAs,
  distanceFrom,
  droppedIn,
  isOfKind,
  kindLacking,
  livesElsewhere,
  livesIn,
  OF_CITIES,
  speaksOfPlaces,
  swapIn,
} from "./guestWishes"

const MOST_NAMED = 3
const FEWEST_AT_A_TABLE = 2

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

/** "陆一帆在深圳来不了" */
const CANT_COME = /[^，,。！!？?\n]*(?:[来去赶到]不了|[赶过]不过?来)[^，,。！!？?\n]*/g

/** Whoever the member has said can't come to this table, also before they had a seat; who is named again can. */
function whoCantCome(talk: Talk): Member[] {
  const question = talk.question.split("\n").at(-1) ?? ""
  const said = [...talk.turns.flatMap(({ role, content }) => (role === "user" ? [content] : [])), question]
  const from = said.findLastIndex((one) => BEGINS_A_TABLE.test(one))
  const comes = everyNamedIn(question.replace(CANT_COME, ""), talk)
  return said
    .slice(Math.max(0, from))
    .flatMap((one) => one.match(CANT_COME) ?? [])
    .flatMap((clause) => everyNamedIn(clause, talk))
    .filter((one) => !comes.includes(one))
}

/** "不要投资人", "no finance guys"; but "不聊投资" refuses nobody. */
const isOfRefusedKind = (member: Member, question: string): boolean =>
  (question.match(REFUSED) ?? []).some(
    (said) => !/[聊谈讲说提]/.test(said) && topicsIn(said).some(({ words }) => words.test(tradeOf(member))),
  )

/**
 * Those who fit the words best, then whoever suits the one they are chosen for. Who has yet to write a card is among them
 * only where the question names them.
 */
function ranked(talk: Talk, forWhom: Member, words: string): { fitting: Match[]; rest: Match[] } {
  const { asker, members, now } = talk
  const named = everyNamedIn(talk.question, talk)
  // "别叫唐棣", "不要投资人"
  const refused = [
    ...refusedIn(talk.question, members),
    ...members.filter((one) => !named.includes(one) && isOfRefusedKind(one, talk.question)),
    ...whoCantCome(talk),
  ]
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

/** The city where those who are asked would meet: 上海 of "我们在上海", and not 北京 of "北京的来不了". */
const placeOf = (talk: Talk): string => {
  const { standing, question, asker } = talk
  // "姚佳宜在昆明怎么来嘛" tells where she is.
  const isOfGuest = (clause: string) => !clause.includes("我") && everyNamedIn(clause, talk).length > 0
  const words = [question, ...standing.wished].map((text) =>
    text
      .replace(/[^，,。！!？?\n]+/g, (clause) => (isOfGuest(clause) ? "" : clause))
      .replace(CANT_COME, "")
      .replace(OF_CITIES, "")
      .replace(/不(?:是|在|去)[^，,。！!？?]*/g, ""),
  )
  const named = words.flatMap((text) => {
    const [here = text] = /我们?(?:人|住|都)?在[^，,。！!？?]+/.exec(text) ?? []
    return CITIES.find((city) => city.words.test(here)) ?? CITIES.find((city) => city.words.test(text)) ?? []
  })
  return named[0]?.name ?? asker.city
}

const cityInEnglish = (city: string): string => CITIES.find(({ name }) => name === city)?.english ?? city

/** "明晚吃饭": who lives in another city than the one where that is can hardly come. */
export function whoIsAway(people: readonly Member[], talk: Talk): string {
  const { question, standing, language, turns } = talk
  const words = [...standing.wished, question].join("\n")
  const here = placeOf(talk)
  const away = people.filter((one) => one.city && here && distanceFrom(here, one) > 1)
  if (away.length === 0 || isMedium(words)) return ""
  const cities = [...new Set(away.map(({ city }) => city))].map((city) => {
    const names = away.filter((one) => one.city === city).map(({ name }) => name)
    return language === "zh"
      ? `${names.join("、")}常住${city}`
      : `${names.join(" and ")} in ${cityInEnglish(city)}`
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

const LIVE_NEAR: Texts = { zh: "这几位住得都不远，过得来。", en: "All of them live near enough. " }
const ON_THE_TABLES_CARD: Texts = {
  zh: "人和时间在卡片上定，你按下发送才算数。",
  en: "Guests and time are settled on the card, and nothing goes out until you press send.",
}
const A_TABLE: Texts = {
  zh: "这一桌人，方向挨着又不重样才聊得开。我会请这几位：",
  en: "This table needs people from fields that touch without being the same. I would ask these:",
}
const SAME_TABLE: Texts = { zh: "好的，这一桌就是这几位：", en: "Sure, this table it is:" }

const NO_MORE_SEATS = {
  zh: (names: string) =>
    names ? `一桌最多请四位，${names}坐不下了；要换谁，说一声。` : "一桌最多请四位，再多的另开一桌。",
  en: (names: string) =>
    names
      ? `A table seats four guests, so ${names} found no seat; tell me who is to leave. `
      : "A table seats four guests; for more, set another. ",
}
const NOBODY_KNOWS: Texts = {
  zh: "谁是男生、谁是女生，名片上没写，你在卡片上勾。",
  en: "Cards don't say who is a man or a woman; tick them yourself. ",
}
const BY_SEX =
  /(都是?|别|不要|只|最好|全是?|找|叫|几个)[^，,。]{0,4}([男女](生|的|孩|同学|校友)|姐妹|学[姐妹长弟])|\b(only|just|no|all) (wo)?(men|girls|guys)\b/i

/** "帮我问问贺听澜能不能吃辣" */
const ASKS_HABITS = /问[^，,。]*[能会吃喝有是]|能不能|(?<!不)(.)不\1|忌口|过敏|\b(can|does|ask|allerg)/i
const ASK_THEM: Texts = {
  zh: "这一点名片上没写，问本人最快。",
  en: "Their card doesn't tell that; they will know best themselves. ",
}

type Seated = {
  guests: readonly Member[]
  wanted: number
  unseated?: readonly Member[]
  /** What somebody at the table should know about, where nobody new does. */
  lacking?: Topic
  /** Somebody was to leave who lives elsewhere, and nobody does. */
  isNearEnough?: boolean
  /** Where they meet. */
  here?: string
  /** What was asked for of the guests, and nobody who lives near is. */
  noSuch?: Texts
  /** Nobody lives near, and that was asked. */
  isDeserted?: boolean
  /** Who can't come, and had no seat anyway. */
  absent?: readonly Member[]
}

const NOBODY_NEW = {
  zh: (topic: Topic, names: string) =>
    `「${topic.label.zh}」这一行，${names ? `桌上有${names}，` : ""}船上没有别的人能请了。`,
  en: (topic: Topic, names: string) =>
    `${names ? `${names} knows about ${topic.label.en}; n` : "N"}obody else aboard does. `,
}
const NOBODY_NEAR = {
  zh: (city: string) => `${city}和附近没有别的同学，谁来都得赶一趟。`,
  en: (city: string) =>
    `Nobody else lives in or near ${cityInEnglish(city)}, so whoever comes has to travel. `,
}
const NOBODY_SUCH = {
  zh: (city: string, kind: string) => `${city}和附近没有${kind}。`,
  en: (city: string, kind: string) => `I know no ${kind} in or near ${cityInEnglish(city)}. `,
}
/** It names nobody, since who is named here has a seat. */
const HAD_NO_SEAT: Texts = {
  zh: "来不了的本来就不在这一桌，也不会再叫。",
  en: "Who can't come had no seat here, and won't be asked. ",
}

/** What a table can't do, and he can't know, of all that was asked for. */
export function limitsOf(
  { question, language }: Talk,
  { guests, wanted, unseated = [], lacking, isNearEnough, absent = [], here = "", ...none }: Seated,
): string {
  const knowing = lacking ? guests.filter((one) => lacking.words.test(tradeOf(one))) : []
  const namesOf = (people: readonly Member[]) => people.map(({ name }) => name).join("、")
  const isAsked = guests.some(({ name }) => question.includes(name)) && ASKS_HABITS.test(question)
  return [
    (wanted > SEATS || unseated.length > 0) && NO_MORE_SEATS[language](namesOf(unseated)),
    lacking && NOBODY_NEW[language](lacking, namesOf(knowing)),
    none.isDeserted && NOBODY_NEAR[language](here),
    !none.isDeserted && none.noSuch && NOBODY_SUCH[language](here, none.noSuch[language]),
    absent.length > 0 && HAD_NO_SEAT[language],
    BY_SEX.test(question) && NOBODY_KNOWS[language],
    isAsked && ASK_THEM[language],
    isNearEnough && LIVE_NEAR[language],
  ]
    .filter(Boolean)
    .join("")
}

const seatsFor = (wanted: number) => Math.min(SEATS, Math.max(FEWEST_AT_A_TABLE, wanted))

/**
 * Those whom the words fit, one for each thing that is asked for first, and then whoever else there is; who lives near before
 * those who would have to travel.
 */
function guestsFor(talk: Talk): Match[] {
  const { asker, question } = talk
  const { fitting, rest } = ranked(talk, asker, question)
  const here = placeOf(talk)
  const distance = ({ member }: Match) => (isMedium(question) ? 0 : distanceFrom(here, member))
  const others = [...fitting, ...rest].sort((one, other) => distance(one) - distance(other))
  const first = topicsIn(question).flatMap(({ words }) => {
    const fits = ({ member }: Match) => words.test(tradeOf(member))
    return others.find((match) => distance(match) < 2 && fits(match)) ?? []
  })
  const isKind = isOfKind(question)
  const isAsked = ({ member }: Match) => Number(isKind(member))
  return [...new Set([...first, ...others])].sort((one, other) => isAsked(other) - isAsked(one))
}

/** "懂电影的", "医生", but not "聊电影的话题", "电影院" */
const A_PERSON =
  "[^，,。！!？?：:]*(?:的|[人生师员友士理长姐妹弟者手])(?=$|[，,。！!？?\\s来吧呢吗啊呀给帮讲一能会那])"
/** "换个懂电影的", "来个医生", "有没有懂剧本的", "懂电影的人呢？" */
const A_KIND = new RegExp(
  `(?:换成|[换来加找叫喊拉补添请要][上来]?一?[个位])${A_PERSON}|有没有(?:人[^，,。！!？?]*|${A_PERSON})|[^，,。！!？?]*的人?呢`,
  "g",
)

/** "成都就没人吗", "换成近一点的", "我人在成都啊" */
const ASKS_WHO_IS_NEAR = /[没有]人吗?|近一?点|本地|同城|我们?人?在|\b(near|closer|local|here)\b/i

/** "人太少了吧" */
const TOO_FEW = /人(手|数)?(太|有点|好像|是不是)*(少|不够)|\b(too few|not enough) people\b/i

/**
 * Who sits at a table once a message has changed it: others for those who left, where somebody is wanted in their place, and
 * as many as it asks for.
 */
export function seatGuests(before: readonly Member[], planned: readonly Member[], talk: Talk): Seated {
  const { question, standing, turns } = talk
  const here = placeOf(talk)
  const around = othersIn(talk).filter((one) => distanceFrom(here, one) < 2)
  const isAway = around.length > 0 ? livesElsewhere(question, here) : () => false
  const dropped = droppedIn(question, planned)
  const stay = planned.filter(
    (one) => !dropped.includes(one) && (before.length < 2 || !before.includes(one) || !isAway(one)),
  )
  const isSame = stay.length === before.length && stay.every((one) => before.includes(one))
  const absent = whoCantCome({ ...talk, turns: [] }).filter((one) => !before.includes(one))
  const swap = absent.length > 0 ? undefined : swapIn(question, stay)
  const after = isSame && swap ? stay.filter((one) => one !== swap.left) : stay
  const isReplaced =
    after.length < before.length &&
    (stay.length + dropped.length < planned.length ||
      SOMEBODY_INSTEAD.test(question) ||
      question.includes("换"))
  // "乔安然来不了", and then "换个人"
  const said = turns.findLast(({ role }) => role === "user")?.content ?? ""
  const isForLast =
    after.length === before.length && /^换(?:一?个)?人?[吧呗]?$/.test(question) && /[来去]不了/.test(said)
  const known = isReplaced ? before.length : after.length + Number(isForLast)
  const asked = (question.match(A_KIND) ?? []).join()
  const [kind] = topicsIn(asked)
  const knows = swap?.fits ?? describedAs(asked) ?? livesIn(question) ?? (() => true)
  const isFilled = !kind || isReplaced || after.some(knows)
  const usual = known < FEWEST_AT_A_TABLE ? MOST_NAMED : isFilled ? known : known + 1
  const wanted = guestsAskedFor(question, known) ?? (TOO_FEW.test(question) ? known + 1 : usual)
  const others = guestsFor({ ...talk, question: [...standing.wished, question].join("\n") })
  const isNearToo = (one: Member) => distanceFrom(here, one) < 2 || livesIn(question)?.(one) === true
  const isFree = (one: Member) => !isAway(one) && (stay.length === planned.length || isNearToo(one))
  const free = others
    .map(({ member }) => member)
    .filter((one) => !after.includes(one) && !standing.shown.includes(one) && isFree(one))
    .sort((one, other) => distanceFrom(here, one) - distanceFrom(here, other))
  const fitting = free.filter(knows)
  const near = free.filter((one) => distanceFrom(here, one) < 2)
  const fresh =
    asksForTrade(question) || near.length === 0 ? fitting : [...new Set([...near.filter(knows), ...near])]
  // Whom the member has named keeps a seat before those whom he has picked.
  const allSaid = [
    question,
    ...turns.flatMap(({ role, content }) => (role === "user" ? [content] : [])),
  ].join("\n")
  const named = after.filter(({ name }) => allSaid.includes(name))
  const seated = [...named, ...after.filter((one) => !named.includes(one)), ...fresh].slice(
    0,
    seatsFor(wanted),
  )
  const next = [...after, ...fresh].filter((one) => seated.includes(one))
  // Nobody else is from there, or in that field.
  const noSuch = kindLacking(question, [...after, ...around])
  const isInVain = (isSame && !!swap && (fresh.length === 0 || !!noSuch)) || next.length < FEWEST_AT_A_TABLE
  // "贺听澜也不是学生啊，换个学生吧": nobody else is, either.
  const isSwapInVain = !!noSuch && isReplaced && question.search(CANT_COME) < 0
  const guests = (isInVain || isSwapInVain) && planned.length >= FEWEST_AT_A_TABLE ? planned : next
  const isOfPlaces = speaksOfPlaces(question) && isSame && guests.every((one) => before.includes(one))
  const isNearEnough = isOfPlaces && guests.every((one) => distanceFrom(here, one) < 2)
  const lacking = guests.some((one) => fresh.includes(one)) ? undefined : kind
  const isDeserted = around.length === 0 && here !== "" && ASKS_WHO_IS_NEAR.test(question)
  return { guests, wanted, lacking, isNearEnough, absent, here, noSuch, isDeserted }
}

/**
 * Two to four: everybody whom the question names, filled up to as many as it asks for, or three. By how `opening` begins, the
 * app knows a table where the question's words don't tell.
 */
export function aTable(
  talk: Talk,
  opening = A_TABLE[talk.language],
  closing = ON_THE_TABLES_CARD[talk.language],
): Reply {
  const named = everyNamedIn(talk.question, talk)
  const isNamed = ({ member }: Match) => named.includes(member)
  const fitting = guestsFor(talk)
  const asked = fitting.filter(isNamed)
  const more = asked.length > 0 ? guestsAskedFor(talk.question, asked.length) : undefined
  const usual = asked.length < FEWEST_AT_A_TABLE ? MOST_NAMED : asked.length
  const wanted = Math.max(more ?? guestsAskedFor(talk.question) ?? usual, asked.length)
  const guests = [...asked, ...fitting.filter((match) => !isNamed(match))].slice(0, seatsFor(wanted))
  return seat(guests, talk, opening, limitsOf(talk, { guests: [], wanted }) + closing)
}

/** These guests, with what was changed. */
export function setTableFor(people: readonly Member[], talk: Talk, changed: string, question = ""): Reply {
  const { asker, now, language } = talk
  const guests = people.flatMap((one) => rankPeople(asker, [one], ANYBODY, now))
  const opening =
    language === "zh" ? `好的，这一桌${changed || "照旧"}：` : `Sure, this table: ${changed || "as it was"}.`
  return seat(guests, talk, opening, question || ON_THE_TABLES_CARD[language])
}

/** "林舟会打羽毛球吗？", of somebody at the table, which stays as it is. */
export function tellOfGuest(guests: readonly Member[], talk: Talk): Reply | undefined {
  const { question, language } = talk
  const asked = everyNamedIn(question, talk).find((one) => guests.includes(one))
  const topic = asked && topicsIn(question).find(({ words }) => words.test(tradeOf(asked)))
  const known = topic && ON_THEIR_CARD[language](asked.name, topic.label[language])
  const answer = known ?? (asked && factAbout(asked, question)?.[language]) ?? ASK_THEM[language]
  return asked && setTableFor(guests, talk, "", answer)
}
const ON_THEIR_CARD = {
  zh: (name: string, topic: string) => `${name}的名片上写着${topic}。`,
  en: (name: string, topic: string) => `${name} has ${topic} on the card. `,
}

/** The same guests, for another plan. */
export function sameTable(talk: Talk, people = talk.standing.list): Reply {
  const { asker, now, language } = talk
  const guests = people.flatMap((one) => rankPeople(asker, [one], ANYBODY, now))
  return guests.length ? seat(guests, talk, SAME_TABLE[language], ON_THE_TABLES_CARD[language]) : aTable(talk)
}

/** The table with whatever was asked of it since; `others` than who has been shown, where they aren't wanted. */
export function anotherTable(talk: Talk, { others }: { others: boolean }): Reply {
  const { standing, question, language } = talk
  const words = [...standing.wished, question].join("\n")
  const members = others ? talk.members.filter((member) => !standing.shown.includes(member)) : talk.members
  const asked = { ...talk, members, question: words }
  const reply = aTable(asked, SAME_TABLE[language])
  const left = standing.list.filter(({ id }) => !reply.people?.items.some((one) => one.id === id))
  // The card keeps whoever isn't said to be out.
  const isLeft = left.length > 0 && left.length < standing.list.length
  return isLeft ? aTable(asked, WITHOUT[language](left.map(({ name }) => name).join("、"))) : reply
}
const WITHOUT = {
  zh: (names: string) => `好的，这一桌不叫${names}了：`,
  en: (names: string) => `Sure, this table: without ${names}.`,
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

/** Those who could sit there instead, and live near. */
export const othersForTable = (talk: Talk, opening: string): Reply => {
  const fitting = guestsFor({ ...talk, question: talk.standing.wished.join("\n") })
  const isNew = isUnnamed(talk)
  return present(fitting.filter(({ member }) => isNew(member)).slice(0, MOST_NAMED), talk, opening)
}

/** People with whom the asker has had nothing to do yet. */
export function strangers(talk: Talk, opening: string, fits = (_member: Member) => true): Reply {
  const contacts = lastContactsOf(talk.community, talk.asker.id)
  return somePeople(talk, opening, (member) => !contacts.has(member.id) && fits(member))
}

export const fieldOf = ({ tags, role }: Member) => tags[0] ?? (role || "手头的事")

/** Shares none of the asker's tags. */
export const isFarFrom = (asker: Member) => (member: Member) =>
  member.tags.length > 0 && !member.tags.some((tag) => asker.tags.includes(tag))
