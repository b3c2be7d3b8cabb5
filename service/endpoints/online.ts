import { endpoints } from "../context"

/** The app tells that it is open every five to six minutes. */
const ONLINE_FOR_MS = 420_000

export const online = endpoints()

online.on(["GET", "POST"], "/api/online", (c) => {
  const since = Date.now() - ONLINE_FOR_MS
  const count = [...c.var.community.lastSeenAt.values()].filter((seenAt) => seenAt > since).length
  return c.json({ count })
})
