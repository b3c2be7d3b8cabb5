/*
 * Answers who is near a member and which brokers are online, and lets a member go on or off that
 * list. Nearness is worked out on each request from the pings of another feature. Being online is
 * just a start time per member in shared state: the toggle writes it, and the list leaves it out
 * once 24 hours have passed, though the entry itself stays.
 */
import * as v from "valibot"
import type { BrokersOnline } from "@/features/cards/brokers/brokersQuery"
import type { Community } from "../../community"
import type { Feature } from "../../feature"
import { memberRouter, readBody } from "../../http/context"
import { HOUR_MS, MINUTE_MS } from "../../time"
import { recentPings } from "../nearMiss/pings"
import { brokersSeenBy, brokersSince, ONLINE_HOURS } from "./brokers"

const WINDOW_MIN = 30

const router = memberRouter()

router.get("/api/proximity", (c) => {
  const { community, member } = c.var
  const pings = recentPings(community).filter(({ at }) => at > community.clock.now() - WINDOW_MIN * MINUTE_MS)
  // Null without a ping of the member's own in the window; no cell matches then, and the count is
  // 0.
  const here = pings.find(({ memberId }) => memberId === member.id)?.cell ?? null
  // Counts members rather than pings, so someone who pinged three times from this cell is one.
  const { length } = [...community.members.keys()].filter(
    (id) => id !== member.id && pings.some(({ memberId, cell }) => memberId === id && cell === here),
  )
  // A single person could be guessed.
  return c.json({ here, nearby: length > 1 ? length : 0, windowMin: WINDOW_MIN })
})

router.get("/api/broker/online", (c) => {
  const brokers = brokersSeenBy(c.var.community, c.var.member)
  const list = brokers.map(({ id, name, school, role, bio }) => ({ userId: id, name, school, role, bio }))
  return c.json({ list, hint: "" } satisfies BrokersOnline)
})

router.post("/api/broker/toggle", async (c) => {
  const { community, member } = c.var
  const { available } = await readBody(c, v.object({ available: v.boolean() }))
  // Going online again overwrites the former time, so the 24 hours start afresh.
  if (available) brokersSince(community).set(member.id, community.clock.now())
  else brokersSince(community).delete(member.id)
  return c.json({ ok: true, message: available ? `已上线 · ${ONLINE_HOURS} 小时后自动下线` : "已下线" })
})

function sampleBrokers(community: Community) {
  const now = community.clock.now()
  brokersSince(community)
    .set("u-luo-jia-he", now - HOUR_MS)
    .set("u-wei-dong-lai", now - 3 * HOUR_MS)
}

/** Who is around right now: near by, or willing to be approached. */
export const around: Feature = {
  endpoints: [router],
  defaultSteps: [sampleBrokers],
  exportMember: (community, { id }) => ({ brokerSince: brokersSince(community).get(id) ?? null }),
  forgetMember: (community, { id }) => Number(brokersSince(community).delete(id)),
}
