import { cut } from "../sentences/cut"
import { translated } from "../sentences/english"
import { offeredTimes, tellTimes } from "../sentences/times"
import { isMedium, type Plan } from "./plan"
import { tellWhen } from "./when"

type AnyPlan = Plan<unknown>

/** Of him or her, in their own eyes. */
const addressed = (text: string): string =>
  text
    .replace(/(?<!其)[他她](?![们妈爸])|\bta\b/gi, "你")
    .replace(/\b(him|he|she)\b/gi, "you")
    .replace(/\bhis\b/gi, "your")
    .replace(/\bher\b(?= [a-z])/gi, "your")
    .replace(/\bher\b/gi, "you")
    .trim()

const inWords = /[a-z]/i

/** When it is to be, with its date, or times that the invitation offers by itself. */
function timeOf({ when, saidAt }: AnyPlan, now: number, isInEnglish: boolean): string {
  const said = tellWhen(when)
  const told = tellTimes(cut(said, []), saidAt)
  if (!said || told.isOver(now)) return offeredTimes(now, isInEnglish)
  return told.words.map(({ text }) => text).join("")
}

const sentence = (text: string) =>
  /[。.!！?？]$/.test(text) ? text : `${text}${/[\u3400-\u9fff]/.test(text) ? "。" : "."}`
const capital = (text: string) => text.charAt(0).toUpperCase() + text.slice(1)

/** A meal or a drink that needs no more words. */
const BARE = /^(喝(杯|个)?)?咖啡$|^(吃(个|顿)?)?饭$|^喝一杯$|^coffee$/i

const placeOf = ({ place, deed = "" }: AnyPlan): string =>
  !place || deed.includes(place) ? "" : isMedium(place) ? place : `在${place}`

function inChinese(plan: AnyPlan, time: string): string {
  const { deed = "", length, meetingPoint, leavesTime } = plan
  const place = placeOf(plan)
  const matters = plan.matters.map(addressed)
  const sentences = plan.sentences.map((one) => sentence(addressed(one))).join("")
  const isBare = !place && matters.length === 0 && !meetingPoint && (!deed || BARE.test(deed))
  const suits = leavesTime ? "你哪天方便？" : "方便吗？"
  if (isBare && !leavesTime) {
    const meal = /饭/.test(deed) ? "吃饭" : /一杯/.test(deed) ? deed : "喝咖啡"
    return `${time}方便${meal}吗？${length ?? "30 分钟"}就行。${sentences}`
  }
  const joins = deed || /^(我|想|\p{Script=Latin})/u.test(matters[0] ?? "") ? "，" : ""
  const head = `${time}${place}${deed || (matters.length ? "" : "见")}`
  const parts = [
    head + (matters[0] ? joins + matters[0] : ""),
    ...matters.slice(1),
    meetingPoint && `${meetingPoint}见`,
  ]
  return `${[...parts, length].filter(Boolean).join("，")}，${suits}${sentences}`
}

function inEnglish(plan: AnyPlan, time: string): string {
  const { place, deed, length, meetingPoint } = plan
  const at = place && (isMedium(place) ? `, ${place}` : ` at ${place.replace(/^(at|in) /i, "")}`)
  const matters = plan.matters.map((one) => (/^(to|about|re) /i.test(one) ? `It's ${one}` : one))
  const rest = [...matters, meetingPoint && `Let's meet at ${meetingPoint}`, length, ...plan.sentences]
  const said = rest.flatMap((one) => (one ? [` ${sentence(capital(addressed(one)))}`] : []))
  const asks = time ? `Would ${translated(time)} suit you` : "When would it suit you"
  return `${asks}${deed ? ` for ${deed}` : ""}${at ?? ""}?${said.join("")}`
}

/** The words by which a plan asks. */
export function tellPlan(plan: AnyPlan, now: number): string {
  const time = plan.leavesTime ? "" : timeOf(plan, now, plan.isInEnglish)
  return plan.isInEnglish ? inEnglish(plan, time) : inChinese(plan, time)
}

/** What the guests of a table read beside its time. */
export const occasionOf = (plan: AnyPlan): string => {
  const { place, deed, matters, length, meetingPoint, sentences } = plan
  const isBare = !!deed && BARE.test(deed)
  const doing = [
    place && !deed?.includes(place) ? (inWords.test(place) ? place : placeOf(plan)) : "",
    isBare ? "" : deed,
  ]
  const parts = [doing.filter(Boolean).join(/[a-z]$/i.test(place ?? "") ? " " : ""), ...matters, length]
  return [...parts, meetingPoint && `${meetingPoint}集合`, ...sentences]
    .filter(Boolean)
    .join("，")
    .replace(/^在/, "")
}
