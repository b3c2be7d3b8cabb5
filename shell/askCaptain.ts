import { openPage } from "@/ui/navigation"
import { type HandedQuestion, questionAbout } from "./handOffs"

let askedSoFar = 0

/**
 * Hands a question to the chat, which asks it as the member's own. `card` names the one that the button promises, or
 * "match" for a talk, below which stand at most the people whom it brings. Without a `card` the question's words decide
 * on one, also those that it quotes from others.
 */
export function askCaptain(
  seed: string,
  about: Omit<HandedQuestion, "requestId"> = {},
  options?: { staysBelow: true } | { replace: true },
): void {
  askedSoFar += 1
  const requestId = `cta-${Date.now().toString(36)}-${askedSoFar}`
  questionAbout.put({ ...about, requestId })
  openPage({ pathname: "/(tabs)/chat", params: { seed, autoSend: "1", requestId } }, options)
}
