/*
 * Shows the evening's figures, its latest entries and the next things a guest can do, in one card.
 * The feed is read by polling while the card is live; a rehearsal puts a fixed sample in its
 * place. One payload and one status are worked out here and handed to both boxes, so the two can't
 * disagree about whether the data is fresh. The width of the screen is turned into a column count,
 * which decides the layout of the band, the boxes and the stage buttons alike.
 */
import { StyleSheet, View } from "react-native"
import { useIdlePolling } from "@/core/activity/useIdlePolling"
import { FONT } from "@/ui/fonts"
import { useResponsiveWidth } from "@/ui/useResponsiveViewport"
import { GalaCard } from "../../look/GalaCard"
import { GalaCopy } from "../../look/GalaCopy"
import { BROADCAST, ZUR_BLUE_DEEP } from "../../look/palette"
import { GALA_LIVE_FEED_PATH, type GalaLiveFeed, GalaLiveFeedSchema } from "../../records/liveFeed"
import { useConditionalRead } from "../polling/useConditionalRead"
import { usePolling } from "../polling/usePolling"
import { GALA_LIVE_FEED_PREVIEW } from "./feedPreview"
import { type PulseStatus, StreamBox, TotalsBox } from "./PulseBoxes"
import { StageActions, type StageCallbacks } from "./StageActions"
import { usePulseText } from "./usePulseText"

const GALA_LIVE_FEED_POLL_MS = 8_000
const IDLE_POLL_MS = 30_000

/**
 * Counts the breakpoints that the width has reached: 800 passes 0 and 720 and gives 2, 1060 gives
 * 3, and a phone of 390 gives 1. The 0 keeps the count from falling below 1, which matters because
 * `StageActions` uses it less one as an index.
 */
const galaLiveFeedColumns = (width: number) => [0, 720, 1060].filter((from) => width >= from).length

type GalaLivePulseProps = StageCallbacks & { pass: string; preview?: boolean }

/** The evening at a glance. The sample is never stored beside what was read, so it ends with the rehearsal. */
export function GalaLivePulse({ pass, preview = false, ...callbacks }: GalaLivePulseProps) {
  // A rehearsal or an empty pass turns polling off, and also keeps the status from standing at
  // "loading" for data that nobody asked for.
  const isLive = !preview && pass !== ""
  const { data, error, read } = useConditionalRead(
    { path: GALA_LIVE_FEED_PATH, schema: GalaLiveFeedSchema },
    pass,
  )
  const everyMs = useIdlePolling(GALA_LIVE_FEED_POLL_MS, { enabled: isLive, idleMs: IDLE_POLL_MS })
  usePolling(read, everyMs, { atOnce: true })
  const columns = galaLiveFeedColumns(useResponsiveWidth())
  // The sample wins during a rehearsal even if `data` holds something. Outside it, `payload` may
  // be undefined, and the band and both boxes have to cope with that.
  const payload = preview ? GALA_LIVE_FEED_PREVIEW : data

  // The order decides. A rehearsal hides errors, and an error outranks loading, so a first read
  // that fails shows as "stale" rather than as loading without end. "sync" is what remains, which
  // includes a card without a pass and without data.
  function statusOf(): PulseStatus {
    if (preview) return "preview"
    if (error) return "stale"
    return isLive && !data ? "loading" : "sync"
  }

  return (
    <GalaCard testID="gala-live-pulse" style={styles.card}>
      <PulseBand preview={preview} stats={payload?.stats} stacked={columns === 1} />
      <View style={[styles.body, columns === 1 && styles.tight]}>
        <View style={[styles.boxes, columns > 1 && styles.beside]}>
          <StreamBox
            payload={payload}
            status={statusOf()}
            style={columns > 1 && { flex: columns === 3 ? 1.2 : 1 }}
          />
          <TotalsBox payload={payload} status={statusOf()} style={columns > 1 && styles.fill} />
        </View>
        <StageActions preview={preview} columns={columns} {...callbacks} />
      </View>
    </GalaCard>
  )
}

type PulseBandProps = { preview: boolean; stats: GalaLiveFeed["stats"] | undefined; stacked: boolean }

/**
 * Missing stats show as a dash. `??` lets a true 0 through, so an evening on which nobody is
 * aboard yet reads 0 and not a dash.
 */
function PulseBand({ preview, stats, stacked }: PulseBandProps) {
  const t = usePulseText()
  return (
    <View style={[styles.band, stacked ? styles.tight : [styles.beside, styles.level]]}>
      <View style={[styles.words, !stacked && styles.fill]}>
        <GalaCopy variant="kicker" style={styles.pale}>
          {preview ? "REHEARSAL / 当晚运行预览" : "LIVE / 当晚实时中枢"}
        </GalaCopy>
        <GalaCopy role="heading" aria-level={3} variant={stacked ? "title" : "display"} tone="onBlue">
          {t("gala.livePulse.title")}
        </GalaCopy>
        <GalaCopy variant="small" style={styles.pale}>
          {t("gala.livePulse.body")}
        </GalaCopy>
      </View>
      <View style={styles.count}>
        <GalaCopy tone="onBlue" style={styles.lit}>
          {stats?.lit ?? "—"}
        </GalaCopy>
        <GalaCopy style={styles.pale}>{`/ ${stats?.total ?? "—"} ${t("gala.livePulse.aboard")}`}</GalaCopy>
      </View>
    </View>
  )
}

/**
 * The card gives up its own padding so that the band's blue reaches the edges; the band and the
 * body pad themselves instead. `tight` must come after them in a style array, since the later
 * padding of 14 replaces their 22.
 */
const styles = StyleSheet.create({
  card: { padding: 0, gap: 0 },
  band: { gap: 12, padding: 22, backgroundColor: ZUR_BLUE_DEEP },
  body: { gap: 16, padding: 22 },
  tight: { padding: 14 },
  boxes: { gap: 12 },
  beside: { flexDirection: "row" },
  level: { alignItems: "center", gap: 32 },
  fill: { flex: 1 },
  words: { gap: 4 },
  pale: { color: BROADCAST.muted },
  count: { flexDirection: "row", alignItems: "baseline", gap: 8 },
  lit: { fontFamily: FONT.mono, fontSize: 44, lineHeight: 52 },
})
