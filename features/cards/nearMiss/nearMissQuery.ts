import * as v from "valibot"
import { looseText, peerName, readableList } from "@/core/queries/recordFields"
import { serverQuery } from "@/core/queries/serverQuery"
import { SIGNED_OUT_OWNER } from "@/core/stores/owner"

const NearMissSchema = v.object({
  userId: v.string(),
  name: peerName,
  school: looseText,
  /** The cell, about 5 km square, in which both were seen. */
  geohash5: looseText,
  whenISO: looseText,
})

export type NearMiss = v.InferOutput<typeof NearMissSchema>

export const nearMissQuery = (memberId: string | undefined) =>
  serverQuery({
    key: ["nearmiss", memberId ?? SIGNED_OUT_OWNER],
    path: "/api/nearmiss",
    schema: v.object({ items: readableList(NearMissSchema) }),
    staleTime: 60_000,
    keptOnDevice: true,
  })
