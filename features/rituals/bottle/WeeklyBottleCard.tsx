/*
 * Shows the one person in the weekly bottle with a few reasons, and offers two answers. Both
 * answers go through the same tracked post, but differ in what follows: accepting refreshes the
 * conversation list and opens the thread the service names, while putting back refreshes the
 * bottle itself. The card draws nothing until useWakeCard allows it and a bottle is there.
 */
import { useQuery } from "@tanstack/react-query"
import { StyleSheet, View } from "react-native"
import { postAction } from "@/core/api/actions"
import { isRecord } from "@/core/json"
import { weeklyBottleQuery } from "@/core/queries/captainsPicks"
import { dmListQuery } from "@/core/queries/dmList"
import { track } from "@/core/telemetry/track"
import { Button } from "@/ui/Button"
import { openThread } from "@/ui/navigation"
import { Text } from "@/ui/Text"
import { useWakeCard, type WakeCardProps } from "@/ui/useWakeCard"
import { useWrite } from "@/ui/useWrite"
import { WakePanel } from "../wake/WakePanel"

/**
 * Further reasons are dropped from the end, so the order in which they arrive decides which are
 * seen.
 */
const MOST_REASONS = 3

/**
 * The event is tracked before the request goes out, so it counts presses, including those whose
 * request then fails.
 */
const answerWith = (path: string, event: string) => (peerId: string) => {
  track(event, { peerId })
  return postAction(path)
}

/** The week's one person: taken aboard, which opens a conversation, or put back into the sea. */
export function WeeklyBottleCard({ onStatusChange }: WakeCardProps) {
  const read = useQuery(weeklyBottleQuery())
  const accept = useWrite({
    send: answerWith("/api/weekly-bottle/accept", "weekly_bottle_accept"),
    refreshes: [dmListQuery()],
    failed: "没接上 · 再点一次试试",
    // The answer has no known type here, so a thread opens only for a non-empty string `dmId`;
    // otherwise the member stays on the card.
    opensPage(answer) {
      if (isRecord(answer) && typeof answer.dmId === "string" && answer.dmId)
        openThread({ id: answer.dmId, meetupId: null })
    },
  })
  const putBack = useWrite({
    send: answerWith("/api/weekly-bottle/return", "weekly_bottle_return"),
    refreshes: [weeklyBottleQuery()],
    waitsForRefresh: true,
    failed: "没放回去 · 再点一次试试",
  })
  const bottle = read.data?.bottle
  // The hook stands first in the condition so that it runs on every render; the second test also
  // narrows `bottle` for the code below.
  if (!useWakeCard(read, { hasContent: !!bottle, onStatusChange }) || !bottle) return null

  return (
    <WakePanel eyebrow="🍾 本周一瓶 · 船长为你捞了一位船员">
      <View style={styles.words}>
        <Text variant="heading">{bottle.peerName}</Text>
        {bottle.reasons.slice(0, MOST_REASONS).map((reason) => (
          <Text key={reason} variant="small" tone="soft">
            · {reason}
          </Text>
        ))}
      </View>
      <View style={styles.answers}>
        <Button
          label={accept.isRunning ? "上船中…" : "接 TA 上船 →"}
          busy={accept.isRunning}
          onPress={() => accept.run(bottle.peerId)}
          style={styles.accept}
        />
        <Button
          label="放回海里"
          look="outline"
          disabled={putBack.isRunning}
          onPress={() => putBack.run(bottle.peerId)}
        />
      </View>
    </WakePanel>
  )
}

const styles = StyleSheet.create({
  words: { gap: 3 },
  answers: { flexDirection: "row", gap: 8 },
  accept: { flex: 1 },
})
