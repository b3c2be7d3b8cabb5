/*
 * Lets a member watch an item and reports in their echo how many responses came since they last
 * saw it. A watch holds a time instead of a count: starting it or marking it seen sets `seenUntil`
 * to the community clock, and the echo counts the responses with a later `at`. The items stay with
 * other features; the POST route and the echo both find them through the `watchable` hooks.
 */
import * as v from "valibot"
import { shortened } from "@/core/cutText"
import { WATCH_TARGET_TYPES } from "@/features/watch/watchTarget"
import { type Community, defineState, deleteWhere } from "../../community"
import type { Feature } from "../../feature"
import type { FeatureHooks, WatchedType } from "../../featureHooks"
import { memberRouter, readBody, refusal } from "../../http/context"
import type { Member } from "../../members/member"
import { withoutBlockedPeers } from "../safety/blocks"

const SNIPPET_LENGTH = 24

type WatchTarget = { targetType: WatchedType; targetId: string }
type Watch = WatchTarget & { memberId: string; seenUntil: number }

/** By `watchKey`. */
const watches = defineState(() => new Map<string, Watch>())

const watchKey = (memberId: string, { targetType, targetId }: WatchTarget) =>
  `${memberId} ${targetType} ${targetId}`

const watchesOf = (community: Community, memberId: string) =>
  [...watches(community).values()].filter((watch) => watch.memberId === memberId)

export const isWatching = (community: Community, memberId: string, target: WatchTarget) =>
  watches(community).has(watchKey(memberId, target))

export function startWatching(community: Community, memberId: string, target: WatchTarget) {
  // An existing watch keeps its `seenUntil`, so starting it twice doesn't hide responses that are
  // still unseen. The POST route wants the reset and therefore deletes the watch first.
  if (isWatching(community, memberId, target)) return
  watches(community).set(watchKey(memberId, target), {
    ...target,
    memberId,
    seenUntil: community.clock.now(),
  })
}

/** What has come so far counts as seen. The echo doesn't do that: its page shows no watched item. */
export function markWatchSeen(community: Community, memberId: string, target: WatchTarget): void {
  const watch = watches(community).get(watchKey(memberId, target))
  if (watch) watch.seenUntil = community.clock.now()
}

/**
 * Takes the first item that a feature offers for this target; undefined means that none of them
 * has it for this viewer.
 */
const findItem = (
  features: readonly FeatureHooks[],
  community: Community,
  { targetType, targetId }: WatchTarget,
  viewer: Member,
) => features.map(({ watchable }) => watchable?.[targetType]?.(community, targetId, viewer)).find(Boolean)

const TargetSchema = v.object({
  targetType: v.picklist([...WATCH_TARGET_TYPES, "probe"]),
  targetId: v.string(),
})

const router = memberRouter()

router.post("/api/watch", async (c) => {
  const { community, member, features } = c.var
  const target = await readBody(c, TargetSchema)
  // Comes before the delete, so a refused request leaves an existing watch as it was.
  if (!findItem(features, community, target, member)) throw refusal(404, "这条已经不在了")
  // Watching again renews the watch: what has come so far counts as seen.
  watches(community).delete(watchKey(member.id, target))
  startWatching(community, member.id, target)
  return c.json({ ok: true })
})

router.delete("/api/watch", async (c) => {
  watches(c.var.community).delete(watchKey(c.var.member.id, await readBody(c, TargetSchema)))
  return c.json({ ok: true })
})

export const watching: Feature = {
  endpoints: [router],
  echoSignals(community, member, features) {
    const items = watchesOf(community, member.id).flatMap(({ targetType, targetId, seenUntil }) => {
      const item = findItem(features, community, { targetType, targetId }, member)
      // With `seenUntil` 1000 and responses at 900, 1000 and 1060, `delta` is 1: a response at the
      // very moment of the mark counts as seen.
      const delta = withoutBlockedPeers(community, member, item?.responses ?? []).filter(
        ({ at }) => at > seenUntil,
      ).length
      // A watch whose item is gone drops out of the echo but stays stored, so the export still
      // lists it.
      if (!item || delta === 0) return []
      return { snippet: shortened(item.text, SNIPPET_LENGTH), delta, route: item.route, targetType, targetId }
    })
    // `unseen` counts items, not responses: two items with deltas of 3 and 1 give 2.
    return { watches: { unseen: items.length, items } }
  },
  exportMember: (community, { id }) => ({
    watches: watchesOf(community, id).map(({ targetType, targetId }) => ({ targetType, targetId })),
  }),
  forgetMember: (community, { id }) => deleteWhere(watches(community), ({ memberId }) => memberId === id),
}
