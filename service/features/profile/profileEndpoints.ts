import type { OwnProfile } from "@/core/queries/ownProfile"
import { draftOpener } from "../../assistant/drafts"
import { matchPeople } from "../../assistant/matchPeople"
import { readWish } from "../../assistant/wish"
import type { Community } from "../../community"
import { memberRouter, refusal } from "../../http/context"
import { type Member, portraitPct } from "../../members/member"
import { isoTime } from "../../time"
import { isBlockedBetween } from "../safety/blocks"
import { helpGivenBy, titles } from "../standing/standing"

const profileRecord = (community: Community, member: Member): OwnProfile => ({
  id: member.id,
  name: member.name,
  nickname: member.nickname,
  englishName: member.englishName,
  school: member.school || "—",
  grade: member.grade,
  city: member.city,
  role: member.role,
  company: member.company,
  bio: member.bio,
  tags: member.tags,
  probeTags: [],
  avatarUrl: member.avatarUrl,
  litDims: Object.keys(member.portraitDimKeys),
  dimKeys: member.portraitDimKeys,
  portraitPct: portraitPct(member),
  kind: member.kind,
  voyage: member.voyage ?? undefined,
  memberNo: member.memberNo,
  joinedAt: isoTime(member.joinedAt),
  helped: { ...helpGivenBy(community, member.id), coffee: 0 },
  title: titles(community).get(member.id) ?? null,
})

export const profileEndpoints = memberRouter()

profileEndpoints.get("/api/profile/:id", (c) => {
  const viewer = c.var.member
  const { members, clock } = c.var.community
  const id = c.req.param("id")
  const member = id === "me" ? viewer : members.get(id)
  if (!member || isBlockedBetween(c.var.community, viewer.id, member.id))
    throw refusal(404, "没有找到这位同学")
  if (member === viewer)
    return c.json({
      ...profileRecord(c.var.community, member),
      tone: "self",
      email: member.email,
      shadow: false,
    })

  const { text, topics } = readWish(c.req.query("q") ?? "", viewer, members.values())
  const [match] = matchPeople(viewer, [member], { text, topics }, clock.now())
  return c.json({
    ...profileRecord(c.var.community, member),
    tone: "member",
    recommendReason: match?.reasons[0]?.text.zh,
    opener: draftOpener(viewer, member, "zh"),
  })
})
