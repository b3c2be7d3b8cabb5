/*
 * Draws a panel in which two columns of names, courses on the left and places on the right, are
 * joined by thin lines to a round badge with their total. The names come in as props, so nothing
 * is read or written here. The total covers both lists in full, while each column cuts its own
 * list short or shows a placeholder when it is empty.
 */
import { StyleSheet, View } from "react-native"
import { twoDigits } from "@/core/numbers"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { AtlasPanel } from "../record/AtlasPanel"

const NAMES_SHOWN = 3

/**
 * Each column aligns its text towards the badge between them. Without `as const` textAlign would
 * widen to a plain string, which the style type does not accept.
 */
const SIDES = {
  courses: { label: "01 · COURSE", none: "尚未确认课程", color: MARITIME.purple, textAlign: "right" },
  spots: { label: "02 · PLACE", none: "尚未确认点位", color: MARITIME.red, textAlign: "left" },
} as const

export function ContextSignalMap({ courseNames, spotNames }: { courseNames: string[]; spotNames: string[] }) {
  const total = courseNames.length + spotNames.length
  return (
    <AtlasPanel style={styles.panel}>
      <View style={styles.head}>
        <View>
          <Text variant="kicker" tone="brass">
            PROFILE SIGNAL MAP · 已确认上下文
          </Text>
          <Text role="heading" variant="title">
            你的课程与点位，如何汇入画像
          </Text>
        </View>
        <Text variant="meta" tone="brass" bold>
          {twoDigits(total)} SIGNALS
        </Text>
      </View>
      <View style={styles.columns}>
        <Side side="courses" names={courseNames} />
        <View style={styles.thread} />
        <View style={styles.badge}>
          <Text variant="heading" tone="gold">
            你的画像
          </Text>
          <Text variant="meta" tone="onDark">
            {total} 条线索
          </Text>
        </View>
        <View style={styles.thread} />
        <Side side="spots" names={spotNames} />
      </View>
      <Text variant="caption" tone="soft" centered>
        课程指向同修 · 点位指向落点 · 署名档决定公开范围
      </Text>
    </AtlasPanel>
  )
}

/**
 * The name is the React key, so the Set removes repeats that would clash. It runs after the cut:
 * A, A, B, C becomes A, A, B and shows A and B.
 */
function Side({ side, names }: { side: keyof typeof SIDES; names: string[] }) {
  const { label, none, color, textAlign } = SIDES[side]
  return (
    <View style={styles.side}>
      <Text variant="kicker" bold style={{ color, textAlign }}>
        {label}
      </Text>
      {(names.length ? [...new Set(names.slice(0, NAMES_SHOWN))] : [none]).map((name) => (
        <Text
          key={name}
          variant="body"
          tone={names.length ? "ink" : "dim"}
          numberOfLines={1}
          style={{ textAlign }}
        >
          {name}
        </Text>
      ))}
    </View>
  )
}

/**
 * In a row 1000 wide the threads take 80 each; with the badge at its minimum of 128, the sides get
 * 356 each.
 */
const styles = StyleSheet.create({
  panel: { padding: 30 },
  head: { flexDirection: "row", justifyContent: "space-between" },
  columns: { flexDirection: "row", alignItems: "center" },
  side: { flex: 1, gap: 4, paddingHorizontal: 16 },
  thread: { width: "8%", height: 1, backgroundColor: MARITIME.brass },
  badge: {
    minWidth: 128,
    aspectRatio: 1,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 3,
    borderRadius: 999,
    borderColor: MARITIME.brass,
    backgroundColor: MARITIME.ink,
  },
})
