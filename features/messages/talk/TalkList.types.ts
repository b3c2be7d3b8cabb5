/*
 * What the native list and the browser's have in common, so that a thread can use either in the
 * same way.
 */
import type { ReactElement, ReactNode, Ref } from "react"

export type TalkListHandle = { showNewest: () => void }

export type TalkListProps<Message> = {
  ref: Ref<TalkListHandle>
  /** The newest first. */
  messages: readonly Message[]
  renderMessage: (message: Message) => ReactNode
  /** Before the oldest message. */
  above?: ReactElement | null
  testID: string
}

export type Timed = { id: string; createdAt: string }
