import { useShowChat } from "@/shell/useShowChat"

let openedSoFar = 0

/** Hands a question back to the chat, which asks it as the member's own. */
export function useOpenChat(): (seed: string) => void {
  const showChat = useShowChat()
  return (seed) => {
    openedSoFar += 1
    showChat({ seed, autoSend: "1", requestId: `cta-${Date.now().toString(36)}-${openedSoFar}` })
  }
}
