/*
 * Draws one person as a disc with initials over a name label, and opens the profile when pressed.
 * The position comes ready from `layout` as an anchor point on the map; the node only shifts
 * itself so that it stands around that point.
 */
import { StyleSheet, View } from "react-native"
import { joinFacts } from "@/core/textLine"
import { openProfile } from "@/ui/navigation"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { type Island, SCHOOL_CLASSES } from "./islands"

/**
 * Half of it goes to each side of the anchor: at `left` 200 the node reaches from 161 to 239.
 */
const WIDTH = 78
/**
 * The disc takes 40 and the gap 5, so the anchor lies 5 below the upper edge of the label.
 */
const ABOVE_ANCHOR = 50

export function IslandNode({ island, zIndex }: { island: Island; zIndex: number }) {
  const { id, name, initials, sub, color, schoolCls, left, top } = island
  // The school class colours the border and the hard shadow, as in the legend; the island's own
  // `color` fills the disc. Without an `id` the node is still drawn, but a press does nothing.
  const ring = SCHOOL_CLASSES[schoolCls].color
  return (
    <Pressable
      aria-label={joinFacts(name, sub, "靠岸认识")}
      onPress={() => id && openProfile(id)}
      style={[styles.node, { left: left - WIDTH / 2, top: top - ABOVE_ANCHOR, zIndex }]}
      pressedStyle={styles.pressed}
    >
      <View
        style={[styles.disc, { backgroundColor: color, borderColor: ring, boxShadow: `2px 2.5px 0 ${ring}` }]}
      >
        <Text variant="title" allowFontScaling={false} style={styles.initials}>
          {initials}
        </Text>
      </View>
      <View style={styles.label}>
        <Text variant="caption" bold centered numberOfLines={1} allowFontScaling={false} style={styles.name}>
          {name}
        </Text>
        {sub !== "" && (
          <Text tone="dim" centered numberOfLines={1} allowFontScaling={false} style={styles.sub}>
            {sub}
          </Text>
        )}
      </View>
    </Pressable>
  )
}

/**
 * Lines of 12 and 10 and two borders of 1 make the label exactly 24 high, which is why its text
 * doesn't scale and there is no vertical padding.
 */
const styles = StyleSheet.create({
  node: { position: "absolute", width: WIDTH, alignItems: "center", gap: 5 },
  pressed: { transform: [{ scale: 0.9 }] },
  disc: {
    width: 40,
    height: 40,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1.5,
    borderRadius: 20,
  },
  initials: { color: MARITIME.onDark, fontSize: 19 },
  label: {
    maxWidth: WIDTH,
    paddingHorizontal: 3,
    borderWidth: 1,
    borderColor: MARITIME.nearBlack,
    borderRadius: 3,
    backgroundColor: MARITIME.surface,
    boxShadow: `1px 1.5px 0 ${MARITIME.nearBlack}`,
  },
  // A label over 24 high reaches the disc of the island below it on a full chart.
  name: { fontSize: 10.5, lineHeight: 12 },
  sub: { fontSize: 8.5, lineHeight: 10 },
})
