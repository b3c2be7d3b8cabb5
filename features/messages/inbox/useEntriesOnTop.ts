import { useEffect, useEffectEvent, useRef, useState } from "react"
import type { FlatList, LayoutChangeEvent, LayoutRectangle } from "react-native"
import type { InboxListEntry } from "./inboxEntries"
import type { Segment } from "./place"

/** A covered page has no size in a browser. */
const isCovered = ({ width }: LayoutRectangle) => width === 0

/**
 * The reflections head every segment and can fill a phone's screen, where a change of segment would then show nothing
 * new. So the list moves to just below them.
 */
export function useEntriesOnTop(segment: Segment, onEntriesMoved: () => void) {
  const listRef = useRef<FlatList<InboxListEntry>>(null)
  const [listHeight, setListHeight] = useState(0)
  const [reflectionsHeight, setReflectionsHeight] = useState(0)

  const showEntries = useEffectEvent((_of: Segment) =>
    listRef.current?.scrollToOffset({ offset: reflectionsHeight, animated: false }),
  )
  useEffect(() => {
    showEntries(segment)
  }, [segment])

  return {
    listRef,
    /** Lets a list move that far whose entries are few, or not drawn yet. */
    minHeight: listHeight + reflectionsHeight,
    onListLayout({ nativeEvent: { layout } }: LayoutChangeEvent) {
      if (!isCovered(layout)) setListHeight(layout.height)
    },
    onReflectionsLayout({ nativeEvent: { layout } }: LayoutChangeEvent) {
      if (isCovered(layout) || layout.height === reflectionsHeight) return
      setReflectionsHeight(layout.height)
      onEntriesMoved()
    },
    hasReflections: reflectionsHeight > 0,
  }
}
