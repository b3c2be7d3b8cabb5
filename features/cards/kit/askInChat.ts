import { openChat } from "@/ui/navigation"

let askedSoFar = 0

/** Hands a question back to the chat, which asks it as the member's own. */
export function askInChat(seed: string): void {
  askedSoFar += 1
  openChat({ seed, autoSend: "1", requestId: `cta-${Date.now().toString(36)}-${askedSoFar}` })
}
