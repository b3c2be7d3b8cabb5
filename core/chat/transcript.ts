import type { ChatMessage } from "./messages"

export const chatTranscript = {
  load: async (_ownerUserId: string): Promise<ChatMessage[] | null> => null,
  save: async (_ownerUserId: string, _messages: readonly ChatMessage[]): Promise<boolean> => true,
  clear: async (): Promise<void> => {},
}
