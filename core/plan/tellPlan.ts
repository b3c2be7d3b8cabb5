/*
 * Writes the message by which a plan asks somebody, in Chinese or English, and the shorter text
 * that guests of a table read. A note goes out as its sentences, dictated wording is kept with its
 * time fitted in, and any other plan is built up from its fields, in English through askInEnglish.
 * Times come from the plan or, if it has none or it is over, are offered from now on. The text for
 * guests takes a path of its own, which leaves out matters about single people and what is to be
 * kept back. Chinese requests are also reworded so that they don't order the reader about.
 */
import { calledName } from "../calledName"
import { cut } from "../sentences/cut"
import { translated } from "../sentences/english"
import type { Person } from "../sentences/names"
import { findTime, offeredTimes, tellTimes } from "../sentences/times"
import type { AnyWord } from "../sentences/wordKinds"
import { isMedium, type Plan } from "./plan"
import { withoutSecrets } from "./struck"
import {
  addressedInEnglish,
  askInEnglish,
  asSentence,
  onTime,
  PLACED,
  sentenceInEnglish,
  timeInEnglish,
} from "./tellInEnglish"
import { saysDegree, tellWhen } from "./when"
import { saysTime, timeWithin, wordsOf } from "./wording"

/**
 * Telling a plan to the other never reads its people, so their type is left open. What guests read
 * does need it, since it looks for their names.
 */
type AnyPlan = Plan<unknown>

/** "我儿子也来，他今年高考" */
const SOMEBODY_ELSE =
  /儿子|女儿|孩子|娃|老婆|老公|太太|先生|[妈爸弟妹哥姐]|朋友|同学|[室舍]友|同事|导师|老师|老板|客户/

/** Of him or her, in their own eyes. */
export const addressed = (text: string): string =>
  addressedInEnglish(text)
    .replace(/(?<![其吉]|(?<!请)教)[他她](?![们妈爸人])|\bta\b/gi, (word, at: number) =>
      SOMEBODY_ELSE.test(text.slice(0, at)) ? word : "你",
    )
    .trim()

const inWords = /[a-z]/i

/** When it is to be, with its date, or times that the invitation offers by itself. */
export const tellTime = (plan: AnyPlan, now: number): string => timeOf(plan, now, plan.isInEnglish)

/**
 * The language is passed beside the plan because dictated wording fixes it, whatever the plan
 * itself says.
 */
function timeOf(plan: AnyPlan, now: number, isInEnglish: boolean): string {
  const { when, saidAt, deed = "", matters } = plan
  const said = addressed(tellWhen(when))
  // An open time such as "any Friday" is no single date, so it is returned before a date is looked
  // for.
  if (/^(?:any|every|whenever)\b/i.test(said)) return said
  // "跨年", "31号晚上我去上海，一起吃饭"
  if (!said && !isInEnglish && findTime(cut([deed, ...matters].join("，"), []))) return ""
  // The words are read against saidAt, but judged as over against now. A plan told late can thus
  // find its time gone, and new ones are offered in its place.
  const told = tellTimes(cut(said, []), saidAt)
  if (!said || told.isOver(now)) return offeredTimes(now, isInEnglish)
  return told.words.map(({ text }) => text).join("")
}

/** "吃不吃辣", but not "我也不怎么会", "不用带什么作品" or "吃什么你定" */
const ASKS =
  /^(?!我?想|.*都[行可好]|.*[你您他她]们?来?[定选挑]$).*((\S)不\2|有没有|(?<![不没别][^，]{0,3})(?:怎么|什么|哪[个里儿天]|多少)|[吗呢]$)/
/**
 * A mark at the end is kept. Otherwise Chinese text gets "？" or "。" depending on ASKS, so "吃不吃辣"
 * becomes "吃不吃辣？", and text without Chinese characters gets a plain full stop.
 */
const sentence = (text: string) =>
  /[。.!！?？]$/.test(text)
    ? text
    : `${text}${/[\u3400-\u9fff]/.test(text) ? (ASKS.test(text) ? "？" : "。") : "."}`

/** A meal or a drink that needs no more words. */
export const BARE = /^(喝(杯|个)?)?咖啡$|^(吃(个|顿)?)?饭$|^喝一杯$|^coffee$/i

/**
 * Says nothing when the deed already names the place. A medium stands without 在, while "逛公园" loses
 * its verb and becomes "在公园".
 */
const placeOf = ({ place, deed = "" }: AnyPlan): string =>
  !place || deed.includes(place)
    ? ""
    : isMedium(place)
      ? place
      : `在${addressed(place).replace(/^逛一?逛?(?=.)/, "")}`

/**
 * A space typed between two Chinese characters stands for a pause. The lookarounds leave both
 * characters in place and don't touch spaces next to Latin words.
 */
const BETWEEN_CLAUSES = /(?<=\p{Script=Han})\s+(?=\p{Script=Han})/gu

/** "我带奶茶，问她喝不喝得惯全糖" */
const ASKS_YOU = /(?<=^|，)(?:再|顺便)?(?:问(?:一?[下问])?|让)[你她他](?=.)|^借，/
/** What the member asked to have written. */
export const tellSentences = (sentences: readonly string[]): string =>
  sentences
    .map((one) => sentence(addressed(one).replace(BETWEEN_CLAUSES, "，").replace(ASKS_YOU, "")))
    .join("")

const SUITS = /方便|要不要|[来去]不[来去]|好不好|[吗？?]$|有空吗|可以|行不行|suit|\?$/i

/** "牧远老师您好，" */
export const GREETS =
  /^(?:\S{1,6}[你您]好|\p{Script=Han}{1,3}(?:老师|律师|医生|教授|[学师][兄姐长]))[，,！!。]/u

/** "Hi there!", "Hey Mia," */
const GREETING =
  /^(?:[Hh]i|[Hh]ey|[Hh]ello|[Dd]ear)(?: there| \p{Lu}[\p{L}'’-]+| \p{Script=Han}+){0,2}[\s,!.]+/u

/** The same in English, where the time that it leaves out is asked for behind it. */
function asWordedInEnglish(wording: string, plan: AnyPlan, now: number): string {
  const { words } = tellTimes(wordsOf(wording), plan.saidAt, false)
  // Of "my landlord kept my deposit, can he do that?" he is somebody else.
  const said = asSentence(translated(words.map(({ text }) => text).join("")).replace(GREETING, ""))
  // A plan without a time counts as told too, as there is nothing to add. Otherwise the question
  // about the time is put behind the member's words.
  const isTold = !tellWhen(plan.when) || saysTime(wording, plan.when)
  const asks =
    !isTold && askInEnglish({ time: timeOf(plan, now, true), isOnline: false, isAgreed: true, matters: [] })
  return [said, asks, ...plan.sentences.map(sentenceInEnglish)].filter(Boolean).join(" ")
}

/** "谢谢你上次介绍的工厂，谈成了" and "新年快乐" ask for nothing. */
const TELLS_ALONE = /^(?:谢谢|多谢|感谢|恭喜|祝|对不起|抱歉|不好意思)|快乐[。！!]*$/
/** "来我家吃饭吧，我妈包饺子" */
const PROPOSES = /吧(?:$|[，。！!])/

const THANKS_OR_WISHES = /谢|道个?歉|不是$|快乐|恭喜|祝|抱歉|对不起|不好意思/

/** What was dictated stands as it was, with the time that has been agreed on. */
function asWorded(dictated: string, plan: AnyPlan, now: number): string {
  // "就说想借他的三脚架"
  const wording = /[你您]/.test(dictated) ? dictated : addressed(dictated)
  // The greeting is set aside so that a time put in front lands behind "牧远老师您好，" and not before
  // it.
  const [hello = ""] = GREETS.exec(wording) ?? []
  const words = cut(wording.slice(hello.length), [])
  const { from, to, isAgreed } = timeWithin(words, plan.when, plan.saidAt)
  const textOf = (some: readonly AnyWord[]) => some.map(({ text }) => text).join("")
  // The bounds include the word at "to", hence the + 1 in the slices. A negative "to" means that
  // no time was found in the wording.
  const isWithin = to >= 0 && !saysDegree(textOf(words.slice(0, from)), textOf(words.slice(from, to + 1)))
  const isTold = tellWhen(plan.when) !== ""
  const time = isTold ? timeOf(plan, now, false) : ""
  // There are three cases: an agreed time is told where it stands, one not agreed is replaced by
  // the time of the plan, and wording without its time stays whole and gets it from lead below.
  const text =
    isTold && isWithin && isAgreed
      ? textOf(tellTimes(words, plan.saidAt).words)
      : isTold && isWithin
        ? textOf(words.slice(0, from)) + time + textOf(words.slice(to + 1))
        : textOf(words)
  // "谢谢你上次介绍的工厂" asks for nothing.
  const isNews =
    (isTold ? TELLS_ALONE : THANKS_OR_WISHES).test(text) &&
    !/想|一起|能不能|借/.test(text) &&
    !(isTold && /请你/.test(text))
  const lead = isTold && !isWithin && !isNews ? `${time}，` : ""
  // "方便吗？" is left off where the text already asks, proposes, wants an answer or is mere news,
  // which would sound odd with a question behind it.
  const ends =
    isNews || PROPOSES.test(text) || SUITS.test(text) || /回我|告诉我|看你/.test(text) ? "" : "方便吗？"
  const isEnded = /[。.!！?？]$/.test(text)
  // The mark depends on what follows: "想借三脚架" takes "，" before "方便吗？", but a full stop or "？" when
  // other sentences come next. Text that has its own mark gets no second one.
  const joins = isEnded
    ? ""
    : ends
      ? "，"
      : plan.sentences.length > 0 || isNews
        ? /[吗呢]$/.test(text)
          ? "？"
          : "。"
        : ""
  return `${hello}${lead}${text}${joins}${ends}${tellSentences(plan.sentences)}`
}

/** What somebody is asked for, and need not meet for: no times are offered with it. */
const IS_FAVOUR = /想(?:请你|问你借)|能[^，]*我/
/**
 * Something given rather than asked for. Without a deed or a time, the message then ends in
 * "你需要吗？" instead of asking whether it suits.
 */
const OFFERS = /想(?:送|捐|转|卖)/
/** "喂猫", "搬沙盘和柜子" */
const IS_WORK =
  /^(?:去|有空)?(?=[喂修取捎遛]|搬(?!家|.*缺)|照[看顾]|翻译|看(?:一?[眼下]|看).*(?:片子|报告|简历|合同|协议|论文|稿|方案))/
/** "帮我看看简历", "问问竞业条款", "送她两箱旧书", as I would write them. */
const inMyWords = (matter: string): string =>
  politely(addressed(matter))
    .replace(/^(?:顺便)?问(?!题)(?:一?下|问)?你?/, "想问问你")
    .replace(/缺(?:个|一?个?帮)?人手?$/, "$&，想请你帮个忙")
    .replace(/^送你?/, "想送你")
    .replace(IS_WORK, "想请你")
const OPENS = /^(?:谢[谢你]|多谢|感谢|对不起|抱歉|不好意思|恭喜|祝)/

/** "家里猫没人喂，元旦（1月1日）想请你每天上门一次，在望京" */
function asFavour(plan: AnyPlan, matters: readonly string[], time: string): string[] {
  // Stays empty unless the plan named a time, so an offered time never gets into a favour.
  const when = tellWhen(plan.when) && time
  const favour = matters.findIndex((one) => IS_FAVOUR.test(one) || OFFERS.test(one))
  return [
    ...matters.flatMap((one, at) => {
      // The first request or offer takes the time, and the other matters pass unchanged, so it is
      // said once.
      if (at !== favour || !when) return one
      // A loan has the time behind it, "想问你借投影仪，周六用", as it is the time of use. Any other favour
      // has it in front.
      return one.includes("想问你借") ? [one, `${when}用`] : when + one
    }),
    placeOf(plan) + (isMedium(plan.place) ? "就行" : ""),
  ]
}

/** "去咖啡馆复习", in "五道口那边的咖啡馆" */
const withoutPlace = (deed: string, place = ""): string => {
  // The first group takes three characters if it can, but must leave two for the deed: "去公园跑步"
  // splits into "公园" and "跑步". The deed is shortened when the place ends in that first part, and
  // otherwise stays whole.
  const [, where = "", doing = ""] = /^[去在]?(\p{Script=Han}{2,3})(\p{Script=Han}{2,})$/u.exec(deed) ?? []
  return where && place !== deed && place.endsWith(where) ? doing : deed
}

/** What one does there, for those who say only "羽毛球" or "音乐会" */
const VERBS: [deed: RegExp, verb: string][] = [
  [/^(?:[早午晚中]?[饭餐]|夜宵|火锅|烧烤|烤肉|早茶)$/, "吃"],
  [/^(?:羽毛|网|篮|乒乓|排|台|匹克)球$/, "打"],
  [/^足球$/, "踢"],
  [/^(?:音乐会|演唱会|讲座)$/, "听"],
  [/^(?:话剧|舞剧|电影|演出|脱口秀|画?展览?|球赛)$/, "看"],
]
/**
 * The patterns cover the whole deed, so "羽毛球" gains "打", while "打羽毛球" matches none and doesn't get
 * it twice.
 */
const withVerb = (deed: string): string => (VERBS.find(([one]) => one.test(deed))?.[1] ?? "") + deed

/** Where one meets, and does nothing else. */
const AT_THE_DOOR = /(?:门口|楼下|出口|[东西南北正大]门)$/

/** "打十分钟电话", "线上聊融资，半小时就行", "打个电话，想听听你怎么转行的" */
function byWire(place: string, length = "", matter = ""): string {
  // For a call the length goes inside when there is no matter: "打十分钟电话". With "想聊融资" and "半小时" it
  // becomes "打个电话聊融资，半小时就行", where the last step adds the length because it hasn't been said.
  const isCall = /^(?:通?个?电话|语音)$/.test(place)
  const isTalk = /[聊打通开]/.test(place)
  const call = isCall ? `打${(!matter && length) || "个"}${place}` : place
  const talk = isCall || isTalk ? call : `${place}聊${(!matter && length) || "聊"}`
  const isToTalk = /^想?(?:聊|谈|讨论|请教)/.test(matter)
  const whole = isToTalk ? call + matter.replace(/^想/, "") : [talk, matter].filter(Boolean).join("，")
  return whole.includes(length) ? whole : `${whole}，${length}就行`
}

/** "问她介不介意出镜" stands behind the rest, as a question of its own. */
const IS_QUESTION = /^(?:想|再|顺便)*问(?:一?[下问])?[你他她](?:.*(\S)不\1|有没有|.*吗$)/

/** "这周哪天晚上": the time itself is asked for. */
const ASKS_WHEN = /哪|几点|什么时候/

function inChinese(plan: AnyPlan, said: string): string {
  const { length, leavesTime } = plan
  // With a real deed, a gate or an exit is where they meet and not where it happens. It moves from
  // the place to the meeting point, unless the plan has one already.
  const isAtDoor = !!plan.deed && !BARE.test(plan.deed) && AT_THE_DOOR.test(plan.place ?? "")
  const meetingPoint = addressed(plan.meetingPoint ?? (isAtDoor ? plan.place : "") ?? "")
  const asksWhen = ASKS_WHEN.test(said)
  // A time that asks, such as "这周哪天晚上", is held back here and closes the message as "这周哪天晚上方便？".
  const time = asksWhen ? "" : said
  const place = isAtDoor ? "" : placeOf(plan)
  const deed = withVerb(withoutPlace(addressed(plan.deed ?? ""), place && plan.place))
  const questions = plan.matters.filter((one) => IS_QUESTION.test(one))
  // Matters are reworded before OPENS sorts them, because the rewording can produce thanks:
  // "上次帮我搬家还没谢她" becomes "谢谢你帮我搬家", which then leads the message.
  const all = plan.matters.filter((one) => !questions.includes(one)).map(inMyWords)
  const matters = all.filter((one) => !OPENS.test(one))
  const lead = tellSentences(all.filter((one) => OPENS.test(one)))
  // "有没有投影仪", beside "想问你借投影仪"
  const isAsked = (one: string) =>
    /^有没有./.test(one) && matters.some((other) => other.includes(one.slice(3)))
  const sentences = tellSentences([...questions, ...plan.sentences].filter((one) => !isAsked(one)))
  const isBare = !place && matters.length === 0 && !meetingPoint && (!deed || BARE.test(deed))
  const isOffer = !deed && matters.some((one) => OFFERS.test(one))
  // One closing question is chosen. A time that asks comes first, then a day left to the other,
  // then an offer without a time, and "方便吗？" is the rest.
  const suits = asksWhen
    ? `${said.replace(/(?:有空|方便|可以|行)$/, "")}方便？`
    : leavesTime
      ? "你哪天方便？"
      : isOffer && !tellWhen(plan.when)
        ? "你需要吗？"
        : "方便吗？"
  // "帮我谢谢周屿借我相机" asks for nothing.
  if (isBare && !deed && !tellWhen(plan.when) && OPENS.test(sentences)) return sentences
  // A plan with no more than a meal or a coffee is asked in one question. Coffee is also the
  // default and brings its 30 minutes: "周五下午方便喝咖啡吗？30 分钟就行。"
  if (isBare && !leavesTime && !asksWhen) {
    const isOpen = !deed && plan.withoutReason
    const meal = isOpen ? "见一面" : /饭/.test(deed) ? "吃饭" : /一杯/.test(deed) ? deed : "喝咖啡"
    const long = length ?? (meal === "喝咖啡" ? "30 分钟" : "")
    return `${lead}${time}方便${meal}吗？${long && `${long}就行。`}${sentences}`
  }
  // A request beside a deed is told as a matter of that meeting. Without a deed, the request is
  // what the message is about.
  const isFavour = isOffer || (!deed && matters.some((one) => IS_FAVOUR.test(one)))
  const isByWire = !deed && !isFavour && isMedium(place)
  // "周五下午聊聊电池", but "周五下午，最近在纠结考研"
  const joins =
    !deed && /^(聊|谈|讨论|请教|问|说|讲|去|来|看|见|一起|帮|给|想)/.test(matters[0] ?? "") ? "" : "，"
  // "见" fills in when neither deed nor matter says what they would do, so that time and place
  // don't stand without a verb.
  const head = `${time}${place}${deed || (matters.length || asksWhen ? "" : "见")}`
  const asks = isFavour
    ? asFavour(plan, matters, time)
    : isByWire
      ? [time + byWire(place, length, matters[0]), ...matters.slice(1)]
      : [head + (matters[0] ? (head && joins) + matters[0] : ""), ...matters.slice(1)]
  // byWire has already worked the length in, so it is left out here for calls. Empty parts are
  // filtered before joining, which would otherwise double the commas.
  const parts = [...asks, meetingPoint && `${meetingPoint}见`, isByWire ? "" : length, suits]
  return `${lead}${parts.filter(Boolean).join("，")}${sentences}`
}

/** Such a question takes the time in. */
const IS_FREE = /^(?:Do you have|Are you free)\b[^.]* for [^.]*\?$/

function inEnglish(plan: AnyPlan, time: string): string {
  const { meetingPoint, matters, sentences, leavesTime } = plan
  const isBareCoffee = /^coffee$/i.test(plan.deed ?? "") && matters.length + sentences.length === 0
  const length = plan.length ?? (isBareCoffee ? "30 minutes" : "")
  const isSaid = (one: string) => matters.some((matter) => matter.includes(one))
  // A place or deed that a matter already contains is dropped, or the invitation would say it
  // twice.
  const [place, deed] = [plan.place, plan.deed].map((one) => (one && isSaid(one) ? undefined : one))
  const isOnline = isMedium(place)
  const isAgreed = tellWhen(plan.when) !== ""
  const asks = askInEnglish({
    ...{ time, deed, isOnline, isAgreed, leavesTime },
    place: deed && isMedium(deed) && !isOnline ? undefined : place,
    matters,
  })
  const rest = [
    meetingPoint && `let's meet at ${meetingPoint}`,
    length && !isSaid(length) && `${length} is plenty`,
  ].flatMap((one) => (one ? sentenceInEnglish(one) : []))
  // "it's a cover letter", beside "read my cover letter"
  const said = sentences
    .filter((one) => !isSaid(one.replace(/^it(?:['’]?s| is) (?:an? |my |about )?/i, "")))
    .map((one) => sentenceInEnglish(one))
  const isAsked = said[0] && IS_FREE.test(said[0]) && isAgreed && !deed && matters.length === 0
  // This is built even when there is no first sentence, but used only if isAsked holds, which
  // requires one. "Are you free for a walk?" with "Friday" becomes "Are you free for a walk on
  // Friday?"
  const asked = `${said[0]?.replace(/\?$/, "")} ${onTime(timeInEnglish(time))}?`
  if (isAsked) return [asSentence(asked), ...rest, ...said.slice(1)].join(" ")
  // "I found your scarf. Would Friday afternoon suit you?"
  const isNews = !isAgreed && !deed && !place && matters.length === 0
  // News opens the message and the question about time follows. In an invitation the question
  // leads.
  return (isNews ? [...said, asks, ...rest] : [asks, ...rest, ...said]).join(" ")
}

/** The words by which a plan asks. */
export function tellPlan(plan: AnyPlan, now: number): string {
  const { deed, place, matters, sentences } = plan
  // A note goes out as its sentences when it has no deed, place, matter or time. One of these is
  // enough to send it down the usual way.
  if (plan.isNote && sentences.length > 0 && !deed && !place && matters.length === 0 && !tellWhen(plan.when))
    return tellSentences(sentences)
  // Dictated wording comes before the fields: deed, place and matters are not told beside it, but
  // the time and the sentences are.
  if (plan.wording) return (plan.isInEnglish ? asWordedInEnglish : asWorded)(plan.wording, plan, now)
  // When the other is to choose, the time stays empty, since timeOf would offer times of its own.
  const time = plan.leavesTime ? "" : timeOf(plan, now, plan.isInEnglish)
  return plan.isInEnglish ? inEnglish(plan, time) : inChinese(plan, time)
}

/**
 * Words of liking or secrecy bar a text from the guests. "喜欢爬山的" passes, because 的 behind it makes
 * it a description of who might come.
 */
const KEPT_BACK = /喜欢(?!.*的)|暗恋|瞒|偷偷|悄悄|保密|惊喜/
/** About somebody rather than the table. */
const OF_ONE = /我(?!们)|[你她他]|\bta\b/i

/** Whether all guests may read it: it speaks of none of them, nor of what the member keeps back. */
const isForAll = (text: string, { people, secrets }: Plan<Person>): boolean =>
  !KEPT_BACK.test(text) &&
  withoutSecrets(text, secrets) === text &&
  !people
    .flat()
    .flatMap(({ name }) => [name, calledName(name)])
    .some((name) => name.length > 1 && text.includes(name))

/** "叫上四五个人来吃", "都是校友就行": whom to find is for the captain. */
const WHOM_TO_FIND =
  /[叫找约凑请来加][上来]?[几一两二三四五六七八九十\d]+[个位]|^(?:都|最好|别|全)是|^[组攒凑约]一?个?饭?局$|就更好了?$/
/**
 * Drops the clauses about finding people and joins the rest: "叫上四五个人来吃，打牌" leaves "打牌". If nothing
 * remains the result is empty, and the callers below turn that into no entry.
 */
const withoutOrders = (text: string): string =>
  text
    .split(/[，,]/)
    .filter((clause) => !WHOM_TO_FIND.test(clause.trim()))
    .join(/\p{Script=Han}/u.test(text) ? "，" : ",")
    .replace(/^想(?=[^要请])/, "")

const byMedium = (place: string) =>
  place.replace(
    /^(?:zoom|teams|facetime|wechat|skype)/i,
    (app) => `on ${app.charAt(0).toUpperCase()}${app.slice(1)}`,
  )

/** What the guests of a table read beside its time. */
export const occasionOf = (plan: Plan<Person>): string => {
  const { place, length, meetingPoint, wording } = plan
  // Two tests apply: OF_ONE drops matters that speak of "我", "你" or "他", and isForAll those with a
  // guest's name, a secret or something kept back.
  const matters = plan.matters
    .filter((one) => !OF_ONE.test(one) && isForAll(one, plan))
    .flatMap((one) => withoutOrders(one) || [])
  // "在五道口", beside "五道口桌游"
  const isTold = (one: string) => `${place} ${wording}`.includes(one.replace(/^在/, ""))
  // Here people is emptied, so a guest's name alone doesn't bar a sentence, while secrets and
  // KEPT_BACK still do. Sentences already found in the place or wording are dropped.
  const sentences = plan.sentences
    .filter((one) => isForAll(one, { ...plan, people: [] }) && !isTold(one))
    .flatMap((one) => withoutOrders(one) || [])
  // Where they meet has been said since.
  const later = wording && place && !wording.includes(place) ? [place] : []
  if (wording) return [wording, ...later, ...sentences].join("，")
  // Takes off the words of arranging, so that "组个羽毛球局" leaves "羽毛球". A deed that isn't for all
  // guests is treated as if there were none.
  const deed = (plan.deed && isForAll(plan.deed, plan) ? plan.deed : undefined)
    ?.replace(/想请你|^an? /, "")
    .replace(/^.{0,2}(组|攒|凑|约|开|拼|整|搞)(一?[个场桌])?/, "")
    .replace(/^[一二两三四五六七八九十\d]*个?人的?|[局桌]$/g, "")
  const isBare = !deed || BARE.test(deed) || /^(饭|咖啡|酒|小|主题饭?|拼)$/.test(deed)
  const doing = [
    place && ![deed, ...matters].some((one) => one?.includes(place))
      ? inWords.test(place)
        ? place
        : placeOf(plan)
      : "",
    isBare ? "" : deed,
  ]
  if (plan.isInEnglish) {
    // Hides the function of the same name above. Here it is a plain flag: there is no place, or
    // the deed already names it.
    const isTold = !place || !!deed?.includes(place)
    const where = isTold ? "" : PLACED.test(place) ? place : isMedium(place) ? byMedium(place) : `at ${place}`
    // "a video call to compare notes"
    const [purpose] = matters.filter((one) => /^to /i.test(one))
    // The first matter with "to" joins the deed and place without a comma, and is taken out of the
    // list below so that it isn't told again.
    const what = [isBare ? "" : deed, where, purpose]
      .filter(Boolean)
      .join(" ")
      .replace(/^(?:one|the) /i, "a ")
    const told = [
      what,
      ...matters.filter((one) => one !== purpose),
      length,
      meetingPoint && `we meet at ${meetingPoint}`,
      ...sentences,
    ]
    return [...new Set(told)].filter(Boolean).join(", ")
  }
  // A place ending in a Latin letter needs a space before the deed, and one longer than six
  // characters a comma. A short one runs on: "五道口桌游".
  const between = /[a-z]$/i.test(place ?? "") ? " " : (place ?? "").length > 6 ? "，" : ""
  const parts = [doing.filter(Boolean).join(between), ...matters, length]
  // "吃个火锅", beside "没回家的一起吃个火锅"
  const isSaidElse = (one: string) => sentences.some((other) => other !== one && other.includes(one))
  // The Set removes equal parts, then those contained in a longer sentence go too. 在 at the very
  // start is cut, as the text opens with the place itself.
  return [...new Set([...parts, meetingPoint && `${meetingPoint}集合`, ...sentences])]
    .filter((one) => one && !isSaidElse(one))
    .join("，")
    .replace(/^在/, "")
}

/** "借个三脚架用一天" and "周六（1月2日）上午帮我搬家" would order the reader about. */
const ORDERS = /^([^，。]*）(?:[早晚]上?|[上中下]午)?)?(?:(借)(?:给?我)?(?![你口阅过])|(?=[帮教陪带]我))/
const THANKS = /(?:上次)?(帮我[^，。]*?)还没(?:好好)?谢谢?过?你/
/**
 * A clause that already says 想请 or 想问 skips the rewriting, so a second pass changes nothing.
 * "借个三脚架用一天" becomes "想问你借个三脚架用一天", and a time in front of 帮我 stays in front of "想请你".
 */
const politely = (clause: string): string =>
  /[谢过了]|想[请问]/.test(clause)
    ? clause.replace(THANKS, "谢谢你$1")
    : clause.replace(ORDERS, (_, time = "", loan = "") => `${time}${loan ? "想问你借" : "想请你"}`)

/**
 * Finds a question that is followed by a second one about time. A clause between them is kept as a
 * sentence: "能不能来，半小时，方便吗？" becomes "能不能来？半小时。" Directly behind 问 or 道 the question is a reported
 * one and doesn't count.
 */
const QUESTION =
  /((?<![问道])(?:能不能|可不可以|愿不愿意|有没有空|有没有时间|要不要|想不想|[去来]不[去来]|行不行|好不好|几点方便)[^，。？]*)，([^。？]*，)?(?:你?方便吗|你哪天方便)？/
/** "愿不愿意看我写的小说，方便吗？" asks twice. */
export const askOnce = (text: string): string =>
  text
    .replace(/[^，。]+/g, politely)
    .replace(/，问(?:一?下|问)?你(?=有没有|方不方便)/, "，")
    .replace(QUESTION, (_, question, rest = "") => `${question}？${rest.replace(/，$/, "。")}`)
    .replace("看你方便，方便吗？", "看你方便。")
