import { type ClassWeights, rowsOf, scoresOf } from "./classes"
import { type Below, FIRST_WISHES, type FirstWish, featuresOfLater, LATER_WISHES, TALKS } from "./kinds"
import learnt from "./weights.json"

function bestOf<Name>(
  names: readonly [Name, ...Name[]],
  features: readonly string[],
  weights: ClassWeights,
): Name {
  const scores = scoresOf(features, weights, names.length)
  return names[scores.indexOf(Math.max(...scores))] ?? names[0]
}

/**
 * By how much "none" must lead, for the root of the number of features. Who wants nobody must say so plainly, since people are
 * soon sent away; an answer to a question may speak of people without asking for any.
 */
const LEAST_LEAD = { ofFirst: 1, ofAnswer: -6 }

/** "室友都走了，我又刚分手，想找两三个人一起看个电影": a long story ends in a wish. */
const ASKS =
  /(^|[^不没说])(想|要)[^不别，去]{0,6}?(找|认识|约|凑)(?!到|过|着|个地缝)|有(没有?|木有)(人|谁|哪|同学|女生|男生|校友|学[长姐弟妹])|^(真心|跪)?求(一?个|在)|有谁|谁有|谁能|想借|[教陪]我|\b(looking for some|want to (find|meet) (some|a|people))/i
const CLAUSES = /[，,。.!！?？;；\n…]+|\s+(?=[\u4e00-\u9fff])/

/** "不想一个人吃饭了" wants company. */
const NOT_ALONE = /(不想|不要|不愿意?|懒得)(再|又|老|总是?)*(一个人|自己一个|独自)/

/** "who plays the guitar?" */
const WHO_DOES = /^who (here )?(can|does|(?!is|was|has|else)[a-z]{3,}s) (?!(he|she|it|that|this)\b)/i

export function firstWishOf(said: string, { isAnswer = false } = {}): FirstWish {
  const text = said.replace(NOT_ALONE, "想找个人一起")
  const wish = wishOf(text, isAnswer)
  if (wish === "none" && WHO_DOES.test(text)) return "people"
  if (wish !== "none" || isAnswer) return wish
  const asking = text.split(CLAUSES).filter((clause) => ASKS.test(clause) && clause !== text)
  return asking.map((clause) => wishOf(clause, false)).find((one) => one !== "none") ?? "none"
}

function wishOf(text: string, isAnswer: boolean): FirstWish {
  const rows = rowsOf(text)
  const [none = 0, ...others] = scoresOf(rows, learnt.first, FIRST_WISHES.length)
  const best = Math.max(...others)
  const [, ...wishes] = FIRST_WISHES
  const least = isAnswer ? LEAST_LEAD.ofAnswer : LEAST_LEAD.ofFirst
  return none - best > least * Math.sqrt(rows.length) ? "none" : (wishes[others.indexOf(best)] ?? "none")
}

const COMMON = new Set(learnt.common)

/** What so many members say that it tells nobody apart: "一起", "周末". */
export const isCommon = (word: string): boolean => COMMON.has(word)

export const laterWishOf = (text: string, below: Below) =>
  bestOf(LATER_WISHES, featuresOfLater(text, below), learnt.later)

/** "你没写攀岩" is no thanks. */
const COMPLAINS = /^(?!.*(谢|thank|thx)).*([没不](?!错)|什么)/i

export function talkOf(text: string): (typeof TALKS)[number] {
  const talk = bestOf(TALKS, rowsOf(text), learnt.talk)
  return talk === "thanks" && COMPLAINS.test(text) ? "story" : talk
}
