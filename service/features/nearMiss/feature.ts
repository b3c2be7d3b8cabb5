/*
 * Tells members whom they were near without meeting. A position is turned into its cell as soon as
 * it arrives, and only the cell and the time are stored. Matches are not stored: nearMissesOf
 * works them out from the recent pings at each request, so a block or a clearing shows at the next
 * one.
 */
import * as v from "valibot"
import type { NearMiss } from "@/features/cards/nearMiss/nearMissQuery"
import { noteShown } from "../../assistant/cards/shownPeople"
import type { Community } from "../../community"
import type { Feature } from "../../feature"
import { memberRouter, readBody } from "../../http/context"
import { LIN } from "../../members/ids"
import type { Member } from "../../members/member"
import { DAY_MS, HOUR_MS, isoTime, MINUTE_MS } from "../../time"
import { visibleTo } from "../safety/blocks"
import { cellOf } from "./geohash"
import { addPing, clearPings, countPing, forgetLastPing, pingsOf, recentPings } from "./pings"

/** How close in time two pings must be, and how exactly a member is told when that was. */
const GRAIN_MS = 5 * MINUTE_MS

const degrees = (max: number) => v.pipe(v.number(), v.minValue(-max), v.maxValue(max))
const PositionSchema = v.object({ lat: degrees(90), lng: degrees(180) })

/** The latest with each other member, the newest first. */
function nearMissesOf(community: Community, member: Member): NearMiss[] {
  const own = pingsOf(community, member.id)
  const others = new Map(visibleTo(member, community).map((other) => [other.id, other]))
  // A member's own pings match themselves with no time between them, so the member must not be
  // among the others.
  others.delete(member.id)
  return recentPings(community).flatMap(({ memberId, cell, at }) => {
    const other = others.get(memberId)
    if (!other || !own.some((ping) => ping.cell === cell && Math.abs(ping.at - at) <= GRAIN_MS)) return []
    // Pings come newest first, so the first match is the latest. Taking the person out of the map
    // skips their older ones.
    others.delete(memberId)
    // Rounded down to five minutes: a ping of the other member at 10:04 is told as 10:00.
    const whenISO = isoTime(at - (at % GRAIN_MS))
    return [{ userId: other.id, name: other.name, school: other.school, geohash5: cell, whenISO }]
  })
}

const router = memberRouter()

router.post("/api/nearmiss/ping", async (c) => {
  const { community, member } = c.var
  const cell = cellOf(await readBody(c, PositionSchema))
  countPing(community, { memberId: member.id, cell, at: community.clock.now() })
  return c.json({ ok: true })
})

router.get("/api/nearmiss", (c) => {
  const { community, member } = c.var
  const items = nearMissesOf(community, member)
  noteShown(community, member.id, "near_miss", items[0]?.userId)
  return c.json({ items })
})

router.post("/api/nearmiss/clear", (c) => {
  clearPings(c.var.community, c.var.member.id)
  return c.json({ ok: true })
})

const BETWEEN_THE_CAMPUSES = cellOf({ lat: 39.995, lng: 116.32 })
const ZHONGGUANCUN = cellOf({ lat: 39.975, lng: 116.315 })

const CROSSINGS = [
  { memberId: "u-fang-ji-ming", cell: BETWEEN_THE_CAMPUSES, age: 2 * HOUR_MS },
  { memberId: "u-qiao-an-ran", cell: ZHONGGUANCUN, age: DAY_MS + 5 * HOUR_MS },
  { memberId: "u-bai-ning", cell: BETWEEN_THE_CAMPUSES, age: 4 * DAY_MS + 2 * HOUR_MS },
]

function sampleNearMisses(community: Community) {
  for (const { memberId, cell, age } of CROSSINGS) {
    const at = community.clock.now() - age
    addPing(community, { memberId, cell, at })
    // Two minutes apart lies within GRAIN_MS, so each pair counts as a crossing.
    addPing(community, { memberId: LIN, cell, at: at + 2 * MINUTE_MS })
  }
}

export const nearMiss: Feature = {
  endpoints: [router],
  defaultSteps: [sampleNearMisses],
  exportMember: (community, { id }) => ({ locationPings: pingsOf(community, id) }),
  forgetMember(community, { id }) {
    // Clearing a history leaves the time of the last ping in place, so a deleted account needs
    // both calls.
    forgetLastPing(community, id)
    return clearPings(community, id)
  },
}
