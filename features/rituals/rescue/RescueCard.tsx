/*
 * Joins the inbox notices with the conversation list to find one talk worth returning to, and
 * shows it with a button that opens the thread. Both reads are needed for a match; while either is
 * missing its list counts as empty and no talk is found. One of the two reads is chosen to speak
 * for the card's status.
 */
import { useQuery } from "@tanstack/react-query"
import { StyleSheet, View } from "react-native"
import { dmListQuery } from "@/core/queries/dmList"
import { track } from "@/core/telemetry/track"
import { Button } from "@/ui/Button"
import { openThread } from "@/ui/navigation"
import { Text } from "@/ui/Text"
import { useNow } from "@/ui/useNow"
import { useWakeCard, type WakeCardProps } from "@/ui/useWakeCard"
import { wakeInboxQuery } from "../wake/openNotices"
import { WakePanel } from "../wake/WakePanel"
import { driftingTalk, quietSince } from "./driftingTalk"

/**
 * Tracks the tap first, then opens the thread with no meetup attached.
 */
function returnToTalk(id: string): void {
  track("drift_rescue_tap", { prefilled: false })
  openThread({ id, meetupId: null })
}

/** One conversation in which somebody has been waiting for the member's answer. */
export function RescueCard({ onStatusChange }: WakeCardProps) {
  const inbox = useQuery(wakeInboxQuery())
  const talks = useQuery({ ...dmListQuery(), retry: false })
  const now = useNow()
  const talk = driftingTalk(inbox.data?.sys ?? [], talks.data?.conversations ?? [], now)
  // The read that still decides the outcome: the talks once the inbox is there or while they are
  // pending themselves, otherwise the inbox. If the talks have arrived and the inbox is still
  // loading or has failed, the inbox is reported, so the card doesn't pass for settled and empty.
  const slower = inbox.isSuccess || talks.isPending ? talks : inbox
  // The hook stands first in the condition so that it runs on every render; the second test is
  // what lets the code below use talk without a check.
  if (!useWakeCard(slower, { hasContent: !!talk, onStatusChange }) || !talk) return null

  // An empty name gets a general word, which serves the heading and the button's description
  // alike.
  const name = talk.peer.name || "这位船员"
  return (
    <WakePanel eyebrow={`✦ 待续对话 · ${quietSince(talk.lastMsgAt, now)}`}>
      <View style={styles.row}>
        <View style={styles.words}>
          <Text variant="heading">和 {name} 的对话</Text>
          <Text variant="small" tone="dim">
            需要时，从上次消息继续即可。
          </Text>
        </View>
        <Button
          label="回到对话 →"
          description={`回到与${name}的对话`}
          size="small"
          onPress={() => returnToTalk(talk.id)}
          style={styles.button}
        />
      </View>
    </WakePanel>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 12 },
  words: { flexGrow: 1, flexBasis: 200, gap: 2 },
  button: { minWidth: 136 },
})
