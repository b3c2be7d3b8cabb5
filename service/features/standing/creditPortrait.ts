/*
 * Works out a member's credit from their invitations, conversations and the reviews others left
 * them, afresh on each call and without storing anything. The count of accepted meetups and its
 * tier can be had alone; the portrait adds stars and four figures in words. Reviews pass the check
 * on the number of reviewers before anything else uses them, so the stars give away no more than
 * the figures do.
 */
import { creditTierFor } from "@/core/progression/credit"
import type { CreditPortrait } from "@/features/cards/credit/creditQuery"
import type { Community } from "../../community"
import { peerIdOf } from "../../records"
import { DAY_MS, HOUR_MS, MINUTE_MS, WEEK_MS } from "../../time"
import { type Conversation, conversationsOf } from "../messages/conversations"
import { hasBegunMeetup, invitationsOf } from "../messages/invitations"
import { isBlockedBetween } from "../safety/blocks"

/** Reviewers are promised that nobody reads what they wrote; of fewer, the figures would tell it. */
const LEAST_REVIEWERS = 3

/** A meetup has come about once its invitation is accepted, and counts for both. */
export function creditOf(community: Community, memberId: string) {
  const creditAccepted = invitationsOf(community, memberId).filter(hasBegunMeetup).length
  return { creditAccepted, creditTier: creditTierFor(creditAccepted) }
}

/** How long the other waited for each of the member's answers, from the first message that it answers. */
function waitsFor(memberId: string, { messages }: Conversation): number[] {
  const waits: number[] = []
  // Set while a message of the other's is unanswered. With messages from the other at 0 and 3
  // hours and from the member at 5 and 6, the result is one wait of 5 hours. This relies on the
  // messages being in order of time; one left unanswered at the end adds no wait.
  let waitingSince: number | undefined
  for (const { fromUserId, createdAt } of messages) {
    if (fromUserId !== memberId) waitingSince ??= createdAt
    else if (waitingSince !== undefined) {
      waits.push(createdAt - waitingSince)
      waitingSince = undefined
    }
  }
  return waits
}

/** Whether an invitation has waited a week for the member's answer. */
const keepsSomebodyWaiting = (community: Community, memberId: string) =>
  invitationsOf(community, memberId).some(
    ({ fromUserId, toUserId, status, createdAt }) =>
      toUserId === memberId &&
      status === "pending" &&
      community.clock.now() - createdAt > WEEK_MS &&
      !isBlockedBetween(community, fromUserId, toUserId),
  )

/**
 * Minutes are rounded up, hours to the nearest: 90 seconds become 2 minutes, 5.4 hours become 5.
 */
const inWords = (ms: number) =>
  ms < HOUR_MS ? `${Math.ceil(ms / MINUTE_MS)} 分钟` : `${Math.round(ms / HOUR_MS)} 小时`

export function creditPortraitOf(community: Community, memberId: string): CreditPortrait {
  const { creditAccepted, creditTier } = creditOf(community, memberId)
  const threads = conversationsOf(community, memberId)
  // Only what the other wrote about the member; the member's own reviews are passed over.
  const written = threads.flatMap((thread) => {
    const reviewerId = peerIdOf(thread, memberId)
    return thread.occasions.flatMap(({ reviews }) => {
      const review = reviews.get(reviewerId)
      return review ? [{ reviewerId, ...review }] : []
    })
  })
  // Counts people, not reviews: two from the same peer are still one reviewer.
  const reviewers = new Set(written.map(({ reviewerId }) => reviewerId))
  const reviews = reviewers.size < LEAST_REVIEWERS ? [] : written
  const missed = reviews.filter(({ sentiment }) => sentiment === "noshow").length
  const praised = reviews.filter(({ sentiment }) => sentiment === "great").length
  const waits = threads.flatMap((thread) => waitsFor(memberId, thread))
  // Without waits there is no average, and reduce without a starting value would throw on an empty
  // list.
  const wait = waits.length ? waits.reduce((sum, ms) => sum + ms) / waits.length : undefined
  const started = invitationsOf(community, memberId).filter(
    ({ fromUserId, status }) => fromUserId === memberId && status !== "recalled",
  ).length
  // Each true entry is worth a star, so three accepted meetups earn two. An unknown wait stands as
  // a full day and earns none.
  const merits = [
    creditAccepted > 0,
    creditAccepted >= 3,
    started > 0,
    praised > 0,
    (wait ?? DAY_MS) < DAY_MS,
  ]
  // Each missed meetup costs a star, but unanswered invitations cost one together, however many
  // there are.
  const faults = missed + Number(keepsSomebodyWaiting(community, memberId))
  return {
    label: creditTier,
    stars: Math.max(0, merits.filter(Boolean).length - faults),
    items: [
      {
        key: "赴约准时率",
        value: reviews.length ? `${Math.round(100 * (1 - missed / reviews.length))}%` : "—",
      },
      { key: "平均回复", value: wait === undefined ? "—" : inWords(wait) },
      { key: "主动发起", value: `${started} 次` },
      { key: "收到好评", value: reviews.length ? `${praised} 次` : "—" },
    ],
  }
}
