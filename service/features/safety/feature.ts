import * as v from "valibot"
import { deleteWhere } from "../../community"
import type { Feature } from "../../feature"
import { type MemberContext, memberRouter, readBody, refusal } from "../../http/context"
import { blockKey, blocks } from "./blocks"

const TargetSchema = v.object({ targetType: v.string(), targetId: v.string() })
const ReportSchema = v.object({ ...TargetSchema.entries, reason: v.string() })
const BlockSchema = v.union([
  v.object({ action: v.picklist(["block", "unblock"]), targetUserId: v.string() }),
  v.object({ action: v.literal("block"), ...TargetSchema.entries }),
])

/** The author of somebody else's content that the member can see; anything else is refused with 404. */
function requireOtherAuthor(c: MemberContext, { targetType, targetId }: v.InferOutput<typeof TargetSchema>) {
  const { community, member, features } = c.var
  const authorId = features
    .flatMap(({ authors = {} }) => Object.entries(authors))
    .filter(([type]) => type === targetType)
    .map(([, findAuthor]) => findAuthor(community, targetId, member))
    .find(Boolean)
  if (!authorId || authorId === member.id) throw refusal(404, "没有找到这条内容")
  return authorId
}

const router = memberRouter()

/** Nobody reviews reports here. */
router.post("/api/report", async (c) => {
  requireOtherAuthor(c, await readBody(c, ReportSchema))
  return c.json({ ok: true })
})

router.post("/api/block", async (c) => {
  const { community, member } = c.var
  const { action, ...given } = await readBody(c, BlockSchema)
  const target = "targetUserId" in given ? { targetType: "user", targetId: given.targetUserId } : given
  const blockedUserId = requireOtherAuthor(c, target)
  const key = blockKey(member.id, blockedUserId)
  if (action === "unblock") blocks(community).delete(key)
  else blocks(community).set(key, { byUserId: member.id, blockedUserId, createdAt: community.clock.now() })
  return c.json({ ok: true })
})

export const safety: Feature = {
  endpoints: [router],
  // Without the ids: the blocked member may have been anonymous.
  exportMember: (community, { id }) => ({
    blocks: [...blocks(community).values()]
      .filter(({ byUserId }) => byUserId === id)
      .map(({ createdAt }) => ({ createdAt })),
  }),
  forgetMember: (community, { id }) =>
    deleteWhere(blocks(community), ({ byUserId, blockedUserId }) => [byUserId, blockedUserId].includes(id)),
}
