import { useQueryClient } from "@tanstack/react-query"
import { useEffect, useRef, useState } from "react"
import type { ViewToken } from "react-native"
import type { InboxListEntry } from "./inboxEntries"
import { isReadBySeeing } from "./inboxRecords"
import { createSightReading } from "./sightReading"

/** What counts as seen: most of an entry, for longer than it takes to scroll past. */
const VIEWABILITY = { itemVisiblePercentThreshold: 55, minimumViewTime: 350 }

const idsOf = (tokens: readonly ViewToken<InboxListEntry>[]): string[] =>
  tokens.flatMap(({ item }) => (item.kind === "in" || item.kind === "sys" ? item.item.id : []))

/** Marks what the member has looked at as read; the result belongs to the list. */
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
    }),
  )
  // FlatList takes these once and for all.
  const [listProps] = useState(() => ({
    viewabilityConfig: VIEWABILITY,
    onViewableItemsChanged: ({ viewableItems }: { viewableItems: ViewToken<InboxListEntry>[] }) =>
      reading.setInSight(idsOf(viewableItems)),
  }))
  useEffect(() => {
    reading.setInFront(isInFront)
    return () => reading.setInFront(false)
  }, [reading, isInFront])
  return listProps
}
