import * as v from "valibot"
import type { Feature } from "../../feature"
import { memberRouter, readBody } from "../../http/context"

const token = v.pipe(v.string(), v.minLength(10), v.maxLength(4_096))
const vendor = v.picklist(["expo", "jpush", "webpush"])

const RegisterSchema = v.object({ token, vendor, platform: v.string() })
const RevokeSchema = v.object({ registrations: v.array(v.object({ token, vendor })) })

const router = memberRouter()

// Nothing is ever pushed from here, so registrations are checked and not stored.
router.post("/api/push-token", async (c) => {
  await readBody(c, RegisterSchema)
  return c.json({ ok: true })
})
router.delete("/api/push-token", async (c) => {
  await readBody(c, RevokeSchema)
  return c.json({ ok: true })
})
router.post("/api/push-test", async (c) => {
  await readBody(c, v.object({ action: v.literal("send"), token, vendor }))
  return c.json({ sent: 0, reason: "other" })
})

export const push: Feature = { endpoints: [router] }
