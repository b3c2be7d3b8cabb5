/*
 * Draws the banner of the history: a title with an explanation, a tile for each of the two counts
 * and a decorative stamp. The layout hook gives larger padding and title from a width of 760 and
 * two columns from 1040, so a split banner is also a wide one. The counts arrive as props and go
 * straight to the tiles; their sum appears only in the split layout.
 */
import { StyleSheet, View } from "react-native"
import { twoDigits } from "@/core/numbers"
import { MARITIME } from "@/ui/palette"
import { outlinedTag, Tag } from "@/ui/Tag"
import { Text } from "@/ui/Text"
import { AtlasPanel } from "../record/AtlasPanel"
import { useHistoryLayout } from "./useHistoryLayout"

/** A count is undefined until its list has been read. */
export function HistoryHero({ courseCount, spotCount }: { courseCount?: number; spotCount?: number }) {
  // The sum needs both counts: 4 plus undefined would be NaN, so its line is left out until both
  // lists are read. The test is against undefined, not for truthiness, so that a count of 0 still
  // gives a sum.
  const { isWide, isSplit } = useHistoryLayout()
  return (
    <AtlasPanel style={[isWide && styles.wide, isSplit && styles.split]}>
      <View style={[styles.block, isSplit && styles.words]}>
        <Tag
          square
          variant="kicker"
          label="COURSE HISTORY SIGNAL · 画像线索"
          tone={outlinedTag(MARITIME.brassDeep)}
          style={styles.badge}
        />
        <Text role="heading" aria-level={2} variant="display" style={isWide && styles.wideTitle}>
          课程履历与常去点位
        </Text>
        <Text variant={isWide ? "reading" : "small"} tone="soft">
          由你确认的课程与地点，会成为更准确的找人上下文；公开心得仍按你选择的署名方式回流。
        </Text>
      </View>
      <View style={[styles.block, isSplit && styles.counters]}>
        <View style={styles.tiles}>
          <SignalStat index="01" accent={MARITIME.purple} value={courseCount} label="门课程" />
          <SignalStat index="02" accent={MARITIME.red} value={spotCount} label="个点位" />
        </View>
        {isSplit && courseCount !== undefined && spotCount !== undefined && (
          <View>
            <Text variant="small" bold>
              {twoDigits(courseCount + spotCount)} 条已确认上下文
            </Text>
            <Text variant="caption" tone="soft">
              课程指向同修 · 点位指向真实的校园落点
            </Text>
          </View>
        )}
      </View>
      <Text aria-hidden allowFontScaling={false} variant="kicker" tone="onDark" style={styles.stamp}>
        TRACE / 01—02
      </Text>
    </AtlasPanel>
  )
}

type SignalStatProps = { index: string; accent: string; value: number | undefined; label: string }

/**
 * `??` replaces only a missing value, so a count of 0 is shown as 0 and an unread one as a dash.
 * The index is hidden from screen readers, which are left with the figure and its label.
 */
function SignalStat({ index, accent, value, label }: SignalStatProps) {
  return (
    <View style={styles.tile}>
      <Text aria-hidden variant="display" style={{ color: accent }}>
        {index}
      </Text>
      <View style={styles.figure}>
        <Text variant="title">{value ?? "—"}</Text>
        <Text variant="caption" tone="dim">
          {label}
        </Text>
      </View>
    </View>
  )
}

/**
 * The flex values of words and counters add up to 2, so they share what the gap of 40 leaves as
 * 61% and 39%: an inner width of 1040 gives 610 and 390. The stamp is positioned absolutely and
 * takes no room in the flow; with font scaling off, large system text does not make it spread over
 * the content.
 */
const styles = StyleSheet.create({
  wide: { padding: 30 },
  split: { flexDirection: "row", alignItems: "center", gap: 40 },
  block: { gap: 10, marginTop: 4 },
  words: { flex: 1.22 },
  counters: { flex: 0.78, marginTop: 16 },
  badge: { alignSelf: "flex-start", marginTop: 14 },
  wideTitle: { fontSize: 38, lineHeight: 50 },
  tiles: { flexDirection: "row", gap: 10 },
  tile: {
    flex: 1,
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    padding: 12,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: MARITIME.line,
    backgroundColor: MARITIME.notice,
  },
  figure: { flexShrink: 1, paddingLeft: 12, borderLeftWidth: 1, borderColor: MARITIME.line },
  stamp: {
    position: "absolute",
    top: 10,
    right: 12,
    paddingHorizontal: 8,
    paddingVertical: 2,
    backgroundColor: MARITIME.red,
    transform: [{ rotate: "-3deg" }],
  },
})
