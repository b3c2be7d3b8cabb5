/*
 * Reads the relay from the address parameters and combines it with the profile into one object for
 * notice and buttons.
 */
import type { ProfileView } from "@/core/queries/ownProfile"
import { firstText, type Parameters } from "@/shell/links/address"
import { relayMeetupAttribution, relayMeetupPresentation } from "@/shell/links/relayMeetup"

/** The invitation that a profile offers: plain coffee, or what the relay in its address is about. */
export function meetupOffer({ name, opener }: ProfileView, params: Parameters) {
  const attribution = relayMeetupAttribution(params)
  const itemTitle = firstText(params.relayItemTitle)
  const presentation = relayMeetupPresentation({
    name,
    opener,
    attribution,
    itemTitle,
    itemStartsAt: firstText(params.relayItemStartsAt),
    relayGoal: firstText(params.relayGoal) || undefined,
  })
  // A relay needs both ids. With an item alone relay is undefined, yet isFromCourse still follows
  // the item, so vexo:course:cs101 leads back to the courses.
  const { relayIntentId, itemId } = attribution
  return {
    presentation,
    itemTitle,
    relay: relayIntentId && itemId ? { relayIntentId, itemId } : undefined,
    isFromCourse: itemId?.startsWith("vexo:course:") ?? false,
  }
}

export type MeetupOffer = ReturnType<typeof meetupOffer>
