import type { SearchResult } from "@/core/queries/peopleSearch"
import { memberRouter } from "../../http/context"
import { type Member, portraitPct } from "../../members/member"
import { memberCard } from "../../members/memberCard"
import { isoTime } from "../../time"
import { probeTagsOf } from "../dailyQuestions/dailyQuestions"
import { inviteCountOf } from "../inviteCodes/inviters"
import { visibleTo } from "../safety/blocks"
import { helpGivenBy, titles } from "../standing/standing"

const FULL_PROFILE_PCT = 50

/** How well a member fits a text, by the field that holds it; 0 when it is nowhere. */
function matchScore({ name, tags, role, company, school, grade, city }: Member, text: string): number {
  const places = [[name], tags, [role, company], [school, grade, city]]
  const place = places.findIndex((words) => words.join(" ").toLowerCase().includes(text))
  return place < 0 ? 0 : 98 - 8 * place
}

export const searchEndpoints = memberRouter()

/** The best match first; without a text, the newest members. */
searchEndpoints.get("/api/search", (c) => {
  const { q = "", school, grade = "" } = c.req.query()
  const { community } = c.var
  const text = q.trim().toLowerCase()
  const found = visibleTo(c.var.member, community)
    .filter((member) => member.name && member.id !== c.var.member.id)
    .filter((member) => (!school || member.school === school) && member.grade.startsWith(grade))
    .map((member) => ({ member, score: text ? matchScore(member, text) : 0 }))
    .filter(({ score }) => !text || score > 0)
    .sort((one, other) => other.score - one.score || other.member.joinedAt - one.member.joinedAt)
  const results = found.map(({ member, score }) => ({
    ...memberCard(member),
    probeTags: probeTagsOf(community, member),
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
