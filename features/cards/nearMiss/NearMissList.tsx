/*
 * Shows up to three near misses with the means to hide a person, clear the history or turn the
 * pings off. The list is what the service returned less those the member has hidden, and it
 * decides between three views: not loaded, empty, or filled. Stopping and hiding take effect
 * through local calls with a toast straight after, while clearing is a request whose progress the
 * buttons show.
 */
import { StyleSheet, View } from "react-native"
import { postAction } from "@/core/api/actions"
import { stopNearMiss } from "@/core/nearMiss/nearMissRun"
import { Button } from "@/ui/Button"
import { Rows } from "@/ui/Rows"
import { Text } from "@/ui/Text"
import { useToast } from "@/ui/ToastProvider"
import { useOwnTexts } from "@/ui/texts/locale"
import { ButtonRow, IN_ROW } from "../kit/ButtonRow"
import { CardNotLoaded } from "../kit/CardNotLoaded"
import { useCardWrite } from "../kit/cardState"
import { MBtn } from "../kit/maritime"
import { dismissNearMiss, useDismissed } from "./dismissed"
import { NearMissEntry } from "./NearMissEntry"
import { NearMissFace } from "./NearMissFace"
import { nearMissQuery } from "./nearMissQuery"
import { useNearMisses } from "./useNearMisses"

const TEXTS = {
  stop: ["关闭擦肩", "Turn off"],
  stopped: ["已关闭 · 新位置不再记录", "Off · no new places are recorded"],
  clearAll: ["清空位置历史", "Clear my places"],
  clear: ["清空历史", "Clear history"],
  cleared: ["历史已清空", "History cleared"],
  clearFailed: ["没清空 · 位置历史还在，稍后再试", "Not cleared · your places are still kept, try later"],
  dismissed: ["已屏蔽 · 不会再推这位", "Hidden · they won't be shown again"],
  loadFailed: ["擦肩记录没加载出来", "The near misses didn't load"],
  nobodyNew: [
    "当前没有新的擦肩 · 你屏蔽过的人不会再出现。",
    "No new near misses · those you hid won't come back.",
  ],
  nobody: [
    "还没扫到擦肩 · 再泡几天 App,同学们也开了擦肩才会碰上。",
    "No near misses yet · give it a few days; the others must have it on too.",
  ],
  privacy: [
    "🔒 只存 geohash + 5 分钟粒度 · 30 天自动删 · 对方看不到你的精确位置",
    "🔒 Only a coarse cell, to 5 minutes · deleted after 30 days · nobody sees exactly where you were",
  ],
} as const

const SHOWN = 3

/** The card while the pings are on. Whatever becomes of the list, they can be switched off. */
export function NearMissList({ memberId }: { memberId: string }) {
  const t = useOwnTexts(TEXTS)
  const { show } = useToast()
  const read = useNearMisses(memberId)
  const dismissed = useDismissed(memberId)
  // The query is refreshed after a failure too, because a lost answer doesn't tell whether the
  // history was cleared.
  const clear = useCardWrite("clear", {
    send: () => postAction("/api/nearmiss/clear"),
    refreshes: [nearMissQuery(memberId)],
    refreshesOnFailure: true,
    done: t.cleared,
    failed: () => t.clearFailed,
  })

  function stop(): void {
    stopNearMiss(memberId)
    show(t.stopped)
  }

  // Hiding is recorded per member, so another member on the same device keeps their own list.
  function dismiss(otherId: string): void {
    dismissNearMiss(memberId, otherId)
    show(t.dismissed)
  }

  // Shared by the two views that have a button row; the filled view draws its own without the row
  // style.
  const stopButton = <MBtn label={t.stop} onPress={stop} style={IN_ROW} />
  // Hidden people are removed before the cut, so the next one moves up: of A, B, C and D with B
  // hidden, A, C and D are shown. Without data the result is undefined, which must stay distinct
  // from an empty list.
  const entries = read.data?.items.filter(({ userId }) => !dismissed.includes(userId)).slice(0, SHOWN)
  // Covers loading as well as failure, and keeps the stop button within reach in both.
  if (!entries) {
    return (
      <NearMissFace>
        <CardNotLoaded read={read} failed={t.loadFailed} />
        <ButtonRow>{stopButton}</ButtonRow>
      </NearMissFace>
    )
  }
  // The wording depends on whether the member has hidden anybody at all, not on whether hiding is
  // what emptied this list.
  if (entries.length === 0) {
    return (
      <NearMissFace>
        <Text variant="body">{dismissed.length > 0 ? t.nobodyNew : t.nobody}</Text>
        <ButtonRow>
          {stopButton}
          <MBtn label={t.clearAll} busy={clear.isRunning} onPress={() => clear.run()} style={IN_ROW} />
        </ButtonRow>
      </NearMissFace>
    )
  }
  // Rows are keyed by the other person's id, which expects each person once in the list.
  return (
    <View>
      <Rows items={entries} keyOf={({ userId }) => userId}>
        {(entry) => <NearMissEntry entry={entry} onDismiss={() => dismiss(entry.userId)} />}
      </Rows>
      <Text variant="caption" tone="dim" style={styles.note}>
        {t.privacy}
      </Text>
      <View style={styles.switches}>
        <Button look="link" size="small" label={t.clear} busy={clear.isRunning} onPress={() => clear.run()} />
        <MBtn label={t.stop} onPress={stop} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  note: { marginTop: 12, marginBottom: 4, paddingHorizontal: 4 },
  switches: { flexDirection: "row", alignItems: "center", justifyContent: "space-between" },
})
