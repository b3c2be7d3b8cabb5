/*
 * Draws the top row of the deck: the brand, the state of the data, and buttons to refresh, go full
 * screen and leave. Refreshing and leaving belong to the parent and arrive as callbacks, while
 * full screen is asked of the browser right here. Each button goes through operated, so a press is
 * recorded before it acts.
 */
import { StyleSheet, View } from "react-native"
import { Dot } from "../../look/Dot"
import { BROADCAST, GOLD, ZUR_RED } from "../../look/palette"
import { DeckButton } from "./DeckButton"
import { operated } from "./operated"
import { ScreenText } from "./ScreenText"
import { useBroadcastText } from "./useBroadcastText"

/**
 * Each value is also the end of a translation key, as in gala.broadcast.syncStale, so a renamed
 * value needs its text renamed too.
 */
export type SyncState = "syncing" | "synced" | "syncStale"

type DeckHeaderProps = { sync: SyncState; narrow: boolean; onSync: () => void; onExit: () => void }

/** A browser that has no full screen, or refuses it, keeps its window as it is. */
const enterFullScreen = () => void document.documentElement.requestFullscreen?.().catch(() => {})

/**
 * A narrow header drops the sync pill, refresh and full screen. The exit button stands outside
 * that condition, so the operator can leave at any width.
 */
export function DeckHeader({ sync, narrow, onSync, onExit }: DeckHeaderProps) {
  const t = useBroadcastText()
  return (
    <View style={styles.header}>
      <View aria-hidden style={styles.badge}>
        <ScreenText kind="line" ink="gold">
          漾
        </ScreenText>
      </View>
      <View style={styles.brand}>
        <ScreenText kind="line" role="heading" aria-level={1} style={styles.wordmark}>
          SilTPath.|漾
        </ScreenText>
        <ScreenText kind="eyebrow" ink="muted" style={styles.channel}>
          GALA / LIVE BROADCAST
        </ScreenText>
      </View>
      {!narrow && (
        <>
          <SyncPill sync={sync} />
          <DeckButton
            icon="refresh"
            a11y={t("gala.broadcast.refreshA11y")}
            onPress={operated("refresh", onSync)}
          />
          <DeckButton
            icon="expand"
            a11y={t("gala.broadcast.fullscreenA11y")}
            onPress={operated("fullscreen", enterFullScreen)}
          />
        </>
      )}
      <DeckButton icon="close" a11y={t("gala.broadcast.exitA11y")} onPress={operated("exit", onExit)} />
    </View>
  )
}

/**
 * The status role lets a screen reader announce a new state without the focus moving there.
 */
function SyncPill({ sync }: { sync: SyncState }) {
  const t = useBroadcastText()
  // Only stale data changes the colours, to a red dot and border; syncing and synced differ in
  // their words alone.
  const isStale = sync === "syncStale"
  return (
    <View role="status" style={[styles.pill, isStale && styles.stale]}>
      <Dot color={isStale ? ZUR_RED : GOLD} />
      <ScreenText kind="note" ink="muted">
        {t(`gala.broadcast.${sync}`)}
      </ScreenText>
    </View>
  )
}

/**
 * The brand takes all spare width, which pushes the pill and the buttons to the right edge.
 */
const styles = StyleSheet.create({
  header: { flexDirection: "row", alignItems: "center", gap: 10 },
  badge: {
    width: 42,
    height: 42,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1,
    borderColor: GOLD,
  },
  brand: { flex: 1 },
  wordmark: { fontSize: 19, lineHeight: 26 },
  channel: { fontSize: 11, lineHeight: 16 },
  pill: {
    height: 36,
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderColor: BROADCAST.line,
    borderRadius: 18,
  },
  stale: { borderColor: ZUR_RED },
})
