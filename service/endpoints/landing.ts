/*
 * Computes the landing page's numbers afresh from the community on each request; `bottles` and
 * `peek` are fixed.
 */
import { endpoints } from "../context"

const DAY_MS = 86_400_000

export const landing = endpoints()

landing.get("/api/landing", (c) => {
  // `active` counts all entries of `lastSeenAt`, however old they are.
  const { members, lastSeenAt, invitations } = c.var.community
  // The last 24 hours, not the calendar day.
  const since = Date.now() - DAY_MS
  const stats = {
    active: lastSeenAt.size,
    meetups: [...invitations.values()].filter(({ status }) => status === "accept").length,
    bottles: 0,
    onboard: members.size,
    todayNew: [...members.values()].filter(({ joinedAt }) => joinedAt > since).length,
  }
  return c.json({ stats, peek: [] })
})
