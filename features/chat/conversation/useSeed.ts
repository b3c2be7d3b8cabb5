import { useEffect, useRef, useSyncExternalStore } from "react"
import { bioDraftRequest } from "@/shell/handOffs"
import { useSetOwnRouteParams } from "@/ui/navigation"
import type { Conversation } from "./conversation"
import type { Question } from "./sendQuestion"

export type SeedParams = { seed?: string; autoSend?: string; requestId?: string }

type Actions = { ask: (question: Question) => void; write: (text: string) => void }

/** A question that another screen has opened the chat with: asked at once, or left in the composer. */
export function useSeed(conversation: Conversation, params: SeedParams, { ask, write }: Actions): void {
  const { seed = "" } = params
  const { isReady, isReplying } = useSyncExternalStore(conversation.subscribe, conversation.getStatus)
  const setParams = useSetOwnRouteParams() // By the time that a seed is asked, another page may be in front.
  const askedKey = useRef("")

  useEffect(() => {
    if (!isReady) return
    if (seed === "") {
      askedKey.current = ""
      return
    }
    if (params.autoSend !== "1") {
      write(seed)
    } else {
      const key = `${params.requestId || "seed"}:${seed}`
      if (isReplying || askedKey.current === key) return
      askedKey.current = key
      ask({ text: seed, draftsBio: bioDraftRequest.take()?.seed === seed })
    }
    setParams({ seed: undefined, autoSend: undefined, requestId: undefined })
  })
}
