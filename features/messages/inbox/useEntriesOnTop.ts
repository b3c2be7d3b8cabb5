import { useEffect, useEffectEvent, useLayoutEffect, useRef } from "react"
import type { FlatList, LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent, View } from "react-native"
import { isCovered } from "@/ui/TabbedScroll"
import type { InboxListEntry } from "./inboxEntries"

/** Between the reflections and what follows them. */
export const REFLECTIONS_GAP = 12

/** What is drawn together with the entries may be laid out a little later. */
const SETTLES_AFTER_MS = 200

type Measured = { getBoundingClientRect?: () => { width: number; height: number } }

/**
 * The reflections head every segment and can fill a phone's screen. When they arrive after the entries, the list
 * moves by their height, and the entries stay where they are.
 */
export function useEntriesOnTop(
  hasEntries: boolean,
  areReflectionsKnown: boolean,
  [reflectionsHeight, setReflectionsHeight]: [number, (height: number) => void],
  onEntriesMoved: () => void,
) {
  const listRef = useRef<FlatList<InboxListEntry>>(null)
  const offset = useRef(0)
  const offsetToKeep = useRef<number>(undefined)
  const settlesAt = useRef(Number.POSITIVE_INFINITY)
  const isAtReflections = useRef(false)

  /** The entries were drawn, or have been pushed down. */
  const settle = () => {
    if (!hasEntries || isAtReflections.current) return
    settlesAt.current = Date.now() + (areReflectionsKnown ? SETTLES_AFTER_MS : 0)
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

  function noteHeight(height: number): void {
    if (height === reflectionsHeight) return
    const growth = height - reflectionsHeight + (reflectionsHeight === 0 ? REFLECTIONS_GAP : 0)
    if (Date.now() < settlesAt.current) settle()
    else if (height > 0) offsetToKeep.current = Math.max(0, offset.current + growth)
    setReflectionsHeight(height)
    onEntriesMoved()
  }

  // `onLayout` tells of it a frame later, in which the entries would have jumped.
  const reflections = useRef<View>(null)
  const measureAtOnce = useEffectEvent(() => {
    const { width, height } = (reflections.current as Measured | null)?.getBoundingClientRect?.() ?? {}
    if (width && height !== undefined) noteHeight(height)
  })
  useLayoutEffect(() => {
    if (areReflectionsKnown) measureAtOnce()
  }, [areReflectionsKnown])

  return {
    listRef,
    onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
      offset.current = nativeEvent.contentOffset.y
    },
    reflections: {
      ref: reflections,
      onLayout({ nativeEvent: { layout } }: LayoutChangeEvent) {
        if (!isCovered(layout)) noteHeight(layout.height)
      },
      onFocus: followReflections,
      onStartShouldSetResponderCapture() {
        followReflections()
        return false
      },
    },
  }
}
