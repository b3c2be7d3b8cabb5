import * as v from "valibot"
import type { BlockedMember } from "@/core/queries/blocklist"
import { deleteWhere } from "../../community"
import type { Feature } from "../../feature"
import { type MemberContext, memberRouter, readBody, refusal } from "../../http/context"
import { memberCard } from "../../members/memberCard"
import { newestFirst } from "../../records"
import { DAY_MS, isoTime } from "../../time"
import { blockKey, blocks } from "./blocks"
import { isInShadow, shadowEnds } from "./shadow"
import { standIns } from "./standIns"

const TargetSchema = v.object({ targetType: v.string(), targetId: v.string() })
const ReportSchema = v.object({ ...TargetSchema.entries, reason: v.string() })
const BlockSchema = v.union([
  v.object({ action: v.picklist(["block", "unblock"]), targetUserId: v.string() }),
  v.object({ action: v.literal("block"), ...TargetSchema.entries }),
])
/**
 * `days` is needed even with `enable: false`, though it is then used for nothing.
 */
const ShadowSchema = v.object({
  enable: v.boolean(),
  days: v.pipe(v.number(), v.integer(), v.minValue(1), v.maxValue(365)),
})

const ANONYMOUS = { name: "匿名船员", initials: "匿", school: "", company: "" }

/** The author of somebody else's content that the member can see; anything else is refused with 404. */
function requireOtherAuthor(c: MemberContext, { targetType, targetId }: v.InferOutput<typeof TargetSchema>) {
  const { community, member, features } = c.var
  const isStandIn = ["user", "profile"].includes(targetType) && standIns(community).has(targetId)
  const knownAs = isStandIn
    ? targetId
    : features
        .flatMap(({ authors = {} }) => Object.entries(authors))
        .filter(([type]) => type === targetType)
        .map(([, findAuthor]) => findAuthor(community, targetId, member))
        .find(Boolean)
  const standIn = standIns(community).get(knownAs ?? "")
  const authorId = standIn?.memberId ?? knownAs
  if (!authorId || authorId === member.id) throw refusal(404, "没有找到这条内容")
  return { authorId, standIn }
}

const router = memberRouter()

/**
 * `targetType` is what is reported, and `targetId` its id: a message's for `dm_message`, a member's for `profile`. Nobody
 * reviews reports here.
 */
router.post("/api/report", async (c) => {
  requireOtherAuthor(c, await readBody(c, ReportSchema))
  return c.json({ ok: true })
})

/** A member is named by `targetUserId`, and the author of something as in a report. */
router.post("/api/block", async (c) => {
  const { community, member } = c.var
  const { action, ...given } = await readBody(c, BlockSchema)
  const target = "targetUserId" in given ? { targetType: "user", targetId: given.targetUserId } : given
  const { authorId: blockedUserId, standIn } = requireOtherAuthor(c, target)
  const key = blockKey(member.id, blockedUserId, standIn?.place)
  if (action === "unblock") blocks(community).delete(key)
  else if (!blocks(community).has(key)) {
    blocks(community).set(key, {
      byUserId: member.id,
      blockedUserId,
      standIn,
      createdAt: community.clock.now(),
    })
  }
  return c.json({ ok: true })
})

/** The latest block first. */
router.get("/api/block", (c) => {
  const { community, member } = c.var
  const items = [...blocks(community).values()]
    .filter(({ byUserId }) => byUserId === member.id)
    .sort(newestFirst)
    .flatMap(({ blockedUserId, standIn, createdAt }): BlockedMember[] => {
      const blocked = community.members.get(blockedUserId)
      if (!blocked) return []
      const { id, name, initials, school, company, role } = standIn
        ? { ...ANONYMOUS, id: standIn.id, role: standIn.label }
        : memberCard(blocked)
      return [{ id, name, initials, school, company, role, blockedAt: isoTime(createdAt) }]
    })
  return c.json({ items })
})

router.post("/api/me/shadow", async (c) => {
  const { community, member } = c.var
  const { enable, days } = await readBody(c, ShadowSchema)
  // Counted from now: whoever enables 3 days with 2 still left has 3, not 5.
  const endsAt = community.clock.now() + days * DAY_MS
  if (enable) shadowEnds(community).set(member.id, endsAt)
  else shadowEnds(community).delete(member.id)
  const message = enable ? `已进入影子 · ${days} 天后自动浮上来` : "已退出影子 · 圈子又看得到你了"
  return c.json({ ok: true, message, shadowUntil: enable ? isoTime(endsAt) : null })
})

export const safety: Feature = {
  endpoints: [router],
  profileFields: (community, member, viewer) =>
    member === viewer ? { shadow: isInShadow(community, member.id) } : {},
  // Without the ids: the blocked member may have been anonymous.
  exportMember: (community, { id }) => ({
    blocks: [...blocks(community).values()]
      .filter(({ byUserId }) => byUserId === id)
      .map(({ createdAt }) => ({ createdAt })),
    shadowUntil: shadowEnds(community).get(id) ?? null,
  }),
  // Takes blocks from both sides, those made by the member and those made against them, and adds
  // up how many entries went.
  forgetMember: (community, { id }) =>
    Number(shadowEnds(community).delete(id)) +
    deleteWhere(standIns(community), ({ memberId }) => memberId === id) +
    deleteWhere(blocks(community), ({ byUserId, blockedUserId }) => [byUserId, blockedUserId].includes(id)),
}
