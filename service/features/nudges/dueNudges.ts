/*
 * Works out which reminders have fallen due for one member and records each one so that it goes
 * out once. A call to sendDueNudges walks the member's conversations, looking at the last message
 * of each and at each occasion in it. No timer runs here: due times are compared with the
 * community's clock, and a notice is dated to the moment it fell due, however late the call comes.
 * The two maps are the memory between calls.
 */
import { type Community, defineState } from "../../community"
import type { Member } from "../../members/member"
import { nameOf } from "../../members/memberCard"
import { peerIdOf } from "../../records"
import { DAY_MS } from "../../time"
import { type Conversation, namedConversationsOf, type Occasion } from "../messages/conversations"
import { planAt } from "../messages/occasions"
import { noticesOf, sendNotice } from "../notices/notices"
import { isBlockedBetween } from "../safety/blocks"

const DRIFTS_AFTER_MS = 3 * DAY_MS

type Pair = { memberId: string; peerId: string }

/** By the id of the message that went unanswered. */
export const rescues = defineState(() => new Map<string, Pair>())

/** By plan and member; without answers until the member has sent them. */
export const receipts = defineState(
  () => new Map<string, Pair & { outboxId: string; answers?: { outcome: string; wantMore: boolean } }>(),
)

export const receiptsOf = (community: Community, memberId: string) =>
  [...receipts(community).values()].filter((receipt) => receipt.memberId === memberId)

function rescueTalk(community: Community, { id, messages }: Conversation, pair: Pair) {
  const last = messages.at(-1)
  // An empty conversation has no last message and stops here too. The key is the message, not the
  // conversation, so a later message from the peer can lead to a new reminder.
  if (last?.fromUserId !== pair.peerId || rescues(community).has(last.id)) return
  const dueAt = last.createdAt + DRIFTS_AFTER_MS
  if (dueAt > community.clock.now()) return
  // Noted before the notice goes out, so that the next call stops at the check above.
  rescues(community).set(last.id, pair)
  sendNotice(community, {
    toUserId: pair.memberId,
    actorId: pair.peerId,
    kind: "drift_rescue",
    title: `${nameOf(community, pair.peerId)} 还在等你回话`,
    body: "这段对话停了三天。需要时，从上次消息继续即可。",
    payload: { convId: id, dmId: id },
    createdAt: dueAt,
  })
}

/** Asks once about each plan, until the member has said in the thread how it went or the two have planned anew. */
function askForReceipt(community: Community, dmId: string, occasion: Occasion, pair: Pair) {
  const { memberId, peerId } = pair
  const { id: outboxId, reviews } = occasion
  const now = community.clock.now()
  const plan = planAt(occasion, now)
  if (!plan?.isAgreed) return
  // Both members are asked about the same plan, each under their own key, and a new plan has a new
  // id and so a new question.
  const receiptId = `${plan.id} ${memberId}`
  const isReviewed = reviews.has(memberId)
  if (receipts(community).has(receiptId) && !isReviewed) return
  // Reached when the member has reviewed or when this plan has not been asked about. Either way,
  // earlier questions about the occasion are settled, even if the new meeting is still ahead.
  for (const notice of noticesOf(community, memberId))
    if (notice.payload.outboxId === outboxId) notice.read = true
  if (isReviewed) return
  // A proposal to meet later, which nobody answered, has held the question back.
  const dueAt = Math.max(...[plan, occasion.plan ?? plan].map(({ meetingAt }) => Date.parse(meetingAt)))
  // With 18:00 agreed and 18:05 proposed, the question falls due at 18:05.
  if (dueAt > now) return
  const peerName = nameOf(community, peerId)
  receipts(community).set(receiptId, { ...pair, outboxId })
  sendNotice(community, {
    toUserId: memberId,
    actorId: peerId,
    kind: "meetup_receipt",
    title: `和 ${peerName} 见上了吗？`,
    body: `${plan.place && `你们约在${plan.place}。`}回船长一句，下次帮你找得更准。`,
    payload: { outboxId, peerId, peerName, dmId, relayCaseId: outboxId },
    createdAt: dueAt,
  })
}

export function sendDueNudges(community: Community, { id: memberId }: Member) {
  for (const conversation of namedConversationsOf(community, memberId)) {
    const pair = { memberId, peerId: peerIdOf(conversation, memberId) }
    // A blocked pair gets neither reminder, and nothing is recorded, so what is due can still go
    // out once no block stands between them.
    if (isBlockedBetween(community, memberId, pair.peerId)) continue
    rescueTalk(community, conversation, pair)
    for (const occasion of conversation.occasions) askForReceipt(community, conversation.id, occasion, pair)
  }
}
