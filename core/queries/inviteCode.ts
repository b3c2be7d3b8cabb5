import * as v from "valibot"
import { type OwnerUserId, SIGNED_OUT_OWNER } from "../stores/owner"
import { statedText } from "./recordFields"
import { serverQuery } from "./serverQuery"

const FRESH_MS = 600_000

const InviteCodeSchema = v.object({
  /** Both are empty for a member without a code of their own. */
  code: statedText,
  ownerId: statedText,
  usedCount: v.fallback(v.pipe(v.number(), v.toMinValue(0), v.transform(Math.floor)), 0),
})

/** The member's own invite code and how many have come with it. */
export type InviteCodeRecord = v.InferOutput<typeof InviteCodeSchema>

const SIGNED_OUT_INVITE_CODE_OWNER = SIGNED_OUT_OWNER

const inviteCodeQueryKey = (userId: OwnerUserId) =>
  ["me", "invite-code", userId || SIGNED_OUT_INVITE_CODE_OWNER] as const

export const inviteCodeQuery = (userId: OwnerUserId) =>
  serverQuery({
    key: inviteCodeQueryKey(userId),
    path: "/api/me/invite-code",
    schema: InviteCodeSchema,
    staleTime: FRESH_MS,
    enabled: Boolean(userId),
  })
