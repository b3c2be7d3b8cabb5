/*
 * Draws the two boxes of the live card: the latest entries, and three running totals. Both take
 * the same payload and status and hold no state of their own. The status says how the last read
 * went, while the payload may be there or not whatever the status is, so the boxes test the two
 * separately. That is how figures already on screen can stay there under a "stale" mark.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native"
import { FONT } from "@/ui/fonts"
import { GalaCopy } from "../../look/GalaCopy"
import { LINE } from "../../look/palette"
import { Roundel } from "../../look/Roundel"
import type { GalaLiveFeed, GalaSignal } from "../../records/liveFeed"
import { feedGlyph } from "./feedGlyph"
import { usePulseText } from "./usePulseText"

/**
 * Each value is also the last part of a text key, `gala.livePulse.<status>`, so a new one needs a
 * text of the same name.
 */
export type PulseStatus = "preview" | "loading" | "sync" | "stale"

type BoxProps = { payload: GalaLiveFeed | undefined; status: PulseStatus; style: StyleProp<ViewStyle> }

/**
 * `label` and `subLine` name texts, while `value` and `n` name fields of the stats. The first row,
 * with 89 petal records and 24 mutual pairs, shows 89 in large type and puts 24 into the line
 * under the label. `as const` keeps the names literal, so that they can serve as typed keys.
 */
const TOTALS = [
  { label: "petals", value: "petalRecords", subLine: "mutual", n: "mutualPairs" },
  { label: "coffee", value: "coffeeStarted", subLine: "outcomes", n: "outcomesDone" },
  { label: "auction", value: "bids", subLine: "lots", n: "activeLots" },
] as const

/**
 * The notes don't shut each other out. Without a payload `payload?.feed.length` is undefined, not
 * 0, so the "empty" note waits for a feed that really came back empty. After a failed read the red
 * note appears if there is nothing to show; otherwise the entries stay and just the status turns
 * red. At most the first three entries are drawn, in the order they came.
 */
export function StreamBox({ payload, status, style }: BoxProps) {
  const t = usePulseText()
  return (
    <View style={[styles.box, style]}>
      <View style={styles.row}>
        <GalaCopy variant="heading" style={styles.fill}>
          {t("gala.livePulse.stream")}
        </GalaCopy>
        <GalaCopy variant="meta" tone={status === "stale" ? "red" : "dim"}>
          {t(`gala.livePulse.${status}`)}
        </GalaCopy>
      </View>
      {status === "loading" && (
        <GalaCopy variant="small" tone="dim">
          {t("gala.livePulse.loadingBody")}
        </GalaCopy>
      )}
      {status === "stale" && !payload && (
        <GalaCopy variant="small" tone="red">
          {t("gala.livePulse.failure")}
        </GalaCopy>
      )}
      {payload?.feed.length === 0 && (
        <GalaCopy variant="small" tone="dim">
          {t("gala.livePulse.empty")}
        </GalaCopy>
      )}
      {payload?.feed.slice(0, 3).map((signal) => (
        <SignalRow key={signal.id} signal={signal} />
      ))}
    </View>
  )
}

/**
 * `!!detail` turns an empty string into false. A bare string directly inside a `View` is an error
 * in React Native.
 */
function SignalRow({ signal: { kind, text, detail } }: { signal: GalaSignal }) {
  return (
    <View style={[styles.row, styles.ruled]}>
      <Roundel look={kind === "petal" ? "red" : "gold"} size={32}>
        {feedGlyph(kind)}
      </Roundel>
      <View style={styles.fill}>
        <GalaCopy bold>{text}</GalaCopy>
        {!!detail && (
          <GalaCopy variant="caption" tone="dim">
            {detail}
          </GalaCopy>
        )}
      </View>
    </View>
  )
}

export function TotalsBox({ payload, status, style }: BoxProps) {
  const t = usePulseText()
  const stats = payload?.stats
  const hasFailed = status === "stale" && !payload
  // What to say without stats, unless the read failed: "loadingStats" during the first read,
  // "emptyStats" for a status such as "sync" that came with no payload.
  const whenWell = status === "loading" ? "loadingStats" : "emptyStats"
  return (
    <View style={[styles.box, style]}>
      <GalaCopy variant="heading">{t("gala.livePulse.loop")}</GalaCopy>
      {stats ? (
        TOTALS.map(({ label, value, subLine, n }) => (
          <View key={label} style={[styles.row, styles.ruled]}>
            <View style={styles.fill}>
              <GalaCopy bold>{t(`gala.livePulse.${label}`)}</GalaCopy>
              <GalaCopy variant="caption" tone="dim">
                {t(`gala.livePulse.${subLine}`, { n: stats[n] })}
              </GalaCopy>
            </View>
            <GalaCopy tone="blue" style={styles.total}>
              {stats[value]}
            </GalaCopy>
          </View>
        ))
      ) : (
        <GalaCopy variant="small" tone={hasFailed ? "red" : "dim"}>
          {t(`gala.livePulse.${hasFailed ? "failureStats" : whenWell}`)}
        </GalaCopy>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  box: { gap: 8, padding: 12, borderWidth: 1, borderColor: LINE, borderRadius: 6 },
  row: { flexDirection: "row", alignItems: "center", gap: 10 },
  ruled: { paddingTop: 8, borderTopWidth: 1, borderColor: LINE },
  fill: { flex: 1 },
  total: { fontFamily: FONT.mono, fontSize: 26, lineHeight: 34 },
})
