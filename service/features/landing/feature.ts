import type { Feature } from "../../feature"
import { openRouter } from "../../http/context"
import { DAY_MS, onCampusClock } from "../../time"
import { bottles } from "../letters/bottles"
import { invitations } from "../messages/invitations"
import { cardChangedAt } from "../profile/cardChanges"

const campusDay = (time: number) => Math.floor(onCampusClock(time).getTime() / DAY_MS)

const router = openRouter()

router.get("/api/landing", (c) => {
  const { community } = c.var
  const { members, lastSeenAt, clock } = community
  const isToday = (time?: number) => time !== undefined && campusDay(time) === campusDay(clock.now())
  const stats = {
    active: [...lastSeenAt.values()].filter((time) => time > clock.now() - 7 * DAY_MS).length,
    meetups: [...invitations(community).values()].filter(({ status }) => status === "accept").length,
    bottles: bottles(community).size,
    onboard: members.size,
    polishedToday: [...members.keys()].filter((id) => isToday(cardChangedAt(community).get(id))).length,
    todayNew: [...members.values()].filter(({ joinedAt }) => isToday(joinedAt)).length,
  }
  return c.json({ stats, peek: [] })
})

export const landing: Feature = { visitorEndpoints: [router] }
