/*
 * Shows one specimen as a torn paper sheet for the narrow, stacked layout. The words and the press
 * come from `specimenFaceOf`, as on the wide board, so both layouts say the same; only the margins
 * and the tilt are taken from the specimen's `stack` place. The sheet is a drawing stretched
 * behind the words, which therefore decide the height.
 */
import { StyleSheet, View } from "react-native"
import Svg, { Path } from "react-native-svg"
import { ownValue } from "@/core/ownValue"
import { Pressable } from "@/ui/Pressable"
import { MARITIME, withAlpha } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useTextRatio } from "@/ui/textScale"
import { PEEK_ACCENT, type Specimen, specimenFaceOf } from "./specimens"

/**
 * A kind without an entry here gets the deep brass that the badge falls back to.
 */
const SPECIMEN_KIND_COLORS = { truth: "#9a3a2c", hole: "#66743b", ask: "#52677c", poll: "#a1782c" }

/**
 * Drawn for a box of 300 by 124 and stretched to the card without keeping its proportions. The
 * points stay inside that box, so the torn edge isn't cut off at any size.
 */
const TORN_SHEET =
  "M8 3L40 1L66 4L104 2L131 4L170 1L203 3L238 1L266 4L299 2L297 40L299 78L297 121L270 123L243 120L206 123L177 121L140 123L112 120L74 123L41 121L8 123L10 84L8 46Z"

/** "⌖", which few fonts have. */
const CROSSHAIRS = "M6 0V12M0 6H12M6 2.5a3.5 3.5 0 1 0 0 7a3.5 3.5 0 1 0 0 -7"

export function SpecimenCard({ post, place: { letter, stack } }: Specimen) {
  const { countLine, signal, description, open } = specimenFaceOf(post)
  // The tilt is split off because it has to become a rotation, while what remains is plain margins
  // that can go into the style as they are.
  const { tilt, ...margins } = stack
  // A rotation is a string with its unit: -0.5 becomes "-0.5deg". The pressed style names it
  // again, since its own `transform` would otherwise drop the tilt.
  const tilted = { rotate: `${tilt}deg` }
  // Larger type gets a line less, so that the sheet needn't grow.
  const lines = useTextRatio() > 1 ? 2 : 3
  return (
    <Pressable
      aria-label={description}
      onPress={open}
      style={[styles.card, margins, { transform: [tilted] }]}
      pressedStyle={{ opacity: 0.72, transform: [tilted, { scale: 0.99 }] }}
    >
      <Svg
        width="100%"
        height="100%"
        viewBox="0 0 300 124"
        preserveAspectRatio="none"
        style={StyleSheet.absoluteFill}
      >
        <Path d={TORN_SHEET} fill={MARITIME.notice} stroke={MARITIME.line} />
        <Path d="M30 8V116" stroke={withAlpha(PEEK_ACCENT, 0.25)} />
      </Svg>
      <View
        style={[
          styles.badge,
          { backgroundColor: ownValue(SPECIMEN_KIND_COLORS, post.kind) ?? MARITIME.brassDeep },
        ]}
      >
        <Text variant="body" tone="onDark" bold allowFontScaling={false}>
          ≈
        </Text>
      </View>
      <View style={styles.words}>
        <View style={styles.line}>
          <Text variant="kicker" tone="dim" allowFontScaling={false}>
            SPECIMEN · {letter}
          </Text>
          <Svg width={12} height={12}>
            <Path d={CROSSHAIRS} fill="none" stroke={MARITIME.dim} />
          </Svg>
        </View>
        <Text variant="heading" appSizeOnly numberOfLines={lines} style={styles.body}>
          {post.body}
        </Text>
        <View style={styles.line}>
          <Text variant="meta" tone="dim" appSizeOnly>
            {countLine}
          </Text>
          <Text variant="caption" bold appSizeOnly style={styles.signal}>
            {signal} →
          </Text>
        </View>
      </View>
    </Pressable>
  )
}

/**
 * The least height equals the height of the drawing's box, so a card that needs no more shows the
 * paper without vertical stretch. The words begin at 13% of the width to stay clear of the margin
 * line, which is drawn at 30 of 300 and so lands at 10%.
 */
const styles = StyleSheet.create({
  card: { minHeight: 124 },
  badge: {
    position: "absolute",
    top: 30,
    alignItems: "center",
    justifyContent: "center",
    width: 26,
    height: 26,
    borderRadius: 13,
  },
  words: {
    flexGrow: 1,
    justifyContent: "space-between",
    marginLeft: "13%",
    paddingRight: 14,
    paddingVertical: 11,
  },
  line: { flexDirection: "row", alignItems: "center", justifyContent: "space-between" },
  body: { fontSize: 14, lineHeight: 21, fontWeight: "400" },
  signal: { color: PEEK_ACCENT },
})
