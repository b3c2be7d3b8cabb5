import { calledName } from "../calledName"
import { cut, type Word } from "../sentences/cut"
import type { Person } from "../sentences/names"
import { dayMoved, stayIn, weekAskedFor } from "../sentences/times"
import { peopleAt } from "../sentences/whoIsAsked"
import { is, isTime } from "../sentences/wordKinds"
import { endsSomethingElse } from "./calledOff"
import { type Dictated, readDictated } from "./dictated"
import { hourWithin } from "./hourWithin"
import type { Label, Piece } from "./pieces"
import { shared } from "./shared"
import { secretsIn, toldToStrike } from "./struck"
import { askedToDo, isUnasked } from "./tellInEnglish"
import { isTurnedDown, timesToMeet } from "./timesToMeet"
import { ASKS_WHEN } from "./toldToWrite"
import { saysDegree, tellWhen, type When, whenAfter } from "./when"
import { movedWithin, namesDay, ownTime, retimed, timesIn, wordsOf } from "./wording"

/** What a talk has agreed on so far. */
export type Plan<P> = {
  state: "none" | "open" | "sent" | "off"
  /** For whom; those in a row share a name. */
  people: readonly P[][]
  /** Who was among them before. */
  formerly: readonly P[][]
  when: When
  /** What somebody was looked for, in words for whoever was found. */
  wish?: string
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

const A_MEAL = /咖啡|饭|茶|酒|餐|火锅|coffee|lunch|dinner|drink|tea|meal/i

const isSameRow = <P extends Person>(one: readonly P[], other: readonly P[]) =>
  one.some(({ id }) => other.some((person) => person.id === id))
const isIn = <P extends Person>(row: readonly P[], rows: readonly (readonly P[])[]) =>
  rows.some((one) => isSameRow(one, row))

const ADDS = /再|也|还有|加|叫上|拉|喊|补|回来|一起来|顺便|缺|\b(too|also|add|include|join|back|another)\b/i
const ONLY =
  /只(约|叫|请|留|要|跟|和|剩)|就(约|叫|请|留|要|剩)?[^，,。]{1,4}(一个|吧|就行)|单独|一个人|\b(just|only|alone|not (him|her|them))\b/i
/** "还是两个都请", but not "他们都来不了" */
const ALL_OF_THEM = /([两三四五]个|他俩|她俩|他们|大家)(人)?还?是?都(请|叫|约|喊|来|问)(?!不|得了)/
/** "再叫上秦朗", "秦朗也一起", against "再约秦朗", which may be for something else */
const JOINS =
  /[叫约喊带拉请捎算加][上入进]|加[个一]|也(一起|一块|来)|一(起|块儿?)[来去]?[吧啊呀]?$|\b(too|join|bring|along|include)\b/i

export const rowsIn = <P extends Person>({ words }: Piece<P>): P[][] =>
  words.flatMap((word: Word<P>) => {
    const people = peopleAt(word)
    return people.length > 0 ? [people] : []
  })

function peopleAfter<P extends Person>(plan: Plan<P>, { text, pieces }: Message<P>): readonly P[][] {
  const rows = (label: Piece<P>["label"]) => pieces.filter((piece) => piece.label === label).flatMap(rowsIn)
  const [added, named, left] = [rows("added"), rows("instead"), rows("left")]
  const stays = plan.people.filter((row) => !isIn(row, left))
  if (ALL_OF_THEM.test(text) && plan.formerly.length > 0)
    return [...plan.people, ...plan.formerly.filter((row) => !isIn(row, plan.people))]
  // "其实是给江予白饯行" leaves the others in.
  const isOnly = ONLY.test(text)
  const instead = named.filter((row) => isOnly || !isIn(row, plan.people))
  const isOther = pieces.some(({ label, before, after }) => label === "added" && !JOINS.test(before + after))
  // "算了", "那秦朗呢": not for those of before. Nor is "再约一下秦朗", once theirs has gone out.
  if ((plan.state === "off" || (plan.state === "sent" && isOther)) && added.some((row) => !isIn(row, stays)))
    return added
  if (instead.length > 0) {
    const isMentioned = (row: readonly P[]) =>
      row.some(({ name }) => text.includes(name) || text.includes(calledName(name)))
    const others = isOnly || plan.people.length < 2 ? [] : stays.filter((row) => !isMentioned(row))
    return [...others, ...instead]
  }
  return [...stays, ...added.filter((row) => !isIn(row, stays))]
}

const LEADS =
  /^((我们?)?(想要?|可以)?(去|跟[你他她]|向[你他她])?(聊一?聊|问一?[问下]|请教(一下)?|谈一?谈|讨论|聊|问|听听|学学|了解(一下)?|关于)(一下)?|(i )?(want(ed)? |'d like )?(to )?(talk|chat|ask)( [a-z]+)? about|about|re) ?/i
const PARTS = /[，,、；;]|和|以及|\band\b/

const SAYS_LITTLE =
  /^(?:have|that|this|with|about|never|would|could|please|your|from|just|when|they|what|will|some|part)$/
const wordsIn = (text: string) =>
  (text.toLowerCase().match(/[a-z]{3,}/g) ?? []).flatMap((word) =>
    SAYS_LITTLE.test(word) ? [] : word.replace(/s$/, ""),
  )
const isEnglish = (text: string) => /^[^\u3400-\u9fff]*[a-z][^\u3400-\u9fff]*$/i.test(text)

/** Whether a text speaks of what is to be taken out. */
const speaksOf = (text: string | undefined, out: string): boolean =>
  text && isEnglish(out)
    ? wordsIn(out).some((word) => wordsIn(text).includes(word))
    : !!text && shared(text.toLowerCase(), out.toLowerCase()).trim().length >= leastShared(out)

/** A common character or two tell nothing in English. */
const leastShared = (out: string) => (/[a-z]/i.test(out) ? 4 : Math.min(2, out.length))

/** The texts without what is to be taken out; `instead` stands in its place. */
function without(texts: readonly string[], out: string, instead?: string): string[] | undefined {
  if (isEnglish(out)) {
    const at = texts.findIndex((text) => speaksOf(text, out))
    return at < 0 ? undefined : texts.toSpliced(at, 1, ...(instead ? [instead] : []))
  }
  const found = texts
    .map((text, at) => ({ at, same: shared(text.toLowerCase(), out.toLowerCase()) }))
    .sort((one, other) => other.same.length - one.same.length)[0]
  if (!found || found.same.trim().length < leastShared(out)) return undefined
  const text = texts[found.at] ?? ""
  const [lead = ""] = LEADS.exec(text) ?? []
  const place = text.toLowerCase().indexOf(found.same)
  const isAll = found.same.length + lead.length >= text.length - 1
  const rest = text
    .split(PARTS)
    .filter((part) => !part.toLowerCase().includes(found.same))
    .join("，")
  const next = instead
    ? LEADS.test(instead) || /^我?想/.test(instead)
      ? instead
      : isAll || found.same.length === out.length
        ? text.slice(0, place) + instead + text.slice(place + found.same.length)
        : lead + instead
    : isAll || LEADS.test(`${rest}聊`)
      ? ""
      : rest
  return texts.flatMap((one, at) => (at === found.at ? (next ? [next] : []) : [one]))
}

const NEW_REQUEST = /约|想(找|跟|和|请|见)|帮(我|忙)|\b(invite|set up|meet|ask)\b/i

/** Somebody new with a plan of their own: nothing of what was agreed with others is for them. */
export function beginsAnew<P extends Person>(plan: Plan<P>, { text, pieces }: Message<P>): boolean {
  const added = pieces.filter(({ label }) => label === "added")
  const isNew = added.flatMap(rowsIn).some((row) => !isIn(row, plan.people))
  const says = (test: RegExp) => added.some(({ before, after }) => test.test(before + after))
  if (!isNew || says(JOINS)) return false
  const isForMore = says(ADDS)
  const hasPlan = pieces.some(
    ({ label }) => label === "matter" || label === "deed" || (label === "time" && !isForMore),
  )
  if (plan.state === "sent") return !isForMore || pieces.some(({ label }) => label !== "added")
  return hasPlan && (plan.state === "off" || NEW_REQUEST.test(text))
}

const SUPPLEMENTS = /再|还(?!是)|也|加|另外|顺便|\b(also|too|add)\b/i
/** "想请他吃个饭赔罪" */
const TREATS = /(想|要)请[^，,。]{0,4}$/
/** "组个局打羽毛球" */
const SETS_A_TABLE = /^(组|攒|凑|约|开(?!会)|拼|整)(一?[个场桌])?[局桌]?(?=.)/
export const MEETS_THERE = /^(集合|碰头|碰面|会合|见)/

const SAYS_TO_WRITE =
  /写|加[上一个句]|[跟和对](他|她|ta|人家|大家|他们)[说讲提]|说一|提一|告诉|通知|提醒|补[充上一]|问(一?下|问)?(他|她|ta)|让(他|她|ta)|\b(let(?! me)|tell(?! me)|say|add|mention|put|note|write|include|ask|warn|thank)\b/i
/** "我不做公司法呀", "别扯建筑", "前面那段删掉" */
const NO_REASON =
  /踩过的坑|也在看这|(别|不要|不用)扯|(前面|开头|第一)那?(句|段)|我(又|可|也)?(不是|不|没)(在)?(做|看|懂|搞)|learn(ed|t) the hard way|so do i|重新写|重写/i
/** What stands right before and behind a piece of a message: "把押金的事写上" says nothing of its other sentences. */
function about(piece: string, text: string): string {
  const near = /[a-z]/i.test(piece) ? 20 : 8
  const at = text.indexOf(piece)
  return `${text.slice(Math.max(0, at - near), at)} ${text.slice(at + piece.length, at + piece.length + near)}`
}
/** What ends a text within its clause. */
const ENDS_TEXT =
  /^(写|加上|也写|就(行|好|可以|成|得|够)|行[吗不]|好吗|可以吗|[吧呢啊呀哦哈嘞呗啦]|的话|那种|这[个几]|你|说清楚|讲|提一|说一|显得|对|嗯|别|不然|省得|怕|因为)|[a-z]/i
/** "聊聊AI闯了祸谁赔" of "聊聊[AI闯]了祸谁赔" */
const wholeClause =
  <P>(all: readonly Piece<P>[]) =>
  ({ text, before, after }: Piece<P>): string => {
    const [, lead = ""] = /^[，,。.！!？?\s]*(\p{Script=Han}{0,2})$/u.exec(before) ?? []
    const end = after.replace(/[吧呢哈啊呀呗，,。.！!？?\s]+$/, "")
    // "跑步啊，不是聊气候", "他写的是游戏故事吧"
    if (/^(不是|别|不要|不用)$/.test(lead) || /^[，,\s]*[他她].*吧$/.test(before + text + after)) return ""
    const isAll = !ENDS_TEXT.test(end) && !all.some((one) => one.text !== text && end.includes(one.text))
    return ((CUE.test(lead) ? "" : lead) + text + (isAll ? end : "")).replace(
      /^[改换][成为]|^(对了|那个)/,
      "",
    )
  }
/** "我们三个", "帮我拼一桌" */
const SAID_TO_HIM =
  /^(看着|看上去|感觉|好像|听说|估计)|^我们(?:[两三四几]个|[仨俩]打?)$|一人发?一份|^问(?:一?[问下]|一声)*[他她你]?$|^[两三四五]个人都?$|^我才?[一两三四]个|再[叫找喊][一两]?个|^的|^(帮我|给我|麻烦)|你(看着|帮我)|^给[他她]们?[：:，\s]*$|^还差|^(组|拼|凑|攒)?(一|成)?[个桌局]*$/
/** "ask her to bring the map" */
const ASKS_TO = /\b(?:ask|tell|remind) \S+ $/i
const CUE = /[说写加提就把也再还并那句补问讲]/
const YES =
  /^((要|写上?|加上?|好|对|嗯|可以|行|是的?|yes|yeah|sure|ok|please do)[的啊呀吧了呗]*)+($|[，,。.！!\s])/i

/** The texts without the clause that says most of `out`. */
function textsWithout(texts: readonly string[], out: string): string[] {
  const clauses = texts.flatMap((text) => text.split(/[，,；;]/))
  const best = clauses.reduce((most, one) => Math.max(most, shared(one, out).length), 0)
  if (best < Math.max(leastShared(out), out.length / 2)) return [...texts]
  return texts.flatMap((text) => {
    const rest = text.split(/[，,；;]/).filter((one) => shared(one, out).length < best)
    return rest.join("，") || []
  })
}

/** What a message asks for word by word. */
function asDictated<P extends Person>(plan: Plan<P>, dictated: Dictated): Plan<P> {
  const { added, named, swapped, removed } = dictated
  const next = { ...plan }
  const isFavour = /^could (?:you|i) /i.test(next.deed ?? "")
  // "just say I'd be grateful if he could look at my CV", where no meeting is agreed on
  const isWhole = isEnglish(dictated.instead ?? "") && isFavour && !tellWhen(plan.when)
  const wording = dictated.wording ?? (isWhole ? dictated.instead : undefined)
  const everyText = (change: (text: string) => string) => {
    const changed = (text?: string) => (text && change(text).trim()) || undefined
    next.matters = next.matters.flatMap((one) => changed(one) ?? [])
    next.sentences = next.sentences.flatMap((one) => changed(one) ?? [])
    for (const part of ["place", "meetingPoint", "deed", "length", "wording"] as const)
      next[part] = changed(next[part])
  }
  if (swapped) {
    everyText((text) => text.replaceAll(swapped.from, swapped.to))
    next.swaps = [...(next.swaps ?? []), swapped]
  }
  if (removed) {
    // The member reads "让你多带一把拍子" of "让他多带一把拍子".
    const asRead = new RegExp(
      removed.replace(/[.*+?^${}()|[\]\\]/g, "\\$&").replace(/[你他她]/g, "[你他她]"),
      "g",
    )
    everyText((text) => text.replace(asRead, "").replace(/^[，,\s]+|[，,\s]+$/g, ""))
  }
  if (dictated.leavesLast) {
    if (next.sentences.length === 0) next.matters = next.matters.slice(0, -1)
    next.sentences = next.sentences.slice(0, -1)
  }
  if (dictated.leavesLength) next.length = ""
  if (dictated.dropped) {
    next.sentences = textsWithout(next.sentences, dictated.dropped)
    if (next.sentences.length === plan.sentences.length)
      next.matters = textsWithout(next.matters, dictated.dropped)
  }
  const isWithoutTime = !!removed && removed.includes(next.when.day ?? "\0")
  if (wording) {
    next.wording = wording
    for (const part of ["deed", "place", "meetingPoint", "length"] as const) next[part] = undefined
    next.matters = []
    next.sentences = []
  } else if (dictated.instead) {
    next.matters = [dictated.instead]
    if (isFavour) next.deed = undefined
    next.sentences = []
  }
  if (dictated.last) next.sentences = [...next.sentences.slice(0, -1), dictated.last]
  // "mention the hutongs", where the letter is about them
  const isSaid =
    /^about /.test(added ?? "") &&
    speaksOf([next.deed, ...next.matters, ...next.sentences].join(" "), added ?? "")
  if (added && !isSaid) next.sentences = [...next.sentences, added]
  if (named) next.matters = [...next.matters, named]
  if (dictated.leavesPlace) next.place = undefined
  if (removed) {
    const { part = "", hour = "" } = next.when
    next.when = {
      ...next.when,
      part: removed.includes(part) ? undefined : part,
      hour: removed.includes(hour) ? undefined : hour,
    }
  }
  if (dictated.leavesTime || isWithoutTime) {
    next.when = {}
    next.leavesTime = true
  }
  return next
}

const TO_THE_CAPTAIN =
  /(啥|什么)时候(说|讲|约)|我(又|可|都)?没(有)?(说|约|要)过?|哪去了|去哪了|来着|算数|该怎么|怎么(改|弄|换|删|发|用|开口)[？?！!]*$|(有没有|有什么|有啥)(好的?)?推荐|怎么(又|还|是|像|成|变)|[他她][^，,。]{0,6}有空吗|我(要|得|可能|会)(提前|晚|早)|^[^\p{L}]*(oh,? |but |and |so )?((where|why|what(?! (?:i (?:mean|want)|about))|how(?! about))\b|(did|does|is|are|you (wrote|said|put|repeat)) )/iu
/** "I have dinner on Thursday, could we do Friday?" */
const A_REASON =
  /\bi(['’]ve| have| got|['’]m| am| need| must| can['’]?t)\b(?! (free|time|happy))|我(得|要去|还有|已经|有个|有场|那天)/i

const isOfPeople = (label: Label) => label === "added" || label === "instead" || label === "left"

/** A protest, a question about the text, or why something else is to change. */
function isToTheCaptain<P>(piece: Piece<P>, all: readonly Piece<P>[]): boolean {
  const { label, text, before, after } = piece
  const clause = before + text + after
  if (isOfPeople(label) || label === "out") return false
  // "打羽毛球怎么没了" wants it back.
  if (label === "deed" && /没了|不见了|没写/.test(after)) return false
  // "周六来不了了，周日她有空吗"
  if (label === "time" && all.some((one) => one.label === "time" && isTurnedDown(one))) return false
  if (TO_THE_CAPTAIN.test(clause)) return true
  const isElsewhere = all.some((one) => one !== piece && one.before + one.text + one.after !== clause)
  return (label === "deed" || label === "place") && isElsewhere && A_REASON.test(before)
}

/** "if 1pm works instead of noon" says but a time. */
const SAYS_NOTHING =
  /\b(?:if|whether|works?|would|is|ok(?:ay)?|better|fine|its|it['’]s|now|then|possible|instead(?: of [a-z\d]+)?|same time|for|at|on|we|you|she|he|could|can|do|make|it|to|the|suits?|him|her)\b|方便|有空|有时间|[\s，,、。?？是在和吧的了就行只能约不没]|今年|左右/gi

/** "写周五下午", "加上秦朗" and "就说散步" are no words for the other, but change the plan. */
function isPlanAlone<P>(said: string, pieces: readonly Piece<P>[]): boolean {
  // "这周哪天晚上方便"
  if (/哪[天个]|几点/.test(said)) return false
  const within = pieces.filter(
    ({ label, text }) => !["matter", "sentence", "out"].includes(label) && said.includes(text),
  )
  const rest = within.reduce((left, { text }) => left.replace(text, ""), said.replace(/^想问问/, ""))
  // "tell 周屿 I read his post"
  if (/^(?:i|we) [a-z]/i.test(said) && within.some(({ label }) => label === "deed")) return false
  // "加上秦朗，顺便改周五", against "加一句 秦朗说你很懂这个"
  const names = within.filter(({ label }) => isOfPeople(label)).map(({ text }) => text)
  const behind = names
    .reduce((left, name) => left.replace(name, ""), said)
    .replace(/^(?:[和跟、&\s]|and\b)+/, "")
  const isForThem =
    names.some((name) => said.startsWith(name)) && /^([，,.]|too|as well|也|一起|$)/.test(behind)
  return isForThem || rest.replace(SAYS_NOTHING, "").length < 2
}

/** "打羽毛球怎么没了", where the text stands as it was dictated. */
function besideWording<P>(plan: Plan<P>): Plan<P> {
  const { wording, deed, place } = plan
  const isNew = (part = "") =>
    part !== "" && !wording?.includes(part) && (/[a-z]/i.test(part) || shared(part, wording ?? "").length < 2)
  const more = `${isNew(place) ? `${isMedium(place) ? "" : "在"}${place}` : ""}${isNew(deed) ? deed : ""}`
  if (!wording || !more) return plan
  if (/^[a-z]/i.test(wording)) return { ...plan, wording: undefined, sentences: [wording, ...plan.sentences] }
  return { ...plan, deed: undefined, place: undefined, wording: `${more}，${wording}` }
}

/** To "要不要写上「…」？" */
export const REFUSES = /^(不用了?|不要了?|不|不了|不必|别|算了吧?|no|nope)[吧啊。！!\s]*$/i
/** "下雪，不去了，跟许念安说一声" */
const GIVES_UP =
  /(^|[，,。！!\s])(我们?|今天|今晚|明天|明晚)*(不去了|去不了了?|不办了|取消[了吧掉]?(?=[，,。！!\s]|$))/
const MOVES = /(改|换|挪|推迟|延)(到|成|在|周|下|明|后)/

/** "电影改成周五场了", of a film that the two are to see: another day for both. */
const movesIt = <P>(said: string, { pieces, told }: { pieces: readonly Piece<P>[]; told: string }): boolean =>
  pieces.some(({ label, text }) => {
    const [, what] =
      label === "time"
        ? (/^(.*?)(?:改|换|挪|推迟?|延后?|提前)[到成在]?$/.exec(said.split(text)[0] ?? "") ?? [])
        : []
    return !!what && said.includes(text) && told.includes(what)
  })

const bare = (text: string) =>
  text.replace(/[他她]/g, "你").replace(/^(我?想)?(问(?:一?[问下])?|请教|聊聊)?(一下)?|^是/, "")
/** "想请教你客户是怎么来的" stands in place of "客户怎么来的". */
function saysMore(one: string, other: string): boolean {
  const [short, long] = [bare(other), bare(one)]
  let at = 0
  for (const character of long) if (character === short[at]) at++
  return at === short.length && short.length > 2 && short.length >= long.length / 2
}

/** "许念安，周六晚上吧，你帮我写客气点" */
const ASKS_CAPTAIN = /[，,。！!\s]你(?:就|先|再|重新|也|来)*(?:[帮给替]我)?(?:重?[改写发]|别发)/

/** "周六我想跟你打羽毛球", "念安，能不能把你的相机借我两天"; but "想跟你打听一下，他单身吗" is for the captain. */
function saidToThem<P extends Person>({ people }: Plan<P>, { text, pieces }: Message<P>): string | undefined {
  const [[one] = [], another] = people
  const tellsPlan = pieces.some(({ label }) => label === "time" || label === "deed" || label === "length")
  if (!one || another || !tellsPlan || /[他她]|船长|^(?:就|重新?)?[改写说换]/.test(text)) return undefined
  if (ASKS_CAPTAIN.test(text)) return undefined
  const name = [one.name, calledName(one.name)].find(
    (called) => /^[，,].*你/.test(text.replace(called, "")) && text.startsWith(called),
  )
  if (name) return text.slice(name.length + 1)
  return /我?想(?:跟|和|找|约)你(?!说|讲|商量|确认|道歉|吐槽|反馈|打听|请教)/.test(text) &&
    !/[:：]/.test(text)
    ? text
    : undefined
}

/** "forget it, start over. Ask him for lunch" */
const STARTS_OVER = /\b(?:start(?:ing)? (?:over|again|afresh|anew)|from scratch)\b/i
const EMPTY = { wording: undefined, wish: undefined, deed: undefined, when: {}, matters: [] }

/** The same isn't written twice; of two that say the same the longer one stays. */
function withoutRepeats<P>(plan: Plan<P>): Plan<P> {
  const all = [...new Set([...plan.matters, ...plan.sentences, plan.deed ?? ""])]
  const isRepeated = (one: string) =>
    all.some(
      (other, at) =>
        other !== one && saysMore(other, one) && !(saysMore(one, other) && at < all.indexOf(one)),
    )
  const stay = (texts: readonly string[]) =>
    texts.filter((one) => !isRepeated(one) && !plan.wording?.includes(one))
  return { ...plan, matters: stay(plan.matters), sentences: [...new Set(stay(plan.sentences))] }
}

/** "散步就行" names no place. */
const isDeedAlone = <P>({ label, text, words }: Piece<P>): boolean =>
  label === "place" &&
  !isMedium(text) &&
  // "想当面道歉"
  (/^当面(?!聊).{2}/.test(text) || (words.length > 0 && words.every((word) => is(word, "deed"))))

/** "我不是请她吃饭", "不是要跟他聊储能" */
const DENIES = /(?:不是|不要|不用|别)(?:要|想|去|来|为了)?(?:[请找跟和约陪][^，]{0,3})?(?:聊聊?|谈|问)?$/
const isDenied = <P>({ label, before }: Piece<P>): boolean =>
  (label === "deed" || label === "matter") && DENIES.test(before) && !/是不是|要不要/.test(before)

/** "就写：明天上午我过去取，晚上还你" says of a loan when, and not what. */
function withLoan<P>(wording: string, { wish = "", deed = "", matters }: Plan<P>): string {
  const [loan] = /借[^，。]+/.exec([wish, deed, ...matters].join("，")) ?? []
  const isWhen = /[取拿还]/.test(wording) && !/借/.test(wording)
  return loan && isWhen && shared(loan.replace(/^借(?:一下|用)?/, ""), wording).length < 2
    ? `想问你${loan}，${wording}`
    : wording
}

/** "就说一起去听音乐会" leaves the hall where it is to be. */
function inPlaceOf<P>(wording: string, { place, deed = "" }: Plan<P>): string {
  const isThere = !!place && /^\p{Script=Han}+$/u.test(place) && !isMedium(place) && !wording.includes(place)
  return isThere && shared(deed, wording).length > 1 && !/在/.test(wording)
    ? `在${place}${wording.replace(/^(一起)?去/, "$1")}`
    : wording
}

/** What may stand beside words that take the place of others: "改成…吧", "还是…", "要不…怎么样", "我们一起去…". */
const PUTS_IN_PLACE =
  /改|换|还是|不是|要不|不如|其实|应该|说的是|就(?:写|说|是|约|去|只)?|干脆|[约想要]|一起|我们|怎么样|好不好|[跟和请让叫找][他她]/

/** "像开会", "就是去放松的", "“谢谢你们帮我搬家”": a remark beside which what stands there stays. */
function isRemark<P>(piece: Piece<P>, all: readonly Piece<P>[], hasDeed: boolean): boolean {
  const { label, before, after, text } = piece
  if (/像[^，,。]{0,4}$|^\s*像/.test(before + text) && !isOfPeople(label)) return true
  if (label === "place") return /的$/.test(text)
  if (label !== "deed") return false
  const rest = all.reduce((left, { text: said }) => left.replace(said, ""), before + text + after)
  return (
    /谢|帮我$/.test(before) ||
    /^的(?:$|[，,。！!\s])|^似的/.test(after) ||
    /的$/.test(text) ||
    (hasDeed &&
      !PUTS_IN_PLACE.test(before + after) &&
      rest.replace(/[\s，,。！!？?吧呀啊了的哈]/g, "").length > 3)
  )
}
/**
 * Of "问她明晚能不能通个电话，就说家里人要做手术" the question is the letter, and the rest stands behind it; "周三还是周四方便", for a coffee, is
 * "喝咖啡，周三还是周四方便？".
 */
function askedByQuestion<P>(question: string, plan: Plan<P>, { text: said, pieces }: Message<P>): Dictated {
  const { deed, wish, matters, sentences, wording } = plan
  // "再问问他能不能过来按下快门" asks for more.
  if (wording || sentences.length > 0 || ASKS_MORE.test(said.slice(0, said.indexOf(question))))
    return { added: question }
  const others = pieces.filter(
    ({ label, text }) => !isOfPeople(label) && label !== "out" && !question.includes(text),
  )
  const clauseOf = ({ before, text, after }: Piece<P>) => before + text + after
  const isBehind = (piece: Piece<P>) =>
    piece.label !== "time" &&
    !pieces.some((one) => isOfPeople(one.label) && clauseOf(piece).includes(one.text))
  const behind = others
    .filter((piece) => isBehind(piece) && !clauseOf(piece).includes(question))
    .map((piece) =>
      clauseOf(piece)
        .replace(SAYS_IT, "")
        .replace(/[，,。！!\s]+$/, ""),
    )
  const isOfDeed = ({ label, text }: Piece<P>) => label === "deed" || (label === "place" && isMedium(text))
  const isWhole = /我/.test(question) || pieces.some((one) => isOfDeed(one) && !others.includes(one))
  const doing = others.find(({ label }) => label === "deed")
  const other = isWhole || (doing && isBehind(doing)) ? undefined : (doing?.text ?? deed)
  const about = [...matters, other].filter((one) => one && shared(one, question).length < 2).join("，")
  const why = wish && shared(wish, question).length < 4 ? wish : about && `${about}，`
  const told = [...new Set(behind)].join("，")
  // "能不能教我表妹？她十岁"
  const isOfOther = /^[他她]/.test(told) && /我(?!们)\p{Script=Han}/u.test(question)
  return {
    wording: `${why}${question}？${isOfOther ? told : ""}`,
    ...(told && !isOfOther && { added: told }),
  }
}
const ASKS_MORE = /再|顺便|对了|另外|还(?=有|想?问)/
const SAYS_IT = /^[，,。！!？?\s]*(?:就|你|也|只|顺便|[跟和][他她])*(?:说|告诉[他她]|写)?(?:是)?/

/** The plan after one more message: what it speaks of changes, and the rest stays. */
export function planAfter<P extends Person>(before: Plan<P>, message: Message<P>): Plan<P> {
  const { text, turn } = message
  const { doubtful, ...known } = STARTS_OVER.test(text) ? { ...before, ...EMPTY } : before
  // "明天去不了了，后天行不行" only moves it.
  const goesOn = message.pieces.some(
    ({ label, text: said, before: lead, after }) =>
      ["time", "place", "deed", "matter"].includes(label) && !GIVES_UP.test(lead + said + after),
  )
  const givesUp = before.people.length > 0 && GIVES_UP.test(text) && !MOVES.test(text) && !goesOn
  if (doubtful && REFUSES.test(text)) return known
  const { deed, place, wording, people } = known
  const told = [deed, place, wording, ...known.matters, ...people.flat().map(({ name }) => name)].join()
  // "算了，就写想叙叙旧" gives up the words alone.
  const isOff =
    turn === "off" && !/就写|写成/.test(text) && !(people.length > 0 && endsSomethingElse(text, told))
  if (isOff || givesUp) return { ...known, state: "off" }
  // "要。时间改周五" says yes and more.
  if (doubtful && YES.test(text)) known.sentences = [...known.sentences, doubtful]
  const toThem = saidToThem(known, message)
  const isOrder = known.people.length > 0 || message.isForSomebody
  const dictated: Dictated = toThem ? { wording: toThem } : isOrder ? readDictated(text) : {}
  if (dictated.question) Object.assign(dictated, askedByQuestion(dictated.question, known, message))
  else
    for (const part of ["added", "instead"] as const)
      if (dictated[part] && isPlanAlone(dictated[part], message.pieces)) delete dictated[part]
  const within = isOrder && !dictated.wording ? hourWithin(known, text) : undefined
  if (within) {
    dictated.swapped = within
    if (dictated.added?.includes(within.to)) delete dictated.added
  }
  const moved =
    dictated.added && movesIt(dictated.added, { pieces: message.pieces, told }) ? dictated.added : ""
  if (moved) delete dictated.added
  // "就写31号晚上我去上海，一起吃饭" is all there is to say.
  const isPlan = ({ label, text: said }: Piece<P>) =>
    (label === "time" || label === "deed") && dictated.instead?.includes(said)
  if (message.pieces.some(isPlan)) {
    dictated.wording = dictated.instead && inPlaceOf(dictated.instead, known)
    delete dictated.instead
  }
  const strike = known.people.length > 0 ? toldToStrike(text) : undefined
  // Of English no letters are struck out of a word.
  const isOfLetters = !!strike && !/\p{Script=Han}/u.test(strike)
  if (isOfLetters) dictated.dropped ??= strike
  const { removed, named, added, instead, swapped } = dictated
  const covered = [removed, named, added, instead, dictated.last, swapped?.from, swapped?.to]
  const isDegree = ({ label, text: said, before: lead }: Piece<P>) =>
    label === "time" && saysDegree(lead, said)
  // "思源不吃辣" leaves him in, and so do "思源回了没" and "我没说不叫思源".
  const isStaying = ({ label, before: lead, after }: Piece<P>) =>
    (label === "left" || label === "instead") &&
    (/^(不(?![来去叫约要用能行在]|参加)|(还|怎么)*[没不]?回[了我没信复])/.test(after) ||
      /没(说|有说|让你)不?[叫约要请]?$/.test(lead))
  const isWithin = (said: string, whole = "") => {
    const bare = said.replace(/^(?:[“"「]|to )|[”"」]$/g, "")
    return whole.includes(bare) || shared(bare, whole).length > (/[a-z]/i.test(bare) ? bare.length / 2 : 2)
  }
  const isCovered = ({ label, text: said }: Piece<P>) =>
    (label !== "time" && moved.includes(said)) ||
    covered.some((one) => isWithin(said, one) || (!!one && label === "sentence" && said.includes(one))) ||
    (label !== "out" && isWithin(said, dictated.dropped)) ||
    (dictated.leavesLength && (label === "out" || label === "length")) ||
    // "写成：秦朗说你很懂这个" doesn't invite him.
    (!!dictated.wording && (isOfPeople(label) ? dictated.wording.includes(said) : label !== "time"))
  const isLater = known.people.length > 0
  const isPlanned = (words: string) =>
    [before.deed, before.place].some((one) => one?.includes(words)) ||
    message.pieces.some(
      ({ label, text: said }) => ["time", "place", "deed", "added"].includes(label) && said.includes(words),
    )
  const secrets = secretsIn(text).filter((words) => !isPlanned(words))
  if (secrets.length > 0) known.secrets = [...(known.secrets ?? []), ...secrets]
  else if (known.secrets?.some((words) => text.includes(words)))
    known.secrets = known.secrets.filter((words) => !text.includes(words))
  if (strike && !isOfLetters) known.struck = [...(known.struck ?? []), strike]
  else if (known.struck?.some((one) => text.includes(one)))
    known.struck = known.struck.filter((one) => !text.includes(one))
  const said = message.pieces
    .filter(
      (piece) =>
        !isCovered(piece) &&
        !isDegree(piece) &&
        !isStaying(piece) &&
        !(isLater && isRemark(piece, message.pieces, !!known.deed)) &&
        !(isLater && isToTheCaptain(piece, message.pieces)),
    )
    .map((piece) =>
      isLater && isDenied(piece)
        ? { ...piece, label: "out" as const }
        : isDeedAlone(piece)
          ? { ...piece, label: "deed" as const }
          : piece,
    )
  const times = timesToMeet(said, !isLater)
  // "不是周六" leaves all as it was.
  const own = said.filter((piece) => piece.label !== "time" || times.includes(piece))
  const staying = own.filter(({ label }) => label !== "left")
  const isForNobody = isLater && peopleAfter(known, { ...message, pieces: own }).length === 0
  if (isForNobody && staying.length === 0) return { ...known, state: "off" }
  // "尹墨 is away, make it Sunday"
  const pieces = isForNobody ? staying : own
  if (known.people.length > 0 && NO_REASON.test(text)) known.withoutReason = true
  const isDictated = Object.keys(dictated).length > 0
  if (pieces.length === 0 && !isDictated && (isLater || !stayIn(text)))
    return turn === "on" && known.state === "off" ? { ...known, state: "open" } : known
  if (dictated.wording || dictated.instead) known.struck = undefined
  dictated.wording &&= withLoan(dictated.wording, known)
  // "还是看展吧" takes back "“看展”改成“看电影”".
  if (!dictated.swapped && known.swaps?.some(({ from }) => text.includes(from)) && !/别|不要/.test(text))
    known.swaps = known.swaps.filter(({ from }) => !text.includes(from))
  const next = withoutRepeats(asDictated(besideWording(afterPieces(known, { ...message, pieces })), dictated))
  // "这周哪天晚上方便" leaves the day to them.
  if (dictated.wording && ASKS_WHEN.test(dictated.wording)) return { ...next, when: {} }
  if (!next.wording) return next
  if (!/^[“"]?[a-z]/i.test(next.wording)) {
    if (dictated.wording) return { ...next, when: ownTime(next.wording, message.saidAt) ?? next.when }
    const isMoved = tellWhen(known.when) !== "" && tellWhen(next.when) !== tellWhen(known.when)
    return isMoved
      ? { ...next, wording: movedWithin(next.wording, known.when, next.when, known.saidAt) }
      : next
  }
  if (!dictated.wording) return { ...next, wording: retimed(next.wording, known.when, next.when) }
  // "write: are you free tonight?" tells its own time.
  const [time] = namesDay(next.wording) ? timesIn(wordsOf(next.wording)) : []
  return time ? { ...next, when: whenAfter({}, time, message), saidAt: message.saidAt } : next
}

/** "return 孟溪's umbrella" is "return your umbrella". */
function joinedByNames<P>(pieces: readonly Piece<P>[]): readonly Piece<P>[] {
  const joined: Piece<P>[] = []
  for (const piece of pieces) {
    const last = joined.at(-1)
    const begun = last && last.before + last.text
    const between = begun && piece.before.startsWith(begun) ? piece.before.slice(begun.length).trim() : ""
    const [, name, owner] =
      /^(\p{Script=Han}{2,4}|(?!\w+day\b)[A-Z][a-z]+(?: [A-Z][a-z]+)?)(['’]s)?$/u.exec(between) ?? []
    if (last && name && /[a-z]$/i.test(last.text)) {
      const you = owner
        ? "your"
        : /\b(how|what|why|where|when|if|whether|that)$/i.test(last.text)
          ? "he"
          : "you"
      joined[joined.length - 1] = { ...last, text: `${last.text} ${you} ${piece.text}`, after: piece.after }
    } else joined.push(piece)
  }
  return joined
}

/** What is asked for or spoken of over a coffee, and doesn't replace it. */
const BESIDE_IT =
  /^(?:could (?:you|i)|to (?:hear|ask|know|learn|discuss|thank|understand|practi[sc]e|talk|apologi[sz]e|celebrate)) /i
const MEANT = /\b(?:instead|rather|i mean|meant|just ask)\b/i
/** "周屿就不叫了，刚跟他谈完事" tells why, and "叫上周屿，聊聊储能" what about. */
const A_WISH = /聊|谈(?!完)|问|请教|讨论|商量|想|学|帮|看|一起|\b(about|ask|talk|discuss|help)\b/i

/** "去北京开会，中午吃饭": why one is there. */
const isOwnBusiness = (deed: string, count: number) =>
  count > 1 && /^(?:开?会|出差|上[班课]|加班|答辩|面试)$/.test(deed)
/** Of "音乐会…，一起去听" they listen to the music. */
const withVerb = (deeds: readonly string[]): string[] => {
  const verb = deeds.find((one) => /^[听看]$/.test(one))
  const others = deeds.filter((one) => one !== verb)
  return verb && others[0]
    ? [/^[听看]/.test(others[0]) ? others[0] : verb + others[0], ...others.slice(1)]
    : [...deeds]
}

/** "尹墨换成顾思源吧，老尹一玩游戏就较真": of one whom the others know, and who isn't to read it. */
function isGossip<P extends Person>(
  text: string,
  { people, formerly }: Plan<P>,
  pieces: readonly Piece<P>[],
): boolean {
  const known = [...formerly, ...(people.length > 1 ? people : [])].flat()
  const isLeftOut = pieces.some(({ label }) => label === "left" || label === "instead")
  return (
    (isLeftOut && /[他她]/.test(text)) ||
    known.some(({ name }) => text.includes(calledName(name)) || new RegExp(`[老小]${name[0]}`).test(text))
  )
}

function afterPieces<P extends Person>(before: Plan<P>, message: Message<P>): Plan<P> {
  const { pieces, text } = message
  const plan: Plan<P> =
    before.state !== "none" && beginsAnew(before, message) ? { ...NO_PLAN, formerly: before.people } : before
  const isFirst = plan.people.length === 0
  const of = (label: Piece<P>["label"]) => pieces.filter((piece) => piece.label === label)
  const next = { ...plan, people: peopleAfter(plan, message) }
  next.formerly = [...plan.formerly, ...plan.people.filter((row) => !isIn(row, next.people))]

  const newMatters = joinedByNames(of("matter"))
    .map(wholeClause(pieces))
    .flatMap((one) =>
      (next.matters.length > 0 && /^(聊聊?|说说?|谈谈?|见)$/.test(one)) ||
      one === "" ||
      one === next.deed ||
      SAID_TO_HIM.test(one)
        ? []
        : one,
    )
    .filter((one) =>
      isFirst ? !isUnasked(one, text) : A_WISH.test(one) || !pieces.some(({ label }) => isOfPeople(label)),
    )
  if (!isFirst && of("out").some(({ words }) => !words.every(isTime))) next.withoutReason = true
  for (const { text: out } of of("out")) {
    const matters = without(next.matters, out, newMatters[0])
    const sentences = matters ? undefined : without(next.sentences, out)
    if (matters) {
      next.matters = matters
      if (newMatters[0]) newMatters.shift()
    } else if (sentences) next.sentences = sentences
    if (speaksOf(next.deed, out)) next.deed = undefined
    if (speaksOf(next.place, out) || /地点|地方|place/.test(out)) next.place = undefined
    if (speaksOf(next.length, out)) next.length = undefined
  }

  const times = timesToMeet(pieces, isFirst)
  // By tomorrow "明天" is another day.
  const isDayOld = new Date(plan.saidAt).toDateString() !== new Date(message.saidAt).toDateString()
  if (times.length > 0 && plan.when.day && isDayOld)
    next.when = { ...plan.when, day: dayMoved(plan.when.day, plan.saidAt, 0) ?? plan.when.day }
  const dayBefore = next.when.day
  if (!dayBefore) {
    next.when = { ...next.when, day: weekAskedFor(text) ?? (isFirst ? stayIn(text) : undefined) }
    next.saidAt = message.saidAt
  }
  const [, week] = /[改换挪推延][到成]?(下+个?(?:周|星期|礼拜))(?![一二三四五六日天末])/.exec(text) ?? []
  if (dayBefore && week) next.when = whenAfter(next.when, cut(week, []), message)
  for (const { words, text: said, before: lead, after } of times) {
    const isAlternative =
      /^(也行|也可以|也成)/.test(after) || /也(行|可以|成)$/.test(said) || /(^|[，,\s])或者?$/.test(lead)
    next.when = whenAfter(next.when, words, {
      isAlternative,
      lead: /(提前|推迟|延后|往[前后]推?|晚|早|\b(push|move|delay)( it)?( back| forward)?( by)? )$/i.exec(
        lead,
      )?.[0],
      saidAt: next.saidAt || message.saidAt,
      now: message.saidAt,
    })
    if (!dayBefore || next.when.day !== dayBefore) next.saidAt = message.saidAt
  }

  // "周六去爬香山，东门见"
  const outing = of("deed").at(-1)?.text ?? next.deed
  const isOuting = !!outing && /^[去爬逛看骑]/.test(outing)
  for (const { text: place, before: lead, after } of of("place")) {
    if (
      /^(the|a) (place|time|day)$|^互相|喜欢|懂|水平|[你他她]们?[来自己]*[定挑选]|有空|^[那这]?边$|^[我咱]们?([俩仨]|[两三四几]个人?)$|^[他她]们/i.test(
        place,
      )
    )
      continue
    if (IN_PERSON.test(place)) next.place = isMedium(next.place) ? undefined : next.place
    else if (
      (next.place || isOuting || of("place").length > 1) &&
      MEETS_THERE.test(after) &&
      !/换|改/.test(text) &&
      !isMedium(next.place)
    )
      next.meetingPoint = place
    else {
      // "她忙的话电话也行"
      next.place = place.replace(/找一?$/.test(lead) ? /^[家间个](?=..)/ : /^[在去到那]|^.{1,8}的话/, "")
      if (next.meetingPoint === plan.meetingPoint) next.meetingPoint = undefined
      if (isMedium(place) && next.deed && A_MEAL.test(next.deed)) next.deed = undefined
    }
  }
  const told = joinedByNames(of("deed")).flatMap(({ text: deed, before: lead }) => {
    const said = deed.replace(SETS_A_TABLE, "").replace(/^[去那就]/, "")
    if (ASKS_TO.test(lead)) return askedToDo(said)
    // "是一起打", of badminton
    if (said.length === 1 && (next.deed?.includes(said) || !isFirst)) return []
    // "是乒乓球", below "打羽毛球"
    const [verb = ""] =
      /[球牌]$/.test(said) && !/[打踢看玩学]/.test(said) ? (/[打踢看玩学]/.exec(next.deed ?? "") ?? []) : []
    return said ? (TREATS.test(lead) ? `想请你${said}` : verb + said) : []
  })
  // "he should bring his laptop" leaves the lunch.
  const isFavour = (deed: string) => !!plan.deed && BESIDE_IT.test(deed) && !MEANT.test(text)
  const deeds = withVerb(
    told.filter((deed) => !isFavour(deed) && !isOwnBusiness(deed, isFirst ? told.length : 2)),
  )
  // "if he can read it" says what was asked for before.
  const more = told.filter((deed) => isFavour(deed) && !/ (?:it|that|this|them)$/.test(deed))
  next.sentences = [...next.sentences, ...more]
  if (deeds.length > 0) {
    // Of "swap running for a walk" the last counts.
    const own = deeds.filter((one) => !deeds.some((other) => other !== one && other.includes(one)))
    next.deed = /^[a-z]/i.test(own[0] ?? "") ? own.at(-1) : [...new Set(own)].join("、")
    if (isMedium(next.place) && !of("place").length && A_MEAL.test(next.deed ?? "")) next.place = undefined
    if (/午饭|午餐|lunch/i.test(next.deed ?? "") && !of("time").length)
      next.when = { ...next.when, part: undefined }
  }
  next.length = of("length").at(-1)?.text ?? next.length

  if (newMatters.length > 0)
    next.matters =
      isFirst || (SUPPLEMENTS.test(text) && !/换|改/.test(text))
        ? [...next.matters, ...newMatters]
        : newMatters
  const sentences = joinedByNames(of("sentence"))
    .map((piece) =>
      ASKS_TO.test(piece.before) ? piece.text.replace(/^to /i, "could you ") : wholeClause(pieces)(piece),
    )
    .filter((one) => one !== "" && !SAID_TO_HIM.test(one) && !/^[a-z]{1,4}$/i.test(one))
  const isToWrite = (one: string) =>
    isFirst
      ? !isUnasked(one, text)
      : / is on me\b|^my treat$|^i(?:['’]ll)? pay$/i.test(one) || SAYS_TO_WRITE.test(about(one, text))
  next.sentences = [...new Set([...next.sentences, ...sentences.filter(isToWrite)])]
  // "我不是要跟她谈项目" is for the captain.
  const isForHim = (one: string) => /^我?不是/.test(one) || isGossip(one, next, pieces)
  next.doubtful = sentences.filter((one) => !isToWrite(one) && !isForHim(one)).join("，") || undefined
  if (of("time").length > 0) next.leavesTime = false
  const isSent = plan.state === "sent" && next.people.every((row) => isIn(row, plan.people))
  next.state = next.people.length > 0 && !isSent ? "open" : plan.state
  return next
}
