import type { UseQueryResult } from "@tanstack/react-query"
import * as v from "valibot"
import { postAction } from "@/core/api/actions"
import { readRecord } from "@/core/json"
import { looseText, readableList } from "@/core/queries/recordFields"
import { serverQuery } from "@/core/queries/serverQuery"
import { type OwnerUserId, SIGNED_OUT_OWNER } from "@/core/stores/owner"
import { CountSchema, GlowCandidateSchema } from "../model/candidate"

const TruthSchema = v.pipe(v.optional(v.unknown(), null), v.transform(Boolean))
const OkSchema = v.pipe(TruthSchema, v.value(true))

/** A missing list fails the read: it must not be taken for an empty one. */
const CandidatesSchema = v.pipe(
  v.unknown(),
  v.check((list) => Array.isArray(list)),
  readableList(GlowCandidateSchema),
)

const PoolSchema = v.object({ ok: OkSchema, pool: CandidatesSchema })
const InboxSchema = v.object({ ok: OkSchema, items: CandidatesSchema, mutualCount: CountSchema })
const LightSchema = v.object({ mutual: TruthSchema, convId: looseText })

export type GlowPool = v.InferOutput<typeof PoolSchema>
export type GlowInbox = v.InferOutput<typeof InboxSchema>
export type LightAnswer = v.InferOutput<typeof LightSchema>

export const glowPoolQuery = (userId: OwnerUserId) =>
  serverQuery({
    key: ["glow", "pool", userId || SIGNED_OUT_OWNER],
    path: "/api/glow/pool",
    schema: PoolSchema,
    retry: false,
    enabled: Boolean(userId),
  })

/** The lights that the member has received. */
export const glowInboxQuery = (userId: OwnerUserId) =>
  serverQuery({
    key: ["glow", "inbox", userId || SIGNED_OUT_OWNER],
    path: "/api/glow/inbox",
    schema: InboxSchema,
    retry: false,
    keptOnDevice: true,
  })

/** Fails unless the service answers with the very choice that was sent. */
export async function sendMatchingChoice(active: boolean): Promise<void> {
  const answer = await postAction("/api/glow/pool", { active })
  if (!v.is(v.object({ ok: OkSchema, active: v.literal(active) }), answer))
    throw new Error("glow_matching_state_not_confirmed")
}

export const sendLight = async (targetUserId: string): Promise<LightAnswer> =>
  readRecord(LightSchema, await postAction("/api/glow/light", { targetUserId })) ?? {
    mutual: false,
    convId: "",
  }

/** Only a read that has ended well has figures to show. */
export type GlowRead<Data> = { state: "failed" | "syncing" } | { state: "ready"; data: Data }

/** A failure stands until a later read succeeds, though a query without data is "pending" again meanwhile. */
export function glowReadOf<Data>(read: UseQueryResult<Data>): GlowRead<Data> {
  if (read.isError || (read.isPending && read.errorUpdateCount > 0)) return { state: "failed" }
  return read.isSuccess && !read.isFetching ? { state: "ready", data: read.data } : { state: "syncing" }
}
