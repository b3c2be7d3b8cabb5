/*
 * Keeps the steps that each member takes after a relay meetup and turns them into what one viewer
 * sees. `followUpOf` makes the entry that a step is written to. The two records and the export
 * only read, so there a missing entry means that no step was taken.
 */
import type { BrinnContinuation, WechatHandoffState } from "@/features/messages/dm/thread"
import type { Community } from "../../community"
import { isoTime } from "../../time"
import { relayIntents } from "../relays/intents"
import { conversationsOf, type FollowUp, type Occasion } from "./conversations"

const madeUp = (slug: string, title: string, relevanceCode: string) => ({
  itemId: `brinn:community:${slug}`,
  title,
  relevanceCode,
  canonicalUrl: `https://brinn.example/communities/${slug}`,
})

const AFTER_COURSE = madeUp("thursday-problem-table", "周四习题桌 · 两校互讲一道题", "practice_group")
const AFTER_EVENT = madeUp("after-the-lights", "散场之后 · 两校周末同行小组", "event_followup")

/** Created at first use. */
export function followUpOf(occasion: Occasion, memberId: string): FollowUp {
  occasion.followUps ??= new Map()
  const followUp = occasion.followUps.get(memberId) ?? {}
  // Callers get the stored object itself: without this line, what they write to a new one would be
  // lost.
  occasion.followUps.set(memberId, followUp)
  return followUp
}

/** Null unless a relay led to the meetup. */
export function handoffRecord(
  { relayIntentId, followUps = new Map<string, FollowUp>() }: Occasion,
  viewerId: string,
): WechatHandoffState | null {
  if (!relayIntentId) return null
  const { offered, consented } = followUps.get(viewerId) ?? {}
  // Whoever isn't the viewer counts as the peer, which holds only while a meetup has two members.
  const peerConsented = [...followUps].find(([memberId]) => memberId !== viewerId)?.[1].consented
  // Confirmed at the later of the two times: consents at 1000 and 5000 give 5000, whichever member
  // asks.
  return {
    myOffered: !!offered,
    myConsented: !!consented,
    peerConsented: !!peerConsented,
    confirmedAt: consented && peerConsented ? isoTime(Math.max(consented, peerConsented)) : null,
  }
}

/** Null until the viewer has reviewed a relay meetup. */
export function continuationRecord(
  community: Community,
  { relayIntentId, reviews, followUps }: Occasion,
  viewerId: string,
): BrinnContinuation | null {
  if (!relayIntentId || !reviews.has(viewerId)) return null
  const { shown, joined } = followUps?.get(viewerId) ?? {}
  // An intent that can't be found gives undefined here, and so the community for events.
  const isAboutCourse = relayIntents(community).get(relayIntentId)?.source === "vexo"
  return { ...(isAboutCourse ? AFTER_COURSE : AFTER_EVENT), shown: !!shown, joined: !!joined }
}

/** The member's own steps, for their export. */
export const followUpsOf = (community: Community, memberId: string) =>
  conversationsOf(community, memberId).flatMap(({ id: conversationId, occasions }) =>
    occasions.flatMap(({ id: relayCaseId, followUps }) => {
      const steps = followUps?.get(memberId)
      return steps ? [{ conversationId, relayCaseId, ...steps }] : []
    }),
  )
