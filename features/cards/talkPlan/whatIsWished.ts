/*
 * Turns a message that looks for somebody into the pieces that the person found will read,
 * addressed to them as "你". For a Chinese message the kinds of wish are tried in a fixed order: a
 * loan, a spare ticket, a favour, company for an activity, and last a message that says everything
 * by itself. The first that fits decides, and without a fit the pieces stay nearly as they came.
 * Clauses that confide something or voice a mood are left out where earlier or whole clauses are
 * quoted. English messages take a shorter way of their own.
 */
import type { Piece } from "@/core/plan/pieces"
import { wishInEnglish } from "@/core/plan/wish"
import { cut, type Word } from "@/core/sentences/cut"
import { CONFIDED } from "@/core/sentences/keptBack"
import { type AnyWord, is, isTime } from "@/core/sentences/wordKinds"

/** "谁能", "有没有人愿意", "许念安能" */
const WHOEVER = /(?:谁|有没有|有人|找|求|^[^你]{2,5}(?:能|可以|愿意))[^，,。]*$/
/** "帮我翻译一封信", but not "帮我找个人" */
const FAVOUR =
  /(?:([帮教借带陪])\1?(?:给|一下)?我(?!找|约|问|介绍|推荐|留意)|帮忙|看(?:看|一[眼下])(?=[吗呢啊呀]*$)|(?<=会)(?:修|翻译|剪|装)).*?(?=[吗呢啊呀嘛的]*$)/
/** "谁有相机能借我两天", "有没有人有投影仪", "想借台相机" */
const HAS =
  /(?:谁家?|人|同学|朋友)(?:手[上头里])?(?:有|多)(?![吗没])(?:多余的|闲置的|空的|一?[个台把])?(.{1,8}?)(?=能|可以|借|[吗呢啊呀]*$)/
/**
 * The lookahead keeps out words such as 借口 and 借鉴, and 借我. Of "想借台相机" the measure word is skipped
 * and 相机 is captured.
 */
const BORROWS = /^(?:我|想|要|急|求)*借(?![口鉴我一两几])(?:一?[台个把辆部顶])?(.{1,8}?)[吗呢啊呀]*$/
const FOR_HOW_LONG =
  /(?:借|用)(?:给)?我?用?((?:[一二两三四五六七几半]|\d+)个?(?:天|周|晚上?|小时|星期|月|下午|上午))/

/** What somebody is to lend. */
function loanIn(text: string, clauses: readonly string[]): string | undefined {
  if (!/借|[要想]用/.test(text)) return undefined
  const had = clauses.flatMap((one) => HAS.exec(one)?.[1] ?? [])[0]
  const isAsked = /谁|有没有|有人/.test(text)
  // What somebody is said to have comes first. A plain "想借台相机" counts as a loan if the message
  // also has 谁, 有没有 or 有人.
  const thing = had ?? (isAsked ? clauses.flatMap((one) => BORROWS.exec(one)?.[1] ?? [])[0] : undefined)
  const [, term] = FOR_HOW_LONG.exec(text) ?? []
  // "谁有相机能借我两天" gives 相机 and 两天, hence "想问你借相机用两天". Without a thing the result is undefined and
  // the caller goes on to the next kind of wish.
  return thing && `想问你借${thing}${term ? `用${term}` : ""}`
}
const ASKS_BY_ITSELF = /^(?:想|问|请教|讨论|交流|咨询|取经|借)|聊|谈/
/** "帮我看看", "每天上门一次": with what, is said before. */
const LACKS_OBJECT = /(?:[下眼遍次趟忙我他她它]|(\S)一?\1)$/
/** "两箱旧书想送人", "周六搬家，缺个力气大的" */
const SAYS_ALL = /想?(?:送|捐|转让?|卖)(?:给|掉|人|出去)|缺(?=个|人手)/
/** Moods are for the captain. */
const SIGHS = /不知道|[慌累急烦惨哭孤怕唉病]|难受|气死|没底|挂了|无聊|怎么办/
const LONGEST = 24

const clausesOf = (text: string) => text.split(/[，,。！!？?；;\s～~…]+/).filter(Boolean)
const isForThem = (clause: string) => !CONFIDED.test(clause) && !SIGHS.test(clause)
const timeless = (clause: string) =>
  cut(clause, [])
    .flatMap((word) => (isTime(word) || is(word, "length") ? [] : word.text))
    .join("")

/** Of "下周有个面试，谁能帮我模拟一下" what the favour is about. */
function before(clauses: readonly string[], favour: string): string[] {
  // "帮我模拟一下" ends in 下 and needs its object from earlier clauses; "请教一下" ends so too, but stands
  // by itself.
  if (!LACKS_OBJECT.test(favour) || ASKS_BY_ITSELF.test(favour)) return []
  const told = clauses
    .filter(isForThem)
    .map(timeless)
    .filter((one) => one.length > 3)
    .slice(-2)
  // Two clauses that together pass 24 characters shrink to the later one, which is nearer to the
  // favour.
  return told.join("").length > LONGEST ? told.slice(-1) : told
}

const matter = (text: string): Piece<never> => ({ label: "matter", text, words: [], before: "", after: "" })

/** "我手上有两张周六晚上的音乐会票", "脱口秀多一张票" */
const TICKETS =
  /张(?:[^，,。]*的)?([^，,。的]{2,4}?)的?票|([^，,。的\s]{2,4})(?:还|正好)?多(?:了|出)?[一两]?张票/

/** Whoever has a ticket too many asks somebody to come along. */
function outingIn(text: string): Piece<never>[] | undefined {
  const [, before, after] = TICKETS.exec(text) ?? []
  const said = timeless(before ?? after ?? "")
  // Nothing is left if the captured words were all about time, and then there is no outing to
  // name.
  if (!said) return undefined
  const words = cut(text, [])
  const isDated = (word: AnyWord) => isTime(word) && !is(word, "loose", "figure")
  const day = words.find(isDated)
  // Words of the first dated clause alone make up the time, so that a date from another clause
  // isn't glued onto it.
  const time = words.filter((word) => isDated(word) && word.clause === day?.clause)
  const when = {
    ...matter(time.map((word) => word.text).join("")),
    label: "time" as const,
    words: [...time] as Word<never>[],
  }
  // "我有票" is added unless 票 is followed, within three characters, by words such as 免费 or 我请.
  const isTold = /票[^，,。]{0,3}(?:不用|免费|我请|送)/.test(text)
  return [
    ...(time.length > 0 ? [when] : []),
    { ...matter(said), label: "deed" },
    ...(isTold ? [] : [{ ...matter("我有票"), label: "sentence" as const }]),
  ]
}

/** The same of an English message, whose remarks are for the captain. */
export function asWishedInEnglish<P>(text: string, pieces: readonly Piece<P>[]): Piece<P>[] {
  // "need someone to look over my lease before friday"
  if (pieces.some(({ label }) => label === "matter"))
    return pieces.filter(({ label }) => label !== "sentence")
  const wish = wishInEnglish(text)
  const plan = pieces.filter(({ label }) => label === "time" || label === "deed" || label === "place")
  return wish ? [...plan, matter(wish)] : plan
}

/** "有没有早上跑步的人", "想认识打羽毛球的": who is sought by what they do is asked to do that together. */
const SEEKS_COMPANY =
  /(?:谁|有没有|有人|找|认识)[^，,。]*(?:的人?|的?(?:同学|校友|朋友|搭子|伴儿?)|吗)[啊呀呢吗？?]*$/
const isForTwo = (word: AnyWord): boolean => is(word, "deed") && word.text.length > 1

/** "听听他们在做什么", once one of them is found */
const ofOne = <P>(piece: Piece<P>): Piece<P> => ({ ...piece, text: piece.text.replace(/([他她])们/g, "$1") })

/** What somebody is looked for, in words for whoever is found. */
export function asWished<P>(text: string, said: readonly Piece<P>[]): Piece<P>[] {
  const pieces = said.map(ofOne)
  const clauses = clausesOf(text)
  const loan = loanIn(text, clauses)
  // A loan keeps the times and drops every other piece, since the new sentence already names the
  // thing and the term.
  if (loan) return [...pieces.filter(({ label }) => label === "time"), matter(loan)]
  const outing = outingIn(text)
  if (outing)
    return [
      ...pieces.filter(
        (one) => one.label === "place" || (one.label === "sentence" && !TICKETS.test(one.text)),
      ),
      ...outing,
    ]
  const isIn = (clause: string) => (piece: Piece<P>) => clause.includes(piece.text)
  for (const [at, clause] of clauses.entries()) {
    const own = pieces.filter(isIn(clause))
    const labelled = own.find((one) => one.label === "matter")?.text
    // If no favour is matched, a matter already found in this clause takes its place. The verb is
    // then empty, as it is for 帮忙, so the test for company can't hold.
    const [favour = labelled, verb = ""] = FAVOUR.exec(clause) ?? []
    // "谁陪我看电影" asks for company.
    const isCompany = /[陪带]/.test(verb) && pieces.some(({ label }) => label === "deed")
    // Whoever is sought must stand before the favour: "谁能帮我看看" passes, while "你能帮我看看吗" is skipped,
    // as 你能 seeks nobody. `favour` is part of the clause, so the slice ends right where it begins.
    if (!favour || isCompany || !WHOEVER.test(clause.slice(0, clause.indexOf(favour)))) continue
    const asked = ASKS_BY_ITSELF.test(favour) ? favour : `想请你${favour}`
    // The new sentence replaces the matter and deed of its own clause; those of other clauses
    // stay.
    const others = pieces.filter((one) => !["matter", "deed"].includes(one.label) || !own.includes(one))
    // An earlier clause that contains the text of a kept piece is dropped, or it would be told
    // twice.
    const about = before(clauses.slice(0, at), favour).filter((one) => !others.some(isIn(one)))
    return [...others, ...[...about, asked].map(matter)]
  }
  const isTold = pieces.some(({ label }) => label === "matter" || label === "deed")
  // Cut anew because no piece has said what they do; a deed of a single character is too little to
  // go by.
  const together = isTold || !SEEKS_COMPANY.test(text) ? undefined : cut(text, []).find(isForTwo)
  if (together) return [...pieces, { ...matter(together.text), label: "deed" }]
  return !isTold && SAYS_ALL.test(text)
    ? [...pieces, matter(clauses.filter(isForThem).map(timeless).filter(Boolean).join("，"))]
    : [...pieces]
}
