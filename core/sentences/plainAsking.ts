import { isRarelySpelt } from "./alike"
import type { Word } from "./cut"
import { type AnyWord, is, isTime, isUnderstood, says } from "./wordKinds"

/** "想约周屿" and "帮我约周屿" ask for it; "能约周屿" may wonder. */
const OPENING = /^(我?想|(请|麻烦)?你?帮我)?$/

/** What is said to the captain may be a question, too: "去不去", "行". */
const isPlainWord = (word: AnyWord): boolean =>
  isTime(word) ||
  (isUnderstood(word) && !is(word, "captain", "suits", "particle")) ||
  /^([吧呗呀啦]|好吗|谢谢.*|多谢|拜托了?|麻烦你?|辛苦了?|please|pls)$/.test(word.plain)

/** "约周屿喝咖啡？", "约周屿吧……" */
const isHesitant = (word: AnyWord, at: number, words: readonly AnyWord[]): boolean =>
  (/[?？]/.test(word.text) && !is(words[at - 1], "suits")) ||
  /([.。…]).*\1|…/.test(word.text) ||
  (is(word, "particle") && is(words[at - 1], "particle"))

export type PlainAsking<P> = { person: P; who: number; ownWords: Word<P>[] }

/**
 * "约周屿…" and "帮我约周屿…", with nobody else and no word in it that isn't listed. Nothing else may go out unasked, so this
 * is a rule, and nothing that is learnt can widen it.
 */
export function readPlainly<P>(words: readonly Word<P>[]): PlainAsking<P> | undefined {
  const by = words.findIndex((word) => says(word, "约"))
  const opening = words.slice(0, by).filter((word) => !is(word, "space"))
  if (by < 0 || !OPENING.test(opening.map(({ plain }) => plain).join(""))) return undefined
  const who = words.findIndex((word, at) => at > by && !is(word, "space"))
  const name = words[who]
  const [person, ...others] = [...(name?.bearers?.people ?? []), ...(name?.others ?? [])]
  const isWhole = is(name, "name") && name?.bearers?.isWhole && name.plain.length > 1
  const rest = words.slice(who + 1)
  if (!isWhole || !person || others.length > 0 || !rest.every(isPlainWord) || words.some(isHesitant))
    return undefined
  if (words.some(({ text }) => isRarelySpelt(text))) return undefined
  const begins = rest.findIndex((word) => !is(word, "link"))
  const ownWords = rest.filter((word, at) => {
    const isLast = rest[at + 1]?.clause !== word.clause
    return at >= begins && begins >= 0 && !is(word, "captain") && !(is(word, "particle") && isLast)
  })
  // "约 周屿打球" says "你打球".
  const isAddressed = name && name.clause !== words[by]?.clause && name.clause === rest[0]?.clause
  return { person, who, ownWords: isAddressed ? [{ ...name, text: "你" }, ...ownWords] : ownWords }
}
