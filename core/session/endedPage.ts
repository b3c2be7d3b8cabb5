type EndedPage = { userId: string; page: string }

let kept: EndedPage | undefined
let lastTaken: string | undefined

/** Remembers the page on which a member's session ended. In memory alone: the device tells the next person nothing. */
export function keepEndedPage(ended: EndedPage): void {
  // Not the same page again: one that ends every session would shut its member out of the app.
  if (ended.page !== lastTaken) kept = ended
}

/** That page, when it is the same member who has signed in again. Nobody else is ever led there. */
export function takeEndedPage(userId: string): string | null {
  const ended = kept
  kept = undefined
  if (ended?.userId !== userId) return null
  lastTaken = ended.page
  return ended.page
}
