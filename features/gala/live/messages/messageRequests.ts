import * as v from "valibot"
import { events, track } from "@/core/telemetry/track"
import { galaWrite } from "../../actions/galaWrite"
import { type GalaBroadcastMessage, GalaMessageListSchema } from "../../records/wallMessages"
import type { GalaRequest } from "../../request/galaRequest"

/** Every call of the message wall answers with the whole list. `refused` stands in for a refusal without words. */
export async function requestMessages(
  path: string,
  request: GalaRequest,
  refused: string,
): Promise<GalaBroadcastMessage[]> {
  const { body } = await galaWrite(path, { ...request, refused: ({ msg }) => msg ?? refused })
  return v.parse(GalaMessageListSchema, body?.messages)
}

type MessagePress = "consent" | "submit" | "withdraw" | "review_load" | "approve" | "reject" | "archive"

export const trackMessagePress = (press: MessagePress): void =>
  track(events.galaAuctionAction, { action: `message_${press}` })
