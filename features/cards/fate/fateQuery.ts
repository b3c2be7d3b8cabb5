/*
 * Describes the request for one suggested person and the shape its answer must have. A missing
 * peer becomes null, so readers have one case for nobody.
 */
import * as v from "valibot"
import { listOrNone, looseFlag, looseText, numberOrNull, peerName } from "@/core/queries/recordFields"
import { serverQuery } from "@/core/queries/serverQuery"

const FatePeerSchema = v.object({
  userId: v.string(),
  name: peerName,
  grade: looseText,
  company: looseText,
  tags: listOrNone(v.string()),
  /** Somebody new to meet, not a contact to renew. */
  firstMeet: looseFlag,
  daysSince: numberOrNull,
})

export type FatePeer = v.InferOutput<typeof FatePeerSchema>

export function fateQuery(skippedIds: readonly string[]) {
  // Serves as both key and parameter, so a longer list is a new query. An empty list gives the
  // plain path.
  const skip = skippedIds.join(",")
  return serverQuery({
    key: ["fate", skip],
    path: skip ? `/api/fate?skip=${encodeURIComponent(skip)}` : "/api/fate",
    schema: v.object({ peer: v.nullish(FatePeerSchema, null) }),
    staleTime: 300_000,
    keptOnDevice: true,
  })
}
