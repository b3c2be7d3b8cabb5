import { useLocalSearchParams, useRouter } from "expo-router"
import { useEffect, useRef, useSyncExternalStore } from "react"
import { bioDraftRequest } from "@/shell/handOffs"
import type { Conversation } from "./conversation"
import type { Question } from "./sendQuestion"

type SeedParams = { seed?: string; autoSend?: string; requestId?: string }

type Actions = { ask: (question: Question) => boolean; write: (text: string) => void }

/** A question that another screen has opened the chat with: asked at once, or left in the composer. */
export function useSeed(conversation: Conversation, { ask, write }: Actions): void {
  const { seed = "", autoSend, requestId = "" } = useLocalSearchParams<SeedParams>()
  const { isReady, isReplying } = useSyncExternalStore(conversation.subscribe, conversation.getStatus)
  const router = useRouter()
  const actedOn = useRef("")

  useEffect(() => {
    if (!isReady) return
    if (seed === "") {
      actedOn.current = ""
      return
    }
    if (autoSend === "1") {
      const key = `${requestId || "seed"}:${seed}`
      if (isReplying || actedOn.current === key) return
      actedOn.current = key
      ask({ text: seed, draftsBio: bioDraftRequest.take()?.seed === seed })
    } else {
      write(seed)
    }
    router.setParams({ seed: undefined, autoSend: undefined, requestId: undefined })
  })
}
