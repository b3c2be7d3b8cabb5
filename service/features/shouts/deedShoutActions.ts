/*
 * Turns the deed shouts a member has a hand in into entries for their list of open actions. Shouts
 * without a deed scene, or in which the member is neither author nor catcher, drop out first;
 * status and check-ins then decide whether an entry remains.
 */
import { resolveDeedScene } from "@/core/deeds/deedScene"
import type { Community } from "../../community"
import type { OpenAction } from "../../featureHooks"
import type { Member } from "../../members/member"
import { isoTime } from "../../time"
import { checkinsOf } from "../deeds/checkins"
import { expiryOf, shoutsSeenBy, statusOf } from "./shouts"
import { threadOf } from "./shoutViews"

/** A deed's shout is under way while it waits and, once it is caught, until the member has recorded the deed. */
export function deedShoutActions(community: Community, member: Member): OpenAction[] {
  return shoutsSeenBy(community, member.id).flatMap((shout): OpenAction[] => {
    // Until somebody has caught it, the entry carries the time of the shout itself.
    const { id, authorId, catcherId, claimedAt = shout.createdAt } = shout
    const scene = resolveDeedScene(shout)
    if (!scene || ![authorId, catcherId].includes(member.id)) return []
    const status = statusOf(community, shout)
    const isRecorded = checkinsOf(community, member.id).some(({ deedId }) => deedId === scene.deedId)
    // Having recorded the deed matters only once the shout is claimed; an open one stays listed
    // regardless. The check-ins are this member's own, so the entry can end for one of the two and
    // remain for the other.
    if (status !== "open" && (status !== "claimed" || isRecorded)) return []

    const isAuthor = authorId === member.id
    const thread = threadOf(community, shout)
    return [
      {
        id: `shout:${id}`,
        family: "deed_shout",
        state: status === "open" ? "shout_open" : "shout_claimed",
        title: shout.body,
        role: isAuthor ? "author" : "claimer",
        itemId: scene.deedId,
        href: thread
          ? `/dm/${thread.id}?relayCaseId=${id}`
          : `/channel?seg=shouts&tab=${isAuthor ? "mine" : "claimed-by-me"}`,
        at: claimedAt,
        dueAt: status === "open" ? isoTime(expiryOf(shout)) : null,
        peerId: isAuthor ? catcherId : authorId,
        meta: { shoutStatus: status, chainId: scene.chainId },
      },
    ]
  })
}
