import * as v from "valibot"
import type { Feature } from "../../feature"
import { openRouter, readBody } from "../../http/context"

const BatchSchema = v.object({ events: v.array(v.looseObject({ event: v.string() })) })

const router = openRouter()

/** The request log is where events can be read. */
router.post("/api/track", async (c) => {
  await readBody(c, BatchSchema)
  return c.json({ ok: true })
})

export const telemetry: Feature = { visitorEndpoints: [router] }
