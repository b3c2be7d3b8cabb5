/*
 * Gives the sign-in page its figures, counted afresh from the community and from the state of
 * other features on each request. The router is an open one, as whoever asks hasn't signed in yet.
 */
import { shanghaiDayNumber } from "@/core/shanghaiTime"
import type { Feature } from "../../feature"
import { openRouter } from "../../http/context"
import { WEEK_MS } from "../../time"
import { bottles } from "../letters/bottles"
import { hasBegunMeetup, invitations } from "../messages/invitations"
import { cardChangedAt } from "../profile/cardChanges"

const router = openRouter()

/** The sign-in page never shows fewer than 347 `active`, 86 `meetups` and 124 `bottles`, also without an answer. */
router.get("/api/landing", (c) => {
  const { community } = c.var
  const { members, lastSeenAt, clock } = community
  // Compares calendar days in Shanghai, not a span of 24 hours: a change at 23:50 no longer counts
  // at 00:10. Members without a recorded change have no time and are left out.
  const isToday = (time?: number) =>
    time !== undefined && shanghaiDayNumber(time) === shanghaiDayNumber(clock.now())
  const stats = {
    active: [...lastSeenAt.values()].filter((time) => time > clock.now() - WEEK_MS).length,
    meetups: [...invitations(community).values()].filter(hasBegunMeetup).length,
    bottles: bottles(community).size,
    onboard: members.size,
    polishedToday: [...members.keys()].filter((id) => isToday(cardChangedAt(community).get(id))).length,
    todayNew: [...members.values()].filter(({ joinedAt }) => isToday(joinedAt)).length,
  }
  return c.json({ stats, peek: [] })
})

export const landing: Feature = { visitorEndpoints: [router] }
