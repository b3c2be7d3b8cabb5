import type { Feature } from "../../feature"
import { memberRouter } from "../../http/context"
import { MINUTE_MS } from "../../time"

/** An open app pings every five to six minutes. */
const ONLINE_FOR_MS = 7 * MINUTE_MS

const router = memberRouter()

/** How many members are about. An open app posts this every five to six minutes. */
router.on(["GET", "POST"], "/api/online", (c) => {
  const { lastSeenAt, clock } = c.var.community
  const since = clock.now() - ONLINE_FOR_MS
  return c.json({ count: [...lastSeenAt.values()].filter((seenAt) => seenAt > since).length })
})

export const presence: Feature = { endpoints: [router] }
