import { cutText } from "@/core/cutText"
import type { Community } from "../../community"
import { type Mask, openMaskedConversation } from "../messages/conversations"
import { sendNotice } from "../notices/notices"
import { sendEvent } from "../realtime/channels"
import { standInFor } from "../safety/standIns"
import type { Post, Reply } from "./posts"
import { pseudonymOf } from "./pseudonyms"

const QUOTE_LENGTH = 60

/** The id of the member's masked conversation with the author of an answer; it opens the first time. */
export function connect(community: Community, memberId: string, post: Post, reply: Reply): string {
  const known = reply.threadIds.get(memberId)
  if (known) return known

  const pair: [string, string] = [memberId, reply.authorId]
  const thread = `${reply.id} ${memberId}`
  const wroteAnonymously = (id: string) => {
    const { authorId, anonymous } = id === reply.authorId ? reply : post
    return anonymous && authorId === id
  }
  // A block on the wall would take the posts away of one who is in the thread by another name, and so join the two.
  const place = pair.every(wroteAnonymously) ? "wall" : (`thread ${thread}` as const)
  // Whoever didn't write anonymously gets a name for this thread alone: the usual one would give their other posts away.
  const maskOf = (id: string): Mask => {
    const name = pseudonymOf(community, wroteAnonymously(id) ? id : `${thread} ${id}`)
    const label = `${place === "wall" ? "潮下" : "潮下私聊"} · ${name}`
    return { id: standInFor(community, id, place, label), name }
  }
  const cause = { kind: "潮下连接", message: cutText(post.body, QUOTE_LENGTH) }
  const { id } = openMaskedConversation(community, pair, cause, maskOf)
  reply.threadIds.set(memberId, id)
  for (const toId of pair) sendEvent(community, toId, "dm-message", { convId: id })
  sendNotice(community, {
    toUserId: reply.authorId,
    actorId: memberId,
    actorPlace: place,
    kind: "undertow_connect",
    title: "有人想接着你的回答聊聊",
    body: `来自潮下的「${cause.message}」。私聊里你们都还是化名。`,
    payload: { dmId: id },
  })
  return id
}
