import { type QuestionAbout, questionAbout } from "@/shell/handOffs"
import { openChat } from "@/ui/navigation"

let askedSoFar = 0

/**
 * Hands a question back to the chat, which asks it as the member's own. Its words, which may quote anybody, bring no
 * card: the button names the one that it promises. Without a name it begins a talk, and below the answer stand at most
 * the people whom that brings.
 */
export function askInChat(seed: string, about: QuestionAbout = {}): void {
  const { card = "match" } = about
  askedSoFar += 1
  questionAbout.put({ ...about, card, seed })
  openChat({ seed, autoSend: "1", requestId: `cta-${Date.now().toString(36)}-${askedSoFar}` })
}
