import { Pressable, StyleSheet, View } from "react-native"
import { badgeText } from "@/shell/unreadCounts"
import { FONT } from "@/ui/fonts"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import type { Segment } from "./place"

const TEXTS = {
  meet: ["约见", "Meetups"],
  match: ["匹配", "Matches"],
  pod: ["群聊", "Groups"],
  sys: ["通知", "Alerts"],
} as const

const SEGMENTS: readonly Segment[] = ["meet", "match", "pod", "sys"]

type SegmentBarProps = {
  current: Segment
  unread: Record<Segment, number>
  onSelect: (segment: Segment) => void
}

export function SegmentBar({ current, unread, onSelect }: SegmentBarProps) {
  const t = useOwnTexts(TEXTS)
  return (
    <View role="tablist" style={styles.bar}>
      {SEGMENTS.map((segment) => {
        const isCurrent = segment === current
        const count = badgeText(unread[segment])
        return (
          <Pressable
            key={segment}
            role="tab"
            aria-selected={isCurrent}
            onPress={() => onSelect(segment)}
            style={[styles.segment, isCurrent && styles.current, count && styles.counted]}
          >
            <View style={styles.name}>
              <Text numberOfLines={1} style={[styles.label, isCurrent && styles.currentLabel]}>
                {t[segment]}
              </Text>
              {count && (
                <View style={styles.bubble}>
                  <Text allowFontScaling={false} style={styles.count}>
                    {count}
                  </Text>
                </View>
              )}
            </View>
          </Pressable>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: "row",
    borderRadius: 6,
    borderWidth: 1,
    borderColor: MARITIME.line,
    backgroundColor: MARITIME.paper,
    overflow: "hidden",
  },
  segment: {
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    minHeight: 46,
    borderBottomWidth: 3,
    borderBottomColor: "transparent",
    borderLeftWidth: 3,
    borderLeftColor: "transparent",
  },
  current: {
    borderBottomColor: MARITIME.brass,
    borderLeftColor: MARITIME.brassDeep,
    backgroundColor: MARITIME.paperSoft,
  },
  // The count may reach over the next segment.
  counted: { zIndex: 1 },
  name: { maxWidth: "100%" },
  label: { color: MARITIME.dim, fontFamily: FONT.serif, fontSize: 13, fontWeight: "600" },
  currentLabel: { color: MARITIME.ink, fontWeight: "800" },
  // On the name's corner, so that a long name keeps its room.
  bubble: {
    position: "absolute",
    top: -8,
    left: "100%",
    marginLeft: 1,
    minWidth: 16,
    height: 16,
    alignItems: "center",
    justifyContent: "center",
    paddingHorizontal: 4,
    borderRadius: 9,
    backgroundColor: MARITIME.red,
  },
  count: { color: MARITIME.onDark, fontSize: 10, lineHeight: 13, fontWeight: "700" },
})
