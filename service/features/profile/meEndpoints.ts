import * as v from "valibot"
import {
  BIO_LIMITS,
  CARD_TEXT_LIMITS,
  isConfirmedSchool,
  TAG_LIMITS,
  VOYAGE_TEXT_LIMIT,
} from "@/core/cardFields"
import type { Bio } from "@/core/queries/bio"
import type { Me } from "@/core/queries/me"
import type { PortraitPct } from "@/core/queries/portraitPct"
import { type MemberContext, memberRouter, readBody, refusal } from "../../http/context"
import { requiredText, trimmedText } from "../../http/textFields"
import { allTagsOf, MEMBER_KINDS, type Member, portraitPct, VOYAGES } from "../../members/member"
import { meetOverTag } from "../pods/meetOverTag"
import { cardChangedAt } from "./cardChanges"

const text = (maxLength: number) => v.optional(v.pipe(v.string(), v.maxLength(maxLength)))

const tagList = v.pipe(
  v.array(v.pipe(v.string(), v.maxLength(TAG_LIMITS.length))),
  v.maxLength(TAG_LIMITS.entries),
)

const ChangesSchema = v.object({
  name: v.optional(requiredText(CARD_TEXT_LIMITS.name)),
  nickname: text(CARD_TEXT_LIMITS.nickname),
  englishName: text(CARD_TEXT_LIMITS.englishName),
  school: text(CARD_TEXT_LIMITS.school),
  grade: text(CARD_TEXT_LIMITS.grade),
  hometown: text(CARD_TEXT_LIMITS.hometown),
  city: text(CARD_TEXT_LIMITS.city),
  workCity: text(CARD_TEXT_LIMITS.workCity),
  company: text(CARD_TEXT_LIMITS.company),
  role: text(CARD_TEXT_LIMITS.role),
  tags: v.optional(tagList),
  /** Those that the app got for the member alone: another device may have taken one off the card since. */
  probeTags: v.optional(tagList, []),
  kind: v.optional(v.picklist(MEMBER_KINDS)),
  voyage: v.optional(v.nullable(v.object({ k: v.picklist(VOYAGES), customText: text(VOYAGE_TEXT_LIMIT) }))),
  glowCabinHidden: v.optional(v.boolean()),
})

const BioChangeSchema = v.object({ bio: trimmedText(BIO_LIMITS.most) })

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
  tags: allTagsOf(member),
  probeTags: member.answerTags ?? [],
  bio: member.bio,
  avatarUrl: member.avatarUrl,
  voyage: member.voyage,
  portraitDims: Object.keys(member.portraitDimKeys),
  portraitDimKeys: member.portraitDimKeys,
  glowCabinHidden: member.glowCabinHidden ?? false,
  glowMatchingActive: member.glowMatchingActive ?? false,
})

/** Answers how complete the profile is now, and what the change has added to that. */
function changeCard({ member, community }: MemberContext["var"], changes: Partial<Member>) {
  if (Object.keys(changes).length > 0) cardChangedAt(community).set(member.id, community.clock.now())
  const before = portraitPct(member)
  const pct = portraitPct(Object.assign(member, changes))
  return { portraitPct: pct, delta: pct - before }
}

export const meEndpoints = memberRouter()

meEndpoints.get("/api/me", (c) => c.json(accountRecord(c.var.member)))

/** A field that is left out stays as it is. `delta` is how many percent the portrait has grown by. */
meEndpoints.patch("/api/me", async (c) => {
  const { member, community } = c.var
  const { voyage, tags, probeTags, ...changes } = await readBody(c, ChangesSchema)
  // Not a refusal: the rest of the card is saved all the same.
  if (isConfirmedSchool(member.school)) delete changes.school
  if (voyage !== undefined) member.voyage = voyage && { ...voyage, ts: community.clock.now() }
  // The app sends the whole list back, also with the tags that it got for the member alone.
  const forMemberAlone = [...(member.answerTags ?? []), ...probeTags]
  const answerTags =
    tags && [...new Set(tags)].filter((tag) => forMemberAlone.includes(tag) && !member.tags.includes(tag))
  const written = tags?.filter((tag) => !answerTags?.includes(tag))
  const newTags = written?.filter((tag) => !member.tags.includes(tag)) ?? []
  const answer = changeCard(c.var, { ...changes, ...(written && { tags: written, answerTags }) })
  for (const tag of newTags) meetOverTag(community, member, tag)
  return c.json(answer)
})

meEndpoints.get("/api/bio", (c) => c.json({ bio: c.var.member.bio } satisfies Bio))

/** An empty one, or 10 to 600 characters. */
meEndpoints.post("/api/bio", async (c) => {
  const { bio } = await readBody(c, BioChangeSchema)
  if (bio && bio.length < BIO_LIMITS.least) throw refusal(400, `自我介绍至少要 ${BIO_LIMITS.least} 个字`)
  return c.json(changeCard(c.var, { bio }))
})

meEndpoints.get("/api/portrait-pct", (c) =>
  c.json({ pct: portraitPct(c.var.member), kind: c.var.member.kind } satisfies PortraitPct),
)
