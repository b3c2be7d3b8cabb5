import { useQueryClient } from "@tanstack/react-query"
import { useEffect, useRef, useState } from "react"
import type { ViewToken } from "react-native"
import type { InboxListEntry } from "./inboxEntries"
import { isOpenRecall, isReadBySeeing, reportRecallViewed } from "./inboxRecords"
import { createSightReading } from "./sightReading"

/** What counts as seen: most of an entry, for longer than it takes to scroll past. */
const VIEWABILITY = { itemVisiblePercentThreshold: 55, minimumViewTime: 350 }

const idsOf = (tokens: readonly ViewToken<InboxListEntry>[], kind: "in" | "sys"): string[] =>
  tokens.flatMap(({ item }) => (item.kind === kind ? item.item.id : []))

/** Marks what the member has looked at as read; `listProps` belong to the list, `noticeDrawn` to its notices. */
export function useReadBySight(isInFront: boolean, markRead: (ids: string[]) => void) {
  const cache = useQueryClient()
  const latest = useRef({ cache, markRead })
  useEffect(() => {
    latest.current = { cache, markRead }
  })
  const [reading] = useState(() =>
    createSightReading({
      isUnread: (id) => isReadBySeeing(latest.current.cache, id),
      markRead: (ids) => latest.current.markRead(ids),
      isOpenRecall: (id) => isOpenRecall(latest.current.cache, id),
      reportViewed: (id) => reportRecallViewed(latest.current.cache, id),
    }),
  )
  // FlatList takes these once and for all.
  const [listProps] = useState(() => ({
    viewabilityConfig: VIEWABILITY,
    onViewableItemsChanged: ({ viewableItems }: { viewableItems: ViewToken<InboxListEntry>[] }) =>
      reading.setInSight(idsOf(viewableItems, "in"), idsOf(viewableItems, "sys")),
  }))
  useEffect(() => {
    reading.setInFront(isInFront)
    return () => reading.setInFront(false)
  }, [reading, isInFront])
  return { listProps, noticeDrawn: reading.noticeDrawn, entriesMoved: reading.entriesMoved }
}
