/*
 * Shows what stands in place of a pod's messages, worded for a meetup group or else for a code
 * room.
 */
import { EmptyState } from "@/ui/EmptyState"
import type { PodDetail } from "./pod"

const GROUP = { title: "私聊群已建立 · 先确认玩法和最终人数吧", note: "时间、集合点和预约凭证都可以留在这里" }
const CODE_ROOM = {
  title: "还没人说话 · 丢一句暗号试试？",
  note: "潜水也能发言 —— 先用气味判断，再决定要不要露脸",
}

export function NoPodMessages({ pod }: { pod: PodDetail }) {
  return <EmptyState bare {...(pod.kind === "meetup" ? GROUP : CODE_ROOM)} />
}
