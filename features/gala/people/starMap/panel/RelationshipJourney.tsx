/*
 * Draws the four depths as a row of numbered discs joined by lines, coloring those that at least
 * one relationship has reached. The numbers come ready-made in `counts`; nothing is added up here.
 */
import { StyleSheet, View } from "react-native"
import { GalaCopy } from "../../../look/GalaCopy"
import { CARD, GOLD, LINE, ZUR_BLUE } from "../../../look/palette"
import type { GalaRelationshipDepth } from "../../../rules/relationships"
import { DEPTH_LOOKS, DEPTHS } from "../starLook"
import { useStarText } from "../starText"
import { PanelEyebrow } from "./PanelEyebrow"

/**
 * The diameter. The corner radius and the position of the joining lines are worked out from it.
 */
const DISC = 24
/**
 * Endings of the text keys: depth 3 gives `gala.star.journeyMeet`.
 */
const STEPS = { 1: "Signal", 2: "Mutual", 3: "Meet", 4: "Outcome" } as const

/** How many relationships have come as far as each depth. */
export function RelationshipJourney({ counts }: { counts: Record<GalaRelationshipDepth, number> }) {
  const t = useStarText()
  return (
    <View style={styles.journey}>
      <PanelEyebrow title={t("gala.star.journeyEyebrow")}>
        <GalaCopy variant="caption" tone="dim" style={styles.remark}>
          {t("gala.star.journeyCumulative")}
        </GalaCopy>
      </PanelEyebrow>
      <View role="list" testID="gala-star-journey" style={styles.steps}>
        {DEPTHS.map((depth) => {
          // A count of 0 leaves the disc, its number and its caption in the dim look.
          const isReached = counts[depth] > 0
          const { color } = DEPTH_LOOKS[depth]
          // Gold needs ink-colored digits; the blue and the ink discs share the other tone.
          const onColor = color === GOLD ? "ink" : "onBlue"
          // The line belongs to the later of the two steps it joins, so the first has none, and it
          // turns blue when that later step is reached.
          return (
            <View key={depth} role="listitem" style={styles.step}>
              {depth > 1 && <View style={[styles.link, isReached && styles.reachedLink]} />}
              <View style={[styles.disc, isReached && { backgroundColor: color, borderColor: color }]}>
                <GalaCopy variant="meta" tone={isReached ? onColor : "dim"} bold allowFontScaling={false}>
                  {counts[depth]}
                </GalaCopy>
              </View>
              <GalaCopy variant="caption" tone={isReached ? "ink" : "dim"} bold={isReached} centered>
                {t(`gala.star.journey${STEPS[depth]}`)}
              </GalaCopy>
            </View>
          )
        })}
      </View>
    </View>
  )
}

/**
 * A link runs from the middle of the previous step to the middle of its own, less 12 + 3 at either
 * end: with steps 80 wide, 50 remain, and 3 stay free beside each disc.
 */
const styles = StyleSheet.create({
  journey: { gap: 8 },
  remark: { fontSize: 11 },
  steps: { flexDirection: "row" },
  step: { flex: 1, alignItems: "center", gap: 3 },
  disc: {
    width: DISC,
    height: DISC,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1,
    borderColor: LINE,
    borderRadius: DISC / 2,
    backgroundColor: CARD,
  },
  link: {
    position: "absolute",
    top: DISC / 2,
    left: "-50%",
    right: "50%",
    height: 1,
    marginHorizontal: DISC / 2 + 3,
    backgroundColor: LINE,
  },
  reachedLink: { backgroundColor: ZUR_BLUE },
})
