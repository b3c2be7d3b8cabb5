import { draftOpener } from "../../assistant/drafts"
import { matchPeople } from "../../assistant/matchPeople"
import { readWish } from "../../assistant/wish"
import { openRouter, refusal } from "../../http/context"
import type { Member } from "../../members/member"
import { isBlockedBetween } from "../safety/blocks"
import { recordVisit } from "../visits/visits"
import { type ProfileRecord, profileRecord } from "./profileRecord"

/** What a visitor sees in place of any card: invitations and posters carry their sender's id to strangers. */
const SAMPLE: ProfileRecord = {
  id: "sample",
  isFallback: true,
  name: "新船员",
  school: "—",
  grade: "2024 · 硕士",
  city: "北京",
  role: "研究生",
  bio: "白天泡实验室，晚上沿着河跑步。想找个人，一起把一个小点子做出来。",
  tags: ["跑步", "独立开发", "纪录片"],
  portraitPct: 42,
}

/** What two cards have in common. */
const commonGround = (viewer: Member, member: Member): string[] => [
  ...(viewer.hometown && viewer.hometown === member.hometown ? [`都来自${member.hometown}`] : []),
  ...(viewer.city && viewer.city === member.city ? [`都在${member.city}`] : []),
  ...member.tags.filter((tag) => viewer.tags.includes(tag)).map((tag) => `都关注「${tag}」`),
]

export const profileEndpoints = openRouter()

/** `me` is the member. `q` is the question that led to somebody: `recommendReason` says how they fit it. */
profileEndpoints.get("/api/profile/:id", (c) => {
  const { member: viewer, community } = c.var
  const id = c.req.param("id")
  if (!viewer) {
    // A token that has ended must end its session, not pass for a visitor.
    if (c.req.header("Authorization")) throw refusal(401, "请先登录")
    return c.json({ ...SAMPLE, tone: id === "me" ? "self" : "member" } satisfies ProfileRecord)
  }

  const member = id === "me" ? viewer : community.members.get(id)
  if (!member || isBlockedBetween(community, viewer.id, id)) throw refusal(404, "没有找到这位同学")
  const record = profileRecord(c.var, member, viewer)
  if (member === viewer) return c.json(record)

  recordVisit(community, { visitorId: viewer.id, hostId: member.id })
  const { text, topics } = readWish(c.req.query("q") ?? "", viewer, community.members.values())
  const [match] = matchPeople(viewer, [member], { text, topics }, community.clock.now())
  return c.json({
    ...record,
    shared: { memories: commonGround(viewer, member) },
    recommendReason: match?.reasons[0]?.text.zh,
    opener: draftOpener(viewer, member, "zh"),
  } satisfies ProfileRecord)
})
