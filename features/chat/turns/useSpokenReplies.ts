import { useEffect, useEffectEvent, useRef } from "react"
import { announce } from "@/platform/announce"
import { useOwnTexts, useText } from "@/ui/texts/locale"
import { useIsInFront } from "@/ui/useIsInFront"
import type { Conversation } from "../conversation/conversation"
import { SPEAKERS } from "../messages/speakers"

/** Has a screen reader say how a question has ended: the reply, once it is whole, or why there is none. */
export function useSpokenReplies(conversation: Conversation, isReplying: boolean): void {
  const t = useText()
  const names = useOwnTexts(SPEAKERS)
  const isInFront = useIsInFront()
  const wasReplying = useRef(false)

  const speak = useEffectEvent(() => {
    const reply = conversation.getTurns().at(-1)
    if (!isInFront || reply?.role !== "assistant" || !reply.content) return
    const words = `${names.captain}: ${reply.content.replaceAll("**", "")}`
    announce(reply.interrupted ? `${words}\n${t("tabs.chat.fail_stream_interrupted")}` : words)
  })

  useEffect(() => {
    if (wasReplying.current && !isReplying) speak()
    wasReplying.current = isReplying
  }, [isReplying])
}
