/*
 * Finds which parts of a drafted text a chat message objects to, in Chinese or English, and either
 * lists them as gone or pairs them with new wording. A message is cut into clauses, patterns tell
 * orders, doubts and changes apart, and the words left after stripping the order are looked up in
 * the text. Exact matches are tried before a likeness by shared characters. What was found is
 * given as the text spells it, and message clauses that led to nothing are handed back as the
 * rest. Nothing is kept between calls.
 */
import { cut } from "../sentences/cut"
import { is, isTime } from "../sentences/wordKinds"
import { shared } from "./shared"

const QUOTED = /[“"「『]([^”"」』]+)[”"」』]/
/**
 * Global for matchAll, which works on a copy; QUOTED stays without the flag because test() on a
 * global pattern would remember where it stopped.
 */
const ALL_QUOTED = new RegExp(QUOTED, "g")
/** A quote holds commas of its own. */
const CLAUSES =
  /(?:[“"「『][^”"」』]*[”"」』]|(?<=[a-z])'(?=[a-z])|(?!\.\s)[^，,。！!？?；;…\n])+[，,。.！!？?；;…\s]*/gi
/**
 * CLAUSES doesn't break at spaces, so takenOut first turns those between Han characters into
 * commas.
 */
const BETWEEN_HAN = /(?<=\p{Script=Han})\s+(?=\p{Script=Han})/gu

/**
 * Two things lean on the shape of this pattern. ORDERS drops its source up to the first bar, so
 * the "怎么" alternative must stay first and hold no bar itself. aboutText splits by it, so a
 * capturing group would put extra pieces into the result.
 */
const GOES =
  /^怎么.*[写加][进上]|去掉|去了吧|[删划拿抹][掉去了]|删|不用写|不写了|不要写|别(?:再|乱)?写(?!得)|[别不]再?提(?:了|$)|多余|多了$|[写说]?重复?了$|写重|说重|[写说]了两[遍次]|不要(?:那|这)|[句段条个]不要|不要了?$|\b(?:take|leave|cut|cross)\b.*\bout\b|\b(?:remove|delete|drop|lose|scrap)\b|\bcan go$|\btwice\b/i
const PUZZLES =
  /(?:是|叫)(?:个?什么|啥)|什么(?:鬼|意思|东西|[呀啊]|$)|^怎么(?:还|又|会)*(?:有|写|冒出)|哪来|哪里|谁说|怪|不通|肉麻|别扭|[句段].*太.{1,4}了$|\bwhat(?:['’]?s| is| does)\b|makes? no sense|weird/i
/** "“你俩”改成“你”" */
const CHANGES = /[改换]成|[改换]为|应该是|^不是|而?是[“"「]|\b(?:instead|with|change|replace)\b/i

const A_LINE = /[句段条]|的事|\b(?:sentence|line|part|bit|thing|stuff)s?\b/i
const LAST = /最后|末尾|后面|后半?句|结尾|\b(?:last|end)\b/i
const FIRST = /第一|开头|前面|前半?句|最前|\bfirst\b/i
const AGAIN = /重复?了|写重|说重|两[遍次]|twice/i
/**
 * When the clause before a bare order matches this, it has named its words itself. If they weren't
 * found, the order doesn't fall back on some other line.
 */
const SAYS = /\bsays?\b|写着|还有/i
/** What isn't of the text itself, in an order about it. */
const ORDERS = new RegExp(
  `${GOES.source.replace(/^[^|]*\|/, "")}|太.{1,4}了$|[写加][进上]去?了?$|不[要用]了?$|[吧了啊呀嘛呢就也都]+$|这?[几一二两三四五六七八]个?字$|[这那第]?[几一两二三]?半?[句段条个](?:话|字)?$|字$|的事$|什么的?|(?:有点|也|太|好|真|很|读着|写得|还是|听着)*(?:怪怪的|奇?怪|别扭|不通顺?|不顺|肉麻|啰嗦|生硬|绕)$`,
  "gi",
)
const LEADS =
  /^(?:那|你|请|麻烦|就|再|把|将|还有|还是|给我|帮我|也|都|刚才|谁说|我?哪里?(?:来的?)?|怎么|里的?|第?[一二三]?[句段]|[前后上下]面的?|末尾|最后|开头|写的?|写着|[，,\s])+/
const ENGLISH_LEADS =
  /\b(?:please|the|that|this|about|part|line|sentence|thing|bit|stuff|and|for|with|it|take|leave|out|remove|delete|drop|lose|can|go|says?|still|of|last|end|lol|haha|ok|actually|change|replace|sounds?|weird|odd|you|your|my|his|her|him|don['’]?t|no|need|to|first|last|what['’]?s|is|just)\b/gi

/** He or she reads of oneself. */
const asRead = (said: string) => said.replace(/[他她]/g, "你").toLowerCase()
/**
 * Han text counts by single characters, Latin text by words of three letters or more, and digits
 * by whole runs, each once.
 */
const letters = (text: string) => [
  ...new Set(text.toLowerCase().match(/[a-z]{3,}|\p{Script=Han}|\d+/gu) ?? []),
]

/** The clauses of a text, each without the time with which it begins. */
function clausesOf(text: string): string[] {
  return text.split(/(?<=[，。？！；!?])|(?<=[a-z)]\.)\s+/).flatMap((one) => {
    const clause = one.replace(/[，。？！；!?.\s]+$/, "").trim()
    // Takes off all up to the last "）" with the part of day and hour behind it: "周六（5月2日）晚上七点喝咖啡"
    // becomes "喝咖啡". A clause without "）" stays whole.
    const [, bare = clause] =
      /^.*）(?:早上|上午|中午|下午|傍晚|晚上?)?(?:[\d一二三四五六七八九十两]+点半?)?(.*)$/.exec(clause) ?? []
    // The greeting and the closing "方便吗" are left out, so no order can hit them by likeness.
    return bare && !/^(?:你哪天)?方便吗?$|你好$/.test(bare) ? bare : []
  })
}

/** The clause that says most of some words. */
export function clauseLike(text: string, words: string): string | undefined {
  const own = letters(asRead(words))
  const rated = clausesOf(text).map((clause) => {
    const all = letters(asRead(clause))
    const same = own.filter((one) => all.includes(one)).length
    const row = shared(asRead(clause), asRead(words)).length
    // Half of the characters is enough for Han words, while Latin ones need more than half. A
    // single unit never counts as alike, and a partial match also needs a shared run of two
    // characters.
    const isMost = /[a-z]/i.test(words) ? same > own.length / 2 : same >= own.length / 2
    const isLike = own.length > 1 && isMost && (same === own.length || row > 1)
    return { clause, rate: isLike ? same + row : 0 }
  })
  // At equal rates the earlier clause wins, and a rate of 0 gives undefined.
  const best = rated.reduce((most, one) => (one.rate > most.rate ? one : most), { clause: "", rate: 0 })
  return best.clause || undefined
}

/**
 * A sound goes alone: "哈哈" is cut out without the clause around it.
 */
const A_SOUND = /^[哈嘿呵啊呀吧呢哦嘛哇～~]+$/
/**
 * True when no clause mark stands between the last "）" and the clause, which means it shares its
 * clause with the date.
 */
const isBesideTime = (text: string, clause: string) =>
  /）[^，。？！]*$/.test(text.slice(0, text.indexOf(clause)))

/** Where a text says some words, as it says them: all of a line, but only the words beside the time. */
function found(text: string, words: string, { isQuoted = false, isLine = false }): string[] {
  // A single character is looked up only when quoted, since it could turn up anywhere. Putting 你
  // for 他 or 她 swaps one character for one, so the index also fits the unchanged text.
  const at = words.length > 1 || isQuoted ? asRead(text).indexOf(asRead(words)) : -1
  const exact = at < 0 ? undefined : text.slice(at, at + words.length)
  if (exact && (isQuoted || A_SOUND.test(exact))) return [exact]
  const clauses = exact ? clausesOf(text).filter((one) => one.includes(exact)) : []
  // "咖啡那句" is rather "咖啡我带过去" than "周六喝咖啡".
  const clause = (isLine && clauses.findLast((one) => !isBesideTime(text, one))) || clauses[0]
  // With "周六（5月2日）晚上七点喝咖啡，咖啡我带过去。", plain "咖啡" gives just "咖啡", because its first clause stands
  // beside the time. Asked for as a line, it gives "咖啡我带过去".
  if (exact)
    return [clause && (isLine || !isBesideTime(text, clause)) && !clause.includes("(") ? clause : exact]
  // "咖啡和零食" is looked up as two things. The Set keeps a clause from being listed twice when both
  // lead to it.
  const parts = words.split(/[，,。？?！!、\s]+|[和跟](?=\p{Script=Han}{2})/u).filter((one) => one.length > 1)
  if (parts.length > 1 && /\p{Script=Han}/u.test(words))
    return [...new Set(parts.flatMap((one) => found(text, one, { isQuoted, isLine })))]
  const like = clauseLike(text, words)
  // "“在学校”这句" isn't "我寄到学校".
  const isSaid = !!like && (!isQuoted || shared(asRead(like), asRead(words)).length >= words.length * 0.75)
  return isSaid ? [like] : []
}

/** Of what is said twice the shorter clause. */
function repeated(text: string, words: string): string[] {
  const all = clausesOf(text)
  const [one, another] = all
    .filter((clause) => clause.includes(words))
    .sort((clause, other) => clause.length - other.length)
  // Words that stand in one clause only still count as repeated if another clause shares two
  // characters in a row with it.
  const isSaidElse = (clause: string) =>
    all.some((other) => other !== clause && shared(other, clause).length > 1)
  return one && (another || isSaidElse(one)) ? [one] : []
}

/** The words of an order that are those of the text: "有零食" of "还有零食那句去掉吧有点傻". */
function aboutText(clause: string): string {
  if (!/\p{Script=Han}/u.test(clause)) return clause.replace(ENGLISH_LEADS, " ").replace(/\s+/g, " ").trim()
  // Strips endings and beginnings in turns until nothing changes, as taking one off can lay
  // another bare. Each round shortens the text, so it ends.
  const bare = (said = ""): string => {
    const less = said.replace(ORDERS, "").replace(LEADS, "")
    return less === said ? said : bare(less)
  }
  // "怎么又把膝盖写进去了"
  if (/^怎么/.test(clause)) return bare(clause)
  // The words may stand on either side of the order: "咖啡那句去掉" has them before it, "删掉咖啡那句" behind
  // it, and both give "咖啡".
  const [before, after] = clause.split(GOES)
  return bare(before) || bare(after)
}

export type TakenOut = {
  /** As the text has it. */
  gone: string[]
  /** What else the message says. */
  rest: string
}

/**
 * What a message wants out of the text that stands there, whoever wrote it: "“问你”两个字多了", "带带我那句也去掉", "最后那句重复了".
 * `added` is the line that came last.
 */
export function takenOut(message: string, text: string, added?: string): TakenOut {
  const clauses = (message.replace(BETWEEN_HAN, "，").match(CLAUSES) ?? []).map((said) => {
    // Closing marks and emoji must go first, or the patterns that end in $ would miss "多了😂".
    const clause = said.replace(/[，,。.！!？?；;…\s]+$/, "").replace(/[\u{1F000}-\u{1FAFF}]+$/u, "")
    const isOrder = GOES.test(clause)
    return { said, clause, isOrder, isBare: isOrder && !QUOTED.test(clause) && aboutText(clause) === "" }
  })
  const gone: string[] = []
  const rest: string[] = []
  for (const [at, { said, clause, isOrder, isBare }] of clauses.entries()) {
    const before = clauses[at - 1]
    // "what's “just the thing”? delete it"
    const isOfBefore = isBare && before && !LAST.test(clause) && !FIRST.test(clause)
    // In "“帮忙”是什么鬼？删了吧" the first clause already took out "帮忙", so the bare order behind it is
    // used up: it takes nothing more and isn't put into the rest. This needs the clauses to be
    // handled in order.
    const isDone = isOfBefore && !rest.includes(before.said)
    const isNamed = isOfBefore && SAYS.test(before.clause)
    const isMeant = isOrder || PUZZLES.test(clause) || clauses[at + 1]?.isBare
    // "这句还是不顺，删了吧"
    const isOfLine = isBare || (A_LINE.test(clause) && !QUOTED.test(clause) && aboutText(clause) === "")
    const words =
      isDone || isNamed || !isMeant
        ? []
        : isOfLine
          ? lineMeant(clause, text, added)
          : wordsMeant(clause, text)
    gone.push(...words)
    if (words.length === 0 && !isDone) rest.push(said)
  }
  // When nothing was found the message comes back untouched, not pieced together from its clauses.
  return { gone, rest: gone.length > 0 ? rest.join("").replace(/[，,\s]+$/, "") : message }
}

function wordsMeant(clause: string, text: string): string[] {
  // A change isn't a removal, so such a clause yields nothing here and stays in the rest.
  if (CHANGES.test(clause)) return []
  const quoted = [...clause.matchAll(ALL_QUOTED)].flatMap(([, said = ""]) =>
    found(text, said.trim(), { isQuoted: true }),
  )
  if (quoted.length > 0) return quoted
  const words = aboutText(clause)
  // "时间去掉" leaves it to them.
  if (/^.{0,2}(?:时间|地[点方]|time|place)$/i.test(words) || cut(words, []).every(isTime)) return []
  return AGAIN.test(clause)
    ? repeated(text, words)
    : found(text, words, { isQuoted: /个字/.test(clause), isLine: A_LINE.test(clause) })
}

function lineMeant(clause: string, text: string, added?: string): string[] {
  // A lone "删了吧" names no line and takes nothing out.
  if (!A_LINE.test(clause)) return []
  const all = clausesOf(text)
  const first = all.find((one) => !isBesideTime(text, one) && !one.includes("("))
  // A named place beats the line added last, which in turn beats the last clause.
  const line = FIRST.test(clause) ? first : LAST.test(clause) ? all.at(-1) : (added ?? all.at(-1))
  return line ? [line] : []
}

/** "“你俩”改成“你”", "想找个人陪我改成想请你陪我", "change “lunch” to “dinner”" */
const PUT =
  /^(?:把|将|那|请|你|就)*(.+?)(?:这?[几两一二三四]个字)?(?:应该|要|得|请|给我|都)*(?:[改换写]成|[改换]为|应该是|->|→)[：:\s]*(.+?)[吧啊呀哈]*$/
const PUT_IN_ENGLISH = /^.*\b(?:change|replace|swap) (.+?) (?:to|with|by|for) (.+)$/i
const SHORTEST_UNQUOTED = 4
/** "这句", "理由那句话", "the last sentence", but not "加一句" */
const WHICH_LINE =
  /(?:[这那第]|最后|开头|结尾|[上下前后](?:面)?)(?:[一二三两半几])?[句段条](?:话|字)?|\b(?:the|that|this|last|first)\b[^,:：]{0,30}\b(?:line|sentence|part|bit)\b/i
/** "这句不通 改成：…", "咖啡那句太怪了，就说…", "change the last sentence to: …" */
const PUTS_A_LINE =
  /^([^:：]*?)(?:[，,。\s]*(?:帮我|给我|还是|应该|你|就|直接)*(?:[改换写]成|[改换]为|重新?写成?(?:一[下遍])?|换[个种](?:说法|写法)|改一?下|[写说]清楚|(?:自然|客气|随意|简单|委婉|正常|好好)(?:一?[点些]儿?|说|写)|(?:就|只)[说写])|,? (?:to|with|and say|just say|say|write))\s*[:：，,]?\s*(.{3,})$/i
const unquoted = (said: string) => said.replace(/["“”「」『』]/g, "").trim()
const hourIn = (text: string) => cut(text, []).find((word) => is(word, "clock", "hour"))?.text

export type Swap = { from: string; to: string; isQuoted?: boolean }

/** The line of the text that a message wants in other words; `added` is the one that came last. */
export function lineInstead(message: string, text: string, added?: string): Swap | undefined {
  const [, head = "", to = ""] = PUTS_A_LINE.exec(message) ?? []
  // A bare time is no new wording for a line.
  if (!to || cut(to, []).every(isTime)) return undefined
  const [line] = WHICH_LINE.exec(head) ?? []
  // "酒店我订写得像公司通知，自然点：…"
  const named = clausesOf(text).find((one) => one.length > 2 && asRead(head).includes(asRead(one)))
  if (!line && !/\p{Script=Han}/u.test(head)) return undefined
  if (!line) {
    const [, quoted = ""] = QUOTED.exec(head) ?? []
    // "“帮忙”是什么鬼，写清楚：…"
    const puzzling = quoted && PUZZLES.test(head) && clausesOf(text).find((one) => one.includes(quoted))
    // "常踩的坑听着吓人，换成常见问题", of "聊聊游戏公司常踩的坑"
    const words = clausesOf(text)
      .filter((one) => !isBesideTime(text, one))
      .map((one) => shared(asRead(head), asRead(one)))
      .find((one) => one.length > 2 && to.length < 2 * one.length)
    const from = named || puzzling || words
    // isQuoted is set only where `from` is a shared run of words and not a clause picked as a
    // whole.
    return from ? { from, to: unquoted(to), isQuoted: !named && !puzzling } : undefined
  }
  const clause = head.split(/[，,。！!？?\s]+/).find((one) => /[句段条]/.test(one)) ?? head
  const words = aboutText(/[a-z]/i.test(line) ? head : clause)
  const [from] = words ? found(text, words, { isLine: true }) : lineMeant(head, text, added)
  // Clauses are found without their closing mark, so the new wording drops its full stop too.
  return from ? { from, to: unquoted(to).replace(/[。.]$/, "") } : undefined
}

/** What a message puts in place of words of the text. `hour` is when the two meet, which isn't changed here. */
export function changedWords(message: string, text: string, hour?: string): { swaps: Swap[]; rest: string } {
  // Just two different hours make a clear pair; with a third, the clauses are read one by one
  // instead.
  const [from, to, another] = cut(message, []).flatMap((word) => (is(word, "clock", "hour") ? word.text : []))
  // "七点半太早了，改八点", of "我七点半去你家楼下接你"
  if (from && to && !another && from !== hour && from !== to && text.includes(from))
    return { swaps: [{ from, to }], rest: "" }
  const swaps: Swap[] = []
  const rest = (message.match(CLAUSES) ?? []).filter((said) => {
    // The filter also collects: a clause that gives a swap is pushed to `swaps` and leaves the
    // rest.
    const swap = swapIn(said.replace(/[，,。.！!？?；;…\s]+$/, ""), text, hour)
    if (swap) swaps.push(swap)
    return !swap
  })
  return { swaps, rest: rest.join("") }
}

function swapIn(clause: string, text: string, hour?: string): Swap | undefined {
  const [, left = "", right = ""] = PUT.exec(clause) ?? PUT_IN_ENGLISH.exec(clause) ?? []
  const [words, to] = [unquoted(left), unquoted(right)]
  if (!words || !to) return undefined
  const isLine = A_LINE.test(left)
  const later = hourIn(to)
  if (later && cut(to, []).every(isTime)) {
    // "接他的时间改成八点半", of "我八点去你家楼下接你"
    const line = text.includes(words) ? words : (clauseLike(text, words.replace(/的?时间$/, "")) ?? "")
    const from = hourIn(line)
    return from && from !== hour ? { from, to: later } : undefined
  }
  const isQuoted = QUOTED.test(left)
  // Short unquoted words could match by chance. "“你俩”改成“你”" passes thanks to its quotes, while the
  // same two characters without them are refused.
  if (cut(words, []).some(isTime) || (!isQuoted && !isLine && words.length < SHORTEST_UNQUOTED))
    return undefined
  const [from] = isLine ? found(text, aboutText(left), { isLine }) : text.includes(words) ? [words] : []
  return from ? { from, to, isQuoted: isQuoted || isLine } : undefined
}
