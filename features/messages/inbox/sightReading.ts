/** How long nothing new may come into sight before the seen entries are marked. */
const SETTLE_MS = 700

export type SightReading = ReturnType<typeof createSightReading>

type SightReadingOptions = {
  /** Whether this entry is still unread, and is read by being seen. */
  isUnread: (id: string) => boolean
  markRead: (ids: string[]) => void
}

/**
 * Decides what a member has read by looking at it: whatever stays in front for a moment, all in one go. A list goes on
 * reporting what it shows while another screen covers it, so that counts only once the list is in front.
 */
export function createSightReading({ isUnread, markRead }: SightReadingOptions) {
  let isInFront = false
  let inSight: readonly string[] = []
  const seen = new Set<string>()
  let timer: ReturnType<typeof setTimeout> | undefined

  function markSeen(): void {
    const ids = [...seen]
    seen.clear()
    markRead(ids)
  }

  function look(): void {
    const news = isInFront ? inSight.filter((id) => !seen.has(id) && isUnread(id)) : []
    if (news.length === 0) return
    for (const id of news) seen.add(id)
    clearTimeout(timer)
    timer = setTimeout(markSeen, SETTLE_MS)
  }

  return {
    setInSight(ids: readonly string[]): void {
      inSight = ids
      look()
    },
    /** Leaving forgets what was seen a moment ago; coming back looks anew at what is in sight. */
    setInFront(next: boolean): void {
      isInFront = next
      if (isInFront) look()
      else {
        clearTimeout(timer)
        seen.clear()
      }
    },
  }
}
