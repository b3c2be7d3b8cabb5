import { type MemberContext, refusal } from "../../http/context"
import { peerIdOf } from "../../records"
import { isBlockedBetween } from "../safety/blocks"
import { placeOf } from "../safety/standIns"
import { type Conversation, conversations, idKnownTo } from "./conversations"

/** The conversation that the path names; somebody else's gets the same 404 as a missing one. */
export function requireConversation(c: MemberContext): Conversation {
  const conversation = conversations(c.var.community).get(c.req.param("id") ?? "")
  if (!conversation?.memberIds.includes(c.var.member.id)) throw refusal(404, "没有找到这场对话")
  return conversation
}

/** The same for a write, which a block refuses. */
export function requireOpenConversation(c: MemberContext): Conversation {
  const { community, member } = c.var
  const conversation = requireConversation(c)
  const peerId = idKnownTo(member.id, conversation, peerIdOf(conversation, member.id))
  if (isBlockedBetween(community, ...conversation.memberIds, placeOf(community, peerId))) {
    const msg = "这场对话已经关闭，不能再发消息了"
    throw refusal(403, msg, { reason: msg })
  }
  return conversation
}
