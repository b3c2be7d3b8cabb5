import { DONT } from "./keptBack"
import { type AnyWord, is, says } from "./wordKinds"

const joinsNames = (word?: AnyWord) => is(word, "name") || says(word, "、", "和", "跟", "与", "及")

/** "别叫…", "不带…", "除了…"; but not "要不叫…" and "分别约…". */
const BEFORE =
  /((^|[^要分])[别甭不](要|用|必|想|再)*(叫|喊|请|约|带|找|拉|算|加|让)?[上来]?|除了|除去|没有?)$/
/** "…就别叫了", "…不来", "…就算了", "… is out" */
const BEHIND =
  /^(这[次回]|今天|就|也|都|先|还是)*([别甭不](要|用|必|再)*((叫|喊|请|约|带|找|拉|算|加)[上来]?(?=[他她了啦吧]|$)|[来去])|[来去]不了|算了|除外|没空|不要了|isout)/

/** "forget 周屿" and "cancel the one to 周屿", but not "don't forget 周屿" */
const BEFORE_IN_ENGLISH =
  /(?:(?<!(?:n['’]t|not|never) )\b(?:forget|drop|uninvite|skip|scratch|remove|leave|swap|replace)(?: about| out| off)?|\bcancel (?:the |my )?[a-z]+ (?:to|for|with)|\bwithout|\binstead of|\brather than|(?<!why )\bnot|(?:n['’]t|\bnot|\bnever) (?:want to )?(?:invite|ask|include|bring|add|want|need|meet|see))(?: with)? $/i
/** "周屿 is out", "周屿 doesn't need to come" */
const BEHIND_IN_ENGLISH =
  /^(?:['’]s| is) (?:out|off)\b(?! of)|^ (?:off|out of) (?:the|this|it)\b|^ (?:does(?:n['’]t| not) (?:need|have) to|needn['’]t|is(?: not|n['’]t) (?:coming|invited|joining))\b/i
const isOutInEnglish = (before: string, behind: string): boolean =>
  BEFORE_IN_ENGLISH.test(before) || BEHIND_IN_ENGLISH.test(behind)

/** "周屿膝盖不好，别叫他", but not "别约晚晴吃饭，约她散步" */
const AT_LAST =
  /^[^@]*(?:别|甭|不要|不用)再?(?:叫|约|请|喊|带|找|加)[他她][了啦吧啊]*(?:$|[，,。！!])(?!.*[约请叫喊][他她])/

/** "给她个惊喜，约她看展" */
const IS_ASKED = /[约请][他她]/
/** "先别让她知道", "别告诉她" */
const IS_HIDDEN = new RegExp(`瞒着|${DONT}(?:告诉|让)[^，,。！!？?]{1,4}(?:知道)?(?:[，,。！!？?]|$)`)
const IS_HELD = /^(?:补?过|办|庆|搞|准备|一?个?惊喜)/

const textOf = (words: readonly AnyWord[]) => words.map(({ text }) => text).join("")
const saidIn = (words: readonly AnyWord[]) => words.map(({ plain }) => plain.trim()).join("")

/** "给许念安过生日": others are asked for her sake. */
export const isCelebrated = (words: readonly AnyWord[], at: number): boolean =>
  /[给为替帮]$/.test(saidIn(words.slice(0, at))) && IS_HELD.test(saidIn(words.slice(at + 1)))

/** Of "给许念安过生日，蛋糕是惊喜" she is the guest, unless others are named. */
function isSurprised(words: readonly AnyWord[], at: number): boolean {
  const said = saidIn(words)
  const hasOthers = words.some((word, other) => other !== at && is(word, "name"))
  return (
    isCelebrated(words, at) &&
    !IS_ASKED.test(said) &&
    (IS_HIDDEN.test(said) || (hasOthers && said.includes("惊喜")))
  )
}

/** Whether somebody who is named isn't to come, alone or together with others. */
export function isLeftOut(words: readonly AnyWord[], at: number): boolean {
  let [from, to] = [at, at]
  while (joinsNames(words[from - 1])) from--
  while (joinsNames(words[to + 1])) to++
  const before = /[^，,。.！!？?；;\n]*$/.exec(saidIn(words.slice(0, from)))?.[0] ?? ""
  // "律师不要 程牧远 明天下午"
  const isParted = is(words[from - 1], "space") && /..不要$/.test(before)
  return (
    (BEFORE.test(before) && !isParted) ||
    BEHIND.test(saidIn(words.slice(to + 1))) ||
    AT_LAST.test(
      words
        .slice(to + 1)
        .map((word) => (is(word, "name") ? "@" : word.plain))
        .join(""),
    ) ||
    isSurprised(words, at) ||
    isOutInEnglish(textOf(words.slice(0, from)), textOf(words.slice(to + 1)))
  )
}
