import * as v from "valibot"
import { endpoints, readBody } from "../context"

const token = v.pipe(v.string(), v.minLength(10), v.maxLength(4_096))
const vendor = v.picklist(["expo", "jpush", "webpush"])

const RegisterSchema = v.object({ token, vendor, platform: v.string() })
const RevokeSchema = v.object({ registrations: v.array(v.object({ token, vendor })) })

export const push = endpoints()

// Nothing is ever pushed from here, so that no registration outlives its answer.
push.post("/api/push-token", async (c) => {
  await readBody(c, RegisterSchema)
  return c.json({ ok: true })
})
push.delete("/api/push-token", async (c) => {
  await readBody(c, RevokeSchema)
  return c.json({ ok: true })
})
