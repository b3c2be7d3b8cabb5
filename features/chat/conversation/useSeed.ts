import { useEffect, useRef, useSyncExternalStore } from "react"
import { questionAbout } from "@/shell/handOffs"
import { type BrinnRelayIntent, brinnRelaySeed } from "@/shell/pending/brinnRelay"
import { useSetOwnRouteParams } from "@/ui/navigation"
import type { Conversation } from "./conversation"
import type { ChatQuestion } from "./sendQuestion"

export type SeedParams = { seed?: string; autoSend?: string; requestId?: string }

type Opening = SeedParams & { relay?: BrinnRelayIntent | null }

const SEED_TAKEN = { seed: undefined, autoSend: undefined, requestId: undefined }

type Actions = { ask: (question: ChatQuestion) => void; write: (text: string) => void }

/**
 * A question that another screen has opened the chat with: asked at once, or left in the composer. A relay brings
 * its own, which is asked unseen in place of the seed it came with.
 */
export function useSeed(conversation: Conversation, params: Opening, { ask, write }: Actions): void {
  const { seed = "", relay } = params
  const { isReady, isReplying } = useSyncExternalStore(conversation.subscribe, conversation.getStatus)
  const setParams = useSetOwnRouteParams() // By the time that a seed is asked, another page may be in front.
  const askedKey = useRef("")
  const relayedKey = useRef("")

  useEffect(() => {
    if (!isReady) return
    const relayKey = relay ? [relay.itemId, relay.goal, relay.label].join(":") : ""
    if (relay && relayedKey.current !== relayKey) {
      if (isReplying) return
      relayedKey.current = relayKey
      ask({ text: brinnRelaySeed(relay), hiddenUser: true })
      setParams(SEED_TAKEN)
    }
    relayedKey.current = relayKey
    if (relay) return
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
      const handed = questionAbout.take()
      const about = handed?.requestId === params.requestId ? handed : undefined
      ask({ text: seed, draftsBio: about?.draftsBio, about })
    }
    setParams(SEED_TAKEN)
  })
}
