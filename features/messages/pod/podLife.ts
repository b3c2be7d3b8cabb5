import { isRecord } from "@/core/json"
import { isFiniteNumber, wholeCount } from "@/core/numbers"

/** A pod without a message is active this long, and then dormant this long. */
export const POD_ACTIVE_DAYS = 7
export const POD_DORMANT_DAYS = 21

export type PodLifeText = {
  text: string
  hint: string
  /** How full the bar is, from 0 to 1; null for no bar. */
  ratio: number | null
  urgent: boolean
}

/** A figure from the service as a whole number of at least 0. */
export const wholeCountIfGiven = (value: unknown): number | undefined =>
  isFiniteNumber(value) ? wholeCount(value) : undefined

/** How long the pod will stay alive, in words; null when there is nothing to say. */
export function podLifeCopy(life: unknown): PodLifeText | null {
  if (!isRecord(life) || typeof life.stage !== "string") return null
  const { stage } = life
  if (stage === "archived")
    return { text: "这个舱已经沉进航迹", hint: "成员和记录都留着，只读", ratio: 0, urgent: false }

  const days = wholeCountIfGiven(life.daysLeft)
  if (stage === "dormant") {
    if (days === undefined)
      return { text: "这个舱正在变冷", hint: "说句话就能叫醒", ratio: null, urgent: true }
    const text = days > 0 ? `还有 ${days} 天沉进航迹` : "随时会沉进航迹"
    return { text, hint: "说句话就能叫醒它", ratio: Math.min(1, days / POD_DORMANT_DAYS), urgent: true }
  }
  if (days === undefined) return null

  const ratio = Math.min(1, days / POD_ACTIVE_DAYS)
  if (stage !== "fading") return { text: `${days} 天没动静就会转入休眠`, hint: "", ratio, urgent: false }
  const text = days > 0 ? `还有 ${days} 天转入休眠` : "随时转入休眠"
  return { text, hint: "说句话就能留住", ratio, urgent: true }
}
