import type { Feature } from "../../feature"
import { openRouter } from "../../http/context"
import { DAY_MS } from "../../time"
import { bottles } from "../letters/bottles"
import { invitations } from "../messages/invitations"

const router = openRouter()

router.get("/api/landing", (c) => {
  const { community } = c.var
  const { members, lastSeenAt, clock } = community
  const since = clock.now() - DAY_MS
  const stats = {
    active: lastSeenAt.size,
    meetups: [...invitations(community).values()].filter(({ status }) => status === "accept").length,
    bottles: bottles(community).size,
    onboard: members.size,
    todayNew: [...members.values()].filter(({ joinedAt }) => joinedAt > since).length,
  }
  return c.json({ stats, peek: [] })
})

export const landing: Feature = { visitorEndpoints: [router] }
