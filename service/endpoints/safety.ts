/*
 * Takes reports and blocks, both of which may point at a piece of content instead of a person.
 * `authorOf` finds who wrote the piece, `requireOther` turns a missing author or the member
 * themselves into a 404, and only then does a route go on. Reports end there, while blocks are
 * kept in `community.blocks`.
 */
import * as v from "valibot"
import { blockKey } from "../blocks"
import { endpoints, readBody, refusal, type ServiceContext } from "../context"
import { conversationsOf } from "../conversations"

const PieceSchema = v.object({ targetType: v.string(), targetId: v.string() })
const ReportSchema = v.object({ ...PieceSchema.entries, reason: v.string() })
/**
 * Blocking works by user id or by piece, so the app needn't know who wrote something. Unblocking
 * works only by user id.
 */
const BlockSchema = v.union([
  v.object({ action: v.picklist(["block", "unblock"]), targetUserId: v.string() }),
  v.object({ action: v.literal("block"), ...PieceSchema.entries }),
])

/** Who wrote a piece, as far as the member can see it. */
function authorOf(c: ServiceContext, { targetType, targetId }: v.InferOutput<typeof PieceSchema>) {
  const { member, community } = c.var
  // Messages and plans are searched only in the member's own conversations, so the id of a
  // stranger's message finds nobody.
  const conversations = conversationsOf(community.conversations, member.id)
  switch (targetType) {
    case "user":
    case "profile":
      return community.members.get(targetId)?.id
    case "inbox":
    case "meetup": {
      const invitation = community.invitations.get(targetId)
      // Only the receiver can point at an invitation; for its sender it has no author here.
      return invitation?.toUserId === member.id ? invitation.fromUserId : undefined
    }
    case "dm_message":
      return conversations.flatMap(({ messages }) => messages).find(({ id }) => id === targetId)?.fromUserId
    // An unknown type matches no case, and the function returns undefined.
    case "meetup_plan":
      return conversations.find(({ occasion }) => occasion.plan?.id === targetId)?.occasion.plan?.byUserId
  }
}

function requireOther(c: ServiceContext, piece: v.InferOutput<typeof PieceSchema>): string {
  const authorId = authorOf(c, piece)
  if (!authorId || authorId === c.var.member.id) throw refusal(404, "没有找到这条内容")
  return authorId
}

export const safety = endpoints()

/** Nobody reviews reports here. */
safety.post("/api/report", async (c) => {
  requireOther(c, await readBody(c, ReportSchema))
  return c.json({ ok: true })
})

safety.post("/api/block", async (c) => {
  const { blocks } = c.var.community
  const { action, ...target } = await readBody(c, BlockSchema)
  // A user id is turned into a piece of type "user", so both forms take the same way through
  // `requireOther`. Unblocking passes it too and therefore needs the other to still be a member.
  const piece = "targetUserId" in target ? { targetType: "user", targetId: target.targetUserId } : target
  const key = blockKey(c.var.member.id, requireOther(c, piece))
  if (action === "block") blocks.add(key)
  else blocks.delete(key)
  return c.json({ ok: true })
})
