import type { Member, Texts } from "../../members/member"
import { CITIES, topicsIn, tradeOf } from "../topics"

/** Where one goes to dinner and home again. */
const REGIONS = [
  ["上海", "杭州", "苏州"],
  ["广州", "深圳", "佛山", "香港"],
]

/** 0 for somebody who lives here, 1 within an hour's train, 2 elsewhere. */
export function distanceFrom(here: string, { city }: Member): number {
  if (city === here) return 0
  return REGIONS.some((region) => region.includes(here) && region.includes(city)) ? 1 : 2
}

type Fits = (member: Member) => boolean

const yearOf = ({ grade }: Member) => Number(/^\d{4}/.exec(grade)?.[0] ?? 0)
const FUN = /桌游|游戏|吉他|合唱|乐队|羽毛球|攀岩|帆船|徒步|旅行|行走|摄影|电影|纪录片|脱口秀/
/** What one asks for of guests beside their field and city. */
const KINDS: readonly (readonly [asked: RegExp, fits: Fits, label: Texts])[] = [
  // "学生时代" is no student.
  [
    /大学生|在[读校]|读书的|学生(?!时代)|学[弟妹]|\bstudents?\b/i,
    ({ role }) => /(?<!医)生$|[队社]长$/.test(role),
    { zh: "在读的", en: "students" },
  ],
  [/年轻|岁数小|\byoung/i, (member) => yearOf(member) >= 2015, { zh: "更年轻的", en: "younger people" }],
  [
    /[会爱能]玩|好玩|热闹|有趣|活泼|\bfun\b/i,
    ({ tags, bio }) => FUN.test(tags.join() + bio),
    { zh: "爱玩的", en: "people who play" },
  ],
]

/** What a message asks of the guests that none of these is. */
export const kindLacking = (text: string, people: readonly Member[]): Texts | undefined =>
  KINDS.find(([asked, fits]) => asked.test(text) && !people.some(fits))?.[2]

/** "学生最好", "爱玩的年轻点的" */
export function isOfKind(text: string): Fits {
  const kinds = KINDS.filter(([asked]) => asked.test(text))
  return (member) => kinds.every(([, fits]) => fits(member))
}

/** "学心理的", "上海或者杭州的", "爱玩的年轻点的"; undefined where no card tells it. */
export function describedAs(text: string): Fits | undefined {
  const topics = topicsIn(text)
  const cities = CITIES.filter(({ words }) => words.test(text))
  const isKind = isOfKind(text)
  if (topics.length + cities.length === 0 && !KINDS.some(([asked]) => asked.test(text))) return undefined
  return (member) =>
    (cities.length === 0 || cities.some(({ name }) => name === member.city)) &&
    (topics.length === 0 || topics.some(({ words }) => words.test(tradeOf(member)))) &&
    isKind(member)
}

const DROPS =
  /(?:去掉|删掉?|踢掉|换掉|\b(?:drop|remove|take out|leave out|lose|without)\b)([^，,。.！!？?]+)|把([^，,。.！!？?]+?)(?:去掉|删|换掉|踢)/i
/** Who is to leave by what they do: "drop the lawyer", "把投资的那位去掉" */
export function droppedIn(question: string, guests: readonly Member[]): readonly Member[] {
  const [, behind, before = behind] = DROPS.exec(question) ?? []
  const fits = describedAs(before ?? "")
  const dropped = fits ? guests.filter(fits) : []
  return dropped.length < guests.length ? dropped : []
}

const CITY = CITIES.map(({ words }) => words.source).join("|")
/** "北京广州的人家哪来得了", "新加坡那位" speak of people, "北京的铜锅" of food, and "我们在上海" of where one is. */
export const OF_CITIES = new RegExp(
  `(?:(?:${CITY})[、和跟或者]*)+(?:的(?![^，,。吃喝来去]{1,2}[锅菜馆店鸭肉面])|那)[^，,。！!？?\\n]*`,
  "gi",
)
const CANT = /怎么|来不|来得了|赶不|过不来|太远|不方便|别|不要|去掉|算了/
/** "换几个近一点的", "本地的同学", but not "近一点的地方" nor "离学校近的" */
const NEAR_BY =
  /这[边里儿](?:能|过)|能过来的|过得来|(?:这[边里儿]|本地|同城|(?<!离(?!我)[^，,。！!？?]{1,8})近(?:一?点)?)的(?=$|人|同学|校友|朋友|[就行吧，,。！!？?\s])/
const ALL = /人(?:都|全)?换成|[都全](?:是|要|换|得)|只要|还差不多|得是|的就[行好]|的吧/

/** Whether it is about where the guests live. */
export const speaksOfPlaces = (question: string): boolean =>
  NEAR_BY.test(question) || question.match(OF_CITIES) !== null

/** "换个爱玩的" needn't travel for it, as a doctor may who is asked for. */
export const asksForTrade = (question: string): boolean =>
  topicsIn(question).length > 0 || CITIES.some(({ words }) => words.test(question))

/** "上海杭州的还差不多" */
export const livesIn = (question: string): Fits | undefined =>
  describedAs((question.match(OF_CITIES) ?? []).filter((clause) => !CANT.test(clause)).join())

/** Whose place a message gives to somebody else by where they live: those from 北京 of "北京的人家哪来得了，上海的还差不多". */
export function livesElsewhere(question: string, here: string): Fits {
  const told = question.match(OF_CITIES) ?? []
  const refused = told.filter((clause) => CANT.test(clause))
  const wanted = told.filter((clause) => !CANT.test(clause))
  const isOnlyFrom = ALL.test(question) && wanted.length > 0 ? describedAs(wanted.join()) : undefined
  const isHere = /我们?(?:人|住|们)?在/.test(question)
  return (member) => {
    const { words } = CITIES.find(({ name }) => name === member.city) ?? {}
    // "林舟也在北京呀！我们在上海！"
    const isNamed =
      isHere &&
      !!words &&
      new RegExp(`${member.name}[^，,。！!？?]{0,3}在(?:${words.source})`, "i").test(question)
    return (
      (!!words && refused.some((clause) => words.test(clause))) ||
      (NEAR_BY.test(question) && distanceFrom(here, member) > 1) ||
      (isNamed && distanceFrom(here, member) > 1) ||
      (!!isOnlyFrom && !isOnlyFrom(member))
    )
  }
}

/** "换个北京的", "换成学心理的那种", "换一个会玩的", but not "换成周屿" nor "换个大点的包间" */
const SWAPS =
  /换(?:成|一?[个位])([^，,。！!？?]*?的|人|一?[个位]?[^，,。！!？?]*[人生师员友])(?:人|同学|校友|朋友)?(?:那种)?(?=$|[，,。！!？?\s吧了呗])/
/** "投资那位太严肃了" */
const THAT_ONE = /[^，,。！!？?\s]*那一?[位个]/

/** Who leaves for somebody of another kind, and who that may be. */
export function swapIn(
  question: string,
  guests: readonly Member[],
): { left: Member; fits: Fits } | undefined {
  const [all = "", wanted = ""] = SWAPS.exec(question) ?? []
  const described = describedAs(wanted)
  // "换个学艺术的": who does, no card may tell, and one leaves all the same.
  if (!all || !(described || /^(?:人|[真更]?[学做搞懂会爱能].*)$/.test(wanted))) return undefined
  const fits = described ?? (() => true)
  // "人换成上海、杭州的"
  if (/人(?:都|全)?换成/.test(question) && guests.every(fits)) return undefined
  const said = question.replace(all, "")
  const isThat = describedAs(THAT_ONE.exec(said)?.[0] ?? "")
  const left =
    guests.find(({ name }) => said.includes(name)) ??
    (isThat && guests.find(isThat)) ??
    guests.findLast((one) => !fits(one)) ??
    guests.at(-1)
  return left && { left, fits }
}
