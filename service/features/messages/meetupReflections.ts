/*
 * Offers a member their past relay meetups to reflect on, one entry for each occasion that passes
 * the checks, dated by the time in its plan.
 */
import type { Community } from "../../community"
import type { ReflectionOffer } from "../../featureHooks"
import type { Member } from "../../members/member"
import { peerIdOf } from "../../records"
import { isoTime } from "../../time"
import { relayIntents } from "../relays/intents"
import { conversationsOf } from "./conversations"
import { planAt } from "./occasions"

/** The relay meetups that took place, by the member's own review. */
export const meetupReflectionOffers = (community: Community, member: Member) =>
  conversationsOf(community, member.id).flatMap((conversation) =>
    conversation.occasions.flatMap((occasion): ReflectionOffer[] => {
      const { id, relayIntentId, reviews } = occasion
      const plan = planAt(occasion, community.clock.now())
      const review = reviews.get(member.id)
      // The other's review doesn't count here: a member who hasn't reviewed, or who reported a
      // no-show, gets no offer. The plan is needed because its time becomes `at`.
      if (!relayIntentId || !plan || !review || review.sentiment === "noshow") return []

      const at = Date.parse(plan.meetingAt)
      // If the intent can't be found, the offer still stands, with null for item and goal.
      const { itemId = null, goal = null } = relayIntents(community).get(relayIntentId) ?? {}
      const summary = { itemId, goal, scheduledAt: isoTime(at) }
      const peerId = peerIdOf(conversation, member.id)
      return [{ at, peerId, entry: { sourceType: "relay", sourceId: id, summary } }]
    }),
  )
