import { calledName } from "@/core/calledName"
import { daysAfter, daysUntilWeekday, slashedDayOf } from "@/core/localTime"
import type { MemberCard } from "@/core/queries/members"
import { isAbroad, shanghaiDate } from "@/core/shanghaiTime"

export const GATHERING_ICONS = { 咖啡局: "☕", 酒局: "🥃", 饭局: "🍽" } as const

export type Gathering = keyof typeof GATHERING_ICONS

/** Of several messages, one a line, the first that tells decides. "不喝酒的哈" asks for no drinks. */
export function gatheringOf(said: string): Gathering {
  const telling = said
    .replace(/([不别]|不要|没法)[喝碰]?(酒|咖啡)/g, "")
    .split("\n")
    .find((line) => /咖啡|酒|喝一杯|饭局|吃饭|火锅/.test(line))
  if (telling?.includes("咖啡")) return "咖啡局"
  return telling && /酒|喝一杯/.test(telling) ? "酒局" : "饭局"
}

/** What they would do there, behind the gathering or at the beginning of a clause: "聊机器人", but not "上次聊得好的几位". */
const OCCASION =
  /(?:^|[局桌想来]|一起|主题[是：:])\s*((?:(?<!无)聊|讨论|交流|庆祝|吃|玩)(?![个顿]?饭|[得过完了]).+)$/
/** About people rather than the table, or not for everybody's eyes. */
const FOR_THE_CAPTAIN = /[我你她他]|\bta\b|喜欢|暗恋|别(?!的)|不[想要让能]|瞒|偷偷|悄悄|保密|惊喜/i

/** What the curator's button asks for the gathering of the month. */
const MONTHS_GATHERING = /^帮我组织本月的主题局——.*?主题是「(.*)」，帮我拟/s

/**
 * The line that goes along with the invitations, as far as the question has one. Whatever else it says is said to the
 * captain, and guests must not read it.
 */
export function occasionIn(question: string, members: readonly MemberCard[]): string {
  const theme = MONTHS_GATHERING.exec(question)?.[1]
  if (theme) return theme === "待定" ? "" : theme
  const isAboutSomebody = (words: string) =>
    members.some(({ name }) => [name, calledName(name)].some((one) => one.length > 1 && words.includes(one)))
  return (
    question
      .split(/[，,。.！!？?；;\n]/)
      .map((clause) => OCCASION.exec(clause.trim())?.[1]?.replace(/[吧呗啊呀~～]+$/, "") ?? "")
      .find((words) => words && !FOR_THE_CAPTAIN.test(words) && !isAboutSomebody(words)) ?? ""
  )
}

const FRIDAY = 5
const SLOTS = [
  { daysAfterFriday: 0, when: "周五 19:30" },
  { daysAfterFriday: 1, when: "周六 12:30" },
  { daysAfterFriday: 4, when: "周二 19:30" },
]

/** The time that was asked for, and others from the coming Friday on, by Beijing's calendar; on a Friday, from the next one. */
export function slotsAfter(now: number, askedFor?: string): string[] {
  const today = shanghaiDate(now)
  const daysToFriday = daysUntilWeekday(FRIDAY, today) || 7
  const usual = SLOTS.map(({ daysAfterFriday, when }) => {
    const day = daysAfter(today, daysToFriday + daysAfterFriday)
    return `${isAbroad(now) ? "北京时间 " : ""}${slashedDayOf(day)} ${when}`
  })
  return askedFor ? [...new Set([askedFor, ...usual])].slice(0, SLOTS.length) : usual
}
