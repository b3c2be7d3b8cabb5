import { cut } from "../sentences/cut"
import type { Person } from "../sentences/names"
import { is, isTime } from "../sentences/wordKinds"
import type { Plan } from "./plan"
import { readMessage } from "./readMessage"
import { shared } from "./shared"

/** What a message says of the text that stands there. */
export type Correction =
  /** "滑冰怎么没写", "我不太会那句放回来" */
  | { kind: "back"; words: string; isAsked?: boolean }
  /** "第一句删了", "前面重复了，留后面那句" */
  | { kind: "leavesFirst" }
  /** "储能那句改成…", "第一句换成…" */
  | { kind: "instead"; words?: string; by: string }
  /** "“我不会画”写了两遍，去掉一个" */
  | { kind: "once"; words: string }
  /** "东门是碰头的地方，不是在东门看展" */
  | { kind: "elsewhere"; words: string; meets: boolean }
  /** "我请客放前面", "开头加一句：好久不见" */
  | { kind: "opens"; words: string }
  /** "把七点半改成九点", "是“你们”，不是“他们”", wherever the text says it */
  | { kind: "swap"; from: string; to: string }
  /** "「音乐、听」是什么？", "怎么有个「的」": whoever asks that wants it gone. */
  | { kind: "objected"; words: string }
  /** "说得自然一点" */
  | { kind: "tone"; isPolite: boolean }

const QUOTES = /["“”「」『』]/g
const SIGHS = "(?:诶|啊|咦|哎呀?|唉|哦|嗯|等等|不对|那|可是|还有|对了|而且|[…\\s])*"
const WORDS = '[“"「『]?([^，。？！]{2,20}?)[”"」』]?'
const LINE = "(?:(?:这|那)?(?:[一两三四五六七八几]个字|半?句话?|段话?|条|点)|的事)?"
const GONE = "(?:没(?:了|有了?|写|提|说|加)|不见了?|丢了?|漏了?|[去删]掉?了)(?:上|进去)?"
const MISSED = [
  `${WORDS}${LINE}(?:怎么|为什么|咋|去哪|哪去)(?:也|又|都|还|就)*${GONE}`,
  `${WORDS}${LINE}(?:也|又|都|还|根本|怎么)*(?:没|忘了?|漏了?)(?:写|提|说|加)(?:上|进去|到)?`,
  `(?:(?:怎么|为什么|咋|你|也|又|还|都)+没有?(?:写|说|提|加|讲)|还是没有|忘了写|漏了|少了)(?:上|到|进去)?${WORDS}${LINE}`,
  `${WORDS}(?:这|那)(?:半?句话?|段话?|条|点)呢`,
  `那[句段]${WORDS}呢`,
  `(?:还是|把|再)*${WORDS}${LINE}(?:给我|还是|再|也|要|得|都)*[放加写补添]回[来去]?`,
  `${WORDS}(?:这|那)(?:半?句话?|段话?|条|点)(?:也|还|都)*(?:是?要|得)?(?:留着|保留|留下|要有|要写上?)`,
].map((one) => new RegExp(`^${SIGHS}${one}$`))
/** "加上", behind "我不太会那句呢？" */
const ADD_IT = /^(?:也|都|要|得|你|给我|帮我|快|再|请|把它)*[放加写补添](?:回[来去]?|上去?|进去)$/
const FIRST = "(?:第一|前面那?|开头那?|前)(?:半?句话?|段)"
const LEAVES_FIRST = new RegExp(
  `^(?:把|那)*${FIRST}(?:就|也|给我)*(?:去掉|删掉?|不要|拿掉)了?$|^留(?:着)?后面(?:那|这)?[句个段](?:就[好行])?$`,
)
const BY = "(?:改成?|换成?|写成|改为|换为)[：:\\s]*"
const OPENS = /^(?:在|最)?(?:开头|前面|最前面)(?:先|再|给我)*(?:加|写)上?一?句?[：:\s]*(.{2,})$/
const TO_FRONT = new RegExp(`^(?:把)?${WORDS}${LINE}[放写挪移提调][到在]?(?:最)?(?:前面|开头)(?:去|来)?$`)
/** "聊聊储能太干了，写…" */
const DISLIKED = new RegExp(
  `^(?:你?[加写]的)?(?:那句)?${WORDS}${LINE}(?:人家|他|她|有点|好像|听着|读着|也|都|好|很|真|挺)*(?:太.{1,4}了?|看不懂|怪怪的|[很好]奇?怪|不通顺?|不好听?|生硬)$`,
)
const BETTER = /^(?:你|就|要|还是|直接|请|给我)*(?:写成?|说成?|改成?|换成?|改为)(?:上|一下)?[：:\s]*(.{3,})$/
const TWICE = new RegExp(`^${WORDS}${LINE}(?:写了|说了|有|出现了?)?(?:两[遍次个句]|重复了?|写重了)$`)
const ONCE = /^(?:去掉|删掉?|留|去|只留)了?(?:其中)?一[个句遍]/
/** "不是在东门看展", "东门是碰头的地方" */
const NOT_THERE = /^(?:而|并|又|我)*不是在(.{2,})$/
const ENDS = /[吧呀啊嘛哦啦呗哈\s]+$/
const SAID = '[“"「『]?([^，“”"「」『』]{1,16}?)[”"」』]?'
const SWAP = new RegExp(
  `^${SIGHS}(?:把|将)?${SAID}(?:这?[几两一二三四]个字)?(?:(?:应该|要|得|请|给我|都)*(?:改成|换成|改为|换为)|(?:应该|应当|得)是)${SAID}$`,
)
/** "感谢的是“你们”", "不是“他们”" */
const IS_QUOTED = /^([^，]{0,6}?)是[“"「『]([^”"」』]+)[”"」』]$/
const WHAT = "(?:什么|啥)"
const OBJECTED = [
  `(?:那个?|这个?|最后|[前后]面的?|开头的?)*${SAID}(?:这|那|又|到底|算)*(?:是个?${WHAT}(?:鬼|意思|东西|玩意儿?)?|${WHAT}(?:鬼|意思))`,
  `${WHAT}(?:叫|是)${SAID}`,
  `怎么(?:会|还|又|都)*(?:有|写着?|冒出|多了?|多出)(?:来|了|个|一句)*${SAID}`,
].map((one) => new RegExp(`^${SIGHS}${one}$`))
const POLITE = "客气|礼貌|正式|委婉|尊重|温柔"
const TOO = "(?:写得|说得|口气|语气|听着|读着|有点|也|太|好|真|很)+"
const TOO_STIFF = new RegExp(`^${SIGHS}${TOO}(?:正式|官方|客套|死板|生硬)了?$`)
const TOO_RUDE = new RegExp(`^${SIGHS}${TOO}(?:冲|凶|硬|不客气|不礼貌|没礼貌|像命令)了?$`)
/** "叙叙旧三个字有点肉麻" */
const UGLY = new RegExp(
  `^${SIGHS}${SAID}(?:这|那)?(?:[几两一二三四五六]个字|句话?|个词)${TOO}(?:肉麻|奇?怪|尴尬|生硬|多余|难听)了?$`,
)
const TONE = new RegExp(
  `^(?:[^，]{0,6}[说写改]得?|[^，]{0,4}[语口]气|措辞|能不能|再|要|请)*(?:(${POLITE})|自然|随意|随便|轻松|口语|活泼|亲切)(?:一?点儿?|一?些)$`,
)

function read(clause: string, next: string[]): Correction | undefined {
  const [, missed] = MISSED.map((one) => one.exec(clause)).find(Boolean) ?? []
  if (missed)
    return {
      kind: "back",
      words: missed.replace(QUOTES, "").replace(/^我(?:刚才?)?[说要提]的|(?<=.{2})你$/g, ""),
    }
  // "摄影展呢？", but "秦朗呢？" may ask for him.
  const [, asked] = new RegExp(`^${SIGHS}${WORDS}呢$`).exec(clause) ?? []
  if (asked) return { kind: "back", words: asked, isAsked: true }
  const [, twice] = TWICE.exec(clause) ?? []
  if (twice && ONCE.test(next[0] ?? "")) {
    next.shift()
    return { kind: "once", words: twice }
  }
  const [, disliked] = DISLIKED.exec(clause) ?? []
  const [, better] = (disliked && BETTER.exec(next[0] ?? "")) || []
  if (disliked && better)
    return {
      kind: "instead",
      words: disliked,
      by: [better, ...next.splice(0).slice(1)].join("，").replace(QUOTES, ""),
    }
  const [, , isSo] = IS_QUOTED.exec(clause) ?? []
  const [, not = "", isNot] = IS_QUOTED.exec(next[0] ?? "") ?? []
  if (isSo && isNot && /不$/.test(not) !== /不是/.test(clause)) {
    next.shift()
    return /不$/.test(not) ? { kind: "swap", from: isNot, to: isSo } : { kind: "swap", from: isSo, to: isNot }
  }
  if (TOO_STIFF.test(clause)) return { kind: "tone", isPolite: false }
  if (TOO_RUDE.test(clause)) return { kind: "tone", isPolite: true }
  const [, ugly] = UGLY.exec(clause) ?? []
  if (ugly && !better) return { kind: "objected", words: ugly }
  const tone = TONE.exec(clause)
  if (tone) return { kind: "tone", isPolite: tone[1] !== undefined }
  const [, objected] = OBJECTED.map((one) => one.exec(clause)).find(Boolean) ?? []
  if (objected) return { kind: "objected", words: objected }
  const [, there] = NOT_THERE.exec(clause) ?? []
  if (there) return { kind: "elsewhere", words: there, meets: false }
  if (LEAVES_FIRST.test(clause)) return { kind: "leavesFirst" }
  const [, front = OPENS.exec(clause)?.[1]] = TO_FRONT.exec(clause) ?? []
  if (front) return { kind: "opens", words: front }
  const [, first, line, by] =
    new RegExp(`^(?:把|那)*(?:(${FIRST})|${WORDS}(?:这|那)(?:半?句话?|段话?))${BY}(.{2,})$`).exec(clause) ??
    []
  const [, from, to] = by ? [] : (SWAP.exec(clause) ?? [])
  if (from && to) return { kind: "swap", from, to }
  if (!by) return undefined
  return { kind: "instead", ...(!first && { words: line }), by: [by, ...next.splice(0)].join("，") }
}

/** What a message asks to have mended in the text, and what else it says. */
export function correctionsIn(text: string): { corrections: Correction[]; rest: string } {
  const clauses = text.split(/[，,。！!？?；;\n]+/).map((one) => one.trim().replace(ENDS, ""))
  const corrections: Correction[] = []
  const rest: string[] = []
  while (clauses.length > 0) {
    const clause = clauses.shift() ?? ""
    const found = read(clause, clauses)
    if (found) corrections.push(found)
    else if (clause && !(corrections.length > 0 && ADD_IT.test(clause))) rest.push(clause)
  }
  // "国贸是我上班的地方" tells but why.
  const elsewhere = corrections.find((one) => one.kind === "elsewhere")
  const isWhy = (one: string) => /是.*的地方$/.test(one)
  if (elsewhere) elsewhere.meets = rest.some((one) => isWhy(one) && /碰头|集合|见面|碰面|会合/.test(one))
  return { corrections, rest: rest.filter((one) => !elsewhere || !isWhy(one)).join("，") }
}

const SOMETHING = "(?:the |my |our )?([a-z][a-z ]{2,25}?)"
const PART = "(?: (?:part|bit|thing|line))?"
/** "where did the dumplings go?", "you dropped the sunday part", "put the museum back in" */
const MISSED_IN_ENGLISH = [
  `where (?:did|has|have) ${SOMETHING}${PART} (?:go|gone)`,
  `what happened to ${SOMETHING}${PART}`,
  `you(?:['’]ve| have)? (?:dropped|lost|forgot|left out|removed|deleted) ${SOMETHING}${PART}`,
  `(?:why (?:is|are) )?${SOMETHING}${PART} (?:is |are )?(?:gone|missing)`,
  `(?:bring|put|add) ${SOMETHING}${PART} back(?: in)?`,
  `(?:bring|put) back ${SOMETHING}${PART}`,
].map(
  (one) =>
    new RegExp(`^(?:and|but|so|wait|hey|ok|no|oh|haha|lol|please|now|can you|\\s)*${one}[\\s!]*$`, "i"),
)

/** What an English message misses in the text, and what else it says. */
export function missedInEnglish(text: string): { corrections: Correction[]; rest: string } {
  const clauses = text.split(/(?<=[,.!?;])\s+/)
  const missed = clauses.map((clause) => {
    const bare = clause.replace(/[,.!?;]+$/, "")
    return MISSED_IN_ENGLISH.map((one) => one.exec(bare)?.[1]).find(Boolean)
  })
  return {
    corrections: missed.flatMap((words) => (words ? { kind: "back" as const, words } : [])),
    rest: clauses.filter((_, at) => !missed[at]).join(" "),
  }
}

type Earlier<P> = Plan<P> & { earlier?: Plan<P> }

const says = (text: string | undefined, words: string): boolean =>
  !!text &&
  shared(text.replace(/[他她]/g, "你"), words.replace(/[他她]/g, "你")).length >=
    Math.max(2, words.length * 0.7)
const clauseWith = (text: string | undefined, words: string) =>
  text?.split(/[，,。！!？?；;\n]+/).find((one) => says(one, words))

const LINES = ["deed", "place", "meetingPoint", "length"] as const
const ORDERS = /^.*?(?:加一?句|[跟和对][他她]说一?[声下]?|告诉[他她])[：:]?|^(?:不过|但是?|就是|而且|那个)/

/** Words that stood there before, or that the member has said, in the place that is theirs. */
function back<P extends Person, Q extends Earlier<P>>(
  plan: Q,
  { words, isAsked }: { words: string; isAsked?: boolean },
  { said, members }: { said: readonly string[]; members: readonly P[] },
): Q | undefined {
  const stays = (one: string) => !says(one, words) && !says(words, one)
  const isStruck = !(plan.struck ?? []).every(stays)
  const freed = { ...plan, struck: plan.struck?.filter(stays), secrets: plan.secrets?.filter(stays) }
  const texts = [plan.wording, plan.opening, ...plan.matters, ...plan.sentences]
  const isThere = [...LINES.map((part) => plan[part]), ...Object.values(plan.when), ...texts].some((one) =>
    says(one, words),
  )
  if (isThere) return isStruck ? freed : plan
  for (let before: Earlier<P> | undefined = plan.earlier; before; before = before.earlier) {
    const hour = (["day", "part", "hour"] as const).find(
      (part) => says(before?.when[part], words) && !plan.when[part],
    )
    if (hour && Object.values(plan.when).every((one) => !one))
      return { ...freed, when: before.when, saidAt: before.saidAt, leavesTime: false }
    if (hour) return { ...freed, when: { ...plan.when, [hour]: before.when[hour] } }
    const line = LINES.find((part) => says(before?.[part], words))
    if (line && !plan.wording) return { ...freed, [line]: before[line] }
    const matter = before.matters.find((one) => says(one, words))
    if (matter && !plan.wording) return { ...freed, matters: [...plan.matters, matter] }
    const sentence = [before.opening, ...before.sentences, matter].find((one) => says(one, words))
    if (sentence) return { ...freed, sentences: [...plan.sentences, sentence] }
  }
  const [own] = readMessage(words, 0, members).pieces
  if (own?.label === "length" && own.text === words) return { ...freed, length: words }
  const clause = said.flatMap((one) => clauseWith(correctionsIn(one).rest, words) ?? []).at(-1)
  if (!clause || isAsked) return undefined
  const piece = readMessage(clause, 0, members).pieces.find((one) => says(one.text, words))
  if (piece && LINES.some((part) => part === piece.label) && !plan.wording)
    return { ...freed, [piece.label]: piece.text }
  return { ...freed, sentences: [...plan.sentences, clause.replace(ORDERS, "")] }
}

/** What is named there once more goes; the longer text stays. */
function once<Q extends Plan<unknown>>(plan: Q, words: string): Q {
  const all = [...plan.matters, ...plan.sentences].filter((one) => says(one, words))
  const longest = all.reduce((best, one) => (one.length > best.length ? one : best), "")
  const stay = (texts: readonly string[]) => texts.filter((one) => one === longest || !all.includes(one))
  return { ...plan, matters: stay(plan.matters), sentences: stay(plan.sentences) }
}

/** They don't meet there, or only before they go on; where they were to go before stands again. */
function elsewhere<Q extends Earlier<Person>>(plan: Q, words: string, meets: boolean): Q {
  const { place, meetingPoint } = plan
  if (meetingPoint && !meets && words.includes(meetingPoint)) return { ...plan, meetingPoint: undefined }
  if (!place || !words.includes(place)) return plan
  let before: Earlier<Person> | undefined = plan.earlier
  while (before && (!before.place || before.place === place)) before = before.earlier
  return { ...plan, place: before?.place, meetingPoint: meets ? place : meetingPoint }
}

/** Without its first line: why somebody was looked for, or what stands before another that says the same. */
function withoutFirst<Q extends Plan<unknown>>(plan: Q): Q {
  const { opening, matters, sentences } = plan
  if (opening) return { ...plan, opening: undefined }
  if (sentences.length > 1) return { ...plan, sentences: sentences.slice(1) }
  return { ...plan, matters: matters.slice(1), withoutReason: true }
}

const POLITELY = [{ from: "方便吗", to: "不知道你方不方便" }]
const EASILY = [
  { from: "方便吗", to: "有空吗" },
  { from: "方便喝", to: "有空一起喝" },
  { from: "方便吃", to: "有空一起吃" },
]

const hoursIn = (text: string) =>
  cut(text, []).flatMap((word) => (is(word, "clock", "hour") ? word.text : []))
const toThem = (text: string) => text.replace(/[他她]/g, "你")

/**
 * "接他的时间改成九点", where the text says "七点半去你家楼下接你": that hour changes, and not the one at which they meet. What else
 * the message says is the rest.
 */
export function withHourOfLine<P extends Person, Q extends Earlier<P>>(
  plan: Q,
  text: string,
): { plan: Q; rest: string } | undefined {
  const clauses = text.split(/[，,。！!？?；;\s]+/)
  // "七点半" may read "八点" by now.
  const asRead = (one: string) =>
    (plan.swaps ?? []).reduce((read, { from, to }) => read.replaceAll(from, to), one)
  const lines = plan.sentences.map(asRead)
  for (const line of lines) {
    const [from, another] = hoursIn(line)
    const isOfLine = (clause: string) =>
      !!from && (clause.includes(from) || shared(toThem(line.replace(from, "")), toThem(clause)).length > 1)
    const about = clauses.filter((clause) => isOfLine(clause) || hoursIn(clause).length > 0)
    const to = about.flatMap(hoursIn).find((hour) => hour !== from)
    if (!from || from === plan.when.hour || another || !to || !about.some(isOfLine)) continue
    const changed = (one: string) => one.replace(from, to)
    return {
      plan: {
        ...plan,
        sentences: plan.sentences.map(changed),
        swaps: [...(plan.swaps ?? []), { from, to }],
      },
      rest: clauses.filter((clause) => !about.includes(clause)).join("，"),
    }
  }
  return undefined
}

const linesIn = (plan: Earlier<Person>): string =>
  [plan.wording, plan.opening, ...plan.matters, ...plan.sentences].join("\n")

/** "周五的了", too */
const hasTime = (text: string) => cut(text, []).some(isTime)

/** Words of the text itself; what was agreed on changes by itself. */
function swappedIn<Q extends Earlier<Person>>(
  plan: Q,
  change: { from: string; to: string },
  members: readonly Person[],
): Q | undefined {
  const { from } = change
  const agreed = [...LINES.map((part) => plan[part]), ...Object.values(plan.when)]
  const isAgreed = agreed.some((one) => !!one && (one.includes(from) || from.includes(one)))
  // "能不能改成明晚" changes the plan.
  const isOtherKind = hasTime(from) !== hasTime(change.to) || /能不能|可不可以/.test(from)
  if (
    isAgreed ||
    isOtherKind ||
    members.some(({ name }) => name.includes(from)) ||
    !linesIn(plan).includes(from)
  )
    return undefined
  const changed = (text: string) => text.replaceAll(from, change.to)
  return {
    ...plan,
    swaps: [...(plan.swaps ?? []), change],
    wording: plan.wording && changed(plan.wording),
    matters: plan.matters.map(changed),
    sentences: plan.sentences.map(changed),
  }
}

/** Without the words that the member doesn't understand. */
function withoutObjected<Q extends Earlier<Person>>(plan: Q, words: string): Q | undefined {
  const part = LINES.find((one) => plan[one] === words)
  if (part) return { ...plan, [part]: undefined }
  return words.length > 1 && linesIn(plan).includes(words)
    ? { ...plan, struck: [...(plan.struck ?? []), words] }
    : undefined
}

/** The plan with one thing mended in its text; undefined where nothing of it is known. */
export function corrected<P extends Person, Q extends Earlier<P>>(
  plan: Q,
  correction: Correction,
  talk: { said: readonly string[]; members: readonly P[] },
): Q | undefined {
  if (correction.kind === "back") return back(plan, correction, talk)
  if (correction.kind === "once") return once(plan, correction.words)
  if (correction.kind === "elsewhere") return elsewhere(plan, correction.words, correction.meets)
  if (correction.kind === "leavesFirst") return withoutFirst(plan)
  if (correction.kind === "swap") return swappedIn(plan, correction, talk.members)
  if (correction.kind === "objected") return withoutObjected(plan, correction.words)
  if (correction.kind === "tone") return { ...plan, swaps: correction.isPolite ? POLITELY : EASILY }
  if (correction.kind === "opens") {
    const opening = plan.sentences.find((one) => says(one, correction.words)) ?? correction.words
    return { ...plan, opening, sentences: plan.sentences.filter((one) => one !== opening) }
  }
  const { words, by } = correction
  if (!words) return { ...plan, opening: by, withoutReason: true }
  const swap = (texts: readonly string[]) => texts.map((one) => (says(one, words) ? by : one))
  const next = { ...plan, matters: swap(plan.matters), sentences: swap(plan.sentences) }
  if ([...next.matters, ...next.sentences].includes(by)) return next
  // "“方便吗”好生硬，换成“你有空吗”": the words are the captain's own.
  return /方便|分钟就行/.test(words)
    ? { ...plan, swaps: [...(plan.swaps ?? []), { from: words, to: by }] }
    : undefined
}
