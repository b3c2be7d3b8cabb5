/*
 * Draws one row of the trajectory timeline. The rows come from a flat list, so a day's panel isn't
 * a container: each row draws its own piece of the border, and `opensDay` and `closesDay` say
 * where the panel begins and ends. A row whose event names a peer opens that person's profile when
 * pressed; other rows are plain views.
 */
import { StyleSheet, View } from "react-native"
import { ownValue } from "@/core/ownValue"
import { openProfile } from "@/ui/navigation"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import type { TimelineRow } from "./timelineRows"

const TRAJECTORY_KIND_STYLES = {
  probe: { glyph: "◆", color: MARITIME.purple },
  outbox: { glyph: "☕", color: MARITIME.red },
  bottle: { glyph: "✉", color: MARITIME.info },
  match: { glyph: "✦", color: MARITIME.brassDeep },
  shout: { glyph: "◎", color: "#1d9e75" },
  badge: { glyph: "⚓", color: MARITIME.brass },
}
/**
 * Stands in for a kind that the table doesn't list, so that a new kind from the service still gets
 * a row.
 */
const OTHER_KIND = { glyph: "·", color: MARITIME.dim }

/** One event, with its share of the day's label and panel. */
export function TrajectoryRow({ event, day, time, opensDay, closesDay }: TimelineRow) {
  const { kind, title, detail, peerUserId } = event
  const { glyph, color } = ownValue(TRAJECTORY_KIND_STYLES, kind) ?? OTHER_KIND
  // An event alone in its day takes both end styles, and so gets a closed panel with four round
  // corners. The false entries are ignored by React Native.
  const style = [styles.row, opensDay && styles.first, closesDay && styles.last]
  // Built once and placed in either wrapper below, so pressable and plain rows can't drift apart.
  // The "›" before the time appears under the same condition as the press.
  const content = (
    <>
      <Text aria-hidden variant="heading" centered style={[styles.glyph, { color }]}>
        {glyph}
      </Text>
      <View style={styles.words}>
        <Text variant="heading" style={styles.title}>
          {title}
        </Text>
        {detail !== "" && (
          <Text variant="caption" tone="dim">
            {detail}
          </Text>
        )}
      </View>
      <Text variant="meta" tone="dim" style={styles.time}>
        {peerUserId ? `›  ${time}` : time}
      </Text>
    </>
  )
  // The day's label is a sibling of the row, which keeps it outside the border and the pressable
  // area.
  return (
    <>
      {opensDay && (
        <Text variant="meta" tone="brass" bold style={styles.day}>
          {day}
        </Text>
      )}
      {peerUserId ? (
        <Pressable onPress={() => openProfile(peerUserId)} style={style} pressedStyle={styles.pressed}>
          {content}
        </Pressable>
      ) : (
        <View style={style}>{content}</View>
      )}
    </>
  )
}

/**
 * Rows have no top border, because the hairline under the previous row already divides them; a
 * second one would double the line. The first row adds the top edge, and the last turns its bottom
 * edge to brass and leaves a gap before the next day. Glyph and title share a line height of 22 to
 * stay level.
 */
const styles = StyleSheet.create({
  day: { marginBottom: 6, marginLeft: 2 },
  row: {
    flexDirection: "row",
    gap: 10,
    padding: 12,
    borderWidth: 1,
    borderTopWidth: 0,
    borderColor: MARITIME.brass,
    borderBottomColor: MARITIME.hairline,
    backgroundColor: MARITIME.paperSoft,
  },
  first: { borderTopWidth: 1, borderTopLeftRadius: 8, borderTopRightRadius: 8 },
  last: {
    marginBottom: 16,
    borderBottomColor: MARITIME.brass,
    borderBottomLeftRadius: 8,
    borderBottomRightRadius: 8,
  },
  pressed: { backgroundColor: MARITIME.paperDeep },
  glyph: { minWidth: 24, lineHeight: 22 },
  words: { flex: 1, gap: 2 },
  title: { fontSize: 14, lineHeight: 22 },
  time: { marginTop: 3 },
})
