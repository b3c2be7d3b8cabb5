import { INTENT_RULES, SMALL_TALK } from "./intent/intentRules"

export type IntentKind = (typeof INTENT_RULES)[number]["kind"] | "match"

/** What a member is after with a message; null for small talk, "match" where no rule claims the words. */
export function detectIntent(text: string): IntentKind | null {
  if (text === "" || SMALL_TALK.test(text.trim())) return null
  const rule = INTENT_RULES.find(({ says, unless }) => says.test(text) && !unless?.test(text))
  return rule?.kind ?? "match"
}
