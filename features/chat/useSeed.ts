import { useLocalSearchParams, useNavigation } from "expo-router"
import { useEffect, useRef, useSyncExternalStore } from "react"
import { bioDraftRequest } from "@/shell/handOffs"
import { singleParameter } from "@/shell/singleParameter"
import type { Conversation } from "./conversation"
import type { Question } from "./sendQuestion"

type SeedParams = { seed?: string; autoSend?: string; requestId?: string }

type Actions = { ask: (question: Question) => void; write: (text: string) => void }

/** A question that another screen has opened the chat with: asked at once, or left in the composer. */
export function useSeed(conversation: Conversation, { ask, write }: Actions): void {
  const params = useLocalSearchParams<SeedParams>()
  const seed = singleParameter(params.seed) ?? ""
  const { isReady, isReplying } = useSyncExternalStore(conversation.subscribe, conversation.getStatus)
  // The screen's own: by the time that a seed is asked, another page may be in front.
  const navigation = useNavigation<{ setParams: (params: SeedParams) => void }>()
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
    navigation.setParams({ seed: undefined, autoSend: undefined, requestId: undefined })
  })
}
