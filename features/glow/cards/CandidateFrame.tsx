/*
 * Draws the plate behind one candidate's card: paper, shadow and a layer of ornaments, with the
 * caller's content on top. Three inputs steer the look independently: `strong` picks paper and
 * tint, `accent` colours the stripe, and `unlocked` lets the accent take the border too.
 */
import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { MARITIME, maritimeShadow, withAlpha } from "@/ui/palette"
import { ChartTexture } from "@/ui/panels/ChartTexture"
import { CornerScrews } from "@/ui/panels/CornerScrews"
import { InnerFrame } from "@/ui/panels/InnerFrame"

/**
 * `tint` colours only the large circle in the corner; the border and the stripe don't follow it.
 */
const LOOKS = {
  strong: { paper: { backgroundColor: MARITIME.notice, ...maritimeShadow(0.14) }, tint: MARITIME.red },
  plain: { paper: { backgroundColor: MARITIME.paperSoft, ...maritimeShadow(0.1) }, tint: MARITIME.brass },
}

type CandidateFrameProps = { accent: string; strong: boolean; unlocked: boolean; children: ReactNode }

/** The screwed-down plate on which a candidate stands. */
export function CandidateFrame({ accent, strong, unlocked, children }: CandidateFrameProps) {
  const { paper, tint } = LOOKS[strong ? "strong" : "plain"]
  // The ornaments come before the children and so lie beneath them. They are hidden from screen
  // readers and take no touches, which leaves buttons in the content usable.
  return (
    <View
      testID="glow-candidate"
      style={[styles.plate, paper, { borderColor: unlocked ? accent : MARITIME.brass }]}
    >
      <View aria-hidden style={styles.ornaments}>
        <ChartTexture opacity={0.1} />
        <View
          style={[
            styles.circle,
            { borderColor: withAlpha(tint, 0.14), backgroundColor: withAlpha(tint, 0.04) },
          ]}
        />
        <View style={styles.shine} />
        <InnerFrame radius={8} />
        <View style={[styles.stripe, { backgroundColor: accent }]} />
        <CornerScrews inset={7} />
      </View>
      {children}
    </View>
  )
}

/**
 * The ornaments' radius is the plate's 12 less its border of 1, so the clipped corners follow the
 * inner edge. The circle hangs over the corner: of its 150 points, 106 in width and 54 in height
 * stay inside, and `overflow` cuts off the rest.
 */
const styles = StyleSheet.create({
  plate: { gap: 10, paddingHorizontal: 18, paddingVertical: 20, borderWidth: 1, borderRadius: 12 },
  ornaments: { ...StyleSheet.absoluteFill, borderRadius: 11, overflow: "hidden", pointerEvents: "none" },
  circle: {
    position: "absolute",
    right: -44,
    bottom: -96,
    width: 150,
    height: 150,
    borderWidth: 1,
    borderRadius: 75,
  },
  shine: { position: "absolute", top: 0, right: 0, left: 0, height: 1, backgroundColor: MARITIME.surface },
  stripe: { position: "absolute", top: 0, bottom: 0, left: 0, width: 3 },
})
