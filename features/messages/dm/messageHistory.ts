import { DM_PAGE_SIZE, type DmMessage, type DmMessagePage } from "./thread"

/** What a thread shows: the newest page, which the service keeps fresh, and the older messages held beside it. */
export type MessageHistory = {
  readonly page: readonly DmMessage[]
  readonly older: readonly DmMessage[]
  /** Nothing was written before the oldest message. */
  readonly isWhole: boolean
}

export const EMPTY_HISTORY: MessageHistory = { page: [], older: [], isWhole: false }

/** Newest first. */
export const messagesOf = ({ page, older }: MessageHistory): DmMessage[] => [...page, ...older]

export const hasEarlier = ({ page, older, isWhole }: MessageHistory): boolean =>
  !isWhole && (page.length >= DM_PAGE_SIZE || older.length > 0)

/**
 * Takes in a fresh newest page. Messages that no longer fit on it stay; one that is missing among its others was
 * retracted and goes. When so much was written that the page doesn't reach back to what was shown, the history
 * begins anew with it: a gap between the two would hide messages.
 */
export function withNewestPage(history: MessageHistory, page: readonly DmMessage[]): MessageHistory {
  if (page.length < DM_PAGE_SIZE && history.older.length === 0) return { ...history, page }
  const shown = messagesOf(history)
  const seam = shown.findIndex(({ id }) => id === page.at(-1)?.id)
  if (seam < 0) return { page, older: [], isWhole: false }
  const onPage = new Set(page.map(({ id }) => id))
  return { ...history, page, older: shown.slice(seam + 1).filter(({ id }) => !onPage.has(id)) }
}

/** Adds what was written before the message `oldest`, unless the history has begun anew in the meantime. */
export function withEarlier(
  history: MessageHistory,
  oldest: DmMessage,
  earlier: readonly DmMessage[],
): MessageHistory {
  const shown = messagesOf(history)
  if (shown.at(-1)?.id !== oldest.id) return history
  const known = new Set(shown.map(({ id }) => id))
  const older = [...history.older, ...earlier.filter(({ id }) => !known.has(id))]
  return { ...history, older, isWhole: earlier.length < DM_PAGE_SIZE }
}

export const pageWithout = (page: DmMessagePage, id: string): DmMessagePage => ({
  messages: page.messages.filter((message) => message.id !== id),
})
