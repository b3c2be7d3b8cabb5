const FOLLOW_WITHIN = 80

export type ScrollMetrics = { offset: number; visible: number; content: number }

type ScrollToEnd = (animated: boolean) => void

export type EndFollower = ReturnType<typeof createEndFollower>

/**
 * Keeps the end of a growing conversation in view until the member drags it away. Whether the view follows again
 * is decided where a drag ends, never by a coasting list.
 */
export function createEndFollower(isKeyboardOpen = false) {
  let scrollToEnd: ScrollToEnd | undefined
  let follows = true
  let isDragging = false
  let isPending = false
  let holdsFocus = false

  const measure = ({ offset, visible, content }: ScrollMetrics) => {
    follows = content - (offset + visible) < FOLLOW_WITHIN
  }

  function scheduleScrollToEnd({ animated }: { animated: boolean }): void {
    if (!follows || isPending) return
    isPending = true
    requestAnimationFrame(() => {
      isPending = false
      if (follows && !isDragging) scrollToEnd?.(animated)
    })
  }

  /** Goes to the end wherever the view stands. */
  function followAgain(): void {
    follows = true
    scheduleScrollToEnd({ animated: true })
  }

  return {
    /** Names the way to the list's end, or none while there is no list. */
    attach(way: ScrollToEnd | undefined): void {
      scrollToEnd = way
    },
    isFollowing: () => follows,
    scheduleScrollToEnd,
    followAgain,
    /** The composer has grown or shrunk below the list. */
    viewResizes(): void {
      if (!holdsFocus) scheduleScrollToEnd({ animated: false })
    },
    focusEnters(): void {
      holdsFocus = true
    },
    focusLeaves(): void {
      holdsFocus = false
    },
    /**
     * The composer's keyboard brings the end into view. That of a card's field lets go of the end: Android's
     * ScrollView keeps its focused child in sight as it shrinks. An open keyboard shows again when it grows, such as
     * by its candidates, which is no reason to leave what the member has scrolled to.
     */
    keyboardShows(): void {
      if (holdsFocus) follows = false
      else if (isKeyboardOpen) scheduleScrollToEnd({ animated: true })
      else followAgain()
      isKeyboardOpen = true
    },
    keyboardHides(): void {
      isKeyboardOpen = false
    },
    dragBegins(metrics: ScrollMetrics): void {
      isDragging = true
      measure(metrics)
    },
    dragMoves(metrics: ScrollMetrics): void {
      if (isDragging) measure(metrics)
    },
    dragEnds(metrics: ScrollMetrics): void {
      isDragging = false
      measure(metrics)
      scheduleScrollToEnd({ animated: false })
    },
  }
}
