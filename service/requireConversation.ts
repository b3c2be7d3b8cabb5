import { areParted } from "./blocks"
import { refusal, type ServiceContext } from "./context"
import type { Conversation } from "./conversations"

/** The conversation that the path names; somebody else's looks like none at all. */
export function requireConversation(c: ServiceContext): Conversation {
  const conversation = c.var.community.conversations.get(c.req.param("id") ?? "")
  if (!conversation?.memberIds.includes(c.var.member.id)) throw refusal(404, "没有找到这场对话")
  return conversation
}

/** The same for a write, which a block refuses. */
export function requireOpenConversation(c: ServiceContext): Conversation {
  const conversation = requireConversation(c)
  if (areParted(c.var.community, ...conversation.memberIds)) {
    const msg = "这场对话已经关闭，不能再发消息了"
    throw refusal(403, msg, { reason: msg })
  }
  return conversation
}
