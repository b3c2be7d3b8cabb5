import { calledName } from "../calledName"
import { cut, type Word } from "../sentences/cut"
import type { Person } from "../sentences/names"
import { dayMoved, stayIn, weekAskedFor } from "../sentences/times"
import { peopleAt } from "../sentences/whoIsAsked"
import { is, isTime } from "../sentences/wordKinds"
import { type Dictated, readDictated } from "./dictated"
import { forWhom } from "./forWhom"
import { SOMEBODY_INSTEAD } from "./howMany"
import type { Piece } from "./pieces"
import { shared } from "./shared"
import { secretsIn } from "./struck"
import { timesToMeet } from "./timesToMeet"
import { saysDegree, type When, whenAfter, withZone } from "./when"
import { movedWithin, retimed, timesIn, wordsOf } from "./wording"

/** What a talk has agreed on so far. */
export type Plan<P> = {
  state: "none" | "open" | "sent" | "off"
  /** For whom; those in a row share a name. */
  people: readonly P[][]
  /** Who was among them before. */
  formerly: readonly P[][]
  when: When
  /** When its day was said: "明天" is another day by tomorrow. */
  saidAt: number
  place?: string
  /** Where they meet before they go there. */
  meetingPoint?: string
  deed?: string
  length?: string
  matters: readonly string[]
  /** What the member asked to have written. */
  sentences: readonly string[]
  /** What stands before everything else. */
  opening?: string
  /** The whole text as the member has dictated it, but for its time. */
  wording?: string
  /** What the member wants out of the text, wherever it comes from. */
  struck?: readonly string[]
  /** Words that the member wants in place of others, wherever they come from. */
  swaps?: readonly { from: string; to: string }[]
  /** What the other isn't to hear of. */
  secrets?: readonly string[]
  /** In the language that was spoken last. */
  isInEnglish: boolean
  /** "问问许念安有没有三脚架" asks her that, and not to meet. */
  isNote?: boolean
  /** The invited are to say when. */
  leavesTime?: boolean
  /** The member doesn't want what an invitation says by itself of why the two should meet. */
  withoutReason?: boolean
  /** It may be for the other or for the captain alone, so he asks. */
  doubtful?: string
}

export const NO_PLAN: Plan<never> = {
  state: "none",
  people: [],
  formerly: [],
  when: {},
  saidAt: 0,
  matters: [],
  sentences: [],
  isInEnglish: false,
}

/** A message with what each of its words does to the plan. */
export type Message<P> = {
  text: string
  saidAt: number
  pieces: readonly Piece<P>[]
  /** It calls the meeting off, or takes it up again. */
  turn: "none" | "off" | "on"
  /** It is for somebody whom only the reply names. */
  isForSomebody?: boolean
}

const MEDIUM =
  /线上|视频|语音|电话|会议|微信|连线|远程|网上|打字|\b(online|zoom|video|call|phone|teams|facetime|virtual)\b/i
const IN_PERSON = /^(见面|当面聊?|线下|面聊|面对面|in person|offline)$/i
export const isMedium = (place = "") => MEDIUM.test(place)

const A_MEAL = /\b(?:breakfast|brunch|lunch|dinner|supper)\b|[早午晚]饭/i
const capital = (text: string) => text.charAt(0).toUpperCase() + text.slice(1)
/** What no two can do by phone. */
const IN_ONE_PLACE =
  /咖啡|饭|茶|酒|餐|火锅|跑步|走走|散步|爬山|骑车|打球|逛|coffee|lunch|dinner|drink|tea|meal|\b(?:run|running|jog|jogging|walk|walking|hike|hiking|swim|swimming|climbing|cycling|badminton|tennis)\b/i

/** "if she has 15 min for a call" */
const FOR_A_CALL = /\bfor an? (?:[a-z]+ )?call\b/i
/** "a video call about returns" */
const IS_A_CALL = /^an? (?:[a-z]+ )?call\b/i

const isSameRow = <P extends Person>(one: readonly P[], other: readonly P[]) =>
  one.some(({ id }) => other.some((person) => person.id === id))
const isIn = <P extends Person>(row: readonly P[], rows: readonly (readonly P[])[]) =>
  rows.some((one) => isSameRow(one, row))

const ADDS = /再|也|还有|加|叫上|拉|喊|补|回来|一起来|顺便|缺|\b(too|also|add|include|join|back|another)\b/i
/** "就周屿和许念安吧", "只叫她俩" */
const ONLY_THOSE = /(^|[^一])(就|只|just|only)(约|叫|请|留|要|跟|和|剩|算|是|有|invite|with| )*$/i
/** "周屿一个人就行", "其他人都不要" */
const NOBODY_ELSE =
  /单独|(?<!不是)一个人[去来]?(就|吧|$)|[两三]个人吧|(其他|其余|别的|剩下)的?人?(都|就|先)*(不|别|去掉|算了)|\b(just|only|alone|not (him|her|them))\b/i
/** "贺听澜也要来": to what the others have been sent. */
const COMES_TOO = /也(?:[想要会说能]|可以)*[来去参加]/
const COMES = /[来去](?=[了吧啊的]*(?:[，,。！!\s]|$))|答应|可以|没问题|\b(?:is|are) (?:in|coming)\b/i
/** "I just wanted the same people, plus Leo" */
export const SAME_PEOPLE =
  /原班人马|还是(那|这)(几个|些)人|其他人?(都|还)?(照旧|不变|一样)|\bsame (people|guests|ones|group)\b/i
/** "乔安然怎么还在", "林舟谁加的" */
const UNWANTED = /^(?:怎么|咋)还|^谁[加叫请约让]/
/** "on second thought ask Mia" */
const INSTEAD = /\b(?:instead(?! of)|on second thoughts?|rather)\b/i
/** "还是两个都请", but not "他们都来不了" */
const ALL_OF_THEM = /([两三四五]个|他俩|她俩|他们|大家)(人)?还?是?都(请|叫|约|喊|来|问)(?!不|得了)/
/** "再叫上秦朗", "秦朗也一起", against "再约秦朗", which may be for something else */
export const JOINS =
  /[叫约喊带拉请捎算加][上入进]|加[个一]|也(一起|一块|来)|一(起|块儿?)[来去]?[吧啊呀]?$|\b(too|join(s|ing)?|bring|along|include|add|as well|plus)\b/i

export const rowsIn = <P extends Person>({ words }: Piece<P>): P[][] =>
  words.flatMap((word: Word<P>) => {
    const people = peopleAt(word)
    return people.length > 0 ? [people] : []
  })

export function peopleAfter<P extends Person>(plan: Plan<P>, { text, pieces }: Message<P>): readonly P[][] {
  const isAlone = (said: string) => said === text.trim() && plan.state === "open" && plan.people.length === 1
  const labelOf = (piece: Piece<P>) => {
    const { label, text: said, before, after } = piece
    // "别叫阿丁"
    if (label === "out" && rowsIn(piece).length > 0) return "left"
    if (label !== "added") return label
    if (UNWANTED.test(after)) return "left"
    return INSTEAD.test(before + after) || isAlone(said) ? "instead" : label
  }
  const isNamed = (row: readonly P[]) =>
    row.some(({ name }) => text.includes(name) || text.includes(calledName(name)))
  // "沈知夏说她得加班，另找一位吧", but not "沈知夏能来，再找一位吧"
  const isReplaced = plan.people.length > 1 && SOMEBODY_INSTEAD.test(text) && !COMES.test(text)
  const replaced = isReplaced ? plan.people.filter(isNamed) : []
  const rows = (...labels: Piece<P>["label"][]) =>
    pieces
      .filter((piece) => labels.includes(labelOf(piece)))
      .flatMap(rowsIn)
      .filter((row) => !isIn(row, replaced))
  const [added, named, left] = [rows("added"), rows("instead"), [...rows("left"), ...replaced]]
  const stays = plan.people.filter((row) => !isIn(row, left))
  if (ALL_OF_THEM.test(text) && plan.formerly.length > 0)
    return [...plan.people, ...plan.formerly.filter((row) => !isIn(row, plan.people))]
  // "其实是给江予白饯行" leaves the others in.
  const come = pieces.filter(({ label }) => label === "added" || label === "instead")
  const isOnly = !SAME_PEOPLE.test(text) && (NOBODY_ELSE.test(text) || ONLY_THOSE.test(come[0]?.before ?? ""))
  const only = rows("added", "instead")
  // "I meant lunch with 周屿, not her"
  const isNotHer = /, ?not (?:her|him)\b/i.test(text) && only.every((row) => isIn(row, plan.people))
  if ((isOnly || isNotHer) && only.length > 0) return only
  const instead = named.filter((row) => !isIn(row, plan.people))
  // "lunch instead, and Leo Wang is on here, invite him too" changes it for all of them.
  const isChange = pieces.some(({ label }) => label === "time" || label === "deed")
  const isOther = pieces.some(
    (piece) =>
      piece.label === "added" &&
      !JOINS.test(piece.before + (isChange ? text.slice(text.indexOf(piece.text)) : piece.after)),
  )
  // "算了", "那秦朗呢": not for those of before. Nor is "再约一下秦朗", once theirs has gone out.
  if ((plan.state === "off" || (plan.state === "sent" && isOther)) && added.some((row) => !isIn(row, stays)))
    return added
  if (instead.length > 0) {
    // "那贺听澜吧，就跟温如也他们同一桌"
    const isWithThem = /[跟和同][^，,。]*(?:同?一[桌起块]|那[桌顿局])/.test(text)
    const others = plan.people.length < 2 ? [] : stays.filter((row) => isWithThem || !isNamed(row))
    return [...others, ...instead]
  }
  return [...stays, ...added.filter((row) => !isIn(row, stays))]
}

const NEW_REQUEST = /约|想(找|跟|和|请|见)|帮(我|忙)|\b(invite|set up|meet|ask)\b/i

/** "要不约许念安，时间地点都一样" */
const SAME = /一样|同样|照旧|不变|\bsame\b/i

/** Somebody new with a plan of their own: nothing of what was agreed with others is for them. */
export function beginsAnew<P extends Person>(plan: Plan<P>, { text, pieces }: Message<P>): boolean {
  if (SAME.test(text)) return false
  const added = pieces.filter(({ label }) => label === "added")
  const isNew = added.flatMap(rowsIn).some((row) => !isIn(row, plan.people))
  // "我是说阮青，也请她一起来"
  const behind = ({ text: name }: Piece<P>) => text.slice(text.indexOf(name))
  const says = (test: RegExp) => added.some((piece) => test.test(piece.before + behind(piece)))
  if (!isNew || says(JOINS) || says(COMES_TOO)) return false
  const isForMore = says(ADDS)
  const hasPlan = pieces.some(
    ({ label }) => label === "matter" || label === "deed" || (label === "time" && !isForMore),
  )
  if (plan.state === "sent") return !isForMore || pieces.some(({ label }) => label !== "added")
  return hasPlan && (plan.state === "off" || NEW_REQUEST.test(text))
}

/** What was agreed on is added to, and not replaced. */
const SUPPLEMENTS =
  /(?:再|还(?!是)|也|加|写上|补|另外|顺便|以及|\b(?:also|too|add|plus)\b)[^，,。.!！]{0,8}$/i
const isMore = ({ before, after }: Piece<unknown>) =>
  SUPPLEMENTS.test(before) || /^ (?:too|as well)\b/i.test(after)
/** "聊聊二十分钟" */
const HOW_LONG = /(?:\d+|[一二三四五六七八九十两半几]+) ?个?半?(?:小时|钟头|分钟)/g
/** "聊《会饮篇》" is in place of "聊《理想国》". */
const TITLE = /《[^》]+》/
const VERB = /^(?:想|一起|去)?(聊|读|看|学|练|问|请教|玩|打)/
function isInPlaceOf(one: string, other: string): boolean {
  const [, verb] = VERB.exec(one) ?? []
  return (TITLE.test(one) && TITLE.test(other)) || (!!verb && verb === VERB.exec(other)?.[1])
}
/** Whoever eats "晚饭" doesn't do so at noon. */
const MEALS: [meal: RegExp, part: RegExp][] = [
  [/午[饭餐]|lunch/i, /中午|noon/i],
  [/晚[饭餐]|dinner|夜宵/i, /晚|夜|evening|night/i],
  [/早[饭餐]|breakfast/i, /早|上午|morning/i],
]
const isAtOdds = (deed: string, part?: string) =>
  !!part && MEALS.some(([meal, time]) => meal.test(deed) && !time.test(part))
/** "就说想叙叙旧": that, and nothing of what was to be talked about before. */
const IN_PLACE_OF_ALL =
  /(?:(?:就|只|直接|干脆)(?:写|说)|重新?写|写成|由头|内容|文案)[\s:：是成]*$|\b(?:just (?:say|write|ask)|rewrite it|write)[:\s]*$/i
/** "no, I meant that he should check my lease" */
const CORRECTS = /^\W*no\b|\b(?:i meant|what i mean(?:t)?)\b/i
const MEETS_THERE = /^(集合|碰头|碰面|会合|见|接)/
const GATHERS = /^(集合|碰头|碰面|会合)/
/** To "要不要写上「…」？" */
export const REFUSES = /^(不用了?|不要了?|不|不了|不必|别|算了吧?|no|nope)[吧啊。！!\s]*$/i
const YES =
  /^((要|写上?|加上?|好|对|嗯|可以|行|是的?|yes|yeah|sure|ok|please do)[的啊呀吧了呗]*)+($|[，,。.！!\s])/i

const QUOTES = /^[“"「『'‘\s]+|[”"」』'’\s]+$/g
const CLAUSES = /(?<=[，,；;。！!？?])/
const words = (text: string): string[] => text.toLowerCase().match(/[a-z]{3,}|\p{Script=Han}/gu) ?? []

/** Whether a text speaks of what is to go. */
const speaksOf = (text: string | undefined, out: string): boolean => {
  if (!text) return false
  if (/[a-z]/i.test(out)) {
    const all = words(text)
    const own = words(out).filter((word) => !LITTLE.test(word))
    return own.length > 0 && own.filter((word) => all.includes(word)).length > own.length / 2
  }
  // "体检报告里有一项不太好" keeps nobody from reading "帮我看看体检报告".
  return (
    shared(text, out).length >= Math.max(Math.min(2, out.length), (out.length + Number(out.length > 4)) / 2)
  )
}
const LITTLE = /^(?:the|that|this|about|part|line|sentence|thing|bit|and|for|with|my|our|his|her)$/

/** A text without what is to go: a few characters of it, or each clause that speaks of them. */
function textWithout(text: string, out: string): string {
  if (!speaksOf(text, out)) return text
  const clauses = text.split(CLAUSES)
  const rest = clauses.filter((clause) => !speaksOf(clause, out))
  if (rest.length === clauses.length) return text.replace(out, "")
  return rest.join("").replace(/[，,；;]$/, "")
}

const isText = (label: Piece<unknown>["label"]) => label === "matter" || label === "sentence"

/** Between what they do and its new time */
const MOVES_TO = /^(?:的时间|那天|也|都|就|给我)*(?:改|换|推|挪|调|提前|延)[^，,。！!？?\s]{0,2}$/

/** What a message puts in place of something else: "不是章程，是捐赠协议", "“贵司”改成“你们”". */
const PUTS_IN_PLACE =
  /^[，,\s”"」』]*(?:的事|那句|两个字|[几一二三四两]个字)*[，,\s]*(?:给我|请|都|就)*(?:改|换|写|说|应该|而)?(?:成|为|是|到|作)?[：:\s“"「『]*$/

function taken<P>(plan: Plan<P>, out: string, instead: string | undefined): Plan<P> {
  const said = out.replace(QUOTES, "")
  const next = { ...plan }
  const isGone = (text?: string) => speaksOf(text, said)
  const texts = (all: readonly string[]) =>
    all.flatMap((one) => {
      if (!isGone(one)) return one
      return (instead && one.includes(said) ? one.replaceAll(said, instead) : textWithout(one, said)) || []
    })
  for (const part of ["deed", "place", "meetingPoint", "length"] as const)
    if (isGone(next[part])) next[part] = undefined
  next.matters = texts(plan.matters)
  next.sentences = texts(plan.sentences)
  if (plan.wording) next.wording = texts([plan.wording])[0]
  next.struck = [...(plan.struck ?? []), said]
  next.withoutReason = true
  return next
}

const SAME_HOUR =
  /(?:还是|也是)?(?:同(?:一|样)个?(?:时间|时候|钟?点)|老时间|原来的时间)|,? ?(?:at )?(?:the )?same time/i
/** "早半小时" moves the hour, and "周日也行" is one more. */
const MOVES = /(提前|推迟|延后|往[前后]推?|晚|早|\b(push|move|delay)( it)?( back| forward)?( by)? )$/i

/** Of "我周五回北京，想约她晚上吃饭" the evening is that of Friday. */
const dayToldBefore = (text: string, time = ""): string | undefined =>
  cut(text.slice(0, text.indexOf(time)), []).findLast((word) => is(word, "day", "date"))?.text

function whenOf<P extends Person>(
  plan: Plan<P>,
  { pieces, text, saidAt }: Message<P>,
): Pick<Plan<P>, "when" | "saidAt"> {
  const isFirst = plan.people.length === 0
  const times = timesToMeet(pieces, isFirst).filter(({ text: said, before }) => !saysDegree(before, said))
  const next = { when: plan.when, saidAt: plan.saidAt }
  // By tomorrow "明天" is another day.
  const isDayOld = new Date(plan.saidAt).toDateString() !== new Date(saidAt).toDateString()
  if (times.length > 0 && plan.when.day && isDayOld)
    next.when = { ...plan.when, day: dayMoved(plan.when.day, plan.saidAt, 0) ?? plan.when.day }
  const dayBefore = next.when.day
  if (!dayBefore) {
    next.when = { ...next.when, day: weekAskedFor(text) ?? (isFirst ? stayIn(text) : undefined) }
    next.saidAt = saidAt
  }
  for (const { words: all, text: said, before, after } of times) {
    const own = SAME_HOUR.test(said) ? cut<P>(said.replace(SAME_HOUR, ""), []) : all
    const isAlternative =
      /^(也行|也可以|也成)|^ (?:[a-z]+ )*(?:too|as well)\b/i.test(after) ||
      /也(行|可以|成)$/.test(said) ||
      /(^|[，,\s])(?:或者?|or )$/i.test(before) ||
      /^or /i.test(said)
    const lead = MOVES.exec(before)?.[0]
    next.when = whenAfter(next.when, own, { isAlternative, lead, saidAt: next.saidAt || saidAt, now: saidAt })
    if (!dayBefore || next.when.day !== dayBefore) next.saidAt = saidAt
  }
  if (times.length > 0 && !next.when.day)
    next.when = { ...next.when, day: dayToldBefore(text, times[0]?.text) }
  return next
}

function placesOf<P>(
  plan: Plan<P>,
  pieces: readonly Piece<P>[],
  deed = "",
): Pick<Plan<P>, "place" | "meetingPoint"> {
  let { place, meetingPoint } = plan
  const all = pieces.filter(({ label, text }) => label === "place" && !/^back\b/i.test(text))
  for (const { text, after } of all) {
    const isOuting = /^(?:出去|[去爬逛看骑走]|散步|徒步)/.test(deed) || /^接/.test(after)
    if (IN_PERSON.test(text)) place = isMedium(place) ? undefined : place
    else if (
      (place || isOuting || all.length > 1 || (deed && GATHERS.test(after))) &&
      MEETS_THERE.test(after) &&
      !isMedium(place)
    )
      meetingPoint = text
    else {
      place = text.replace(/^[在去到]|^一?家(?=.+[店馆厅]$)/, "")
      if (meetingPoint === plan.meetingPoint) meetingPoint = undefined
    }
  }
  return { place, meetingPoint }
}

const IS_LENT = /借/
/** "明天上午我过去取，晚上还给你" goes with the question for a loan. */
const HANDS_OVER = /^[^吗？?借]*[取还拿][^吗？?借]*$/

/** Of "I had a meniscus tear in October" */
const A_MONTH = /^(?:jan|febr)uary$|^(?:march|april|june|july|august)$|^(?:septem|octo|novem|decem)ber$/i

/** "去爬山" is "爬山", but "去胡同画画" stays. */
const ITS_LEAD = /^(?:去(?=[看打爬吃喝听逛跑骑游玩滑泡走唱]|..$)|[那就])?(?:顿(?=..))?/

/** What a message asks for word by word. */
function asDictated<P extends Person>(
  plan: Plan<P>,
  { wording, leavesTime, leavesPlace }: Dictated,
  saidAt: number,
): Plan<P> {
  const next = { ...plan }
  const isOfLoan = [plan.deed, ...plan.matters].some((one) => one && IS_LENT.test(one))
  if (wording && isOfLoan && HANDS_OVER.test(wording)) next.sentences = [wording]
  else if (wording) {
    next.wording = wording
    // Of "面试提前到下周二了，这周六练行吗" the last.
    const own = timesIn(wordsOf(wording)).map((time) => whenAfter({}, time, { saidAt }))
    const meant = own.findLast(({ day }) => day && !A_MONTH.test(day))
    if (meant) {
      next.when = meant
      next.saidAt = saidAt
    }
    for (const part of ["deed", "place", "meetingPoint", "length"] as const) next[part] = undefined
    next.matters = []
    next.sentences = []
    next.struck = undefined
    next.swaps = undefined
  }
  if (leavesPlace) next.place = undefined
  if (leavesTime) {
    next.when = {}
    next.leavesTime = true
  }
  return next
}

/** "改周六吧，跟她说声不好意思" */
const IS_APOLOGY =
  /^一?声?(?:真的?|很|非常|实在)*(?:抱歉|对不起|不好意思)[了啦啊哈]*$|^(?:i['’]?m |am )?(?:so |very )?sorry$/i

/** "上周刚一起吃过" and "主要是想跟许念安喝一杯" are reasons, and "AA那句怎么没了" a complaint. */
const isRemark = ({ label, text, before }: Piece<unknown>): boolean =>
  /主要是(?:想|为了)/.test(before) ||
  ((label === "deed" || isText(label)) &&
    /^it['’]?s too (?:long|short|stiff|formal)|^.{1,4}过$|怎么(?:没了|不见|又|还[在有])/.test(text)) ||
  (label === "sentence" && IS_APOLOGY.test(text))

const letters = (text: string) => text.replace(/[\s，,。]/g, "")
/** "AA 不喝酒也行" is "AA，不喝酒也行". */
const isWithin = (one: string, other: string) => letters(other).includes(letters(one))

/** Of several, "陆一帆下次再约吧" is for him alone. */
function calledOffFor<P extends Person>(plan: Plan<P>, text: string): Plan<P> {
  const isNamed = (row: readonly P[]) => row.some(({ name }) => text.includes(calledName(name)))
  const stay = plan.people.filter((row) => !isNamed(row))
  if (stay.length === 0 || stay.length === plan.people.length) return { ...plan, state: "off" }
  return { ...plan, people: stay, formerly: [...plan.formerly, ...plan.people.filter(isNamed)] }
}

/** The plan after one more message: what it speaks of changes, and the rest stays. */
export function planAfter<P extends Person>(before: Plan<P>, message: Message<P>): Plan<P> {
  const { text, turn } = message
  const secrets = secretsIn(text)
  const isSecret = ({ label, text: said }: Piece<P>) =>
    isText(label) && secrets.some((one) => shared(one, said).length >= Math.min(one.length, said.length) / 2)
  const { wording = "" } = before.people.length > 0 ? readDictated(text) : {}
  // "就写我和唐棣去看展，要不要一起" asks nobody else.
  const isQuoted = ({ label, text: said }: Piece<P>) =>
    ["added", "instead", "left"].includes(label) && wording.includes(said)
  // "只是换成本帮菜", in place of a hotpot
  const isDeedInstead = ({ label, text: said, before: lead }: Piece<P>) =>
    label === "matter" &&
    ((!!before.deed && before.matters.length === 0 && /[换改]成$/.test(lead)) ||
      IS_A_CALL.test(said) ||
      (CORRECTS.test(lead) && /^an? /i.test(said)))
  const meantFor = (piece: Piece<P>) => forWhom(piece, text, before.people.length === 0)
  const unsure = message.pieces.find((piece) => !isSecret(piece) && meantFor(piece) === "either")
  const pieces = message.pieces
    .filter((piece) => !isSecret(piece) && !isRemark(piece) && !isQuoted(piece) && meantFor(piece) === "them")
    .map((piece) => (isDeedInstead(piece) ? { ...piece, label: "deed" as const } : piece))
  const { doubtful, ...agreed } = { ...before, when: withZone(before.when, text) }
  const known: Plan<P> = unsure ? { ...agreed, doubtful: (unsure.before + unsure.text).trim() } : agreed
  if (doubtful && REFUSES.test(text)) return known
  if (turn === "off") return calledOffFor(known, text)
  if (doubtful && YES.test(text)) known.sentences = [...known.sentences, doubtful]
  const dictated = known.people.length > 0 ? readDictated(text) : {}
  const isDictated = Object.keys(dictated).length > 0
  if (pieces.length === 0 && !isDictated && !SOMEBODY_INSTEAD.test(text))
    return turn === "on" && known.state === "off" ? { ...known, state: "open" } : known
  if (secrets.length > 0) known.secrets = [...(known.secrets ?? []), ...secrets]
  const plan: Plan<P> =
    known.state !== "none" && beginsAnew(known, { ...message, pieces })
      ? { ...NO_PLAN, formerly: known.people }
      : known
  const isFirst = plan.people.length === 0
  const people = peopleAfter(plan, { ...message, pieces })
  let next: Plan<P> = { ...plan, people }
  next.formerly = [...plan.formerly, ...plan.people.filter((row) => !isIn(row, people))]
  const of = (...labels: Piece<P>["label"][]) => pieces.filter(({ label }) => labels.includes(label))

  const placed = new Set<Piece<P>>()
  for (const out of of("out")) {
    if (out.words.length > 0 && out.words.every(isTime)) continue
    const [, behind = ""] = text.split(out.text)
    // "爬山改成周六了"
    if (of("time").some((one) => MOVES_TO.test(behind.split(one.text)[0] ?? ""))) continue
    const other = of("matter", "sentence").find((one) => {
      const at = behind.indexOf(one.text)
      return at >= 0 && PUTS_IN_PLACE.test(behind.slice(0, at))
    })
    const isWithin =
      !!other &&
      // "别提我妈，就说谢谢她上次帮忙"
      !/别|甭|不[要用许]/.test(out.before) &&
      // "不聊电池，就说想跟他道个歉"
      other.text.length <= out.text.length + 3 &&
      [...plan.matters, ...plan.sentences].some((one) => one.includes(out.text.replace(QUOTES, "")))
    next = taken(next, out.text, isWithin ? other?.text.replace(QUOTES, "") : undefined)
    if (isWithin && other) placed.add(other)
  }

  next = { ...next, ...whenOf(plan, message) }
  if (next.wording)
    next.wording = plan.isInEnglish
      ? retimed(next.wording, plan.when, next.when)
      : movedWithin(next.wording, plan.when, next.when, plan.saidAt)
  if (of("time").length > 0) next.leavesTime = false
  const deeds = of("deed").map(({ text: deed }) => deed.replace(ITS_LEAD, ""))
  if (deeds.length > 0) {
    const own = deeds.filter((one) => !deeds.some((other) => other !== one && other.includes(one)))
    const isBeside = !isFirst && of("deed").some(isMore) && !/换|改|不/.test(text)
    next.deed = [...new Set([...(isBeside && next.deed ? [next.deed] : []), ...own])].join(
      next.isInEnglish ? " and " : "、",
    )
    if (isMedium(next.place) && of("place").length === 0 && IN_ONE_PLACE.test(next.deed))
      next.place = undefined
  }
  const [meal] = deeds.flatMap((one) => A_MEAL.exec(one)?.[0] ?? [])
  if (meal && next.wording)
    next.wording = next.wording.replace(A_MEAL, (said) => (/^[A-Z]/.test(said) ? capital(meal) : meal))
  if (deeds.length > 0 && of("time").length === 0 && isAtOdds(next.deed ?? "", next.when.part))
    next.when = { day: next.when.day }
  next = { ...next, ...placesOf(next, pieces, next.deed) }
  const isByPhone =
    of("place").some((one) => isMedium(one.text)) ||
    of("sentence", "matter").some((one) => FOR_A_CALL.test(one.text))
  if (isByPhone && of("deed").length === 0 && IN_ONE_PLACE.test(next.deed ?? "")) next.deed = undefined
  const [length] = of("length").slice(-1)
  if (length) {
    const withoutLength = (said: string) => said.replace(HOW_LONG, "")
    next = {
      ...next,
      length: length.text,
      deed: next.deed && withoutLength(next.deed),
      matters: next.matters.map(withoutLength),
    }
  }

  // "跟她说声抱歉，我会晚到"
  const textOf = (one: Piece<P>) => one.text.replace(QUOTES, "").replace(/^一?声(?=[抱对不谢])/, "")
  const matters = of("matter").filter((one) => !placed.has(one))
  const sentences = of("sentence").filter((one) => !placed.has(one))
  // "重新写！就说周五拍合影"
  const timeless = (lead: string) => of("time").reduce((rest, time) => rest.replace(time.text, ""), lead)
  const isCorrected = matters
    .concat(sentences)
    .some((one) => CORRECTS.test(text.slice(0, text.indexOf(one.text))))
  if (isCorrected && of("deed").length === 0) next = { ...next, deed: undefined, matters: [] }
  const isInstead =
    !isFirst &&
    [...matters, ...sentences].some((one) => IN_PLACE_OF_ALL.test(timeless(one.before)) && !isMore(one))
  if (isInstead) next = { ...next, matters: [], sentences: [], wording: undefined, withoutReason: true }
  if (matters.length > 0) {
    const said = matters.map(textOf)
    const stays = (one: string) => !said.some((other) => isInPlaceOf(other, one))
    // "写上书名：《心智》"
    const isAdded = matters.some((one) =>
      /(?:写上|加上|补上)[^，,。]*[:：]\s*$/.test(text.split(one.text)[0] ?? ""),
    )
    const isBeside = isInstead || isAdded || matters.some(isMore)
    next.matters = [...(isBeside ? next.matters.filter(stays) : []), ...said]
    if (next.deed && !isFirst && !stays(next.deed)) next.deed = undefined
  }
  const told = sentences.flatMap((one) => textOf(one).split(/[。！]\s*(?=.)/))
  next.sentences = [...new Set([...next.sentences, ...told])].filter(
    (one, at, all) =>
      !all.some(
        (other, later) => later !== at && isWithin(one, other) && (later > at || !isWithin(other, one)),
      ) && !next.matters.some((other) => other.includes(one)),
  )
  if (next.struck)
    next.struck = next.struck.filter(
      (one) =>
        ![...next.matters, ...next.sentences, next.deed ?? "", next.place ?? ""].some((other) =>
          other.includes(one),
        ),
    )
  // "改成去爬山吧", of a text that was written by hand for something else
  const isOtherDeed = !isFirst && /[改换]成|不.+了|instead/i.test(text) && deeds.length > 0
  if (isOtherDeed && next.wording && !deeds.some((deed) => next.wording?.includes(deed)))
    next.wording = undefined
  const isSent = plan.state === "sent" && next.people.every((row) => isIn(row, plan.people))
  next.state = next.people.length > 0 && !isSent ? "open" : plan.state
  return isDictated ? asDictated(next, dictated, message.saidAt) : next
}
