/*
 * Stacks what precedes the entries: the reflections panel, the chips or caption of the current
 * segment, the offline queue and a loading line. The place decides which of the segment's parts
 * appear, and taps hand the changed part of it back through goTo. The queue of ownerUserId is read
 * once here and feeds both the summarizing bar and the two panels, whose buttons call the queue
 * actions of the same owner.
 */
import type { ComponentProps } from "react"
import { StyleSheet, View } from "react-native"
import { useOfflineQueue } from "@/core/writes/offlineQueue"
import { Choices } from "@/ui/Choices"
import { ErrorCatcher } from "@/ui/ErrorCatcher"
import { LoadingLine } from "@/ui/LoadingLine"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { ENTRY_PIECES } from "./entryPieces"
import { type Place, SENT_INVITES } from "./place"
import { QueueBar } from "./queue/QueueBar"
import { DeadWrites, PendingWrites } from "./queue/QueuePanels"
import { useQueueActions } from "./queue/useQueueActions"
import { REFLECTIONS_GAP } from "./useEntriesOnTop"

const TEXTS = {
  in: ["收到", "Received"],
  out: ["我发出", "Sent"],
  pods: [
    "💬 搭子私聊群 · 也收纳循暗号进的小房间",
    "💬 Companion group chats · including rooms joined through a shared code",
  ],
  loading: ["加载中…", "Loading…"],
} as const

type ListHeaderProps = {
  place: Place
  goTo: (part: Partial<Place>) => void
  ownerUserId: string | undefined
  unreadInvites: number
  isLoading: boolean
  /**
   * When false, a negative margin takes back the gap that the empty wrapper would leave.
   */
  hasReflections: boolean
  /** While they are being read. */
  reflectionsRoom: number | undefined
  /**
   * Spread onto the wrapper before its own style, so a style passed in here would be replaced.
   */
  reflections: ComponentProps<typeof View>
}

/** What stands above the entries and scrolls with them. */
export function ListHeader(props: ListHeaderProps) {
  const { place, goTo, ownerUserId, unreadInvites, isLoading } = props
  const { hasReflections, reflectionsRoom, reflections } = props
  const t = useOwnTexts(TEXTS)
  const { live, dead } = useOfflineQueue(ownerUserId)
  const { drainNow, retryOne, removeOne } = useQueueActions(ownerUserId)
  // Segment and chip are compared together, since the chip alone doesn't tell which segment is
  // shown. This hides the QueueBar at the very place its tap leads to; the panels of writes don't
  // depend on it.
  const isAtSent = place.segment === SENT_INVITES.segment && place.chip === SENT_INVITES.chip
  // The count joins the label when it is above zero: 3 gives "Received 3", 0 gives plain
  // "Received". The const assertion keeps the values as "in" and "out", which goTo needs for a
  // chip.
  const chips = [
    { value: "in", label: unreadInvites > 0 ? `${t.in} ${unreadInvites}` : t.in },
    { value: "out", label: t.out },
  ] as const
  // The reflections wrapper is drawn even when it has nothing to show. A defined reflectionsRoom
  // fixes its height and clips what is taller; the test is against undefined, so a room of 0
  // counts as well. The ErrorCatcher around the panel keeps an error thrown while drawing it from
  // taking down the rest of the header.
  return (
    <>
      <View
        {...reflections}
        style={[
          styles.reflections,
          !hasReflections && styles.withoutGap,
          reflectionsRoom !== undefined && { height: reflectionsRoom, overflow: "hidden" },
        ]}
      >
        <ErrorCatcher>
          <ENTRY_PIECES.pendingReflections />
        </ErrorCatcher>
      </View>
      {place.segment === "meet" && (
        <Choices look="underlined" options={chips} value={place.chip} onChange={(chip) => goTo({ chip })} />
      )}
      {place.segment === "pod" && (
        <Text variant="caption" tone="dim">
          {t.pods}
        </Text>
      )}
      {live.length + dead.length > 0 && !isAtSent && (
        <QueueBar live={live.length} dead={dead.length} onPress={() => goTo(SENT_INVITES)} />
      )}
      <PendingWrites items={live} onDiscard={removeOne} onRetryAll={drainNow} />
      <DeadWrites items={dead} onDiscard={removeOne} onRetry={retryOne} />
      {isLoading && <LoadingLine text={t.loading} />}
    </>
  )
}

/**
 * The negative margin equals REFLECTIONS_GAP, so the two have to change together.
 */
const styles = StyleSheet.create({
  reflections: { gap: 12 },
  withoutGap: { marginBottom: -REFLECTIONS_GAP },
})
