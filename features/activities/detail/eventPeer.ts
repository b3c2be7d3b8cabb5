import * as v from "valibot"
import { looseFlag, looseText, optionalText } from "@/core/queries/readableList"

/** A member who has asked for company. The service masks the name until the two are connected. */
export const EventPeerSchema = v.object({
  userId: optionalText,
  name: v.string(),
  memberNo: v.fallback(v.optional(v.union([v.string(), v.number()])), undefined),
  subtitle: looseText,
  identity: looseText,
  connected: looseFlag,
})

export type EventPeer = v.InferOutput<typeof EventPeerSchema>
