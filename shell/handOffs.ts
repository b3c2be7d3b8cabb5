import type { IntentKind } from "@/core/chat/intentKinds"
import { type HeldIdentity, holdIdentity } from "@/core/session/session"

export type HandOff<Value> = { put(value: Value): void; take(): Value | undefined }

/**
 * A message from one screen to another, kept in memory: put by the first, taken once by the second. It ends with the
 * identity under which it was put.
 */
function createHandOff<Value>(): HandOff<Value> {
  let waiting: { value: Value; held: HeldIdentity } | undefined
  return {
    put(value) {
      waiting = { value, held: holdIdentity() }
    },
    take() {
      const taken = waiting
      waiting = undefined
      return taken?.held.isCurrent() ? taken.value : undefined
    },
  }
}

/** What a button knows of its question, and the words alone don't tell. */
export type QuestionAbout = {
  personId?: string
  /** The card that the answer gets. */
  card?: IntentKind
}

/** Asks a question as the member's own, in the chat itself. */
export type AskText = (text: string, about?: QuestionAbout) => void

export type HandedQuestion = QuestionAbout & {
  /** The route that brings the question to the chat carries the same one. */
  requestId: string
  /** The answer is to become the member's own introduction. */
  draftsBio?: boolean
}

export const questionAbout = createHandOff<HandedQuestion>()

/** The introduction that the assistant has drafted, for the card editor. */
export const bioDraft = createHandOff<string>()
