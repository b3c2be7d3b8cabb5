/*
 * Lists a member's matches and lets them reveal themselves in one or pass on it. Both actions look
 * the match up among the member's own before touching its revealedIds or passedIds. A status is
 * worked out from the reveals and the clock at each request, not stored.
 */
import { type MemberContext, memberRouter, refusal, requestedLimit } from "../../http/context"
import { matchesOf, matchStatusOf, matchView, revealInMatch, type StoredMatch } from "./matches"

function requireMatch(c: MemberContext): StoredMatch {
  const match = matchesOf(c.var.community, c.var.member.id).find(({ id }) => id === c.req.param("id"))
  if (!match) throw refusal(404, "这条匹配已经不在了")
  return match
}

export const matchEndpoints = memberRouter()

matchEndpoints.get("/api/channel/matches", (c) => {
  const { community, member } = c.var
  const shown = matchesOf(community, member.id).slice(0, requestedLimit(c))
  return c.json({ items: shown.map((match) => matchView(community, match, member.id)) })
})

// A mutual match never counts as expired, so revealing again after 14 days is still accepted and
// changes nothing.
matchEndpoints.post("/api/match/:id/reveal", (c) => {
  const { community, member } = c.var
  const match = requireMatch(c)
  if (matchStatusOf(community, match) === "expired") throw refusal(409, "这条匹配已过期")
  revealInMatch(community, match, member.id)
  return c.json({ ok: true, status: matchStatusOf(community, match) })
})

matchEndpoints.post("/api/match/:id/pass", (c) => {
  const match = requireMatch(c)
  if (match.revealedIds.has(c.var.member.id)) throw refusal(409, "你已经亮了身份，不能再跳过")
  match.passedIds.add(c.var.member.id)
  return c.json({ ok: true })
})
