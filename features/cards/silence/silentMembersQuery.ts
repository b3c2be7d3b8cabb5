import * as v from "valibot"
import { looseNumber, looseText, peerName, readableList } from "@/core/queries/recordFields"
import { serverQuery } from "@/core/queries/serverQuery"

const SilentMemberSchema = v.object({
  userId: v.string(),
  name: peerName,
  school: looseText,
  /** What the member has sent them. */
  kind: looseText,
  daysSilent: looseNumber,
})

/** Somebody who is about in the circle, and keeps the member waiting. */
export type SilentMember = v.InferOutput<typeof SilentMemberSchema>

export const silentMembersQuery = () =>
  serverQuery({
    key: ["fake-asleep"],
    path: "/api/fake-asleep",
    schema: v.object({ items: readableList(SilentMemberSchema) }),
    staleTime: 60_000,
    keptOnDevice: true,
  })
