import type { ChatTranscript } from "./transcriptType"
import { loadWebChatSession, saveWebChatSession } from "./webChatSession"

const KEY = "kq_chat_session_v1_web"

export const chatTranscript: ChatTranscript = {
  load: (ownerUserId) => loadWebChatSession(localStorage, KEY, ownerUserId),
  save: async (ownerUserId, messages) => {
    const kept = messages.filter((message) => !message.failed)
    return saveWebChatSession(localStorage, KEY, ownerUserId, kept)
  },
  clear: async () => localStorage.removeItem(KEY),
  clearForAccountDeletion: async () => {
    localStorage.removeItem(KEY)
    return true
  },
}
