import * as v from "valibot"
import type { Feature } from "../../feature"
import { memberRouter, readBody } from "../../http/context"
import { MINUTE_MS } from "../../time"

/** An open app pings every five to six minutes. */
const ONLINE_FOR_MS = 7 * MINUTE_MS

const degrees = (max: number) => v.pipe(v.number(), v.minValue(-max), v.maxValue(max))
const PositionSchema = v.object({ lat: degrees(90), lng: degrees(180) })

const router = memberRouter()

router.on(["GET", "POST"], "/api/online", (c) => {
  const { lastSeenAt, clock } = c.var.community
  const since = clock.now() - ONLINE_FOR_MS
  return c.json({ count: [...lastSeenAt.values()].filter((seenAt) => seenAt > since).length })
})

/** The made-up members have no position, so nobody is ever near. */
router.post("/api/nearmiss/ping", async (c) => {
  await readBody(c, PositionSchema)
  return c.json({ ok: true })
})

export const presence: Feature = { endpoints: [router] }
