import type { ChatMessage } from "./messages"

/** The conversation as the device keeps it between two starts, for the member who wrote it alone. */
export type ChatTranscript = {
  /** The browser answers at once, so that the first frame can show the conversation. */
  load(ownerUserId: string): ChatMessage[] | null | Promise<ChatMessage[] | null>
  /** Takes the place of what was kept; a conversation with nothing worth keeping leaves nothing. */
  save(ownerUserId: string, messages: readonly ChatMessage[]): Promise<boolean>
  clear(): Promise<void>
  /** True only when everything is proven to be gone. */
  clearForAccountDeletion(): Promise<boolean>
}
