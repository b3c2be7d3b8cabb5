import type { InboxInvite } from "@/core/queries/inbox"
import { type Language, sideOf, type TextPair } from "@/ui/texts/pairs"
import type { Badge } from "./BadgePill"

export type InviteDirection = "received" | "sent"

const STATUSES = new Map<string, { name: TextPair; badge: Badge }>([
  ["pending", { name: ["待回", "Pending"], badge: { kind: "pending", label: "PENDING" } }],
  ["accept", { name: ["已接受", "Accepted"], badge: { kind: "accept", label: "ACCEPT" } }],
  ["decline", { name: ["婉拒", "Declined"], badge: { kind: "decline", label: "DECLINE" } }],
  ["recalled", { name: ["已撤回", "Retracted"], badge: { kind: "sent", label: "RECALLED" } }],
  ["closed", { name: ["已关闭", "Closed"], badge: { kind: "sent", label: "CLOSED" } }],
])

export const statusBadge = (status: string): Badge | undefined => STATUSES.get(status)?.badge

/** The status in the member's language; one that this build doesn't know stands as it came. */
export function statusCN(status: string, language: Language): string {
  const known = STATUSES.get(status)
  return known ? String(sideOf(known.name, language)) : status
}

/** Who wants to meet whom, and for what. */
export function meetupPhrase(
  { kind, kindLabel }: Pick<InboxInvite, "kind" | "kindLabel">,
  name: string,
  direction: InviteDirection,
  language: Language,
): string {
  if (language === "en") return direction === "sent" ? `Meetup with ${name}` : `${name} · Meetup invitation`
  const label = kindLabel || kind || "见面"
  if (label.endsWith("邀请")) return `${name} · ${label}`
  return direction === "sent" ? `约 ${name} · ${label}` : `${name} · 想约你${label}`
}
