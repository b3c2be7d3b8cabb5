/** How long nothing new may come into sight before the seen entries are marked. */
const SETTLE_MS = 700
/** How long the list takes to tell what is still in sight, once notices have grown to their size. */
const MEASURE_MS = 600

type SightReadingOptions = {
  /** Whether this entry is still unread, and is read by being seen. */
  isUnread: (id: string) => boolean
  markRead: (ids: string[]) => void
  /** Whether the service wants to hear that this notice was seen. */
  isOpenRecall: (id: string) => boolean
  reportViewed: (id: string) => Promise<unknown>
}

/**
 * Decides what a member has read by looking at it: whatever stays in front for a moment, all in one go. A list goes on
 * reporting what it shows while another screen covers it, so that counts only once the list is in front. It also
 * reports the cell of a notice whose code is still loading, or failed to, so a notice counts only once it is drawn.
 */
export function createSightReading({ isUnread, markRead, isOpenRecall, reportViewed }: SightReadingOptions) {
  let isInFront = false
  let invitesInSight: readonly string[] = []
  let noticesInSight: readonly string[] = []
  const drawn = new Set<string>()
  const seen = new Set<string>()
  const reported = new Set<string>()
  let timer: ReturnType<typeof setTimeout> | undefined

  function markSeen(): void {
    const ids = [...seen]
    seen.clear()
    markRead(ids)
  }

  function look(): void {
    if (!isInFront) return
    const notices = noticesInSight.filter((id) => drawn.has(id))
    for (const id of notices) {
      if (reported.has(id) || !isOpenRecall(id)) continue
      reported.add(id)
      reportViewed(id).catch(() => reported.delete(id))
    }

    const news = [...invitesInSight, ...notices].filter((id) => !seen.has(id) && isUnread(id))
    if (news.length === 0) return
    for (const id of news) seen.add(id)
    clearTimeout(timer)
    timer = setTimeout(markSeen, SETTLE_MS)
  }

  return {
    setInSight(inviteIds: readonly string[], noticeIds: readonly string[] = []): void {
      invitesInSight = inviteIds
      noticesInSight = noticeIds
      look()
    },
    /** Returns what takes it back. */
    noticeDrawn(id: string): () => void {
      const count = () => {
        drawn.add(id)
        look()
      }
      // Its empty cell was in sight, but the notices above it may now have pushed it out.
      const measuring = noticesInSight.includes(id) ? setTimeout(count, MEASURE_MS) : undefined
      if (!measuring) drawn.add(id)
      return () => {
        clearTimeout(measuring)
        drawn.delete(id)
      }
    },
    /** Something above has pushed the entries away before they were marked: what is still in sight counts anew. */
    entriesMoved(): void {
      if (seen.size === 0) return
      clearTimeout(timer)
      seen.clear()
      timer = setTimeout(look, MEASURE_MS)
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
