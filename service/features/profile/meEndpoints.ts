import * as v from "valibot"
import type { Me } from "@/core/queries/me"
import type { PortraitPct } from "@/core/queries/portraitPct"
import { memberRouter, readBody } from "../../http/context"
import { MEMBER_KINDS, type Member, portraitPct, VOYAGES } from "../../members/member"

const text = (maxLength: number) => v.optional(v.pipe(v.string(), v.maxLength(maxLength)))

const ChangesSchema = v.object({
  name: v.optional(v.pipe(v.string(), v.trim(), v.minLength(1), v.maxLength(40))),
  nickname: text(60),
  englishName: text(60),
  school: text(40),
  grade: text(40),
  hometown: text(40),
  city: text(80),
  workCity: text(40),
  company: text(200),
  role: text(200),
  tags: v.optional(v.pipe(v.array(v.pipe(v.string(), v.maxLength(40))), v.maxLength(20))),
  kind: v.optional(v.picklist(MEMBER_KINDS)),
  voyage: v.optional(v.nullable(v.object({ k: v.picklist(VOYAGES), customText: text(80) }))),
})

const accountRecord = (member: Member): Me => ({
  id: member.id,
  name: member.name,
  nickname: member.nickname,
  englishName: member.englishName,
  email: member.email,
  school: member.school,
  grade: member.grade,
  hometown: member.hometown,
  city: member.city,
  workCity: member.workCity,
  company: member.company,
  role: member.role,
  tags: member.tags,
  bio: member.bio,
  avatarUrl: member.avatarUrl,
  voyage: member.voyage,
  portraitDims: Object.keys(member.portraitDimKeys),
  portraitDimKeys: member.portraitDimKeys,
  glowCabinHidden: false,
  glowMatchingActive: false,
})

export const meEndpoints = memberRouter()

meEndpoints.get("/api/me", (c) => c.json(accountRecord(c.var.member)))

meEndpoints.patch("/api/me", async (c) => {
  const { member, community } = c.var
  const { voyage, ...changes } = await readBody(c, ChangesSchema)
  const before = portraitPct(member)
  Object.assign(member, changes)
  if (voyage !== undefined) member.voyage = voyage && { ...voyage, ts: community.clock.now() }
  const pct = portraitPct(member)
  return c.json({ portraitPct: pct, delta: pct - before })
})

meEndpoints.get("/api/portrait-pct", (c) =>
  c.json({ pct: portraitPct(c.var.member), kind: c.var.member.kind } satisfies PortraitPct),
)
