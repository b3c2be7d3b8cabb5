import * as v from "valibot"
import { api } from "@/core/api/api"
import { pause } from "@/core/pause"
import { looseText } from "@/core/queries/recordFields"
import type { HeldIdentity } from "@/core/session/session"

export const PUSH_TEST_PATH = "/api/push-test"

/** Counted from the last one, in milliseconds: the receipts come when they come. */
const DELAYS_MS = [2_000, 5_000, 12_000]

const ReceiptSchema = v.object({
  invalidCredentials: v.array(v.unknown()),
  deviceNotRegistered: v.array(v.unknown()),
  errors: v.array(v.unknown()),
  providerAccepted: v.array(v.unknown()),
  reason: looseText,
})

type Receipt = v.InferOutput<typeof ReceiptSchema>

export type ReceiptState =
  "provider-accepted" | "invalid-credentials" | "device-not-registered" | "delivery-failed" | "pending"

/** The first one that fits decides. */
const STATES: ReadonlyArray<readonly [state: ReceiptState, list: Exclude<keyof Receipt, "reason">]> = [
  ["invalid-credentials", "invalidCredentials"],
  ["device-not-registered", "deviceNotRegistered"],
  ["delivery-failed", "errors"],
  ["provider-accepted", "providerAccepted"],
]

export type ReceiptTarget = { ticketId: string; capability: string; token: string; platform: "android" }

/** Asks a few times what has become of a test notice. Fails when the service gives no answer. */
export async function probePushReceipts(
  target: ReceiptTarget,
  identity: HeldIdentity,
): Promise<ReceiptState> {
  for (const delay of DELAYS_MS) {
    await pause(delay)
    const body = JSON.stringify({ action: "receipt", ...target })
    const receipt = v.parse(ReceiptSchema, await api(PUSH_TEST_PATH, { method: "POST", body, identity }))
    const decided = STATES.find(([state, list]) => receipt[list].length > 0 || receipt.reason === state)
    if (decided) return decided[0]
  }
  return "pending"
}
