import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from "react"
import type { FlatList, LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from "react-native"
import { isCovered } from "@/ui/TabbedScroll"
import type { InboxListEntry } from "./inboxEntries"

/** Between the reflections and what follows them. */
export const REFLECTIONS_GAP = 12

/** Nobody reads an invitation and answers it sooner: from then on a finger can be on its way to an entry. */
const SETTLES_AFTER_MS = 1_000

/**
 * The reflections head every segment and can fill a phone's screen. When they arrive long after the entries, the list
 * moves by their height, and the entries stay where they are.
 */
export function useEntriesOnTop(hasEntries: boolean, onEntriesMoved: () => void) {
  const listRef = useRef<FlatList<InboxListEntry>>(null)
  const [reflectionsHeight, setReflectionsHeight] = useState(0)
  const offset = useRef(0)
  const offsetToKeep = useRef<number>(undefined)
  const settlesAt = useRef(Number.POSITIVE_INFINITY)
  const isAtReflections = useRef(false)

  /** The entries were drawn, or have been pushed down. */
  const settle = () => {
    if (hasEntries && !isAtReflections.current) settlesAt.current = Date.now() + SETTLES_AFTER_MS
  }
  const entriesDrawn = useEffectEvent(settle)
  useEffect(() => {
    if (hasEntries) entriesDrawn()
  }, [hasEntries])

  // Only now is the list long enough to move so far.
  useLayoutEffect(() => {
    if (offsetToKeep.current === undefined || reflectionsHeight === 0) return
    listRef.current?.scrollToOffset({ offset: offsetToKeep.current, animated: false })
    // The panel may grow again before the list tells that it has scrolled.
    offset.current = offsetToKeep.current
    offsetToKeep.current = undefined
  }, [reflectionsHeight])

  /** Whoever is at the reflections sees them grow by their own doing. */
  const followReflections = () => {
    isAtReflections.current = true
    settlesAt.current = Number.POSITIVE_INFINITY
  }

  return {
    listRef,
    onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
      offset.current = nativeEvent.contentOffset.y
    },
    reflections: {
      onLayout({ nativeEvent: { layout } }: LayoutChangeEvent) {
        if (isCovered(layout) || layout.height === reflectionsHeight) return
        const growth = layout.height - reflectionsHeight + (reflectionsHeight === 0 ? REFLECTIONS_GAP : 0)
        if (Date.now() < settlesAt.current) settle()
        else if (layout.height > 0) offsetToKeep.current = Math.max(0, offset.current + growth)
        setReflectionsHeight(layout.height)
        onEntriesMoved()
      },
      onFocus: followReflections,
      onStartShouldSetResponderCapture() {
        followReflections()
        return false
      },
    },
    reflectionsHeight,
  }
}
