import * as v from "valibot"
import { endpoints, readBody } from "../context"

const RevokeSchema = v.object({
  registrations: v.array(v.object({ token: v.string(), vendor: v.string() })),
})

export const push = endpoints()

/** Nothing is ever pushed from here, so that no registration outlives its answer. */
push.delete("/api/push-token", async (c) => {
  await readBody(c, RevokeSchema)
  return c.json({ ok: true })
})
