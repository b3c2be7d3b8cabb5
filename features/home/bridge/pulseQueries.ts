/*
 * Describes the two requests behind the pulse line, each with the schema its answer has to meet.
 */
import * as v from "valibot"
import { looseNumber, statedNumber } from "@/core/queries/recordFields"
import { serverQuery } from "@/core/queries/serverQuery"

const CountsSchema = v.object({
  stats: v.object({ onboard: statedNumber, polishedToday: looseNumber, todayNew: looseNumber }),
})

/**
 * "always" asks anew on every mount, even while the cached counts still pass as fresh. It stands
 * after the spread, so it wins over a value from serverQuery.
 */
export const circleCountsQuery = () => ({
  ...serverQuery({
    key: ["circle-counts"],
    path: "/api/landing",
    schema: CountsSchema,
    retry: false,
    keptOnDevice: true,
  }),
  refetchOnMount: "always" as const,
})

/**
 * Unlike the circle counts, this one states a stale time of a minute instead of a refetch on every
 * mount.
 */
export const onlineCountQuery = () =>
  serverQuery({
    key: ["online-count"],
    path: "/api/online",
    schema: v.object({ count: looseNumber }),
    staleTime: 60_000,
    keptOnDevice: true,
  })
