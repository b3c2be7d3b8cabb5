/*
 * Words a pod's status, seats and recruitment for its header. The subtitle settles the head count
 * once and hands it to both the seats and the recruitment label, so the two can't disagree.
 */
import { ownValue } from "@/core/ownValue"
import { type Language, textsIn } from "@/ui/texts/pairs"
import type { PodDetail, PodMeetup } from "./pod"

const POD_STATUS_LABELS = {
  active: ["在航", "ACTIVE"],
  dormant: ["沉寂", "DORMANT"],
  archived: ["已归档", "ARCHIVED"],
} as const

/**
 * A status without a label is shown as it came.
 */
export const podStatusLabel = (status: string, language: Language): string =>
  ownValue(textsIn(POD_STATUS_LABELS, language), status) ?? status

export const codeRoomTitle = (anchor: string | undefined) => (anchor ? `#${anchor} 暗号舱` : "暗号舱")

/** "3/5", or "3" without a limit. */
export const seatsTaken = (count: number, maxMembers: number | undefined) =>
  maxMembers ? `${count}/${maxMembers}` : `${count}`

/**
 * A count of 0 is kept; the roster stands in only for a missing one.
 */
export const headCountOf = ({ memberCount, roster }: PodDetail) => memberCount ?? roster.length

export function recruitmentLabel(meetup: PodMeetup | null, headCount: number, now: number): string {
  // An empty or unreadable date gives NaN, which fails this comparison and closes the recruit.
  if (meetup?.recruitStatus === "open" && Date.parse(meetup.expiresAt) > now) return "招募中"
  return meetup?.maxMembers && headCount >= meetup.maxMembers ? "已满员" : "已结束招募"
}

/** The line below the pod's title. */
export function podSubtitle(pod: PodDetail, now: number): string {
  const count = headCountOf(pod)
  if (pod.kind !== "meetup") return `${count} 人在舱 · ${podStatusLabel(pod.status, "zh")}`
  return `私聊群 · ${seatsTaken(count, pod.meetup?.maxMembers)} 人 · ${recruitmentLabel(pod.meetup, count, now)}`
}
