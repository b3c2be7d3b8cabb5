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
  /** Those of them who had no earlier invitation to it, and aren't told that this one replaces any. */
  newcomers?: { peerIds: string[]; topic: string }
}

/** Tells how many were reached. It never waits in the offline queue, where nobody would learn that number. */
export async function sendGroupInvitation(
  { newcomers = { peerIds: [], topic: "" }, ...invitation }: GroupInvitation,
  { requestId }: WriteCall,
): Promise<number> {
  const clientRequestId = requestId([groupMeetupRequestKey(invitation)])
  const others = invitation.peerIds.filter((id) => !newcomers.peerIds.includes(id))
  let reached = 0
  for (const part of [{ peerIds: others, topic: invitation.topic }, newcomers]) {
    if (part.peerIds.length === 0) continue
    const body = {
      ...invitation,
      peerIds: part.peerIds,
      topic: cutText(part.topic, TOPIC_MAX_LENGTH),
      clientRequestId: part === newcomers ? `${clientRequestId}-new` : clientRequestId,
    }
    reached += v.parse(DeliveredSchema, await postAction("/api/meetup/group", body)).delivered
  }
  return reached
}
