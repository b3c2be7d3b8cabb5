import * as v from "valibot"
import { looseFlag, looseText, optionalText, orUndefined, peerName } from "@/core/queries/recordFields"

/** A member who has asked for company. The service masks the name until the two are connected. */
export const EventPeerSchema = v.object({
  userId: optionalText,
  name: peerName,
  memberNo: orUndefined(v.union([v.string(), v.number()])),
  subtitle: looseText,
  identity: looseText,
  connected: looseFlag,
})

export type EventPeer = v.InferOutput<typeof EventPeerSchema>
