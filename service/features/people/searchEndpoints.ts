/*
 * Answers the people search: the findable members are narrowed by school and grade, scored by the
 * words, sorted, and turned into cards with their standing and invitations. The score depends on
 * the order in which matchScore lists the fields, and without words it plays no part.
 */
import type { SearchResult } from "@/core/queries/peopleSearch"
import { memberRouter } from "../../http/context"
import { type Member, portraitPct } from "../../members/member"
import { memberCard } from "../../members/memberCard"
import { isoTime } from "../../time"
import { inviteCountOf } from "../inviteCodes/inviters"
import { helpGivenBy, titles } from "../standing/standing"
import { findableBy, gradeSought, wordsSought } from "./findable"

const FULL_PROFILE_PCT = 50

/** How well a member fits the words, by the fields that hold them; 0 when one is nowhere. */
function matchScore(member: Member, words: string[]): number {
  const { name, tags, role, company, school, city } = member
  // From the most telling place to the least. Texts are joined by spaces, which no word contains,
  // so a word cannot match across two of them.
  const places = [[name], tags, [role, company], [school, gradeSought(member), city]].map((texts) =>
    texts.join(" ").toLowerCase(),
  )
  // Takes the first place that holds each word; different words may be found in different places.
  const found = words.map((word) => places.findIndex((place) => place.includes(word)))
  if (found.includes(-1)) return 0
  // One word in the name (0) and one in the school (3) give 98 - 24 / 2 = 86. The lowest score of
  // a match is 74, so 0 can stand for no match. An empty word list would divide by zero, which is
  // why the caller skips it.
  return Math.round(98 - (8 * found.reduce((sum, place) => sum + place, 0)) / words.length)
}

export const searchEndpoints = memberRouter()

/** The best match first; without a text, the newest members. */
searchEndpoints.get("/api/search", (c) => {
  const { q = "", school, grade = "" } = c.req.query()
  const { community } = c.var
  const words = wordsSought(q)
  // The school has to be equal, while the grade only has to begin with the given text, and an
  // empty grade lets everybody through.
  const found = findableBy(c.var.member, community)
    .filter((member) => (!school || member.school === school) && member.grade.startsWith(grade))
    .map((member) => ({ member, score: words.length ? matchScore(member, words) : 0 }))
    .filter(({ score }) => !words.length || score > 0)
    .sort((one, other) => other.score - one.score || other.member.joinedAt - one.member.joinedAt)
  const results = found.map(({ member, score }) => ({
    ...memberCard(member),
    tier: portraitPct(member) < FULL_PROFILE_PCT ? ("B" as const) : ("A" as const),
    matchScore: score,
    memberNo: member.memberNo,
    joinedAt: isoTime(member.joinedAt),
    inviteCount: inviteCountOf(community, member.id),
    helped: helpGivenBy(community, member.id).total,
    title: titles(community).get(member.id) ?? null,
    portraitPct: portraitPct(member),
    completedAssessments: Object.keys(member.portraitDimKeys).length,
  }))
  return c.json({ results: results satisfies SearchResult[] })
})
