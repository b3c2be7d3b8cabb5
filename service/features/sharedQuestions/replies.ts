import { type Community, defineState } from "../../community"
import type { Member } from "../../members/member"
import { askedQuestions, type DailyQuestion, recordAnswer } from "../dailyQuestions/dailyQuestions"
import { startWatching } from "../watches/feature"

/** An answer given on the public page. It is in no distribution until it has become a member's own. */
export type Reply = {
  question: DailyQuestion
  recipientAnonId: string
  optionIndex: number
  /** The member whose answer it has become. */
  peerId?: string
  /** When it reached each member whose link was answered, by their id. */
  sharers: Map<string, number>
}

/** One for each question and recipient id. */
export const replies = defineState(() => new Map<string, Reply>())

/** A device that answers again adds no reply. It changes the one it has, unless that has become a member's own. */
export function storeReply(
  community: Community,
  question: DailyQuestion,
  recipientAnonId: string,
  optionIndex: number,
): Reply {
  const key = `${question.probeId} ${recipientAnonId}`
  const reply: Reply = replies(community).get(key) ?? {
    question,
    recipientAnonId,
    optionIndex,
    sharers: new Map(),
  }
  if (!reply.peerId) reply.optionIndex = optionIndex
  replies(community).set(key, reply)
  return reply
}

/** A reply goes to one member only, and never replaces an answer that they have given themselves. */
export function claimReply(community: Community, reply: Reply, member: Member): void {
  if (reply.peerId) return
  reply.peerId = member.id
  recordAnswer(community, reply.question, member, reply.optionIndex)
}

export function tellSharer(community: Community, reply: Reply, sharerId: string): void {
  if (reply.sharers.has(sharerId)) return
  startWatching(community, sharerId, { targetType: "probe", targetId: reply.question.probeId })
  // A watch counts only what comes after its beginning, which may be this very millisecond.
  reply.sharers.set(sharerId, community.clock.now() + 1)
}

/** A shared question in its sharer's echo, which tells what was chosen last and not by whom. */
export function watchedQuestion(community: Community, probeId: string, sharer: Member) {
  const question = askedQuestions(community).get(probeId)
  const responses = [...replies(community).values()].flatMap(({ sharers, peerId, optionIndex, ...reply }) => {
    const at = reply.question === question && sharers.get(sharer.id)
    return at && peerId !== sharer.id ? [{ at, optionIndex }] : []
  })
  const latest = responses.at(-1)
  if (!question || !latest) return undefined
  const text = `有人选了${question.options[latest.optionIndex]?.t} · ${question.question}`
  return { text, route: "/chat?focus=probe", responses }
}
