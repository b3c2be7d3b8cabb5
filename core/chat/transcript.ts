import { nativeChatSessionStore } from "./nativeChatSessionStore"
import type { ChatTranscript } from "./transcriptType"

export const chatTranscript: ChatTranscript = nativeChatSessionStore
