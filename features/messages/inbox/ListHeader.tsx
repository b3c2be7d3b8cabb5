import { StyleSheet, View } from "react-native"
import { useOfflineQueue } from "@/core/writes/offlineQueue"
import { ErrorCatcher } from "@/ui/ErrorCatcher"
import { LoadingLine } from "@/ui/LoadingLine"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { ENTRY_PIECES } from "./entryPieces"
import { MeetChips } from "./MeetChips"
import { type Place, SENT_INVITES } from "./place"
import { QueueBar } from "./queue/QueueBar"
import { DeadWrites, PendingWrites } from "./queue/QueuePanels"
import { useQueueActions } from "./queue/useQueueActions"

const TEXTS = {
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
}

/** What stands above the entries and scrolls with them. */
export function ListHeader({ place, goTo, ownerUserId, unreadInvites, isLoading }: ListHeaderProps) {
  const t = useOwnTexts(TEXTS)
  const { live, dead } = useOfflineQueue(ownerUserId)
  const { drainNow, removeOne } = useQueueActions(ownerUserId)
  const isAtSent = place.segment === SENT_INVITES.segment && place.chip === SENT_INVITES.chip
  return (
    <View style={styles.header}>
      {ENTRY_PIECES.pendingReflections && (
        <ErrorCatcher>
          <ENTRY_PIECES.pendingReflections />
        </ErrorCatcher>
      )}
      {place.segment === "meet" && (
        <MeetChips current={place.chip} unread={unreadInvites} onSelect={(chip) => goTo({ chip })} />
      )}
      {place.segment === "pod" && <Text style={styles.caption}>{t.pods}</Text>}
      {live.length + dead.length > 0 && !isAtSent && (
        <QueueBar live={live.length} dead={dead.length} onPress={() => goTo(SENT_INVITES)} />
      )}
      <PendingWrites items={live} onDiscard={removeOne} onRetryAll={drainNow} />
      <DeadWrites items={dead} onDiscard={removeOne} />
      {isLoading && <LoadingLine text={t.loading} />}
    </View>
  )
}

const styles = StyleSheet.create({
  header: { gap: 12, paddingBottom: 14 },
  caption: { color: MARITIME.dim, fontSize: 12, lineHeight: 19 },
})
