/*
 * Reads the credit portrait from /api/credit. A rating that isn't a number counts as 0 stars
 * instead of failing the whole read.
 */
import * as v from "valibot"
import { clamp } from "@/core/numbers"
import { optionalText, readableList } from "@/core/queries/recordFields"
import { serverQuery } from "@/core/queries/serverQuery"
import { HOUR_MS } from "@/core/shanghaiTime"

export const MOST_STARS = 5

/**
 * Rounds first and then clamps, so 4.6 becomes 5, 7.2 becomes 5 and -1 becomes 0.
 */
const wholeStars = (stars: number) => clamp(Math.round(stars), 0, MOST_STARS)

const CreditPortraitSchema = v.object({
  label: optionalText,
  stars: v.fallback(v.pipe(v.number(), v.transform(wholeStars)), 0),
  items: readableList(v.object({ key: v.string(), value: v.string() })),
  tip: optionalText,
})

export type CreditPortrait = v.InferOutput<typeof CreditPortraitSchema>

export const creditQuery = () =>
  serverQuery({
    key: ["credit"],
    path: "/api/credit",
    schema: CreditPortraitSchema,
    staleTime: HOUR_MS,
    retry: false,
    keptOnDevice: true,
  })
