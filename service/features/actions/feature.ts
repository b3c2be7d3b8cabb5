/*
 * Answers what is open for a member, gathered anew on each request from the features'
 * `currentActions` hooks. The actions pass the block filter first, then get their defaults, and
 * are sorted before the cut, so the limit drops those that sort last.
 */
import { CURRENT_ACTIONS_LIMIT, sortCurrentActions } from "@/core/actions/currentAction"
import type { CurrentActionsResponse } from "@/core/queries/currentActions"
import type { Feature } from "../../feature"
import { memberRouter } from "../../http/context"
import { isoTime } from "../../time"
import { withoutBlockedPeers } from "../safety/blocks"

const router = memberRouter()

router.get("/api/me/actions", (c) => {
  const { community, member, features } = c.var
  const gathered = features.flatMap(({ currentActions }) => currentActions?.(community, member) ?? [])
  // `peerId` is taken out and not sent, and `at` goes out as `occurredAt`. The defaults also
  // replace an explicit undefined: an activity already under way has no `dueAt` and is sent with
  // null.
  const open = withoutBlockedPeers(community, member, gathered).map(
    ({
      at,
      peerId: _,
      source = "siltpath",
      itemId = null,
      goal = null,
      dueAt = null,
      meta = {},
      ...action
    }) => ({
      ...action,
      source,
      itemId,
      goal,
      dueAt,
      meta,
      occurredAt: isoTime(at),
    }),
  )
  return c.json({
    ok: true,
    version: "me_actions_v1",
    asOf: isoTime(community.clock.now()),
    actions: sortCurrentActions(open).slice(0, CURRENT_ACTIONS_LIMIT),
  } satisfies CurrentActionsResponse)
})

/** Keeps no records: each feature tells what is open in it, through `currentActions`. */
export const actions: Feature = { endpoints: [router] }
