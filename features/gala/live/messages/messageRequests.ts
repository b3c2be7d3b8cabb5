import * as v from "valibot"
import { WordedError } from "@/core/api/errors"
import { events, track } from "@/core/telemetry/track"
import { type GalaBroadcastMessage, GalaMessageListSchema } from "../../records/wallMessages"
import { type GalaRequest, galaRequest } from "../../request/galaRequest"

/** Every call of the message wall answers with the whole list. `refused` stands in for a refusal without words. */
export async function requestMessages(
  path: string,
  request: GalaRequest,
  refused: string,
): Promise<GalaBroadcastMessage[]> {
  const { ok, msg, body } = await galaRequest(path, request)
  if (!ok) throw new WordedError(msg ?? refused)
  return v.parse(GalaMessageListSchema, body?.messages)
}

type MessagePress = "consent" | "submit" | "withdraw" | "review_load" | "approve" | "reject" | "archive"

export const trackMessagePress = (press: MessagePress): void =>
  track(events.galaAuctionAction, { action: `message_${press}` })
