import type { IntentKind } from "@/core/chat/intentKinds"
import { readAsking } from "@/core/sentences/asking"
import type { Person } from "@/core/sentences/names"
import { INTENT_RULES, SMALL_TALK } from "./intent/intentRules"

const CALLED_OFF =
  /^(那|还是|先|就|等等|等一下|我|[\s,，])*((算了|取消|不[用要]|[不别]要?想?再?[约发]|never ?mind|cancel|stop|don['’]?t send)(了|吧|啦|啊|谢谢|[她他]|ta|it|that|please|[\s,，。.!！~～])*)+$/i

/** "算了", "先别发": said below an invitation, it is to be taken back. */
export const callsOff = (text: string): boolean => CALLED_OFF.test(text)

/**
 * What a member is after with a message; null for small talk. Where no rule claims the words, it is an invitation if they
 * ask one of `members` for a meetup, and "match" otherwise.
 */
export function detectIntent(text: string, members: readonly Person[] = []): IntentKind | null {
  if (text === "" || SMALL_TALK.test(text.trim())) return null
  const rule = INTENT_RULES.find(({ says, unless }) => says.test(text) && !unless?.test(text))
  if (rule) return rule.kind
  return members.length > 0 && readAsking(text, members)?.people.length ? "direct_meetup" : "match"
}
