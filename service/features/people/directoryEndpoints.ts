import { memberRouter } from "../../http/context"
import type { Member } from "../../members/member"
import { memberCard } from "../../members/memberCard"
import { visibleTo } from "../safety/blocks"

const wordsOf = ({ name, nickname, englishName, school, grade, city, company, role, tags }: Member) =>
  [name, nickname, englishName, school, grade, city, company, role, ...tags].join(" ").toLowerCase()

export const directoryEndpoints = memberRouter()

/** The other members, but for those without a name. */
directoryEndpoints.get("/api/members", (c) => {
  const text = (c.req.query("q") ?? "").trim().toLowerCase()
  const isExact = c.req.query("exact") === "1"
  const found = visibleTo(c.var.member, c.var.community).filter((member) => {
    if (!member.name || member.id === c.var.member.id) return false
    return isExact ? member.name.toLowerCase() === text : wordsOf(member).includes(text)
  })
  return c.json({ items: found.map(memberCard) })
})
