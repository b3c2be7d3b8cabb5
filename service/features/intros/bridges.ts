/*
 * Works out who could introduce one member to another, judging by the threads that exist already.
 * `findBridges` takes the people with whom the asker has a thread and splits them by whether they
 * also have one with the target. The evidence for each bridge is then worded from those two
 * threads.
 */
import type { Bridge } from "@/features/cards/intro/bridges"
import type { Community } from "../../community"
import type { Member } from "../../members/member"
import { memberCard } from "../../members/memberCard"
import { type Conversation, findConversation } from "../messages/conversations"
import { isBlockedBetween, visibleTo } from "../safety/blocks"

/**
 * A thread counts only if each of its members has sent something: ten messages from one side and
 * none from the other are not enough.
 */
const haveBothWritten = ({ memberIds, messages }: Conversation) =>
  memberIds.every((id) => messages.some(({ fromUserId }) => fromUserId === id))

/** No figures and no occasion: the thread is that of two other members. */
const signsForOthers = (thread: Conversation) => [
  "彼此认识",
  ...(haveBothWritten(thread) ? ["私信有来有往"] : []),
]

/**
 * Relies on the thread having at least one occasion. Without messages the occasion is the only
 * sign.
 */
const signsForOneself = ({ occasions, messages }: Conversation) => [
  `因「${occasions[0].kind}」认识`,
  ...(messages.length > 0 ? [`私信聊过 ${messages.length} 条`] : []),
]

/** A bridge has a thread with both, the liveliest with the asker first; the asker's other acquaintances know the way at most. */
export function findBridges(community: Community, asker: Member, target: Member) {
  const acquaintances = visibleTo(asker, community)
    .filter(({ id }) => id !== asker.id && id !== target.id)
    .flatMap((member) => {
      const thread = findConversation(community, [asker.id, member.id])
      return thread ? [{ member, thread }] : []
    })
    .sort((one, other) => other.thread.messages.length - one.thread.messages.length)

  const trusted: Bridge[] = []
  const askAround: Pick<Member, "id" | "name">[] = []
  for (const { member, thread } of acquaintances) {
    const { id, name, initials } = memberCard(member)
    const withTarget = findConversation(community, [id, target.id])
    // A block between the two gives the same result as no thread at all, so the lists don't tell
    // the asker which it was.
    if (!withTarget || isBlockedBetween(community, id, target.id)) {
      askAround.push({ id, name })
      continue
    }
    trusted.push({
      id,
      name,
      initials,
      sharedTags: member.tags.filter((tag) => target.tags.includes(tag)),
      evidence: { withTarget: signsForOthers(withTarget), withRequester: signsForOneself(thread) },
    })
  }
  return { trusted, askAround }
}
