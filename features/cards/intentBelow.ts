import type { IntentKind } from "@/core/chat/intentKinds"
import type { ChatMessage } from "@/core/chat/messages"
import { readPeople } from "@/core/chat/suggestedPeople"
import type { Person } from "@/core/sentences/names"
import type { OwnerUserId } from "@/core/stores/owner"
import { callsOff, detectIntent } from "./detectIntent"
import { hasAttempt } from "./directMeetup/attempts"

const A_RATING = /信用|靠谱|口碑|评|打分|分数|[几少]分|credit/i

/** "我在做数据分析" tells the captain what he has just asked, though it holds the 我 and the 分 of "我能打几分". */
const answersQuestion = (reply: ChatMessage | undefined, text: string): boolean =>
  /[?？]/.test(reply?.content ?? "") && !A_RATING.test(text)

/** A question with what tells its card: the reply above it, and all who could be named in it by then. */
type Question = {
  text: string
  above: ChatMessage | undefined
  owner: OwnerUserId
  members: readonly Person[] | undefined
}

/**
 * The same as `detectIntent`, but that "算了" below a card that has invited somebody is to take it back, and that an
 * answer about the member's own work brings no rating.
 */
function intentOf({ text, above, owner, members }: Question): IntentKind | null {
  const intent = detectIntent(text, members)
  if (callsOff(text)) {
    const wasCalledOff = above?.intent === "regret" && callsOff(above.query ?? "")
    return wasCalledOff || hasAttempt(owner, above?.id) ? "regret" : intent
  }
  return intent === "credit" && answersQuestion(above, text) ? "profile_build" : intent
}

/** The card that a reply gets, also anew once it has brought people. */
export function intentBelow(question: Question, { matches, personId }: ChatMessage): IntentKind | undefined {
  const intent = intentOf(question) ?? undefined
  if (!matches) return intent
  // The service shows whom the question names, and its directory may still be on its way.
  const named = personId ? [] : readPeople(matches)
  return detectIntent(question.text, named) === "direct_meetup" ? "direct_meetup" : (intent ?? "match")
}
