import type { DmThreadMeta } from "./thread"

export type ThreadCardProps = {
  conversationId: string
  thread: DmThreadMeta
  /** Which relay case the thread's record describes, as the screen's address names it. */
  relayCaseId?: string
  peerName: string
}
