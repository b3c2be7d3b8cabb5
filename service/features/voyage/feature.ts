import type { Community } from "../../community"
import type { Feature } from "../../feature"
import { memberRouter } from "../../http/context"
import { LIN, XU } from "../../members/ids"
import { HOUR_MS } from "../../time"
import { addInvitation } from "../messages/invitations"
import { withoutBlockedPeers } from "../safety/blocks"
import { quarterReport } from "./quarterReport"
import { trajectoryPage } from "./trajectoryPage"

const LONG_TRAJECTORY = 1_000

const router = memberRouter()

router.get("/api/voyage-report", (c) => {
  const { community, member, features } = c.var
  const moments = features.flatMap(({ voyageMoments }) => voyageMoments?.(community, member) ?? [])
  return c.json({ report: quarterReport(community, member, withoutBlockedPeers(community, member, moments)) })
})

// The app tells that a report was looked at; nothing here depends on it.
router.post("/api/voyage-report", (c) => c.json({ ok: true }))

router.get("/api/me/trajectory", (c) => {
  const { community, member, features } = c.var
  const steps = features.flatMap(({ trajectory }) => trajectory?.(community, member) ?? [])
  return c.json(trajectoryPage(withoutBlockedPeers(community, member, steps), c.req.query("before")))
})

/** Seven invitations at a time, so that pages end among events of the same moment. */
function longTrajectory(community: Community) {
  const now = community.clock.now()
  for (let index = 1; index < LONG_TRAJECTORY; index++)
    addInvitation(community, {
      fromUserId: LIN,
      toUserId: XU,
      kind: "喝咖啡",
      message: `第 ${index} 杯`,
      status: "closed",
      createdAt: now - Math.floor(index / 7) * 20 * HOUR_MS,
    })
}

/** The quarterly report and the timeline, both gathered from the other features' records. */
export const voyage: Feature = {
  endpoints: [router],
  scenes: { "long-trajectory": { steps: [longTrajectory] } },
  trajectory: (_community, { joinedAt, memberNo }) => [
    { kind: "joined", at: joinedAt, title: "登上了这条船", detail: `第 ${memberNo} 位船员` },
  ],
}
