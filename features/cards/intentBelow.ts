import type { IntentKind } from "@/core/chat/intentKinds"
import type { ChatMessage } from "@/core/chat/messages"
import type { Person } from "@/core/sentences/names"
import type { OwnerUserId } from "@/core/stores/owner"
import { callsOff, detectIntent } from "./detectIntent"
import { loadAttempt } from "./directMeetup/attempts"

const A_RATING = /信用|靠谱|口碑|评|打分|分数|[几少]分|credit/i

/** "我在做数据分析" tells the captain what he has just asked, though it holds the 我 and the 分 of "我能打几分". */
const answersQuestion = (reply: ChatMessage | undefined, text: string): boolean =>
  /[?？]/.test(reply?.content ?? "") && !A_RATING.test(text)

/**
 * The same as `detectIntent`, but that "算了" below a card that has invited somebody is to take it back, and that an
 * answer about the member's own work brings no rating.
 */
export function intentBelow(
  reply: ChatMessage | undefined,
  text: string,
  owner: OwnerUserId,
  members: readonly Person[] = [],
): IntentKind | null {
  const intent = detectIntent(text, members)
  if (callsOff(text)) {
    const wasCalledOff = reply?.intent === "regret" && callsOff(reply.query ?? "")
    return wasCalledOff || loadAttempt(owner, reply?.id) ? "regret" : intent
  }
  return intent === "credit" && answersQuestion(reply, text) ? "profile_build" : intent
}
