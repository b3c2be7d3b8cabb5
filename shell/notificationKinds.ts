import type { InboxNotice } from "@/core/queries/inbox"

/** How a notice stops being unread: "C" by being seen, all others only by what the member does. */
export type ReadGroup = "A" | "A2" | "B" | "B2" | "C"

/** Every kind of notice that the service sends, with its read group. */
const KIND_READ_GROUP = {
  meetup_accept: "A",
  idea_response: "A",
  bounty_response: "A",
  bottle_reply: "A",
  intent_match: "A",
  context_relay_match: "A",
  friday_meetup: "A",
  glow_mutual: "A",
  match_reveal: "A",
  touch: "A2",
  touch_back: "A2",
  intro_request: "B",
  pod_invite: "B",
  tag_match: "B2",
  stance_match: "B2",
  referral_new: "C",
  context_relay_recall: "C",
  weekly_recap: "C",
  echo_recall: "C",
  weekly_bottle: "C",
  gala_auction_review: "C",
  gala_auction_fulfillment: "C",
  silent_answer: "C",
  capsule: "C",
  memo_remind: "C",
  invite_credit: "C",
  invitee_retained: "C",
  idea: "C",
  idea_sent: "C",
  bounty: "C",
  bounty_posted: "C",
  meetup_decline: "C",
  intro_forwarded: "C",
  intro_declined: "C",
  shout_claimed: "C",
  bottle_received: "C",
  dinner_swap: "C",
  expedition_now: "C",
  expedition_start: "C",
  expedition_rally: "C",
  expedition_win: "C",
  dinner_reminder_30: "C",
  dinner_reminder_14: "C",
  dinner_reminder_7: "C",
  dinner_reminder_2: "C",
  drift_rescue: "A",
  drift_away: "C",
  meetup_receipt: "C",
  title_change: "C",
  quarterly_report: "C",
  secretary_invite: "C",
  secretary_chosen: "C",
  undertow_connect: "C",
  deed_reported: "A",
  deed_confirmed: "C",
  deed_payback: "C",
} as const satisfies Record<string, ReadGroup>

export type NotificationKind = keyof typeof KIND_READ_GROUP

export const ALL_NOTIFICATION_KINDS = Object.keys(KIND_READ_GROUP) as NotificationKind[]

/** The notices that lead to a conversation. */
export const GROUP_A_DM_LINKED_KINDS = ALL_NOTIFICATION_KINDS.filter((kind) => KIND_READ_GROUP[kind] === "A")

/** A kind that this build doesn't know yet is informational. */
export const readGroupOf = (kind: string): ReadGroup =>
  Object.hasOwn(KIND_READ_GROUP, kind) ? KIND_READ_GROUP[kind as NotificationKind] : "C"

/** True for notices that other places show: they stay out of the notice list and the inbox badge. */
export function shipnewsExcluded({ kind, payload }: Pick<InboxNotice, "kind" | "payload">): boolean {
  if (kind === "tag_match" || kind === "stance_match") return true
  if (kind === "pod_invite") return payload?.kind !== "bridge"
  if (kind === "match_reveal") return typeof payload?.dmId !== "string" || payload.dmId === ""
  return false
}
