import * as v from "valibot"
import { endpoints, readBody } from "../context"

const BatchSchema = v.object({ events: v.array(v.looseObject({ event: v.string() })) })

export const track = endpoints()

/** The request log is where events can be read. */
track.post("/api/track", async (c) => {
  await readBody(c, BatchSchema)
  return c.json({ ok: true })
})
