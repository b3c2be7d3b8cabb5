/*
 * Describes the canteen data read from the server and how to query it: popular spots with their
 * tips, summaries of all reviews, and the member's own reviews. Each query pairs a path with a
 * schema, and the exported types are inferred from those schemas. Fallbacks let a record survive
 * when its less important fields are malformed.
 */
import * as v from "valibot"
import { SCHOOL_CODES, type SchoolCode } from "@/core/campuses"
import { looseNumber, looseText, numberOrNull, orUndefined, readableList } from "@/core/queries/recordFields"
import { serverQuery } from "@/core/queries/serverQuery"
import { SPOT_KINDS } from "@/core/spots"
import { byDimension, RATINGS, REVIEW_VISIBILITIES } from "./review/reviewRules"

/**
 * Has no fallbacks: a record with an unknown school or kind, or without a name, can't be tied to a
 * canteen and fails its schema.
 */
const PLACE = { school: v.picklist(SCHOOL_CODES), kind: v.picklist(SPOT_KINDS), name: v.string() }

/** A tip or a review's comment. Its author stays unnamed. */
const RemarkSchema = v.object({
  id: v.string(),
  text: v.string(),
  /** Missing for a visitor, who can't report. */
  viewerIsAuthor: orUndefined(v.boolean()),
})
/**
 * A value that isn't a usable list becomes an empty one, so bad remarks don't cost the spot its
 * other figures.
 */
const RemarksSchema = v.fallback(readableList(RemarkSchema), [])

const PopularSpotSchema = v.object({ ...PLACE, count: looseNumber, tips: RemarksSchema })

/**
 * If ratings can't be read as an object, each dimension becomes null, so the keys are there in
 * either case.
 */
const SummarySchema = v.object({
  ...PLACE,
  reviewCount: looseNumber,
  ratings: v.fallback(
    v.object(byDimension(() => numberOrNull)),
    byDimension(() => null),
  ),
  comments: RemarksSchema,
})

/**
 * A rating outside 0 to 5, such as 7, is read as 0 too.
 */
const MyReviewSchema = v.object({
  ...PLACE,
  /** 0 stands for a rating that is missing. */
  ...byDimension(() => v.fallback(v.picklist([0, ...RATINGS]), 0)),
  comment: looseText,
  visibility: v.fallback(v.picklist(REVIEW_VISIBILITIES), "anon"),
})

export type SpotRemark = v.InferOutput<typeof RemarkSchema>
export type PopularSpot = v.InferOutput<typeof PopularSpotSchema>
export type SpotReviewSummary = v.InferOutput<typeof SummarySchema>
export type MySpotReview = v.InferOutput<typeof MyReviewSchema>

export const ALL_POPULAR_SPOTS = { queryKey: ["spots-popular"] }
/**
 * The beginning of each school's key in spotReviewsQuery. Refreshing by it reaches all schools,
 * but not the member's own reviews, which have a separate key.
 */
export const ALL_SPOT_REVIEWS = { queryKey: ["spot-reviews"] }
/**
 * Serves both for reading the member's reviews and for posting one.
 */
export const MY_REVIEWS_PATH = "/api/me/spot-reviews"

export const popularSpotsQuery = (school: SchoolCode) =>
  serverQuery({
    key: [...ALL_POPULAR_SPOTS.queryKey, school, "food"],
    path: `/api/spots/popular?school=${school}&kind=food`,
    schema: v.object({ spots: readableList(PopularSpotSchema) }),
    staleTime: 300_000,
    retry: 1,
    keptOnDevice: true,
  })

export const spotReviewsQuery = (school: SchoolCode) =>
  serverQuery({
    key: [...ALL_SPOT_REVIEWS.queryKey, school, "food"],
    path: `/api/spots/reviews?school=${school}&kind=food`,
    schema: v.object({ reviews: readableList(SummarySchema) }),
    staleTime: 120_000,
    retry: 1,
    keptOnDevice: true,
  })

/**
 * Takes no school: one list holds the member's reviews, and readers find a canteen's own by its
 * spot key.
 */
export const mySpotReviewsQuery = () =>
  serverQuery({
    key: ["me-spot-reviews"],
    path: MY_REVIEWS_PATH,
    schema: v.object({ reviews: readableList(MyReviewSchema) }),
    staleTime: 60_000,
    keptOnDevice: true,
  })
