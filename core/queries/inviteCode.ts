import { queryOptions } from "@tanstack/react-query"
import * as v from "valibot"
import { api } from "../api/api"
import type { OwnerUserId } from "../stores/owner"

const InviteCodeSchema = v.object({
  code: v.string(),
  ownerId: v.string(),
  usedCount: v.fallback(v.pipe(v.number(), v.toMinValue(0), v.transform(Math.floor)), 0),
})

/** The member's own invite code and how many have come with it. */
export type InviteCodeRecord = v.InferOutput<typeof InviteCodeSchema>

export const SIGNED_OUT_INVITE_CODE_OWNER = "__signed-out__"

export const inviteCodeQueryKey = (userId: OwnerUserId) =>
  ["me", "invite-code", userId || SIGNED_OUT_INVITE_CODE_OWNER] as const

export const inviteCodeQuery = (userId: OwnerUserId) =>
  queryOptions({
    queryKey: inviteCodeQueryKey(userId),
    queryFn: async () => v.parse(InviteCodeSchema, await api("/api/me/invite-code")),
    enabled: Boolean(userId),
  })
