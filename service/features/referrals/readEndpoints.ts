/*
 * Answers one GET route in five shapes, chosen by the query: a single post, one company, the wall,
 * the member's own posts or a tally of companies. Visibility is decided in the posts module, and
 * the code here shapes what that lets through. Requests by others leave only as numbers, never as
 * records.
 */
import type {
  Referral,
  ReferralCompanyDetail,
  ReferralCompanyTally,
} from "@/features/referrals/record/referral"
import { type MemberContext, memberRouter } from "../../http/context"
import { isoTime } from "../../time"
import { visibleTo } from "../safety/blocks"
import { companyKey, isInDirectory, listedName } from "./directory"
import { findPost, isAt, openingsFor, openRequests, type Post, postsBy } from "./posts"
import { summaryOf } from "./sheets"

function referralRecord(c: MemberContext, post: Post) {
  const { id, authorId, kind, company, note, status, sheets, ownerOnly, createdAt } = post
  // An author who is no longer among the members leaves empty strings, so the record keeps its
  // shape.
  const { name = "", grade = "", role = "", memberNo } = c.var.community.members.get(authorId) ?? {}
  const isMine = authorId === c.var.member.id
  // Only the first picture is summarised. Without one there is no summary, even if the owner has
  // asked for it.
  const [cover] = sheets
  return {
    ...{ id, userId: authorId, kind, company, note, status, ownerOnly, isMine, name, grade, role, memberNo },
    publiclyListed: isInDirectory(company),
    imageUrls: sheets.map(({ path }) => new URL(`/web/${path}`, c.req.url).href),
    at: isoTime(createdAt),
    createdAt: isoTime(createdAt),
    materialSummary: isMine && post.isSummarised && cover ? summaryOf(cover) : undefined,
  } satisfies Referral
}

/** The company with most openings first. */
function companyTallies({ var: { community, member } }: MemberContext): ReferralCompanyTally[] {
  const openings = openingsFor(community, member.id)
  const requests = openRequests(community)
  // Both lists hold directory companies only, so listedName folds their spellings into one: "
  // tideline GOODS " and "Tideline Goods" make a single row.
  return [...new Set([...openings, ...requests].map(({ company }) => listedName(company)))]
    .map((company) => ({
      company,
      offers: openings.filter(isAt(company)).length,
      seeks: requests.filter(isAt(company)).length,
    }))
    .sort((one, other) => other.offers - one.offers || other.seeks - one.seeks)
}

/** The circle is those whose card names the company, and those who offer a referral there. */
function companyDetail(c: MemberContext, company: string) {
  const { community, member } = c.var
  const openings = openingsFor(community, member.id).filter(isAt(company))
  const alumniIds = visibleTo(member, community)
    .filter((one) => one.company && companyKey(one.company) === companyKey(company))
    .map(({ id }) => id)
  // Passed-on openings don't count here, as their author isn't the one offering. The set below
  // counts a person once who both works there and offers.
  const referrerIds = openings.filter(({ kind }) => kind === "offer").map(({ authorId }) => authorId)
  return {
    offers: openings.map((post) => referralRecord(c, post)),
    seeks: openRequests(community).filter(isAt(company)).length,
    alumniCount: alumniIds.length,
    circleEligibleCount: new Set([...alumniIds, ...referrerIds]).size,
    iSeek: postsBy(community, member.id)
      .filter(isAt(company))
      .some(({ kind, status }) => kind === "seek" && status === "open"),
  } satisfies ReferralCompanyDetail
}

export const readEndpoints = memberRouter()

readEndpoints.get("/api/referrals", (c) => {
  const { community, member } = c.var
  const { id, company, wall, mine } = c.req.query()
  const record = (post: Post) => referralRecord(c, post)
  // The order decides when several parameters are given: `id` comes first, then `company`. Those
  // two count even when empty, while `wall` and `mine` need a value.
  if (id !== undefined) {
    const post = findPost(community, member.id, id)
    // A post that is unknown or hidden from this member is undefined, which JSON drops, so both
    // cases give the same empty object with status 200.
    return c.json({ referral: post && record(post) })
  }
  if (company !== undefined) return c.json(companyDetail(c, company))
  if (wall) return c.json({ wall: openingsFor(community, member.id).map(record) })
  if (mine) return c.json({ mine: postsBy(community, member.id).map(record) })
  return c.json({ companies: companyTallies(c) })
})
