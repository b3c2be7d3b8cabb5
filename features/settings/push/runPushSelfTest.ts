import * as v from "valibot"
import { api } from "@/core/api/api"
import { ApiError } from "@/core/api/errors"
import type { PushRegistration } from "@/core/push/pushRegistrations"
import { looseNumber, looseText } from "@/core/queries/recordFields"
import type { HeldIdentity } from "@/core/session/session"
import { ownTexts } from "@/ui/texts/locale"
import { PUSH_TEST_PATH, probePushReceipts } from "./probePushReceipts"
import {
  JPUSH_LINE,
  PLATFORM_LINE,
  REFUSALS,
  type ReceiptOutcome,
  SINGLE,
  SINGLE_RECEIPT,
  SINGLE_REFUSED,
  SINGLE_SENT,
} from "./pushTestTexts"

const TWO_LINES_SHOWN_MS = 8_000

const AnswerSchema = v.object({
  /** The number of registrations that the provider took. */
  sent: looseNumber,
  ticketId: looseText,
  receiptCapability: looseText,
  provider: looseText,
  reason: v.fallback(v.picklist(REFUSALS), "other"),
})
type Answer = v.InferOutput<typeof AnswerSchema>

export type PushSelfTest = {
  identity: HeldIdentity
  /** Whether the member still waits for the outcome, and the registrations are still theirs. */
  isCurrent: () => boolean
  show: (text: string, options?: { ms: number }) => void
}

/** The service knows no such registration of this member ("unregistered"), or gave no clear answer. */
type Silence = "unregistered" | "unanswered"

export const platformOf = (vendor: PushRegistration["vendor"] | undefined) =>
  vendor === "webpush" ? "web" : "android"

async function send({ token, vendor }: PushRegistration, identity: HeldIdentity): Promise<Answer | Silence> {
  // Not `postAction`: a refusal's `reason` is an outcome to tell here, not a failure.
  const body = JSON.stringify({ action: "send", token, platform: platformOf(vendor), vendor })
  try {
    return v.parse(AnswerSchema, await api(PUSH_TEST_PATH, { method: "POST", body, identity }))
  } catch (error) {
    return error instanceof ApiError && error.statusCode === 409 ? "unregistered" : "unanswered"
  }
}

/** Undefined when there is no receipt to wait for. */
function awaitReceipt(
  { sent, ticketId, receiptCapability }: Answer,
  { token }: PushRegistration,
  identity: HeldIdentity,
): Promise<ReceiptOutcome> | undefined {
  if (sent <= 0 || !ticketId || !receiptCapability) return undefined
  const target = { ticketId, capability: receiptCapability, token, platform: "android" } as const
  return probePushReceipts(target, identity).catch(() => "unverified" as const)
}

/** Sends a test notice to the only registration, and says what its service made of it. */
async function testOne(registration: PushRegistration, { identity, isCurrent, show }: PushSelfTest) {
  const answer = await send(registration, identity)
  if (!isCurrent()) return
  if (typeof answer === "string") return show(ownTexts(SINGLE)[answer])

  const { sent, provider, reason } = answer
  const receipt = awaitReceipt(answer, registration, identity)
  if (receipt) {
    const label = provider === "fcm" ? "FCM" : "APNs"
    show(ownTexts(SINGLE).waiting(label))
    const outcome = await receipt
    if (isCurrent()) show(ownTexts(SINGLE_RECEIPT)[outcome](label))
  } else if (sent > 0) {
    show(ownTexts(SINGLE_SENT)[provider === "jpush" || provider === "webpush" ? provider : "other"](sent))
  } else {
    show(ownTexts(SINGLE_REFUSED)[reason])
  }
}

function platformOutcome(
  answer: Answer | Silence,
  registration: PushRegistration,
  identity: HeldIdentity,
): keyof typeof PLATFORM_LINE | Promise<ReceiptOutcome> {
  if (typeof answer === "string") return answer
  const receipt = awaitReceipt(answer, registration, identity)
  if (receipt) return receipt
  const { reason } = answer
  return reason === "invalid-credentials" || reason === "device-not-registered" ? reason : "refused"
}

function jpushOutcome(answer: Answer | Silence): keyof typeof JPUSH_LINE {
  if (typeof answer === "string") return answer
  if (answer.sent > 0) return "accepted"
  return answer.reason === "device-not-registered" ? answer.reason : "refused"
}

/** Sends a test notice by both ways, and tells of each in a line. */
async function testBoth(
  platform: PushRegistration,
  jpush: PushRegistration,
  { identity, isCurrent, show }: PushSelfTest,
) {
  const [platformAnswer, jpushAnswer] = await Promise.all([send(platform, identity), send(jpush, identity)])
  if (!isCurrent()) return
  const outcome = await platformOutcome(platformAnswer, platform, identity)
  if (!isCurrent()) return
  const lines = [ownTexts(PLATFORM_LINE)[outcome], ownTexts(JPUSH_LINE)[jpushOutcome(jpushAnswer)]]
  show(lines.join("\n"), { ms: TWO_LINES_SHOWN_MS })
}

/** The platform's registration comes first when there are two. */
export async function runPushSelfTest(
  [first, second]: readonly PushRegistration[],
  test: PushSelfTest,
): Promise<void> {
  if (first && second) await testBoth(first, second, test)
  else if (first) await testOne(first, test)
}
