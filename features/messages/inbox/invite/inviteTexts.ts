/*
 * Holds the wording for invitations in both languages: status names, badges and the phrase that
 * says who wants to meet whom. A single map feeds both the status name and the badge, so the two
 * can't drift apart.
 */
import { meetupName } from "@/core/meetupName"
import type { InboxInvite } from "@/core/queries/inbox"
import { type Language, sideOf, type TextPair, textsIn } from "@/ui/texts/pairs"
import type { Badge } from "./BadgePill"

export type InviteDirection = "received" | "sent"

export const INVITES_NOT_LOADED = {
  in: ["收到的约见读取失败", "Could not load received meetups"],
  out: ["我发出的约见读取失败", "Could not load sent meetups"],
} as const

const STATUSES = new Map<string, { name: TextPair; badge: Badge }>([
  ["pending", { name: ["待回", "Pending"], badge: { kind: "pending", label: "PENDING" } }],
  ["accept", { name: ["已接受", "Accepted"], badge: { kind: "accept", label: "ACCEPT" } }],
  ["decline", { name: ["婉拒", "Declined"], badge: { kind: "decline", label: "DECLINE" } }],
  ["recalled", { name: ["已撤回", "Retracted"], badge: { kind: "sent", label: "RECALLED" } }],
  ["closed", { name: ["已关闭", "Closed"], badge: { kind: "sent", label: "CLOSED" } }],
])

/**
 * An unknown status has no badge, though statusCN still shows its raw text.
 */
export const statusBadge = (status: string): Badge | undefined => STATUSES.get(status)?.badge

/** The status in the member's language; one that this build doesn't know stands as it came. */
export function statusCN(status: string, language: Language): string {
  // For example "accept" reads "Accepted" in English, while an unlisted "paused" stays "paused".
  const known = STATUSES.get(status)
  return known ? String(sideOf(known.name, language)) : status
}

/** The kinds of meeting have Chinese names only. */
const PHRASES = {
  received: [
    (name: string, kind: string) => (kind.endsWith("邀请") ? `${name} · ${kind}` : `${name} · 想约你${kind}`),
    (name: string) => `${name} · Meetup invitation`,
  ],
  sent: [
    (name: string, kind: string) => (kind.endsWith("邀请") ? `${name} · ${kind}` : `约 ${name} · ${kind}`),
    (name: string) => `Meetup with ${name}`,
  ],
} as const

/** Who wants to meet whom, and for what. */
export function meetupPhrase(
  { kind, kindLabel, message }: Pick<InboxInvite, "kind" | "kindLabel" | "message">,
  name: string,
  direction: InviteDirection,
  language: Language,
): string {
  // An empty kindLabel gives way to kind, and an empty result of meetupName to the general word
  // for meeting. A kind that ends in 邀请 is already a full phrase, so it follows the name without a
  // verb. The English phrases ignore the kind altogether.
  return textsIn(PHRASES, language)[direction](name, meetupName(kindLabel || kind, message) || "见面")
}
