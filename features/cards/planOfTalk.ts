import { calledName } from "@/core/calledName"
import type { ChatMatches } from "@/core/chat/messages"
import { readPeople } from "@/core/chat/suggestedPeople"
import { toldAlone, writtenByHand } from "@/core/plan/byHand"
import { meantToCallOff } from "@/core/plan/calledOff"
import { corrected, correctionsIn, missedInEnglish, withHourOfLine } from "@/core/plan/corrections"
import { readDictated } from "@/core/plan/dictated"
import { wantedAlone, wantsJustOne } from "@/core/plan/forTwo"
import { guestsAfter } from "@/core/plan/guests"
import { guestsAskedFor, widens } from "@/core/plan/howMany"
import { passedOn } from "@/core/plan/passedOn"
import {
  beginsAnew,
  MEETS_THERE,
  type Message,
  NO_PLAN,
  type Plan,
  planAfter,
  rowsIn,
} from "@/core/plan/plan"
import { readMessage } from "@/core/plan/readMessage"
import { restated } from "@/core/plan/restated"
import { shared } from "@/core/plan/shared"
import {
  FOR_ALL,
  forTwo,
  gatheringIn,
  inWholeClauses,
  isCount,
  isReason,
  saidToBeFor,
  toldAll,
  toldInFull,
  untimed,
} from "@/core/plan/tableWords"
import { addressed, BARE, isForAll } from "@/core/plan/tellPlan"
import { withoutProtests } from "@/core/plan/toTheCaptain"
import { type Change, whatChanged } from "@/core/plan/whatChanged"
import { tellWhen, whenAfter } from "@/core/plan/when"
import { joinsOthers } from "@/core/plan/whoComes"
import { favourFor, saidOf, wishIn } from "@/core/plan/wish"
import { readAsking } from "@/core/sentences/asking"
import { cut } from "@/core/sentences/cut"
import { isInEnglish } from "@/core/sentences/english"
import { heard } from "@/core/sentences/heard"
import { readInvitation } from "@/core/sentences/invitation"
import { CONFIDED } from "@/core/sentences/keptBack"
import type { Person } from "@/core/sentences/names"
import { hasPronoun, namedIn, peopleMeant, placeIn, refusedIn } from "@/core/sentences/people"
import { findTime, weekAskedFor } from "@/core/sentences/times"
import { is, isDoing, isTime } from "@/core/sentences/wordKinds"
import { type AskedBefore, talkOfMeeting } from "./askedBefore"
import { setsTable, settledOn } from "./directMeetup/agrees"

/** A question, the reply to it, and what was said before, the last message first. */
export type Exchange = AskedBefore & { askedBefore?: readonly AskedBefore[] }

export type TalkPlan<P> = Plan<P> & {
  /** They come together. Otherwise each has an invitation of their own. */
  isTable: boolean
  /** When the message that began it was sent; undefined where the talk began with it. */
  beganAt?: number
  /** Something else went out before, which stays as it is. */
  isFurther?: boolean
  /** The one message that says all of it, and whose words are repeated. */
  request?: AskedBefore
  /** Where they are asked for different things, the plan of each. */
  each?: readonly TalkPlan<P>[]
  /** What others were sent before, the last one first. */
  sentToOthers?: readonly TalkPlan<P>[]
  /** It has changed since it went out, and they don't know of that yet. */
  isUntold?: boolean
  /** The member has written its text, and not the captain. */
  isByHand?: boolean
  /** None is told of the others. */
  isApart?: boolean
  /** Whoever was asked is told that it is off: nothing of it stands, until the member takes it up again. */
  isCalledOff?: boolean
  /** That message with what it agreed on, also once something was changed. */
  begun?: {
    request: AskedBefore
    plan: Plan<P>
    /** "带上相机" of "…，跟她说带上相机": it stands behind the other words. */
    told?: string
  }
  /** Whom the last search has brought. */
  found?: readonly P[]
  /** As it was before its last change. */
  earlier?: TalkPlan<P>
  /** The member's own messages so far. */
  said?: readonly string[]
  /** The guests whom the member hasn't named. */
  picked?: readonly P[][]
  /** Who was named last and found no seat. */
  unseated?: readonly P[][]
  /** Whom the last reply was about, beside the table. */
  about?: P[]
}

/** Whether a talk is still at those who were sent something, and not at a search or a draft for others. */
export const isAtSent = (
  { people, found = [] }: TalkPlan<Person>,
  sent: readonly { toName: string }[],
  shown: readonly Person[] = [],
): boolean =>
  [...people.flat(), ...found, ...shown].some(({ name }) => sent.some(({ toName }) => toName === name))

/** A table's, beside the member's own. */
export const SEATS = 4

/** Of "明天约周屿吃饭，后天约苏晚晴喝咖啡" what each of them is asked; undefined where they are asked the same. */
function partsOf(query: string, members: readonly Person[]): string[] | undefined {
  const parts = query.split(/[，,。;；\n]/).filter((part) => part.trim())
  const asked = parts.map((part) => invitedBy(part, members)?.flat() ?? [])
  if (asked.some((people) => people.length !== 1) || new Set(asked.flat()).size < 2) return undefined
  // "下周约周屿周三吃饭，约许念安周四喝咖啡", "明天中午约周屿吃饭，晚上约许念安喝酒"
  const week = weekAskedFor(query) ?? ""
  let day = ""
  return parts.map((part) => {
    const times = cut(part, members).filter(isTime)
    const own = times.find((word) => !is(word, "part", "evening", "clock", "hour", "span", "loose"))
    day = own?.text ?? day
    if (times.length > 0 && !own) return day + part
    return part.includes(week) ? part : week + part
  })
}

/** The plans of those who are asked for different things, after a message about one of them, or about all. */
function eachAfter<P extends Person>(
  each: readonly TalkPlan<P>[],
  asked: AskedBefore,
  members: readonly P[],
): TalkPlan<P>[] | undefined {
  const { query } = asked
  const speaksOf = [
    ({ people }: TalkPlan<P>) => people.flat().some(({ name }) => query.includes(calledName(name))),
    ({ deed, place, matters }: TalkPlan<P>) =>
      [deed, place, ...matters].some((said) => !!said && query.includes(said)),
  ]
  const isMeant = speaksOf.find((fits) => each.some(fits)) ?? (() => true)
  const next = each.map((one) => (isMeant(one) ? afterQuestion(one, asked, members) : one))
  const stay = next.filter(({ people, state }) => people.length > 0 && state !== "off")
  const rows = stay.flatMap(({ people }) => people)
  // "再叫上许念安" is for all of them.
  const isForAll = rows.some((row, at) => rows.findIndex((one) => isSame(one, row)) !== at)
  return isForAll || stay.length === 0 ? undefined : stay
}

const NOTHING: TalkPlan<never> = { ...NO_PLAN, isTable: false }

/** Whom a question asks, in a row for each name; of "约周屿，不对，约许念安" she alone. Undefined where it asks nobody. */
function invitedBy<P extends Person>(query: string, members: readonly P[]): P[][] | undefined {
  const invited = readAsking(query, members)?.invited
  const [, mended = ""] = /(?:不对|[啊哦]不|说错了|算了)([\s\S]*)$/.exec(query) ?? []
  // "许念安就算了" mends nothing.
  const instead = invited?.filter(([one]) => one && mended.includes(calledName(one.name)))
  return instead?.length ? instead : invited
}

/** "另外想找个打网球的", "求内推": another matter than what was said before. */
const BEGINS_ANEW =
  /(想|(?<!不是?)要|再|还|帮我)[^，,。\s]{0,4}(找(?![找他她])|认识)|^(求|蹲|找(?!找))|looking for|find me|introduce/i

/** "找家火锅店", "找个大点的包间", but not "找个餐厅老板" */
const SEEKS_PLACE = /找[^，,。]{0,8}(地方|时间|包间|[店馆厅院厢室]子?)(?=$|[，,。！!？?\s吧了吃喝坐聚])/

const ONE_BY_ONE =
  /不是.{0,3}[局桌](?!游|[，,\s]*而?是)|(?<!不是|不要|不用|别)(一个(一个)?|逐个|分别|分开|单独)(一个|来|约|见|聊)|one by one|separately/i
/** "分别约，别让他们知道" */
const APART =
  /(?<!不是|不要|不用|别)(分别|分开|单独|逐个|一个一个)|各.{0,2}各的|(别|不要|不能)让(他|她)们(俩|两个|互相|彼此)?知道|one by one|separately/i
const TOGETHER =
  /(不是|不要|不用|别)(一个一个|逐个|分别|分开|单独)|[一这]桌|拼桌|组局|[三四五六七八]个(人|都)|大家|all of (us|them)|one table/i

/** "许念安感觉挺好说话的", "那就许念安吧", or whoever was found: they are chosen for what was looked for. */
const isChosen = <P extends Person>(
  { people, found = [] }: TalkPlan<P>,
  text: string,
  invited: readonly P[][],
) => {
  const said = text.replace(/^(?:(?:那就?|就|还是|先)+(?:[约请叫]|问问?)?|[好行嗯啊的，,\s…])+/, "")
  return (
    people.length === 0 &&
    invited
      .flat()
      .some(
        (one) => found.includes(one) || said.startsWith(calledName(one.name)) || said.startsWith(one.name),
      )
  )
}
const WORDS_IT = /[就只](说|写|问)|别(再|又)?(说|提|写)/
const isDictation = (text: string): boolean => Object.keys(readDictated(text)).length > 0

const isWidened = ({ state, isTable, people }: TalkPlan<Person>, text: string): boolean =>
  state === "open" && !isTable && people.length > 0 && widens(text, people.length)

/** "ask 梁叙 if he can read it", of what somebody was looked for on a day that stands */
const goesOn = <P extends Person>({ text, pieces }: Message<P>, members: readonly P[]): boolean =>
  isInEnglish(text, members) &&
  !pieces.some(
    ({ label, words }) => label === "time" && words.some((word) => is(word, "englishDay", "date", "feast")),
  )

/** Nothing of it was said before: who names somebody with a plan has said it all. */
function isNewPlan<P extends Person>(
  before: TalkPlan<P>,
  message: Message<P>,
  members: readonly P[],
): boolean {
  // "就说想认识一下" begins nothing.
  if (before.people.length > 0 && (WORDS_IT.test(message.text) || isDictation(message.text))) return false
  // "再找两个爱玩桌游的" is for the table that stands there.
  const isMore =
    before.isTable &&
    (/再[找来叫拉]/.test(message.text) || guestsAskedFor(message.text, before.people.length) !== undefined)
  if (isMore && !BEGINS_A_TABLE.test(message.text)) return false
  // "主要是想跟阮青喝一杯"
  if (before.isTable && saidToBeFor(message.text)) return false
  const { invited = [] } = readAsking(message.text, members) ?? {}
  // "组一桌打麻将，叫上阮青" isn't for whoever was to come to something else.
  const isOtherTable = BEGINS_A_TABLE.test(message.text) && !/[再也这]|他们|她们|大家/.test(message.text)
  if (isOtherTable && invited.some((row) => !before.people.some((one) => isSame(one, row)))) return true
  if (isWidened(before, message.text)) return false
  // "周末组个饭局", once somebody has an invitation to something else
  const isForOthers = before.state === "sent" && !/这|[他她]|大家|一起/.test(message.text)
  const saysDeed = message.pieces.some(({ label }) => label === "deed")
  // "想找还在读书的" still seeks somebody for the same.
  if (
    before.people.length === 0 &&
    !isEmpty(before) &&
    invited.length === 0 &&
    !saysDeed &&
    !wishIn(message.text)
  )
    return false
  if (invited.length === 0)
    return (
      (BEGINS_ANEW.test(message.text) && !SEEKS_PLACE.test(message.text)) ||
      (BEGINS_A_TABLE.test(message.text) && (before.isTable || isForOthers))
    )
  // "许念安吧，跟着走就行" takes one of those who were found for it.
  if ((!isEmpty(before) || before.wish) && isChosen(before, message.text, invited)) return false
  return before.people.length > 0
    ? beginsAnew(before, message)
    : isEmpty(before) || (saysDeed && !goesOn(message, members))
}

/** "组个火锅局" and "再凑一桌" begin another table, "就这么组局吧" doesn't. */
export const BEGINS_A_TABLE =
  /(?<![不别]|不[要想用])(组织?|攒|凑|整|弄|搞|约|开|张罗|发起|拼)[起出成]?(一|个|几)[^，,。！!？?\s]*[局桌]|(另外|再|重新).{0,4}(组|攒|凑|约|开).{0,6}[局桌]/

const ALSO = /[也再又]|另外|还(想|要|得)|下次|\b(also|another|again|too)\b/i
const ASKS_THEM = /约(一下)?([他她]|ta|大家)|\binvite (him|her|them)\b/i
const ONE_MORE = /[也再又](来|组|开|攒|凑|约|搞|整)[上出]?(一|个)?[个桌局顿场次]/
const CHANGES =
  /改|换|推迟|推到|延|提前|挪|调|还是|那就|[不没](行|能|去|了|成|方便|空)|有事|\b(instead|move|change|reschedule|rather)\b/i

/** "周日也约他去爬山", "下周三也来一桌": the same people, and not in place of what has gone out. "约他周日吧" is. */
function isSecondMeeting<P extends Person>(
  { people, when }: TalkPlan<P>,
  message: Message<P>,
  invited: readonly P[][],
): boolean {
  const { text, pieces } = message
  const isAlso = ALSO.test(text)
  const own = planAfter<P>(NO_PLAN, message).when
  // "约他周五晚上七点吃饭" tells more of the same dinner.
  const isOtherDay = !!own.day && own.day !== when.day
  const saysWhat = pieces.some(({ label }) => label === "deed" || label === "matter")
  const isAsked = ASKS_THEM.test(text) || invited.some((row) => people.some((one) => isSame(one, row)))
  if (CHANGES.test(text) || !(isOtherDay || (isAlso && saysWhat))) return false
  return ONE_MORE.test(text) || (isAsked && (saysWhat || isAlso))
}

/** Whom a search has brought is met for that, and so is whoever is asked for nothing else. */
const isWishedOf = <P extends Person>(
  { people, deed, found = [] }: TalkPlan<P>,
  { pieces }: Message<P>,
  invited: readonly P[][],
): boolean =>
  people.length === 0 &&
  !deed &&
  (found.some((one) => isSame([one], invited.flat())) ||
    // What was asked of one isn't for another.
    (found.length !== 1 && !pieces.some(({ label }) => label === "deed")))

/** Why they should meet, they have read already. */
const sameGuests = <P extends Person>({ people, isTable, picked }: TalkPlan<P>): Partial<TalkPlan<P>> => ({
  people,
  isTable,
  picked,
  state: "open",
  withoutReason: true,
})

/** "那周三那个怎么告诉他们" */
const ASKS_WHO_KNOWS = /^[^，,。]*的(人|同学|朋友)?呢[？?\s]*$|^有没有[^，,。]*的/
const HOW_TO_TELL = /怎么(才能)?(告诉|跟|和|通知|办|说)/

const isEmpty = ({ when, deed, place }: TalkPlan<Person>) => !tellWhen(when) && !deed && !place

const TELLS_THEM = /(问|跟|告诉|和|对)(一?下)?(他|她|ta)|加一?句|写上|\b(ask|tell) (him|her)\b/i

/** The day that ends with "周六约她", but not that of "今天好累，约她". */
function dayBefore(text: string): string {
  const words = cut(/[^，,。！!？?；;\s]*$/.exec(text)?.[0] ?? "", [])
  const [from, to = 0] = findTime(words) ?? []
  const day = from === undefined ? [] : words.slice(from, to + 1)
  return day.map((word) => word.text).join("")
}

/** "我说的是周日上午一起写论文", "我要约周屿周六去攀岩，我是新手": all of it is said once more, for the same one. */
function requestAnew<P extends Person>(
  { people }: TalkPlan<P>,
  asked: AskedBefore,
  members: readonly P[],
): AskedBefore | undefined {
  const [[to] = [], others] = people
  const { instead, wording, last } = readDictated(asked.query)
  if (!to || others || (instead && !REWRITES.test(asked.query)) || wording || last) return undefined
  // "我想约许念安周日上午去攀岩，我是新手", "不约她打球了，约她喝咖啡"
  const parts = asked.query.split(new RegExp(`[约请叫]一?下?${to.name}|约[他她]一?[下次]?[，,]?`))
  const said = parts.length > 1 ? (parts.at(-1) ?? "") : ""
  const wish = said && !findTime(cut(said, [])) ? dayBefore(parts.slice(0, -1).join("")) + said : said
  const message = readMessage(wish, asked.askedAt, members)
  const besides = message.pieces.reduce(
    (rest, { label, text }) => (label === "time" ? rest.replace(text, "") : rest),
    wish,
  )
  const hasPlan = message.pieces.some(({ label }) => label === "deed" || label === "matter")
  const anew = restated(asked.query)
    ?.replace(new RegExp(`^我?想?[约请叫]一?下?(?=${to.name})`), "")
    .replace(to.name, "")
  const words = anew ?? (hasPlan && besides.length >= SHORTEST_WISH ? wish : undefined)
  return words ? { ...asked, query: `约${to.name}，${words}` } : undefined
}
const SHORTEST_WISH = 6
/** "重新写！就说…": nothing of the old text stays. */
const REWRITES = /重新?写/

/** What was said anew stands in place of the old request; a time that it leaves out is kept, and lines that were added. */
function sayAnew<P extends Person>(
  plan: TalkPlan<P>,
  request: AskedBefore,
  { members, isAnew }: { members: readonly P[]; isAnew: boolean },
): Partial<TalkPlan<P>> {
  const message = readMessage(request.query, request.askedAt, members)
  const said = { ...planAfter<P>(NO_PLAN, message), people: plan.people }
  const isTimed = tellWhen(said.when) !== ""
  const added = isAnew ? [] : plan.sentences.filter((one) => !plan.begun?.plan.sentences.includes(one))
  const own =
    readAsking(request.query, members)
      ?.ownWords.map(({ text }) => text)
      .join("") ?? ""
  const words = request.query.slice(request.query.indexOf("，") + 1)
  const isWhole =
    said.matters.every((one) => own.includes(addressed(one))) && own.length > 0.75 * words.length
  // "谢她帮我修打印机" would lose its thanks.
  return {
    ...said,
    state: plan.state === "sent" ? "sent" : "open",
    formerly: plan.formerly,
    wish: undefined,
    opening: undefined,
    deed: said.deed,
    // Where one plays isn't where one eats.
    place: said.place ?? (plan.deed ? undefined : plan.place),
    meetingPoint: said.meetingPoint,
    length: said.length,
    wording: isWhole ? undefined : addressed(words),
    ...(!isTimed && { when: plan.when, saidAt: plan.saidAt }),
    sentences: [...new Set([...said.sentences, ...added])].filter(
      (one) => isWhole || !addressed(words).includes(addressed(one)),
    ),
    begun: { request, plan: said },
    request: undefined,
  }
}

/** Who is to come alone, in place of a whole table, or of several who have an invitation each. */
function aloneOf<P extends Person>(
  { isTable, people, picked = [], about, each }: TalkPlan<P>,
  text: string,
  members: readonly P[],
): P[] | undefined {
  if (people.length < 2 || each) return undefined
  // "还是我和晚晴两个人吧"
  const query = people
    .flat()
    .reduce((said, { name }) => (said.includes(name) ? said : said.replaceAll(calledName(name), name)), text)
  if (!isTable) return isInEnglish(text, members) ? undefined : wantedAlone(query, people.flat(), [])
  const asked = people.filter((row) => !picked.some((one) => isSame(one, row)))
  const alone = wantedAlone(query, members, asked)
  if (alone) return alone
  const [only, another] = guestsAfter(people, query, members, about)
  // "就叫林舟吧", but not "阮青来不了"
  return only && !another && namedIn(query, members).some((one) => isSame(only, [one])) ? only : undefined
}

/** "就一个人，不要一桌": who that is, is still open, but the day and what they do stay. */
function forOneOf<P extends Person>(table: TalkPlan<P>, message: Message<P>): TalkPlan<P> {
  const times = message.pieces.filter(({ label }) => label === "time")
  return {
    ...table,
    ...planAfter(table, { ...message, turn: "none", pieces: times }),
    state: "none",
    deed: forTwo(table.deed),
    people: [],
    formerly: [...table.formerly, ...table.people],
    isTable: false,
    picked: undefined,
    request: undefined,
  }
}

/** "我表妹也一起", "带我室友一起" */
const COMES_ALONG =
  /^.*?带上?我?的?(\p{Script=Han}{2,3}?)(?:一起|来|去|$)|^我?的?(\p{Script=Han}{2,3})也(?:要|会|想)?(?:一起|来|去)/u
const NOBODY_COMES =
  /(^|[，,。！!\s])(不去了|去不了)|我(也|就|还是)?([不没]|去不|来不)|我们(?!俩|两)|都[不没]|不约|取消|算了/

/** "表妹感冒了来不了": what was written of her goes, and the two still meet. */
function companionOut(
  { request, begun, matters, sentences }: TalkPlan<Person>,
  text: string,
): string | undefined {
  const written = [request?.query ?? begun?.request.query ?? "", ...matters, ...sentences].join("，")
  if (NOBODY_COMES.test(text)) return undefined
  return written.split(/[，,。！!？?\s]/).find((clause) => {
    const [, brought, one = brought] = COMES_ALONG.exec(clause) ?? []
    return !!one && text.includes(one)
  })
}

const ALL_OFF = /都[不没别]|取消|不[约办聚]|散了|整[桌个]|改天|下次/

/** "周屿换成许念安", "再约周屿", "把周屿也叫上" */
const ASKS_ANEW =
  /(换成?|换掉|[再也改]约|还是约|只约)|[叫喊带拉约]上|也(一起|来)|\b(too|join|instead|include|invite)\b/i
/** "跟周屿说", "给周屿的", "tell her" */
const TO_ONE = /跟|和|告诉|给|让|问|那[边份]|单独|的|\b(tell|ask|let|for)\b/i

/** Where several have something of their own, the plan of the one whom a message is about: "周屿改到周日", "跟周屿说我带酒". */
function planSpokenOf<P extends Person>(plan: TalkPlan<P>, query: string): TalkPlan<P> | undefined {
  const { people, sentToOthers = [], isTable, state } = plan
  if (ASKS_ANEW.test(query)) return undefined
  const isNamed = (row: readonly P[]) => row.some(({ name }) => query.includes(calledName(name)))
  const [one, another] = people.filter(isNamed)
  if (one) {
    if (state !== "sent" || another || isTable || people.length < 2 || !TO_ONE.test(query)) return undefined
    const rest = { ...plan, people: people.filter((row) => row !== one) }
    return { ...plan, people: [one], sentToOthers: [rest, ...sentToOthers] }
  }
  // "周屿那边改周六", where a draft for somebody else stands there
  const isMeant = state === "sent" || (state === "open" && TO_ONE.test(query))
  const meant = isMeant ? sentToOthers.find((earlier) => earlier.people.some(isNamed)) : undefined
  return meant && { ...meant, sentToOthers: [plan, ...sentToOthers.filter((earlier) => earlier !== meant)] }
}

/** "跟周屿说我带酒" for "跟他说我带酒", where he is the one it is about. */
function withPronoun<P extends Person>({ people, isTable }: TalkPlan<P>, query: string): string {
  const [[one] = [], another] = people
  if (!one || another || isTable) return query
  return query
    .replace(
      new RegExp(`(跟|和|对|告诉|通知|提醒|转告|让|问)(?:${one.name}|${calledName(one.name)})(?!的)`),
      "$1他",
    )
    .replace(
      new RegExp(`^(?:对了|另外|还有)?[，,]?给?(?:${one.name}|${calledName(one.name)})那[边份封](?:里|上)?`),
      "",
    )
}

/** Its guests read just that; an hour in it is that of the table. */
function inWords(wording: string, { when }: Plan<Person>, saidAt: number): Partial<Plan<never>> {
  const words = cut(wording, [])
  const [from, to = 0] = findTime(words) ?? []
  const said = from === undefined ? {} : whenAfter({}, words.slice(from, to + 1), { saidAt })
  const { hour, part = when.part } = said
  return {
    wording,
    when: tellWhen(when) ? { ...when, ...(hour && { hour, part }) } : said,
    matters: [],
    sentences: [],
    deed: undefined,
    place: undefined,
    meetingPoint: undefined,
    length: undefined,
    struck: undefined,
  }
}

/** "下周三到北京出差，晚上想找人吃饭", "周四下午有节空课": the day on which the member is there, or free. */
const IS_FREE = /空(?!调)|没[课事]|放假|休息|不上班|出差|(?:^|[要会得])[到去来回飞在]\p{Script=Han}{2,3}$/u
function dayWhenFree(text: string, wish: string): string | undefined {
  // "周日要拍合影": what is lent is needed on that day.
  if (wish.startsWith("想问你借")) return cut(text, []).find((word) => is(word, "day", "date"))?.text
  for (const clause of text.split(/[，,。！!？?；;\s]+/)) {
    const words = cut(clause, [])
    const rest = words
      .filter((word) => !isTime(word))
      .map((word) => word.text)
      .join("")
    const day = words.find((word) => is(word, "day", "date"))
    if (day && IS_FREE.test(rest)) return day.text
  }
  return undefined
}

/** "周四晚上我去拿", "周日还她": when something lent changes hands, which isn't when two meet. */
const HANDS_OVER = /(?:[去来]|过[去来])(?:拿|取|还)|[拿取还]$|还(?:你|给?[他她]|给)/
/** "许念安拍纪录片的肯定有": why somebody is chosen is for the captain. */
const ASKS_ONE = /[约问请跟和找叫帮让给]/

/** A message that names who is to do what was looked for, with the part that is for them alone. */
function chosenFor<P extends Person>({ pieces }: Message<P>, query: string, { name }: P) {
  const clauses = query.split(/[，,。！!？?；;\s]+/)
  const errands = clauses.filter((one) => HANDS_OVER.test(one))
  const isIn = (some: readonly string[], { before, text, after }: Message<P>["pieces"][number]) =>
    some.some((one) => (before + text + after).includes(one))
  const reasons = clauses.filter((one) => one.includes(calledName(name)) && !ASKS_ONE.test(one))
  return {
    errands: errands.map((one) => one.replace(/^(?:那|就|先|跟|和|[他她]|说)+(?=我)/, "")).join("，"),
    pieces: pieces.filter(
      (piece) =>
        !isIn(errands, piece) &&
        !((["matter", "sentence"].includes(piece.label) || /的$/.test(piece.text)) && isIn(reasons, piece)),
    ),
  }
}

/** "改成八点半开吃吧，跟大家说一声": a table's change is told to all of them anyway. */
const TELLS_ALL =
  /^(.*(?:改[到成]|换[到成]|推迟|提前|延后|挪到).*?)[，,\s]*(?:你|帮我|也)*[跟和](?:大家|[他她]们俩?)都?[说讲]一?[声下][吧哈啊]*$/

function afterQuestion<P extends Person>(
  before: TalkPlan<P>,
  exchange: AskedBefore,
  members: readonly P[],
): TalkPlan<P> {
  const changed = before.isTable ? exchange.query.replace(TELLS_ALL, "$1") : exchange.query
  const asked = { ...exchange, query: withPronoun(before, changed) }
  const { query, askedAt } = asked
  const spokenOf = planSpokenOf(before, query)
  if (spokenOf) {
    const next = afterQuestion(spokenOf, asked, members)
    // "许念安 hates coffee, tell her we can have tea"
    return next.people.length > 0 ? next : { ...next, people: spokenOf.people, state: "sent" }
  }
  if (undoes(query) && (before.earlier || before.state === "off")) {
    const { state, earlier = before } = before
    return { ...(state === "off" ? before : earlier), state: state === "sent" ? "sent" : "open" }
  }
  const inFull = before.isTable && before.people.length > 0 ? toldInFull(query) : undefined
  if (inFull) {
    const next = inFull.rest ? afterQuestion(before, { ...asked, query: inFull.rest }, members) : before
    return { ...next, ...inWords(inFull.words, next, askedAt), earlier: before }
  }
  const invited = invitedBy(query, members) ?? []
  const message = readMessage(query, askedAt, members)
  // "乔安然出差了，去不了": the others still come.
  const isOneOut =
    before.isTable && before.people.length > 1 && !!namedIn(query, members).length && !ALL_OFF.test(query)
  const companion =
    message.turn === "off" && before.state === "open" ? companionOut(before, query) : undefined
  if (companion) return { ...before, struck: [...(before.struck ?? []), companion], request: undefined }
  const alone = aloneOf(before, query, members)
  if (!alone && before.isTable && before.state === "open" && wantsJustOne(query) && invited.length === 0)
    return forOneOf(before, message)
  const isNew = !alone && isNewPlan(before, message, members)
  const isFurther = before.state === "sent" && before.people.length > 0
  const isSecond = isFurther && !isNew && !alone && isSecondMeeting(before, message, invited)
  const plan: TalkPlan<P> = isNew
    ? {
        ...NOTHING,
        formerly: before.people,
        beganAt: askedAt,
        isFurther,
        // "想打羽毛球", "约她吃饭": that is another plan, but "想找读过博的人" still says why.
        wish: isWishedOf(before, message, invited) ? before.wish : undefined,
      }
    : isSecond
      ? { ...NOTHING, ...sameGuests(before), beganAt: askedAt, isFurther }
      : before
  // Who looks for company has told the captain, and only what two would do is for somebody else.
  const isOpen = invited.length === 0 && plan.people.length === 0
  // "约第一位聊聊储能", "问她能不能模拟面试": whoever it is, the reply says.
  const isPointed = isOpen && (!!readAsking(query, members)?.isForSomebody || TELLS_THEM.test(query))
  const isTableAsked = asked.intent === "meetup" || BEGINS_A_TABLE.test(query)
  const isForOther = ({ label, text, before: lead }: Message<P>["pieces"][number]) =>
    ["time", "deed", "place"].includes(label) ||
    // What a table is about, whoever comes may know.
    (isTableAsked && (label === "matter" || (label === "sentence" && FOR_ALL.test(text)))) ||
    (isPointed && (label === "matter" || (label === "sentence" && TELLS_THEM.test(lead))))
  const isOfTable = (isTableAsked || plan.isTable) && !isInEnglish(query, members)
  const asksHow = plan.isTable && (HOW_TO_TELL.test(query) || ASKS_WHO_KNOWS.test(query))
  const said = asksHow
    ? []
    : isOfTable
      ? inWholeClauses(message.pieces, plan.people.length > 0)
      : message.pieces
  const meant = isOfTable && plan.people.length > 0 ? saidToBeFor(query) : undefined
  // "主要是想跟阮青喝一杯" begins nothing new.
  const [[chosen] = [], others] = plan.people.length === 0 && !isInEnglish(query, members) ? invited : []
  const isLent = /借/.test(`${plan.wish}${query}`)
  const choice = chosen && !others && !isNew ? chosenFor(message, query, chosen) : undefined
  const errands = isLent && choice?.errands
  const pieces = (isOpen ? said.filter(isForOther) : (choice?.pieces ?? said)).filter(
    ({ label }) => !meant || label !== "added",
  )
  const [one, another] = isOpen && !isPointed ? namedIn(query, members) : []
  const asksThem = one && !another && !isInEnglish(query, members) ? saidOf(query, one.name) : undefined
  const wish = isOpen && !isPointed ? (wishIn(query) ?? asksThem) : undefined
  const next: TalkPlan<P> = {
    ...plan,
    doubtful: undefined,
    ...planAfter(plan, {
      ...message,
      pieces,
      isForSomebody: isPointed || invited.length > 0,
    }),
    ...(wish && { wish }),
    ...(one && wish === asksThem && { found: [one] }),
  }
  // "谁能借我帐篷，元旦去露营": nobody is asked along.
  const favour = wish && next.deed && !isTableAsked ? favourFor(wish, next.deed) : undefined
  if (favour) Object.assign(next, { wish: favour, deed: undefined })
  if (errands && !next.sentences.some((one) => one.includes(errands)))
    next.sentences = [...next.sentences.filter((one) => one !== "借"), errands]
  const free = wish && !next.when.day ? dayWhenFree(query, wish) : undefined
  if (free) {
    next.when = { ...next.when, day: free }
    next.saidAt = askedAt
  }
  if (isOneOut && next.state === "off") next.state = plan.state
  // "来宿舍楼下烧烤", once it is somewhere else
  const placeAt = (plan.place && next.deed === plan.deed && next.deed?.indexOf(plan.place)) ?? -1
  if (isOfTable && plan.place && next.place !== plan.place && (placeAt === 0 || placeAt === 1))
    next.deed = next.deed?.slice(placeAt + plan.place.length)
  // "十点在门口碰头吧"
  const meeting = pieces.find(({ label, after }) => label === "place" && MEETS_THERE.test(after))
  if (isOfTable && meeting && plan.deed)
    Object.assign(next, { place: plan.place, meetingPoint: meeting.text.replace(/^在/, "") })
  if (isOfTable && next.state !== "off") {
    if (meant) {
      const { deed, matters, place, wording } = plan
      const written = [deed, place, wording, ...matters].join("，")
      const isWritten =
        isReason(query, meant) ||
        namedIn(meant, members).length > 0 ||
        !isForAll(meant, next) ||
        shared(written, meant).length > 1 ||
        cut(meant, []).some(
          (word) => isDoing(word) && !/^[吃喝玩打看去来]$/.test(word.text) && written.includes(word.text),
        )
      Object.assign(
        next,
        isWritten
          ? { deed, matters, place, wording }
          : {
              deed: meant,
              // "是吃本帮菜，不吃火锅了" leaves what they talk about.
              matters: /^[吃喝]/.test(meant) ? matters.filter((one) => one.startsWith("聊")) : [],
              place: undefined,
              wording: undefined,
            },
      )
    }
    const isFirst = plan.people.length === 0 && !next.wording
    const gathering = isFirst ? gatheringIn(query, message.pieces) : undefined
    const isTold = [next.deed, ...next.matters].some(
      (one) => one && gathering && shared(one, gathering).length > 1,
    )
    if (gathering && !isTold) {
      if (next.deed && !BARE.test(next.deed)) next.matters = [next.deed, ...next.matters]
      next.deed = gathering
    }
    const written = [next.deed, next.wording, ...next.matters, ...next.sentences].join("，")
    const told = toldAll(query, plan.people.length > 0)
      .map((one) => one.replace(/^(?:再|还|也)*(?:加|写|补)(?:上|一句)/, ""))
      .filter((one) => !written.includes(one))
    // "不会画的也能来" stands in place of "不会画的也行".
    const isSaidAnew = (one: string, later: readonly string[]) =>
      later.some((other) => shared(one, other).length >= Math.max(3, one.length / 2))
    next.sentences = [...next.sentences, ...told]
      .filter((one) => !isCount(one))
      .filter((one, at, all) => !isSaidAnew(one, all.slice(at + 1)))
  }
  if (plan.place && next.place && !isInEnglish(query, members))
    next.wish = next.wish?.replace(plan.place, next.place)
  if (plan.people.length === 0 && invited.length > 0) {
    // "coffee with 许念安 on Friday, and maybe 林舟 can join us"
    const joining = isInEnglish(query, members)
      ? pieces.filter((piece) => piece.label === "added" && joinsOthers(piece)).flatMap(rowsIn)
      : []
    next.people = [...invited, ...joining.filter((row) => !invited.some((one) => isSame(one, row)))]
  }
  if (alone) {
    next.people = [alone]
    next.deed = forTwo(next.deed)
    next.formerly = [...plan.formerly, ...plan.people.filter((row) => !isSame(row, alone))]
    next.state = "open"
  } else if (!isNew && plan.isTable && plan.people.length > 1 && next.state !== "off") {
    const guests = isInEnglish(query, members)
      ? next.people
      : guestsAfter(plan.people, query, members, plan.about)
    const isPicked = (row: readonly P[]) => !!plan.picked?.some((one) => isSame(one, row))
    // Whom the member has named keeps a seat before those whom he has picked.
    const seated = [...guests.filter((row) => !isPicked(row)), ...guests.filter(isPicked)].slice(0, SEATS)
    next.people = guests.filter((row) => seated.includes(row))
    next.unseated = guests.filter((row) => !seated.includes(row) && !isPicked(row))
    const isThere = (row: readonly P[]) => next.people.some((one) => isSame(one, row))
    next.formerly = [...plan.formerly, ...plan.people.filter((row) => !isThere(row))]
    const isKnown = next.people.every((row) => plan.people.some((one) => isSame(one, row)))
    next.state = plan.state === "sent" && isKnown ? "sent" : "open"
  }
  if (next.people.length > 0 && plan.state === "none") next.state = "open"
  // "6pm" and "KTV" don't change the language.
  const isWord = (word: string) => !/^(am|pm|ktv|aa|ok)$/i.test(word)
  const isFirst = plan.people.length === 0
  // Nor do "8:30" and "周屿" alone.
  const hasWords = cut(query, members).some((word) => !is(word, "name") && /\p{L}/u.test(word.text))
  const isTalk =
    (isFirst && pieces.length > 0) || (query.match(/[a-z]{2,}/gi) ?? []).filter(isWord).length > 1
  // "just Zhou Yu then" takes one of those who were found.
  if (hasWords && (pieces.length > 0 || isFirst))
    next.isInEnglish = isInEnglish(query, members) && (plan.isInEnglish || isTalk)
  const isChanged = (Object.keys(next) as (keyof typeof next)[]).some(
    (part) => part !== "doubtful" && part !== "state" && part !== "isInEnglish" && next[part] !== plan[part],
  )
  if (isChanged && plan === before) next.earlier = plan
  const isRequest = isNew && invited.length > 0
  if (plan.isTable && next.wording === plan.wording && tellWhen(next.when) !== tellWhen(plan.when))
    next.wording &&= untimed(next.wording)
  const { ownWords = [], isPlain = false } = readAsking(query, members) ?? {}
  const own = ownWords.map(({ text }) => text).join("")
  const isOwn = (one: string) => own.includes(one.replace(/^[他她]/, "你"))
  const dictated = readDictated(query)
  // "元旦想凑一桌人吃火锅"
  const asks = isRequest ? ownWords : isTableAsked && plan.people.length === 0 ? cut(query, members) : []
  const [from, to = 0] = findTime(asks) ?? []
  if (from !== undefined && !tellWhen(next.when) && !next.isInEnglish && !next.wording) {
    next.when = whenAfter({}, asks.slice(from, to + 1), { saidAt: askedAt })
    next.saidAt = askedAt
  }
  if (isRequest && !next.isInEnglish) {
    // What the first draft leaves out stays out of the next ones.
    next.sentences = next.sentences.filter(
      (one) =>
        ((dictated.question || isOwn(one)) && isForThem(one)) ||
        // "问一下许念安想不想看电影"
        (one === dictated.added && !invited.flat().some(({ name }) => one.startsWith(name))),
    )
    next.matters = next.matters.filter(isForThem)
    // And what only it says isn't lost.
    const { topic } = readInvitation(query, members, askedAt, invited[0]?.[0], "")
    if (
      topic &&
      !isTableAsked &&
      !next.deed &&
      !next.wish &&
      next.matters.length + next.sentences.length === 0
    )
      next.matters = [
        topic
          .split("，")
          .filter((one) => isForThem(one) && !(next.place && one.includes(next.place)))
          .join("，"),
      ].filter(Boolean)
  }
  // "约唐棣喝一杯。这周夜班多，只有周日晚上行", "还差几个你看着找": its own words lack the deed, or are for the captain.
  const isSaid = (part: string) => shared(part.replace(/[他她]/g, "你"), own).length > 1
  const isMissed =
    !next.isInEnglish &&
    ((!!next.deed && (!ownWords.some(isDoing) || (A_ROUND.test(own) && !isSaid(next.deed)))) ||
      (next.matters.length > 0 && !next.matters.some(isSaid)))
  const { instead } = dictated
  if (instead && next.matters.includes(instead)) {
    next.begun = undefined
    // Its guests read what the member says, and nothing else.
    if (next.isTable)
      Object.assign(next, { wording: instead, matters: [], deed: undefined, place: undefined })
  }
  const isCut = isRequest && !isPlain && !next.isInEnglish && isCutShort(own, query)
  const hasPlan = message.pieces.some(({ label }) => label === "deed" || label === "matter")
  if (isCut && invited.length === 1 && !hasPlan && isSober(query))
    next.wording = retold(query, invited[0]?.[0]?.name ?? "")
  const isInOwnWords =
    !next.wording &&
    isRequest &&
    !isMissed &&
    (!next.isInEnglish || (isBareMeal(next) && !SAYS_MORE.test(query))) &&
    isForThem(own) &&
    !/看着|看上去/.test(query) &&
    Object.keys(dictated).every((part) => part === "added")
  const { added: told } = dictated
  if (isInOwnWords)
    next.begun = {
      request: asked,
      plan: { ...next, sentences: next.sentences.filter((one) => one !== told) },
      told,
    }
  next.request = isInOwnWords ? asked : isRequest || isChanged ? undefined : plan.request
  const again =
    isNew || next.isInEnglish || next.isTable || next.state === "off"
      ? undefined
      : requestAnew(plan, asked, members)
  if (again) Object.assign(next, sayAnew(plan, again, { members, isAnew: REWRITES.test(query) }))
  const refused = turnedDownIn(query, members)
  next.people = next.people.filter(
    (row) => !isSame(row, refused) || plan.people.some((one) => isSame(one, row)),
  )
  const parts = isRequest ? partsOf(query, members) : undefined
  next.each = parts
    ? parts.map((part) => afterQuestion<P>(NOTHING, { ...asked, query: part }, members))
    : isNew
      ? undefined
      : plan.each && eachAfter(plan.each, asked, members)
  if (next.each) next.people = next.each.flatMap(({ people }) => people)
  if (next.each && next.state === "off" && next.each.length < (plan.each?.length ?? 0)) next.state = "open"
  if (before.state === "sent" && !next.people.some((row) => before.people.some((one) => isSame(one, row))))
    next.sentToOthers = [before, ...(before.sentToOthers ?? [])]
  if (APART.test(query)) next.isApart = true
  if (alone || ONE_BY_ONE.test(query)) next.isTable = false
  else if (
    asked.intent === "meetup" ||
    (TOGETHER.test(query) && next.people.length > 1) ||
    isWidened(before, query)
  )
    next.isTable = true
  return next
}

/** Of "不要方既明，换一个" that is him; "别约晚晴吃饭，约她散步" turns nobody down. */
export const turnedDownIn = <P extends Person>(text: string, members: readonly P[]): P[] =>
  hasPronoun(text) && namedIn(text, members).length < 2 ? [] : refusedIn(text, members)

/** "她会打羽毛球吧？周六想跟她打一场" */
const A_ROUND = /[打踢玩下]一?[场局把盘]/

/** Whether a clause ends within a word, as "修过打印" of "修过打印机". */
const isCutShort = (own: string, query: string): boolean =>
  own.split(/[，,。！!？?；;\s]+/).some((clause) => {
    const end = clause.slice(-3).replace(/你/g, "[你他她]")
    if (clause.length < 3 || /[^\p{Script=Han}[\]]/u.test(end)) return false
    const [, next = ""] = new RegExp(`${end}(.?)`, "u").exec(query) ?? []
    return (
      /\p{Script=Han}/u.test(next) &&
      !/[吧吗么呢啊呀嘛的了就行好可呗呐咯哈哦嘞在跟和约想请帮你我他她去来不有要也都]/.test(next)
    )
  })

/** Long stories and jokes aren't for the other. */
const isSober = (query: string): boolean => query.length <= 32 && !/[哈!！]|家伙|居然|发吧|约/.test(query)

/** "欠林舟一顿饭，他帮我修过打印机。周五晚上请他", for his eyes. */
const retold = (query: string, name: string): string =>
  addressed(query.replaceAll(name, "你"))
    .split(/[，,。！!；;\n]+/)
    .filter((clause) => clause.trim() && !/别|不要|帮我约|船长|^你(吧|呢)?$/.test(clause))
    .join("，")

const isForThem = (text: string): boolean => !NOT_FOR_THEM.test(text) && !CONFIDED.test(text)

/** "还差几个你看着找", "我偷偷订了蛋糕，要给她惊喜的", "我老婆出差了" */
const NOT_FOR_THEM =
  /你看着|你帮我找|我(老婆|老公|爱人|太太|先生|爸|妈|对象|男朋友|女朋友|室友|领导|老板|导师)(不在|出差|住院|加班|回|病|催|让|逼|老|说|总)/

/** "还原成刚才那版", but not "改回周四" or "怎么又变回去了" */
const UNDOES =
  /(还原|恢复)[成到]|(?<!怎么[^，,。]{0,4}|[又被])(改|换|变|写|加|放)回(去|来|刚才|之前|原来|上一)|(刚才|之前|原来|上一|前一)(那|的)?个?[版稿]|\b(undo|revert|(previous|earlier|last) version)\b/i
export const undoes = (text: string): boolean => UNDOES.test(text)

/** "coffee with 周屿 tomorrow. My gripper drops eggs" */
const SAYS_MORE =
  /[a-z\d][.!?;] +[a-z]|, *(?:i|we|he|she|my|keep|but|because)\b|\bi(?:['’]d| would| want| wanna| need)\b|\bjoin\b/i

/** "coffee with 周屿 tomorrow" */
const isBareMeal = ({ deed = "", place, length, matters, sentences }: TalkPlan<Person>) =>
  !place && !length && matters.length + sentences.length === 0 && /coffee$|^$/i.test(deed)

const FILLS_UP = /再|也|还|加|叫上|喊上|带上|多/

const isSame = (one: readonly Person[], other: readonly Person[]) =>
  one.some(({ id }) => other.some((person) => person.id === id))

function afterReply<P extends Person>(
  plan: TalkPlan<P>,
  asked: AskedBefore,
  members: readonly P[],
  isTableUndone: boolean,
): TalkPlan<P> {
  const { query, reply, matches, personId, hasGoneOut } = asked
  // What wasn't asked back isn't answered by the next "好".
  if (reply && plan.doubtful && !reply.includes(plan.doubtful))
    return afterReply({ ...plan, doubtful: undefined }, asked, members, isTableUndone)
  // "要不要写上「谁有相机能借我两天」？", of what was wished before anybody was found for it
  const [, offered] = /要不要写上「([^」]+)」？|Shall I write "[^"]+"\?/.exec(reply ?? "") ?? []
  if (offered && !plan.doubtful)
    return afterReply({ ...plan, doubtful: offered }, asked, members, isTableUndone)
  const state = hasGoneOut ? "sent" : plan.state
  if (personId) return { ...plan, state, people: [members.filter(({ id }) => id === personId)] }
  if (!reply) return { ...plan, state }
  const shown = shownIn(matches)
  const isShown = (person: P) => shown.some(({ id }) => id === person.id)
  const isTableOpen =
    asked.intent === "meetup" && plan.people.length < (plan.isTable && plan.formerly.length === 0 ? 2 : 1)
  if ((setsTable(reply) && !isTableUndone) || isTableOpen) {
    const guests = namedIn(reply, members).filter((person) => shown.length === 0 || isShown(person))
    // Of "这一桌不叫陆一帆了" he is out, and stays so.
    const known = plan.people.length > 0 ? [...plan.people, ...plan.formerly] : []
    const isKnown = (guest: P) => known.some((row) => isSame(row, [guest]))
    const others = guests.filter((guest) => !isKnown(guest))
    const isSent = hasGoneOut || (state === "sent" && others.length === 0)
    // "换一桌人": none of those who sat there.
    const isOtherTable = others.length > 1 && others.length === guests.length && !FILLS_UP.test(query)
    const left = refusedIn(reply, members)
    const stay = isOtherTable ? [] : plan.people.filter((row) => !isSame(row, left))
    const named = namedIn(query, members)
    return {
      ...plan,
      picked: [...(plan.picked ?? []), ...others.filter((one) => !named.includes(one)).map((one) => [one])],
      state: isSent ? state : "open",
      isTable: true,
      people: [...stay, ...others.map((one) => [one])],
      formerly: [...plan.formerly, ...plan.people.filter((row) => !stay.includes(row))],
    }
  }
  const settled = settledOn(reply, members)
  // Others were asked for, and nobody is agreed on yet.
  const brought = matches ? members.filter(isShown) : namedIn(reply, members)
  const isSearch =
    settled.length === 0 &&
    new Set(brought.map(({ name }) => name)).size > 1 &&
    !plan.people.some((row) => isSame(row, brought))
  if (isSearch && !invitedBy(query, members)?.length)
    return {
      ...plan,
      state: "none",
      people: [],
      formerly: [...plan.formerly, ...plan.people],
      found: brought,
    }
  const invited = invitedBy(query, members)
  // "就她吧" and "约她看展": the reply says who that is, and its people which one of that name.
  const isOpen = plan.people.length === 0 && invited !== undefined
  const told = settled.length > 0 || !isOpen ? settled : peopleMeant(members, { aiContent: reply })
  const meant = told.some(isShown) ? told.filter(isShown) : told
  const isPointedAt = settled.length > 0 && placeIn(query) !== undefined
  const isKnown = plan.people.some((row) => isSame(row, meant))
  if (meant.length === 0 || (isKnown && !isPointedAt) || (invited?.length && !isPointedAt)) {
    const isOne = brought.length > 0 && brought.every(({ name }) => name === brought[0]?.name)
    return { ...plan, state, ...(plan.isTable && isOne && { about: brought }) }
  }
  const wording = /^好的，写给/.test(reply) ? passedOn(query, meant[0]?.name ?? "") : undefined
  return {
    ...plan,
    ...(wording && { wording, when: {}, deed: undefined, place: undefined, matters: [], sentences: [] }),
    state: hasGoneOut ? "sent" : "open",
    people: [meant],
    formerly: [...plan.formerly, ...plan.people],
  }
}

/** What a message has changed in the plan of a talk, or in those of some. */
export function changesIn<P extends Person>(before: TalkPlan<P>, after: TalkPlan<P>): Change[] {
  const changes = whatChanged(before, after)
  if (!before.each || !after.each) return changes
  const own = after.each.flatMap((one) => {
    const same = before.each?.find(({ people }) => people.some((row) => isSame(row, one.people.flat())))
    return same ? whatChanged(same, one) : []
  })
  return [...changes.filter(({ part }) => part === "people"), ...own.filter(({ part }) => part !== "people")]
}

const shownIn = (matches?: ChatMatches) => (matches ? readPeople(matches) : [])

/** Of several, whose invitation was called off is out; for the only one, "那就下周五" still names another day. */
function afterRegret<P extends Person>(plan: TalkPlan<P>, { query, reply = "" }: AskedBefore): TalkPlan<P> {
  const message = [plan.deed, plan.place, plan.wording, ...plan.matters].join("，")
  const sent = plan.people.flatMap((row) => (row[0] ? [{ row, toName: row[0].name, message }] : []))
  const left = meantToCallOff(sent, query, reply).map(({ row }) => row)
  if (left.length === sent.length) return { ...plan, isCalledOff: true }
  const people = plan.people.filter((row) => !left.includes(row))
  return { ...plan, people, formerly: [...plan.formerly, ...left] }
}

/** What stands beside another time that is offered: "看周日行不行", "周日晚上我都可以", but not "周日要考试" or "周日也不行". */
const OFFERS =
  /^(?:那|就|还是|要不|不如|要么|要是|如果|改成?|换成?|到|去|吧|呢|[看问]+一?下?|[我你他她]们?|ta|大?家|都|也|再|只|约|请|见面?|来得及吗?|来|了|[吃喝][个顿]?饭?|一起|(?:能|可以|行|可|方便|有空|有时间|好|成)(?:不|吗|么|了|啊|的?话|的)?|能不能|[可行]不[可行]以?|方不方便|有没有(?:空|时间)|好不好|怎么样|如何|同一个?(?:地方|时间|点)|老(?:地方|时间)|[\s，,。！!？?])*$/i
/** "周六去不了周日呢": what ends stands before it. */
const GIVEN_UP = /^.*(?:不[了成行]|取消)[了的]*/

/** "后天呢", "散步吧", "看周日行不行" */
const offersOther = <P extends Person>({ pieces }: Message<P>): boolean =>
  pieces.some(
    (piece) =>
      ["time", "deed", "place"].includes(piece.label) &&
      [piece.before.replace(GIVEN_UP, ""), piece.after].every((beside) =>
        OFFERS.test(beside.replaceAll(piece.text, "")),
      ),
  )

/** "不跑步了，散步吧", "明晚约不了 后天呢": whatever ends, they meet for something else, or on another day. */
export function goesOnWithOther<P extends Person>(
  before: TalkPlan<P>,
  asked: Exchange,
  members: readonly P[],
): boolean {
  const isOffered = offersOther(readMessage(asked.query, asked.askedAt, members))
  const isOther = ({ part, to }: Change) => !!to && ["when", "deed", "place"].includes(part)
  return isOffered && changesIn(before, planOfTalk(asked, members)).some(isOther)
}

/** "怎么没说滑冰呀，改周日": what the text lacks is mended first, and the rest of the message read as any other. */
function afterCorrections<P extends Person>(
  plan: TalkPlan<P>,
  asked: AskedBefore,
  members: readonly P[],
): TalkPlan<P> {
  const isEnglish = isInEnglish(asked.query, members)
  const isForLetter = plan.people.length > 0
  const retimed =
    isForLetter && !isEnglish && !plan.isTable ? withHourOfLine<P, TalkPlan<P>>(plan, asked.query) : undefined
  if (retimed) {
    const next = { ...retimed.plan, request: undefined, doubtful: undefined, earlier: plan }
    return retimed.rest.length > 1 ? afterCorrections(next, { ...asked, query: retimed.rest }, members) : next
  }
  const { corrections, rest } = (isEnglish ? missedInEnglish : correctionsIn)(asked.query)
  if (
    corrections.length === 0 ||
    !isForLetter ||
    (plan.isTable && corrections.some(({ kind }) => kind !== "back"))
  )
    return afterQuestion(plan, asked, members)
  let mended: TalkPlan<P> = plan
  for (const one of corrections) {
    const next = corrected(mended, one, { said: plan.said ?? [], members })
    if (!next) return afterQuestion(plan, asked, members)
    mended = { ...mended, ...next }
  }
  if (mended !== plan) mended = { ...mended, request: undefined, doubtful: undefined, earlier: plan }
  return rest.length > 1 ? afterQuestion(mended, { ...asked, query: rest }, members) : mended
}

const TAKES_UP =
  /照[旧常]|(?:重新|还是|接着|继续)(?:去|约|见|来|吃|办)|再约(?!吧)|不取消|(?:改|换|挪|推迟?|延后?|提前)(?:[到成在]|周|星期|下|明|后|个)/
const LATER = /改天|下次|以后|回头|有空再/
const SEEKS = /有人|谁|有没有|凑|找/

/** What a message finds there once all was called off: that again where it takes it up, and else nothing of it. */
function afterCalledOff<P extends Person>(
  plan: TalkPlan<P>,
  asked: AskedBefore,
  members: readonly P[],
): TalkPlan<P> | undefined {
  const { query, askedAt } = asked
  const message = readMessage(query, askedAt, members)
  const isSought = SEEKS.test(query) || BEGINS_A_TABLE.test(query)
  const isTakenUp =
    !LATER.test(query) &&
    !isSought &&
    (TAKES_UP.test(query) || undoes(query) || message.turn === "on" || offersOther(message))
  const saysPlan = message.pieces.some(({ label }) => ["time", "deed", "matter"].includes(label))
  const isInvited = !!invitedBy(query, members)?.length
  // "换苏晚晴吧" is for the same, "约苏晚晴周六喝咖啡" isn't.
  if (isTakenUp || (isInvited && !saysPlan)) return { ...plan, isCalledOff: false }
  const isOther = isSought || isInvited || saysPlan || !!wishIn(query) || !!asked.matches
  return isOther ? { ...NOTHING, formerly: plan.people, beganAt: askedAt, said: plan.said } : undefined
}

/** The plan after one more question and its reply. */
function afterExchange<P extends Person>(
  before: TalkPlan<P>,
  asked: AskedBefore,
  members: readonly P[],
): TalkPlan<P> {
  const query = heard(asked.query, members)
  const plan =
    before.isCalledOff && asked.intent !== "regret"
      ? afterCalledOff(before, { ...asked, query }, members)
      : before
  // "谢谢"
  if (!plan) return before
  const said = { ...asked, query: plan.people.length > 0 ? withoutProtests(query) : query }
  if (asked.intent === "regret") return afterRegret(plan, said)
  const changed = afterCorrections(plan, said, members)
  const isSameText = plan.isByHand && plan.state === "sent" && changed.beganAt === plan.beganAt
  const next = isSameText ? { ...changed, ...toldAlone(plan, changed) } : changed
  if (next.state === "sent" && next.beganAt === plan.beganAt && isRewritten(plan, next)) next.isUntold = true
  // "只约叶知秋一个人": whatever he replies.
  const isTableUndone = plan.isTable && !next.isTable && next.beganAt === plan.beganAt
  const replied = {
    ...afterReply(next, said, members, isTableUndone),
    said: [...(plan.said ?? []), query],
  }
  return withOwnText(asked.hasGoneOut ? { ...replied, isUntold: false } : replied, asked)
}

const isRewritten = <P extends Person>(before: TalkPlan<P>, after: TalkPlan<P>): boolean =>
  changesIn(before, after).length > 0 ||
  after.struck?.length !== before.struck?.length ||
  after.swaps !== before.swaps

/** What the member has written in place of the draft, for whoever is to read it. */
function withOwnText<P extends Person>(
  plan: TalkPlan<P>,
  { ownTexts = {}, readerId, askedAt }: AskedBefore,
): TalkPlan<P> {
  const people = plan.people.flat()
  const isOfReader = people.some(({ id }) => id === readerId)
  const to = people.find(({ id }) => (isOfReader ? id === readerId : true) && ownTexts[id])
  const text = to && ownTexts[to.id]
  if (!text || plan.isTable) return plan
  const ofDraft = { wish: undefined, request: undefined, begun: undefined, each: undefined }
  return { ...plan, ...writtenByHand(plan, text, to, askedAt), ...ofDraft, isByHand: true }
}

/** What was agreed on before a question. */
export const planBefore = <P extends Person>(
  { askedBefore = [] }: Exchange,
  members: readonly P[],
): TalkPlan<P> =>
  talkOfMeeting(askedBefore).reduceRight<TalkPlan<P>>(
    (plan, asked) => afterExchange(plan, asked, members),
    NOTHING,
  )

/** What a question leaves agreed on, with the reply to it. */
export function planOfTalk<P extends Person>(asked: Exchange, members: readonly P[]): TalkPlan<P> {
  return afterExchange(planBefore(asked, members), asked, members)
}
