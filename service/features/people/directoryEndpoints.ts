import * as v from "valibot"
import type { MemberCard } from "@/core/queries/members"
import { rankPeople } from "../../assistant/matchPeople"
import { ANYBODY, readWish, type Wish } from "../../assistant/wish"
import { memberRouter, readBody } from "../../http/context"
import { type Member, portraitPct } from "../../members/member"
import { memberCard } from "../../members/memberCard"
import { visibleTo } from "../safety/blocks"
import { findableBy, gradeSought, wordsSought } from "./findable"

const SUGGESTED = 10

const MatchSchema = v.object({ query: v.optional(v.pipe(v.string(), v.trim()), "") })

const cardOf = (member: Member) => {
  const { name, nickname, englishName, school, city, company, role, tags } = member
  const texts = [name, nickname, englishName, school, gradeSought(member), city, company, role, ...tags]
  return texts.join(" ").toLowerCase()
}

export const directoryEndpoints = memberRouter()

/** The other members, but for those without a name. Invitations and letters are addressed by it, to newcomers too. */
directoryEndpoints.get("/api/members", (c) => {
  const text = (c.req.query("q") ?? "").trim().toLowerCase()
  const isExact = c.req.query("exact") === "1"
  const found = visibleTo(c.var.member, c.var.community).filter((member) => {
    if (!member.name || member.id === c.var.member.id) return false
    if (isExact) return member.name.toLowerCase() === text
    return wordsSought(text).every((word) => cardOf(member).includes(word))
  })
  const items = found.map((member) => ({
    ...memberCard(member),
    bio: member.bio,
    rankScore: portraitPct(member),
  }))
  return c.json({ items: items satisfies MemberCard[] })
})

/** The others by their fit to the `query`; where that points to nobody, as without one, those closest to the member. */
directoryEndpoints.post("/api/match", async (c) => {
  const { member, community } = c.var
  const { query } = await readBody(c, MatchSchema)
  const others = findableBy(member, community)
  const rank = (wish: Wish) => rankPeople(member, others, wish, community.clock.now())
  const fitting = rank(readWish(query, member, others))
  const matches = fitting.length ? fitting : rank(ANYBODY)
  return c.json(matches.slice(0, SUGGESTED).map((match) => memberCard(match.member)))
})
