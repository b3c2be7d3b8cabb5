/*
 * Draws one pressable lane: a picture at the back, then a row of index labels, the title and
 * description, and a foot with the meta text and a pill. The caller gives everything as one flat
 * set of props, made up of a look, its texts and the press handler. The only state is whether the
 * lane is raised, which hover and focus switch and which changes nothing but the shadow. The pill
 * is plain text, as the whole lane takes the press.
 */
import { useState } from "react"
import { StyleSheet, View } from "react-native"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { LANE_RADIUS, LanePicture } from "./LanePicture"
import type { LaneLook } from "./lanes"
import { IndexLabel } from "./pieces"

const COLORS = { ground: "#0b0d0e", onAccent: "#17110b" }

const TEXTS = { hint: ["打开这条航线", "Open this route"] } as const

/**
 * Plain strings, already chosen for the language. `meta` is required, so a caller whose texts lack
 * it has to add its own, as the gala's does.
 */
type LaneTexts = Record<"title" | "description" | "action" | "accessibilityLabel" | "meta" | "artAlt", string>

export function EntryLane(lane: LaneLook & LaneTexts & { onPress: () => void }) {
  // Has to be a six-digit hex colour, because two alpha digits are appended to it below: `#d88262`
  // becomes `#d8826280`, about half opaque, for the border, and `#d8826288` for the short rule. A
  // named colour would turn into an invalid string.
  const { accent } = lane
  const t = useOwnTexts(TEXTS)
  // Hover and focus share this one flag, so the latest event decides: a focused lane is lowered
  // when the pointer leaves it.
  const [isRaised, setIsRaised] = useState(false)
  const raise = () => setIsRaised(true)
  const lower = () => setIsRaised(false)
  return (
    <Pressable
      aria-label={lane.accessibilityLabel}
      accessibilityHint={t.hint}
      onPress={lane.onPress}
      onHoverIn={raise}
      onFocus={raise}
      onHoverOut={lower}
      onBlur={lower}
      style={[styles.lane, isRaised ? styles.raised : styles.resting, { borderColor: `${accent}80` }]}
      pressedStyle={styles.pressed}
    >
      <LanePicture art={lane.art} artAlt={lane.artAlt} overlay={lane.overlay} accent={accent} />
      <View style={styles.head}>
        <IndexLabel color={MARITIME.onDarkDim} label="SILT FILE" />
        <View style={[styles.rule, { backgroundColor: `${accent}88` }]} />
        <IndexLabel color={accent} label={lane.index} />
        <IndexLabel color={MARITIME.onDarkDim} label={lane.eyebrow} />
      </View>
      <View style={styles.words}>
        <Text variant="display" tone="onDark" style={styles.title}>
          {lane.title}
        </Text>
        <Text variant="caption" tone="onDark">
          {lane.description}
        </Text>
      </View>
      <View style={styles.foot}>
        <View style={[styles.dot, { backgroundColor: accent }]} />
        <Text variant="meta" tone="onDarkDim" style={styles.meta}>
          {lane.meta}
        </Text>
        <Text variant="caption" bold style={[styles.pill, { backgroundColor: accent }]}>
          {lane.action} ↗
        </Text>
      </View>
    </Pressable>
  )
}

/**
 * The words keep to 66% of the width and at most 380, which leaves the right side, where the tint
 * is thinnest, to the picture. The pill needs `overflow: "hidden"` for its background to follow
 * the rounded corners on iOS.
 */
const styles = StyleSheet.create({
  lane: {
    gap: 12,
    minHeight: 246,
    padding: 20,
    borderWidth: 1,
    borderRadius: LANE_RADIUS,
    backgroundColor: COLORS.ground,
    shadowColor: COLORS.ground,
  },
  resting: { shadowOffset: { width: 0, height: 10 }, shadowOpacity: 0.24, shadowRadius: 18, elevation: 5 },
  raised: { shadowOffset: { width: 0, height: 14 }, shadowOpacity: 0.34, shadowRadius: 24, elevation: 8 },
  pressed: { opacity: 0.9 },
  head: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", columnGap: 8 },
  rule: { width: 18, height: 1 },
  words: { flexGrow: 1, justifyContent: "center", gap: 6, width: "66%", maxWidth: 380 },
  title: { fontSize: 20, lineHeight: 28 },
  foot: {
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    paddingTop: 10,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: MARITIME.frameOnDark,
  },
  dot: { width: 5, height: 5, borderRadius: 3 },
  meta: { flex: 1 },
  pill: {
    overflow: "hidden",
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderRadius: 16,
    color: COLORS.onAccent,
  },
})
