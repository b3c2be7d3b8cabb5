import { type MemberContext, refusal } from "../../http/context"
import { isBlockedBetween } from "../safety/blocks"
import { type Conversation, conversations } from "./conversations"

/** The conversation that the path names; somebody else's gets the same 404 as a missing one. */
export function requireConversation(c: MemberContext): Conversation {
  const conversation = conversations(c.var.community).get(c.req.param("id") ?? "")
  if (!conversation?.memberIds.includes(c.var.member.id)) throw refusal(404, "没有找到这场对话")
  return conversation
}

/** The same for a write, which a block refuses. */
export function requireOpenConversation(c: MemberContext): Conversation {
  const conversation = requireConversation(c)
  if (isBlockedBetween(c.var.community, ...conversation.memberIds)) {
    const msg = "这场对话已经关闭，不能再发消息了"
    throw refusal(403, msg, { reason: msg })
  }
  return conversation
}
