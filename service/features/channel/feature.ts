/*
 * Tells the app when the newest open shout that the member can see was made, or null if there is
 * none, without sending the shout itself.
 */
import type { ChannelPulse } from "@/core/queries/channel"
import type { Feature } from "../../feature"
import { memberRouter } from "../../http/context"
import { shoutsSeenBy, statusOf } from "../shouts/shouts"

const router = memberRouter()

router.get("/api/channel/pulse", (c) => {
  const { community, member } = c.var
  const newest = shoutsSeenBy(community, member.id).find((shout) => statusOf(community, shout) === "open")
  return c.json({ latestAt: newest?.createdAt ?? null } satisfies Record<keyof ChannelPulse, number | null>)
})

export const channel: Feature = { endpoints: [router] }
