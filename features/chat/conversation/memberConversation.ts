import type { ChatMessage } from "@/core/chat/messages"
import { chatTranscript } from "@/core/chat/transcript"
import { fetchMembers } from "@/core/queries/members"
import { type HeldIdentity, holdIdentity } from "@/core/session/session"
import { chooseCard } from "./chooseCard"
import { type Conversation, createConversation, type LastFailure } from "./conversation"
import { returnUnanswered } from "./unsentQuestion"

/** The question at the end of a kept conversation that has no answer, or half of one: it can be sent again. */
function openQuestion(turns: readonly ChatMessage[]): LastFailure | null {
  const [before, last] = [turns.at(-2), turns.at(-1)]
  const failure = { error: "", hiddenUser: false, draftsBio: false }
  if (last?.role === "user") return { ...failure, text: last.content, interrupted: false }
  if (!last?.interrupted || !last.query) return null
  const about = last.personId ? { personId: last.personId, card: last.intent } : undefined
  return {
    ...failure,
    text: last.query,
    about,
    interrupted: true,
    hiddenUser: before?.content !== last.query,
  }
}

/** Brings back the member's last conversation and keeps it after every change; nothing is kept mid-reply. */
function keepTranscript(conversation: Conversation, held: HeldIdentity): void {
  const { userId, isCurrent } = held
  if (userId === null) return
  returnUnanswered(userId)
  let keptTurns = conversation.getTurns()
  conversation.subscribe(() => {
    const turns = conversation.getTurns()
    const { isReady, isReplying } = conversation.getStatus()
    if (!isReady || isReplying || turns === keptTurns || !isCurrent()) return
    // Empty here always follows turns that were shown, so a store that couldn't be read is never wiped.
    keptTurns = turns
    void chatTranscript.save(userId, turns)
  })
  const restore = (turns: ChatMessage[] | null) => {
    if (!isCurrent()) return
    if (turns) conversation.setTurns(turns)
    conversation.changeStatus({ isReady: true, lastFailure: openQuestion(turns ?? []) })
    // The page was loaded anew before the reply had its card.
    const last = turns?.at(-1)
    if (last?.query && !last.intent) {
      const directory = { known: last.personId ? [] : undefined, read: () => fetchMembers().catch(() => []) }
      void chooseCard(conversation, last.id, held, directory)
    }
  }
  const turns = chatTranscript.load(userId)
  if (turns instanceof Promise) void turns.then(restore)
  else restore(turns)
}

let latest: { conversation: Conversation; held: HeldIdentity } | undefined

/**
 * The signed-in member's one conversation. It outlives its screen: a reply goes on arriving, and is kept, while another
 * page has taken the chat's place.
 */
export function memberConversation(): Conversation {
  if (!latest?.held.isCurrent()) {
    latest = { conversation: createConversation(), held: holdIdentity() }
    keepTranscript(latest.conversation, latest.held)
  }
  return latest.conversation
}
