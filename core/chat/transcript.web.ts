import { PAGE_KEYS } from "../stores/keys"
import type { ChatMessage } from "./messages"
import type { ChatTranscript } from "./transcriptType"
import { loadWebChatSession, saveWebChatSession } from "./webChatSession"

const KEY = PAGE_KEYS.transcript

/** One for each window. A member's windows hold conversations of their own, and share what is kept. */
export function createWebTranscript(): ChatTranscript {
  const shownHere = new Set<string>()
  const noteShown = (turns: readonly ChatMessage[]) => {
    for (const { id } of turns) shownHere.add(id)
  }

  return {
    load(ownerUserId) {
      const turns = loadWebChatSession(localStorage, KEY, ownerUserId)
      noteShown(turns ?? [])
      return turns
    },
    async save(ownerUserId, messages) {
      const own = messages.filter((message) => !message.failed)
      noteShown(own)
      const kept = loadWebChatSession(localStorage, KEY, ownerUserId) ?? []
      const fromOtherWindows = kept.filter(({ id }) => !shownHere.has(id))
      // A turn's id is the time at which it began.
      const turns = [...fromOtherWindows, ...own].sort((one, other) => Number(one.id) - Number(other.id))
      return saveWebChatSession(localStorage, KEY, ownerUserId, turns)
    },
    clear: async () => localStorage.removeItem(KEY),
    clearForAccountDeletion: async () => {
      localStorage.removeItem(KEY)
      return true
    },
  }
}

export const chatTranscript = createWebTranscript()
