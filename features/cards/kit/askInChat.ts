import { type QuestionAbout, questionAbout } from "@/shell/handOffs"
import { openChat } from "@/ui/navigation"
import type { IntentKind } from "../detectIntent"

let askedSoFar = 0

/** Hands a question back to the chat, which asks it as the member's own. */
export function askInChat(seed: string, about: QuestionAbout & { card?: IntentKind } = {}): void {
  askedSoFar += 1
  questionAbout.put({ ...about, seed })
  openChat({ seed, autoSend: "1", requestId: `cta-${Date.now().toString(36)}-${askedSoFar}` })
}
