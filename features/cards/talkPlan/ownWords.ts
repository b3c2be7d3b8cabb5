import { readDictated } from "@/core/plan/dictated"
import { shared } from "@/core/plan/shared"
import { addressed } from "@/core/plan/tellPlan"
import { tellWhen, whenAfter } from "@/core/plan/when"
import { cut } from "@/core/sentences/cut"
import { readInvitation } from "@/core/sentences/invitation"
import { CONFIDED } from "@/core/sentences/keptBack"
import type { Person } from "@/core/sentences/names"
import { findTime } from "@/core/sentences/times"
import { isDoing } from "@/core/sentences/wordKinds"
import type { Question, Step } from "./question"
import type { TalkPlan } from "./talkPlan"

/** "她会打羽毛球吧？周六想跟她打一场" */
const A_ROUND = /[打踢玩下]一?[场局把盘]/

/** Whether a clause ends within a word, as "修过打印" of "修过打印机". */
const isCutShort = (own: string, query: string): boolean =>
  own.split(/[，,。！!？?；;\s]+/).some((clause) => {
    const end = clause.slice(-3).replace(/你/g, "[你他她]")
    if (clause.length < 3 || /[^\p{Script=Han}[\]]/u.test(end)) return false
    const [, next = ""] = new RegExp(`${end}(.?)`, "u").exec(query) ?? []
    return (
      /\p{Script=Han}/u.test(next) &&
      !/[吧吗么呢啊呀嘛的了就行好可呗呐咯哈哦嘞在跟和约想请帮你我他她去来不有要也都]/.test(next)
    )
  })

/** Long stories and jokes aren't for the other. */
const isSober = (query: string): boolean => query.length <= 32 && !/[哈!！]|家伙|居然|发吧|约/.test(query)

/** "欠林舟一顿饭，他帮我修过打印机。周五晚上请他", for his eyes. */
const retold = (query: string, name: string): string =>
  addressed(query.replaceAll(name, "你"))
    .split(/[，,。！!；;\n]+/)
    .filter((clause) => clause.trim() && !/别|不要|帮我约|船长|^你(吧|呢)?$/.test(clause))
    .join("，")

const isForThem = (text: string): boolean => !NOT_FOR_THEM.test(text) && !CONFIDED.test(text)

/** "还差几个你看着找", "我偷偷订了蛋糕，要给她惊喜的", "我老婆出差了" */
const NOT_FOR_THEM =
  /你看着|你帮我找|我(老婆|老公|爱人|太太|先生|爸|妈|对象|男朋友|女朋友|室友|领导|老板|导师)(不在|出差|住院|加班|回|病|催|让|逼|老|说|总)/

/** "coffee with 周屿 tomorrow. My gripper drops eggs" */
const SAYS_MORE =
  /[a-z\d][.!?;] +[a-z]|, *(?:i|we|he|she|my|keep|but|because)\b|\bi(?:['’]d| would| want| wanna| need)\b|\bjoin\b/i

/** "coffee with 周屿 tomorrow" */
const isBareMeal = ({ deed = "", place, length, matters, sentences }: TalkPlan<Person>) =>
  !place && !length && matters.length + sentences.length === 0 && /coffee$|^$/i.test(deed)

const textOf = (words: readonly { text: string }[]): string => words.map(({ text }) => text).join("")

/** "元旦想凑一桌人吃火锅": a time that stands among the words that are repeated. */
export const withTimeOfRequest: Step = (next, question) => {
  const { asked, members, plan, isTableAsked, isRequest, ownWords } = question
  if (tellWhen(next.when) || next.isInEnglish || next.wording) return next
  const isFirstTable = isTableAsked && plan.people.length === 0
  const asks = isRequest ? ownWords : isFirstTable ? cut(asked.query, members) : []
  const [from, to = 0] = findTime(asks) ?? []
  if (from === undefined) return next
  const { askedAt } = asked
  return { ...next, when: whenAfter({}, asks.slice(from, to + 1), { saidAt: askedAt }), saidAt: askedAt }
}

/** What the first draft leaves out stays out of the next ones, and what only it says isn't lost. */
export const asInFirstDraft: Step = (next, question) => {
  const { asked, members, invited, isTableAsked, isRequest, ownWords } = question
  if (!isRequest || next.isInEnglish) return next
  const own = textOf(ownWords)
  const dictated = readDictated(asked.query)
  const isOwn = (one: string) => own.includes(one.replace(/^[他她]/, "你"))
  const sentences = next.sentences.filter(
    (one) =>
      ((dictated.question || isOwn(one)) && isForThem(one)) ||
      // "问一下许念安想不想看电影"
      (one === dictated.added && !invited.flat().some(({ name }) => one.startsWith(name))),
  )
  const matters = next.matters.filter(isForThem)
  const { topic } = readInvitation(asked.query, members, asked.askedAt, invited[0]?.[0], "")
  const isSaid = isTableAsked || next.deed || next.wish || matters.length + sentences.length > 0
  if (!topic || isSaid) return { ...next, sentences, matters }
  const ofTopic = topic
    .split("，")
    .filter((one) => isForThem(one) && !(next.place && one.includes(next.place)))
    .join("，")
  return { ...next, sentences, matters: [ofTopic].filter(Boolean) }
}

/** A table's guests read what the member dictates, and nothing else. */
export const withDictated: Step = (next, { asked }) => {
  const { instead } = readDictated(asked.query)
  if (!instead || !next.matters.includes(instead)) return next
  const wording = { wording: instead, matters: [], deed: undefined, place: undefined }
  return { ...next, begun: undefined, ...(next.isTable && wording) }
}

/** A short request whose words can't be taken apart is told as it is. */
export const withRetold: Step = (next, { asked, message, invited, isRequest, isPlain, ownWords }) => {
  const isCut = isRequest && !isPlain && !next.isInEnglish && isCutShort(textOf(ownWords), asked.query)
  const hasPlan = message.pieces.some(({ label }) => label === "deed" || label === "matter")
  return isCut && invited.length === 1 && !hasPlan && isSober(asked.query)
    ? { ...next, wording: retold(asked.query, invited[0]?.[0]?.name ?? "") }
    : next
}

/** "约唐棣喝一杯。这周夜班多，只有周日晚上行", "还差几个你看着找": its own words lack the deed, or are for the captain. */
function isMissed<P extends Person>(next: TalkPlan<P>, { ownWords }: Question<P>): boolean {
  const own = textOf(ownWords)
  const isSaid = (part: string) => shared(part.replace(/[他她]/g, "你"), own).length > 1
  return (
    !next.isInEnglish &&
    ((!!next.deed && (!ownWords.some(isDoing) || (A_ROUND.test(own) && !isSaid(next.deed)))) ||
      (next.matters.length > 0 && !next.matters.some(isSaid)))
  )
}

/** The message whose words the invitation repeats, for as long as nothing is changed. */
export const withRequest: Step = (next, question) => {
  const { asked, plan, isRequest, ownWords } = question
  const dictated = readDictated(asked.query)
  const isInOwnWords =
    question.isPlain &&
    !next.wording &&
    isRequest &&
    !isMissed(next, question) &&
    (!next.isInEnglish || (isBareMeal(next) && !SAYS_MORE.test(asked.query))) &&
    isForThem(textOf(ownWords)) &&
    !/看着|看上去/.test(asked.query) &&
    Object.keys(dictated).every((part) => part === "added")
  if (!isInOwnWords) {
    // `withEarlier` has kept the plan where this question changes it.
    const isChanged = next.earlier === plan
    return { ...next, request: isRequest || isChanged ? undefined : plan.request }
  }
  const { added: told } = dictated
  const sentences = next.sentences.filter((one) => one !== told)
  return { ...next, begun: { request: asked, plan: { ...next, sentences }, told }, request: asked }
}
