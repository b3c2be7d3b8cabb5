import * as v from "valibot"
import { postAction } from "@/core/api/actions"
import { cutText } from "@/core/cutText"
import { filledText } from "@/core/queries/recordFields"
import { groupMeetupRequestKey } from "@/core/writes/meetupInvite"
import type { WriteCall } from "@/ui/useWrite"
import type { Gathering } from "./gathering"

export const TOPIC_MAX_LENGTH = 80

/** An invitation that reached nobody has failed. */
const DeliveredSchema = v.object({
  id: filledText,
  delivered: v.pipe(v.number(), v.minValue(1)),
})

export type GroupInvitation = {
  kind: Gathering
  when: string
  peerIds: string[]
  /** Every guest reads it. */
  topic: string
}

/** Tells how many were reached. It never waits in the offline queue, where nobody would learn that number. */
export async function sendGroupInvitation(
  invitation: GroupInvitation,
  { requestId }: WriteCall,
): Promise<number> {
  const content = { ...invitation, topic: cutText(invitation.topic, TOPIC_MAX_LENGTH) }
  const body = { ...content, clientRequestId: requestId([groupMeetupRequestKey(content)]) }
  return v.parse(DeliveredSchema, await postAction("/api/meetup/group", body)).delivered
}
