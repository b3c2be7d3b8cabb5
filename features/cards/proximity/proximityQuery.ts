import * as v from "valibot"
import { looseNumber, looseText } from "@/core/queries/recordFields"
import { serverQuery } from "@/core/queries/serverQuery"

const ProximitySchema = v.object({
  /** Whether the service holds a current place of the member's. The place itself stays out of the cache. */
  here: v.pipe(v.optional(v.unknown(), null), v.transform(Boolean)),
  nearby: looseNumber,
  windowMin: v.fallback(v.number(), 30),
  hint: looseText,
})

export type ProximitySnapshot = v.InferOutput<typeof ProximitySchema>

export const proximityQuery = () =>
  serverQuery({
    key: ["proximity"],
    path: "/api/proximity",
    schema: ProximitySchema,
    staleTime: 60_000,
    keptOnDevice: true,
  })
