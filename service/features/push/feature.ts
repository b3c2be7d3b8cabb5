import * as v from "valibot"
import type { Feature } from "../../feature"
import { memberRouter, readBody } from "../../http/context"

const token = v.pipe(v.string(), v.minLength(10), v.maxLength(4_096))
const vendor = v.picklist(["expo", "jpush", "webpush"])

const RegisterSchema = v.object({ token, vendor, platform: v.string() })
const RevokeSchema = v.object({ registrations: v.array(v.object({ token, vendor })) })

const SendTestSchema = v.object({ action: v.literal("send"), token, vendor, platform: v.string() })
/** Asks what has become of a test that was sent. */
const ReceiptSchema = v.object({
  action: v.literal("receipt"),
  ticketId: v.string(),
  capability: v.string(),
  token,
  platform: v.string(),
})

type TestAnswer = {
  /** How many registrations the push service took. */
  sent: number
  /** Why it took none. */
  reason?: string
  /** "fcm" or "apns", where there is a receipt to ask for. */
  provider?: string
  /** The app asks for the receipt with this and `receiptCapability`. */
  ticketId?: string
  receiptCapability?: string
}

/** The ticket is in the list that tells its fate, and in none while that is open. */
type TestReceipt = Record<
  "providerAccepted" | "invalidCredentials" | "deviceNotRegistered" | "errors",
  string[]
>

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
  const { action } = await readBody(c, v.variant("action", [SendTestSchema, ReceiptSchema]))
  const answer: TestAnswer = { sent: 0, reason: "other" }
  const receipt: TestReceipt = {
    providerAccepted: [],
    invalidCredentials: [],
    deviceNotRegistered: [],
    errors: [],
  }
  return action === "send" ? c.json(answer) : c.json(receipt)
})

export const push: Feature = { endpoints: [router] }
