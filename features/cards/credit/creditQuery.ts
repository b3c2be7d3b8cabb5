import * as v from "valibot"
import { optionalText, readableList } from "@/core/queries/readableList"
import { serverQuery } from "@/core/queries/serverQuery"

export const MOST_STARS = 5

const wholeStars = (stars: number) => Math.min(MOST_STARS, Math.max(0, Math.round(stars)))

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
    staleTime: 3_600_000,
    retry: false,
  })
