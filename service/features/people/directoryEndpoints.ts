import * as v from "valibot"
import type { MemberCard } from "@/core/queries/members"
import { rankByWish } from "../../assistant/matchPeople"
import { ANYBODY, readWish, type Wish } from "../../assistant/wish"
import { memberRouter, readBody } from "../../http/context"
import { type Member, portraitPct } from "../../members/member"
import { memberCard } from "../../members/memberCard"
import { visibleTo } from "../safety/blocks"
import { findableBy, gradeSought, wordsSought } from "./findable"

const SUGGESTED = 10
/** An idea for a single reader is shown to nobody else, and the home's form says public. */
const LEAST_FOR_WORDS = 3

const MatchSchema = v.object({ query: v.optional(v.pipe(v.string(), v.trim()), "") })

const cardOf = (member: Member) => {
  const { name, nickname, englishName, school, city, company, role, tags } = member
  const texts = [name, nickname, englishName, school, gradeSought(member), city, company, role, ...tags]
  return texts.join(" ").toLowerCase()
}

export const directoryEndpoints = memberRouter()

/**
 * The other members, but for those without a name. Invitations and letters are addressed by it, to newcomers too. `q` is
 * sought in all that their cards say; with `exact=1` it is the whole name. Without `q` the list has to be whole, since the app
 * searches it by itself.
 */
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

/**
 * The others by their fit to the `query`, made up to three by those closest to the member; these alone where it points to
 * nobody, as without one.
 */
directoryEndpoints.post("/api/match", async (c) => {
  const { member, community } = c.var
  const { query } = await readBody(c, MatchSchema)
  const others = findableBy(member, community)
  const rank = (wish: Wish) => rankByWish(member, others, wish, community.clock.now())
  const fitting = rank(readWish(query, member, others))
  const closest = rank(ANYBODY).filter((match) => !fitting.some((one) => one.member === match.member))
  const missing = fitting.length ? Math.max(0, LEAST_FOR_WORDS - fitting.length) : SUGGESTED
  const matches = [...fitting, ...closest.slice(0, missing)]
  return c.json(matches.slice(0, SUGGESTED).map((match) => memberCard(match.member)))
})
