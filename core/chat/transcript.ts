import { shortened } from "../cutText"
import { NATIVE_CHAT_SESSION_MAX_MESSAGE_CHARS as MAX_CHARS } from "./keptMessage"
import type { ChatMessage } from "./messages"
import { nativeChatSessionStore } from "./nativeChatSessionStore"
import type { ChatTranscript } from "./transcriptType"

/** Cuts a long reply, which the store would drop: its question would seem never to have been answered. */
const fitting = (turn: ChatMessage): ChatMessage =>
  turn.role === "assistant" && turn.content.length > MAX_CHARS
    ? { ...turn, content: shortened(turn.content, MAX_CHARS - 1) }
    : turn

export const chatTranscript: ChatTranscript = {
  ...nativeChatSessionStore,
  save: (ownerUserId, messages) => nativeChatSessionStore.save(ownerUserId, messages.map(fitting)),
}
