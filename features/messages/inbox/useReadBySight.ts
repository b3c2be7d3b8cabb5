import { useEffect, useState } from "react"
import type { ViewToken } from "react-native"
import type { InboxListEntry } from "./inboxEntries"
import { isReadBySeeing, markInboxRead } from "./inboxRecords"
import { createSightReading } from "./sightReading"

/** What counts as seen: most of an entry, for longer than it takes to scroll past. */
const VIEWABILITY = { itemVisiblePercentThreshold: 55, minimumViewTime: 350 }

function createReports() {
  const reading = createSightReading({ isUnread: isReadBySeeing, markRead: markInboxRead })
  return {
    setInFront: reading.setInFront,
    /** The list takes these once and for all. */
    listProps: {
      viewabilityConfig: VIEWABILITY,
      onViewableItemsChanged({ viewableItems }: { viewableItems: ViewToken<InboxListEntry>[] }): void {
        reading.setInSight(
          viewableItems.flatMap(({ item }) =>
            item.kind === "in" || item.kind === "sys" ? item.item.id : [],
          ),
        )
      },
    },
  }
}

/** Marks what the member has looked at as read; the result belongs to the list. */
export function useReadBySight(isInFront: boolean) {
  const [{ setInFront, listProps }] = useState(createReports)
  useEffect(() => {
    setInFront(isInFront)
    return () => setInFront(false)
  }, [setInFront, isInFront])
  return listProps
}
