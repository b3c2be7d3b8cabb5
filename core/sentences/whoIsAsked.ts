import { cut, type Word } from "./cut"
import { type AnyWord, is, isPlan, isTime, mayBeName, says } from "./wordKinds"

type Words = readonly AnyWord[]

/** How given names end. */
const IN_NAMES =
  "诺涵轩宇欣怡然博文思嘉晨曦明哲雅静浩天安东伟芳娜敏强磊军洋勇艳杰娟涛超秀霞平刚桂英华玉兰梅红丽云凤琴玲珍婷雪琳晓晴悦萌菲蕾薇莹佳彤妍宁馨瑶琪璇露岚颖倩蓉洁慧凡凯俊峰辉鹏飞龙斌波宏志建国庆林森海江河川山石松柏阳光亮昊晖煜炜烨铭锋钧健康乐成功达贤德仁义礼智信睿聪颜舒航帆远翔羽翼鸿燕莺莉茜芸芝蓝青紫丹彬彦恒毅坚宾豪恩惠贞芬芹莲荷菊本来一元"

/** "约周屿的师妹", "约陈一诺" and "约周屿这样的人" are about others than 周屿 and 陈一. */
export function isItself(words: Words, at: number): boolean {
  const [word, next, afterNext] = [words[at], words[at + 1], words[at + 2]]
  const isHalf =
    word?.bearers?.isWhole &&
    word.plain.length === 2 &&
    is(next, "unknown") &&
    IN_NAMES.includes(next?.plain ?? " ")
  if (isHalf || (says(next, "这", "那") && afterNext?.plain.startsWith("样"))) return false
  let isOwner = false
  for (let here = at + 1; words[here]?.clause === word?.clause; here++) {
    const one = words[here]
    if (isTime(one) || (isPlan(one) && !is(one, "place")) || is(one, "ask", "they")) break
    if (isOwner && is(one, "somebody")) return false
    isOwner ||= says(one, "的")
  }
  return true
}

/** "周屿的公司" names what is theirs; "David的午饭" a lunch with them. */
export const isOwner = (words: Words, at: number): boolean =>
  says(words[at + 1], "的") &&
  !isPlan(words[at + 2]) &&
  !isTime(words[at + 2]) &&
  !says(words[at + 2], "时间")

const IS_PASSED_OVER = ["link", "saying", "space", "captain"] as const

/** Where the one stands whom the word at a place turns to; "约外科的王伟" and "约写代码的那个王伟" ask 王伟. -1 for nobody. */
export function turnsTo(words: Words, by: number): number {
  const clause = words[by]?.clause
  let next = by + 1
  while (is(words[next], ...IS_PASSED_OVER) && words[next]?.clause === clause) next++
  if (words[next]?.clause !== clause) return -1
  for (let here = next, isDescribed = false; words[here]?.clause === clause; here++) {
    const one = words[here]
    if (mayBeName(one) && (here === next || (isDescribed && is(one, "name")))) return here
    if (isTime(one) || isPlan(one) || is(one, "they", "me", "you", "ask")) break
    isDescribed ||= says(one, "的")
  }
  return next
}

/** "约陈一诺，不是陈一"; but "不是陈一说的吗" and "是不是陈一" ask. */
const isDenied = (words: Words, at: number): boolean =>
  says(words[at - 1], "是") &&
  says(words[at - 2], "不") &&
  !says(words[at - 3], "是") &&
  words[at + 1]?.clause !== words[at]?.clause

/** "别帮我约周屿", "除了周屿" */
export const isRefused = (words: Words, at: number): boolean => {
  const before = words.slice(0, at).findLast((word) => !is(word, "captain", "space"))
  return (
    isDenied(words, at) ||
    says(before, "别", "不", "没", "不要", "要不要", "想不想", "除了", "先别") ||
    (is(before, "never") && /[约叫请喊找]$/.test(before?.plain ?? "")) ||
    (is(before, "ask") && isRefused(words, at - 1))
  )
}

export const peopleAt = <P>({ bearers, others = [] }: Word<P>): P[] => [...(bearers?.people ?? []), ...others]

/** Whether a longer name could begin with this one: "约刘远本周六打球" may ask 刘远本, once everybody is known. */
export function mayGoOn(words: Words, at: number): boolean {
  const rest = words
    .slice(at + 1)
    .map(({ plain }) => plain)
    .join("")
  return (
    rest !== "" &&
    IN_NAMES.includes(rest.charAt(0)) &&
    !cut(rest.slice(1), []).some((word) => is(word, "unknown"))
  )
}
