/*
 * Declares what a card in a thread is given: the conversation's id, its record and the peer's name
 * to show.
 */
import type { DmThreadMeta } from "./thread"

export type ThreadCardProps = {
  conversationId: string
  thread: DmThreadMeta
  peerName: string
}
