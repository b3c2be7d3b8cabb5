import { calledName } from "@/core/calledName"
import type { MemberCard } from "@/core/queries/members"
import { offeredTimes } from "../kit/meetingTimes"
import { namedTime } from "./namedTime"
import { PLAIN_WORDS } from "./plainWords"

export type Meal = "吃饭" | "喝一杯" | "喝咖啡"

function mealOf(request: string): Meal {
  if (/饭|午餐|晚餐/.test(request)) return "吃饭"
  return /酒|喝一杯/.test(request) ? "喝一杯" : "喝咖啡"
}

/** What a member is asked for, in a sentence without their name that was said at `saidAt`. */
export function readRequest(request: string, saidAt: number) {
  const time = namedTime(request, saidAt)
  // "晚饭后" is a time and no meal.
  const besides = time?.rest ?? request
  const lunchOrDinner = /[早中午晚]饭|[午晚]餐/.exec(besides)?.[0]
  return {
    meal: mealOf(besides),
    time,
    lunchOrDinner,
    /** An invitation can say all of it. The times that it offers by itself may suit no lunch. */
    isPlain: besides.replace(PLAIN_WORDS, "") === "" && (time?.isSure ?? !lunchOrDinner),
  }
}

type Request = ReturnType<typeof readRequest>

export function invitationText({ name, tags }: MemberCard, request: Request, now: number): string {
  const { meal, time, lunchOrDinner } = request
  const plan =
    time && !time.isOver(now)
      ? `${time.words}${time.beside}方便${lunchOrDinner ? `吃${lunchOrDinner}` : meal}`
      : `${offeredTimes(now)}方便${meal}`
  const [tag] = tags
  const reason = tag ? `看你在做 ${tag}——我这边也在看这块，想听你踩过的坑。` : "想认识你。"
  return `${calledName(name)}你好，${reason}${plan}吗？30 分钟就行。`
}
