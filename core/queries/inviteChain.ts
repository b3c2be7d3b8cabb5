import * as v from "valibot"
import { looseFlag, looseNumber, looseText, readableList } from "./recordFields"
import { serverQuery } from "./serverQuery"

const FRESH_MS = 60_000

const InviteChainSchema = v.object({
  invitedBy: v.nullish(v.object({ name: looseText, school: looseText })),
  totalInvited: looseNumber,
  /** How many of them really use the app. */
  retainedCount: looseNumber,
  invitedUsers: readableList(
    v.object({ id: v.string(), name: looseText, school: looseText, retained: looseFlag }),
  ),
})

/** Who brought the member aboard, and whom the member has brought. */
export type InviteChain = v.InferOutput<typeof InviteChainSchema>

export const inviteChainQuery = () =>
  serverQuery({
    key: ["me", "invite-chain"],
    path: "/api/me/invite-chain",
    schema: InviteChainSchema,
    staleTime: FRESH_MS,
    keptOnDevice: true,
  })
