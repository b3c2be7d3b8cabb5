/*
 * Fills the visit log with sample visits to two members, through the same function that records
 * live ones, then adjusts count and seen state.
 */
import type { Community } from "../../community"
import { LIN, XU } from "../../members/ids"
import { DAY_MS, HOUR_MS, MINUTE_MS } from "../../time"
import { optedOutOfVisits, recordVisit } from "./visits"

const VISITS = [
  { visitorId: "u-shen-zhi-xia", hostId: LIN, ago: 18 * MINUTE_MS, count: 3 },
  { visitorId: "u-he-ting-lan", hostId: LIN, ago: HOUR_MS, count: 2 },
  { visitorId: "u-ding-xu", hostId: LIN, ago: 7 * HOUR_MS, count: 1 },
  { visitorId: "u-zhou-yu", hostId: LIN, ago: 3 * DAY_MS, count: 4 },
  { visitorId: "u-bai-ning", hostId: LIN, ago: 12 * DAY_MS, count: 1 },
  { visitorId: "u-ye-zhi-qiu", hostId: XU, ago: 5 * HOUR_MS, count: 2 },
  { visitorId: "u-liang-xu", hostId: XU, ago: 4 * DAY_MS, count: 1 },
]

/** Today's visits are new. Yin Mo has switched visitors off. */
export function sampleVisits(community: Community) {
  optedOutOfVisits(community).add("u-yin-mo")
  for (const { ago, count, ...pair } of VISITS) {
    // Gives undefined where a visit isn't kept, as for a visitor in shadow.
    const visit = recordVisit(community, { ...pair, at: community.clock.now() - ago })
    // The returned object is the one in the log, so assigning to it is enough. It replaces the
    // count of 1 and the unseen state of a fresh visit: 7 hours ago stays unseen, 3 days ago is
    // seen.
    if (visit) Object.assign(visit, { count, isSeen: ago > DAY_MS })
  }
}
