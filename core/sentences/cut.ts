import { alike } from "./alike"
import { type Bearers, namesIn, type Person } from "./names"
import { remembered } from "./remembered"
import { type Kind, VOCABULARY } from "./vocabulary"

/** A piece of a sentence. */
export type Word<P> = {
  kind: Kind | PatternKind | "name" | "unknown"
  text: string
  /** The same in one spelling. */
  plain: string
  /** Its clause, counted from 0. Blanks part Chinese clauses as marks do. */
  clause: number
  /** Whom it may name; a word of another kind can be somebody's name as well. */
  bearers?: Bearers<P>
  /** Whom else it may name: "约刘远本周六打球" asks 刘远 or 刘远本. */
  others?: readonly P[]
}

const NUMBER = "(?:\\d{1,2}|[一二三四五六七八九十两]{1,3})"
const MONTH = "(?:jan|feb|mar|apr|may|june?|july?|aug|sept?|oct|nov|dec)\\.?"
const WHOLE_MONTH = "january|february|march|april|june|july|august|september|october|november|december"
const ANY_MONTH = `(?:${WHOLE_MONTH}|${MONTH})`
const NTH = "\\d{1,2}(?:st|nd|rd|th)"
/** What can't be listed; each may match at any place. */
const PATTERNS = {
  clock: `\\d{1,2}:\\d\\d(?: ?[ap]m)?|\\d{1,2} ?[ap]m\\b|${NUMBER}点(?:过?[半整钟]|[一三]刻|[二三四五]?十[一二三四五六七八九]?分?|${NUMBER}分|\\d\\d|多)?|${NUMBER}时(?!候)`,
  span: `${NUMBER}[-~到至]${NUMBER}点`,
  hour: `${NUMBER}点`,
  date: `(?:20\\d\\d年)?(?:${NUMBER}|元)月${NUMBER}[日号]?|${NUMBER}[日号](?![^\\d]?线|[楼馆门桌院厅厂店])|\\d{1,2}[/.]\\d{1,2}(?![\\d/])|${ANY_MONTH} \\d{1,2}(?:st|nd|rd|th)?\\b|(?:the )?(?:\\d{1,2}|${NTH})(?: of)? ${ANY_MONTH}\\b|the ${NTH}\\b(?! (?!at|or|and|in|for|with|to|if|after|before|morning|afternoon|evening|night)[a-z])`,
  /** "下周二三", which is no "周六六点" */
  day: "(?:下+|[这本])?个?(?:周|星期|礼拜)(?:一二|二三|三四|四五|五六|六[日天])(?![个人位点号楼时])",
  /** "1月中旬", "下个月底", "late January" */
  feast: `(?:[下这本]个?|${NUMBER}|元)月(?:份|[上中下]旬|[初底末中])?|(?:early |mid[- ]?|late )?(?:${WHOLE_MONTH})\\b`,
  length: `(?:${NUMBER}|半|几){1,4} ?(?:个?半?(?:小时|钟头)|分钟|min\\b|-minute\\b|天)`,
  mark: '[*,，、。.!！?？;；:：~～…\\n()（）"“”「」\\-–—]+',
  space: "[\\s]+",
  latin: "[a-z][a-z'’]*(?:-[a-z]+)*",
  figure: "\\d+",
} as const
type PatternKind = keyof typeof PATTERNS
const READERS = (Object.keys(PATTERNS) as PatternKind[]).map((kind) => ({
  kind,
  reader: new RegExp(PATTERNS[kind], "y"),
}))

const LONGEST_WORD = Math.max(...[...VOCABULARY.keys()].map(({ length }) => length))
const LATIN = /[a-z]/

type Cut<P> = { unknown: number; count: number; first?: Word<P>; rest?: Cut<P> }

const begins = (word: Word<unknown>, before?: Word<unknown>, after?: Word<unknown>): boolean =>
  word.kind === "mark" ||
  (word.kind === "space" && !LATIN.test(before?.plain ?? "") && !LATIN.test(after?.plain ?? ""))

const isWorse = (one: Cut<unknown>, other: Cut<unknown>) =>
  one.unknown - other.unknown || one.count - other.count

function cutAnew<P extends Person>(text: string, members: readonly P[], meant?: P): Word<P>[] {
  const plain = alike(text)
  const names = namesIn(text, members)
  const longest = Math.max(LONGEST_WORD, ...[...names.keys()].map(({ length }) => length))
  const isInsideLatin = (at: number) => LATIN.test(plain.charAt(at - 1)) && LATIN.test(plain.charAt(at))
  /** "i'm" and "left-handed" are one word. */
  const isJoinedBy = (marks: RegExp, at: number) =>
    marks.test(plain.charAt(at)) && LATIN.test(plain.charAt(at - 1)) && LATIN.test(plain.charAt(at + 1))

  const best: Cut<P>[] = []
  best[text.length] = { unknown: 0, count: 0 }
  for (let at = text.length - 1; at >= 0; at--) {
    const consider = (length: number, kind: Word<P>["kind"], bearers?: Bearers<P>) => {
      const rest = best[at + length]
      if (!rest) return
      const isUnknown = kind === "unknown" || kind === "latin" || isJoinedBy(/-/, at)
      const made: Cut<P> = {
        unknown: rest.unknown + (isUnknown ? length : 0),
        count: rest.count + 1,
        first: {
          kind,
          text: text.slice(at, at + length),
          plain: plain.slice(at, at + length),
          clause: 0,
          bearers,
        },
        rest,
      }
      const known = best[at]
      const order = known ? isWorse(made, known) : -1
      if (order < 0 || (order === 0 && meant && bearers?.people.some(({ id }) => id === meant.id)))
        best[at] = made
      else if (order === 0 && known?.first?.bearers?.isWhole && bearers?.isWhole)
        known.first.others = [...(known.first.others ?? []), ...bearers.people]
    }
    if (!isInsideLatin(at)) {
      for (let length = Math.min(longest, text.length - at); length > 0; length--) {
        const word = plain.slice(at, at + length)
        const kind = VOCABULARY.get(word)
        const bearers = names.get(word)
        if ((bearers || (kind && !isJoinedBy(/['’]/, at + length))) && !isInsideLatin(at + length))
          consider(length, kind ?? "name", bearers)
      }
      for (const { kind, reader } of READERS) {
        reader.lastIndex = at
        const length = reader.exec(plain)?.[0].length
        if (length) consider(length, kind)
      }
    }
    consider(1, "unknown")
  }

  const words: Word<P>[] = []
  for (let next = best[0]; next?.first; next = next.rest) {
    const last = words.at(-1)
    const { first } = next
    if (last?.kind === "unknown" && first.kind === "unknown") {
      last.text += first.text
      last.plain += first.plain
    } else words.push({ ...first })
  }
  let clause = 0
  for (const [at, word] of words.entries()) {
    if (begins(word, words[at - 1], words[at + 1])) clause++
    word.clause = clause
  }
  return words
}

/**
 * Cuts a sentence into known words: of all ways the one that leaves the fewest characters over, and of those the one with
 * the fewest words. So "约王伟明天吃饭" is about 王伟, and "约王伟明吃饭" about 王伟明.
 */
export const cut = remembered(cutAnew) as <P extends Person>(
  text: string,
  members: readonly P[],
  meant?: P,
) => readonly Word<P>[]
