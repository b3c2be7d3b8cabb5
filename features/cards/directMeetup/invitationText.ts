import { calledName } from "@/core/calledName"
import type { MemberCard } from "@/core/queries/members"
import { TIME_SLOTS } from "../kit/cardContents"

export type Meal = "吃饭" | "喝一杯" | "喝咖啡"

export function mealOf(question: string): Meal {
  if (/饭|午餐|晚餐/.test(question)) return "吃饭"
  return /酒|喝一杯/.test(question) ? "喝一杯" : "喝咖啡"
}

export const invitationText = ({ name, tags }: MemberCard, meal: Meal): string =>
  `${calledName(name)}你好，看你在做 ${tags[0] ?? ""}——我这边也在看这块，想听你踩过的坑。${TIME_SLOTS[0]}方便${meal}吗？30 分钟就行。`
