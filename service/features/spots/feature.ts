/*
 * Lets members keep the campus spots they use and their reviews, and shows both to visitors as
 * lists by place. The member router reads and writes a member's own records, while the open one
 * reads the lists for one school and kind. Input is checked against schemas that share the same
 * place fields before it reaches the records. The feature also finds the author of a tip or
 * review, and exports or erases a member's records.
 */
import type { Context } from "hono"
import * as v from "valibot"
import { SCHOOL_CODES } from "@/core/campuses"
import { SPOT_KINDS, TIP_LIMIT, TIP_VISIBILITIES } from "@/core/spots"
import {
  byDimension,
  COMMENT_LIMIT,
  RATINGS,
  REVIEW_VISIBILITIES,
} from "@/features/places/canteens/review/reviewRules"
import { type Community, deleteWhere } from "../../community"
import type { Feature } from "../../feature"
import { memberRouter, openRouter, readBody, refusal } from "../../http/context"
import { requiredText, trimmedText } from "../../http/textFields"
import { standInFor } from "../safety/standIns"
import { popularSpots, publicReviews, publicSpots, reviewSummaries } from "./publicLists"
import { keepReview, keepUsualSpot, recordsOf, spotReviews, usualSpots } from "./records"
import { canteenRegulars } from "./scenes"

const ScopeSchema = v.object({ school: v.picklist(SCHOOL_CODES), kind: v.picklist(SPOT_KINDS) })
const PLACE = { ...ScopeSchema.entries, name: requiredText(80) }

const SpotSchema = v.object({
  ...PLACE,
  tip: v.optional(trimmedText(TIP_LIMIT)),
  tipVisibility: v.picklist(TIP_VISIBILITIES),
})

/**
 * The ratings are fields beside the comment, one for each dimension that byDimension knows, each
 * held to RATINGS.
 */
const ReviewSchema = v.object({
  ...PLACE,
  ...byDimension(() => v.picklist(RATINGS)),
  comment: trimmedText(COMMENT_LIMIT),
  visibility: v.picklist(REVIEW_VISIBILITIES),
})

/**
 * safeParse reports a failure instead of throwing, so a missing or unknown school or kind gets
 * this 400 with its own message.
 */
function readScope(c: Context) {
  const scope = v.safeParse(ScopeSchema, c.req.query())
  if (!scope.success) throw refusal(400, "请选择学校和地点类型")
  return scope.output
}

const lists = openRouter()

lists.get("/api/spots/popular", (c) =>
  c.json({ ok: true, spots: popularSpots(c.var.community, c.var.member, readScope(c)) }),
)

lists.get("/api/spots/reviews", (c) =>
  c.json({ ok: true, reviews: reviewSummaries(c.var.community, c.var.member, readScope(c)) }),
)

const own = memberRouter()

// recordsOf returns a new array with the oldest first, so reverse puts the newest on top and
// leaves the stored order alone.
own.get("/api/me/spots", (c) =>
  c.json({ spots: recordsOf(usualSpots(c.var.community), c.var.member.id).reverse() }),
)

own.post("/api/me/spots", async (c) => {
  const id = keepUsualSpot(c.var.community, c.var.member.id, await readBody(c, SpotSchema))
  return c.json({ ok: true, id })
})

// Id and owner both have to match, so another member's spot gets the same 404 as an id that
// doesn't exist.
own.delete("/api/me/spots", (c) => {
  const { community, member } = c.var
  const removed = deleteWhere(
    usualSpots(community),
    ({ id, memberId }) => id === c.req.query("id") && memberId === member.id,
  )
  if (!removed) throw refusal(404, "没有找到这个地点")
  return c.json({ ok: true })
})

own.get("/api/me/spot-reviews", (c) =>
  c.json({ reviews: recordsOf(spotReviews(c.var.community), c.var.member.id) }),
)

own.post("/api/me/spot-reviews", async (c) => {
  keepReview(c.var.community, c.var.member.id, await readBody(c, ReviewSchema))
  return c.json({ ok: true })
})

const authorOf = (community: Community, entry: { memberId: string; name: string } | undefined) =>
  entry && standInFor(community, entry.memberId, "spots", `校园地点 · ${entry.name}`)

export const spots: Feature = {
  endpoints: [own],
  visitorEndpoints: [lists],
  scenes: { canteens: { steps: [canteenRegulars] } },
  defaultSteps: [canteenRegulars],
  authors: {
    // Searches what this viewer is shown. A private tip is undefined there and a blocked member's
    // spot is absent, so neither leads to an author.
    spot_tip: (community, tipId, viewer) =>
      authorOf(
        community,
        publicSpots(community, viewer).find(({ id, tip }) => id === tipId && tip),
      ),
    // Goes by the viewer's list too, so a review that isn't public has no author to find.
    spot_review: (community, reviewId, viewer) =>
      authorOf(
        community,
        publicReviews(community, viewer).find(({ id }) => id === reviewId),
      ),
  },
  exportMember: (community, { id }) => ({
    spots: recordsOf(usualSpots(community), id),
    spotReviews: recordsOf(spotReviews(community), id),
  }),
  forgetMember: (community, { id }) =>
    deleteWhere(usualSpots(community), ({ memberId }) => memberId === id) +
    deleteWhere(spotReviews(community), ({ memberId }) => memberId === id),
}
