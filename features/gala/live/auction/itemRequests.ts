/*
 * Sends the three writes on a lot, a bid, a release and a confirmation, to one path. Each goes
 * through `galaWrite` with the pass and a time limit. Refusals of the last two become text here
 * without any figures, while a bid's caller passes its own `refused`, as it knows the amounts.
 * Bids and confirmations reduce the answer's body to checked fields before returning it.
 */
import * as v from "valibot"
import { events, track } from "@/core/telemetry/track"
import { galaWrite } from "../../actions/galaWrite"
import { GALA_TIME_LIMIT_MS, type GalaAnswer } from "../../request/galaRequest"
import { galaBidErrorCopy } from "./bidErrorCopy"
import { ConfirmationsSchema } from "./board"

const BID_PATH = "/api/gala/bid"

export const trackAuctionAction = (action: string) => void track(events.galaAuctionAction, { action })

const figure = (value: unknown) => (typeof value === "number" ? value : undefined)
const plainRefusal = ({ status, body }: GalaAnswer) => galaBidErrorCopy(status, body)

type Bid = { itemId: string; amount: number; clientRequestId: string }

export async function sendBid(pass: string, bid: Bid, refused: (answer: GalaAnswer) => Promise<string>) {
  const { body = {} } = await galaWrite(BID_PATH, {
    pass,
    body: bid,
    timeLimitMs: GALA_TIME_LIMIT_MS,
    refused,
    report: ({ ok, status, body }) =>
      track(events.galaAuctionBid, {
        ok,
        status,
        err: status === 0 ? "transport" : typeof body?.err === "string" ? body.err : null,
        replayed: body?.replayed === true,
        amount: bid.amount,
      }),
  })
  // An answer without a numeric amount falls back to the amount sent, while a missing balance
  // stays undefined, so that the caller can keep the one it has.
  return {
    balance: figure(body.balance),
    amount: figure(body.amount) ?? bid.amount,
    replayed: body.replayed === true,
  }
}

export const sendRelease = (pass: string, itemId: string) =>
  galaWrite(BID_PATH, {
    method: "DELETE",
    pass,
    body: { itemId },
    timeLimitMs: GALA_TIME_LIMIT_MS,
    refused: plainRefusal,
  })

export async function sendConfirmation(pass: string, itemId: string, side: "bidder" | "donor") {
  const { body = {} } = await galaWrite(BID_PATH, {
    method: "PATCH",
    pass,
    body: { itemId },
    timeLimitMs: GALA_TIME_LIMIT_MS,
    refused: plainRefusal,
    // The side is added only on success; spreading `false` adds no key.
    report: ({ ok, status }) => track(events.galaAuctionFulfillment, { ok, status, ...(ok && { side }) }),
  })
  return { fulfilled: body.fulfilled === true, confirmations: v.parse(ConfirmationsSchema, body) }
}
