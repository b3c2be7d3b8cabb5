import { useEffect } from "react"
import { chatTranscript } from "@/core/chat/transcript"
import { useAuth } from "@/core/session/InviteAuthProvider"
import type { Conversation } from "./conversation"

/** Brings back the member's last conversation and keeps it after every change; nothing is kept mid-reply. */
export function useKeptTranscript(conversation: Conversation): void {
  const { user } = useAuth()
  const ownerUserId = user?.id

  useEffect(() => {
    if (!ownerUserId) return
    let isWanted = true
    chatTranscript.load(ownerUserId).then((turns) => {
      if (!isWanted) return
      if (turns && conversation.getTurns().length === 0) conversation.setTurns(turns)
      conversation.changeStatus({ isReady: true })
    })
    return () => {
      isWanted = false
    }
  }, [conversation, ownerUserId])

  useEffect(() => {
    if (!ownerUserId) return
    let savedTurns = conversation.getTurns()
    return conversation.subscribe(() => {
      const turns = conversation.getTurns()
      const { isReady, isReplying } = conversation.getStatus()
      if (!isReady || isReplying || turns === savedTurns) return
      // Empty here always follows turns that were shown, so a store that couldn't be read is never wiped.
      savedTurns = turns
      chatTranscript.save(ownerUserId, turns)
    })
  }, [conversation, ownerUserId])
}
