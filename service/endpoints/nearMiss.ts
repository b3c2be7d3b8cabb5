import * as v from "valibot"
import { endpoints, readBody } from "../context"

const degrees = (max: number) => v.pipe(v.number(), v.minValue(-max), v.maxValue(max))
const PingSchema = v.object({ lat: degrees(90), lng: degrees(180) })

export const nearMiss = endpoints()

/** The made-up members never leave the house, so that nobody is met. */
nearMiss.post("/api/nearmiss/ping", async (c) => {
  await readBody(c, PingSchema)
  return c.json({ ok: true })
})
