/*
 * Defines the possible answers about a meetup, and turns inbox notices into the one to ask about.
 * The answer types derive from the option list, so a new outcome there widens ReceiptAnswers as
 * well.
 */
import type { InboxNotice } from "@/core/queries/inbox"
import { openNotices, payloadText } from "../wake/openNotices"

export const OUTCOMES = [
  { label: "见上了", value: "met" },
  { label: "没约上", value: "noshow" },
  { label: "改天再约", value: "later" },
] as const

export const WISHES = [
  { label: "想", value: true },
  { label: "不用了", value: false },
] as const

export type ReceiptAnswers = { outcome: (typeof OUTCOMES)[number]["value"]; wantMore: boolean }

/** The meetup that a notice asks about. */
export type AskedMeetup = { noticeId: string; outboxId: string; peerId: string; peerName: string }

export type AnsweredMeetup = AskedMeetup & ReceiptAnswers

export function askedMeetup(notices: readonly InboxNotice[], now: number): AskedMeetup | undefined {
  const [notice] = openNotices(notices, "meetup_receipt", now)
  const outboxId = notice && payloadText(notice, "outboxId")
  // Without an outbox id there is no address to post the receipt to, so the notice isn't asked
  // about.
  if (!outboxId) return undefined
  // An empty name is replaced too, as it would leave a gap in the question.
  const peerName = payloadText(notice, "peerName") || "对方"
  return { noticeId: notice.id, outboxId, peerId: payloadText(notice, "peerId"), peerName }
}

/**
 * "met" is enough by itself, while "noshow" and "later" need the wish for more.
 */
export const hasFollowUp = ({ outcome, wantMore }: ReceiptAnswers) => wantMore || outcome === "met"
