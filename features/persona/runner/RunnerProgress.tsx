/*
 * Shows how far a run has come in three ways: a percentage, a row of dots, and a bar for the
 * clarity of the portrait. The percentage and the bar follow the number of answers, the dots
 * follow the step. As the answers run one ahead during the pause, those two move at once, and the
 * next dot lights up when the next question appears.
 */
import { Image, StyleSheet, View } from "react-native"
import { captainVariantFor } from "@/features/posters/captainVariants"
import { ProgressBar } from "@/ui/ProgressBar"
import { MARITIME } from "@/ui/palette"
import { DarkGoldPanel } from "@/ui/panels/DarkGoldPanel"
import { Text } from "@/ui/Text"
import type { PersonaTest } from "../scoring/persona"

/**
 * Where the last dot begins, in percent of the track's width; the rest is room for the dot itself.
 */
const LAST_DOT_AT = 92

type RunnerProgressProps = { test: PersonaTest; step: number; answered: number }

/** How far the test has come, and the captain who goes along. */
export function RunnerProgress({ test, step, answered }: RunnerProgressProps) {
  const { probes } = test
  const captain = captainVariantFor(test.id, test.label)
  // With 5 probes the dots begin at 0, 23, 46, 69 and 92%. A lone probe would divide by 0 without
  // the lower bound of 1, and sits at 0%. After 2 of 5 answers the heading says 40% and the bar
  // stands at 12 + 16 = 28; from the 11th answer on, the bar is capped at 100.
  return (
    <DarkGoldPanel contentStyle={styles.panel}>
      <View style={styles.heading}>
        <Text variant="kicker" tone="gold">
          VOYAGE PROGRESS
        </Text>
        <Text variant="title" tone="onDark">
          {Math.round((answered / probes.length) * 100)}%
          <Text variant="caption" tone="onDarkDim">
            {" 航程"}
          </Text>
        </Text>
      </View>
      <View aria-hidden style={styles.track}>
        <View style={styles.dashes} />
        {probes.map(({ id }, index) => (
          <View
            key={id}
            style={[styles.stop, { left: `${(index / Math.max(1, probes.length - 1)) * LAST_DOT_AT}%` }]}
          >
            <View style={[styles.dot, index <= step && styles.reached]} />
          </View>
        ))}
      </View>
      <View style={styles.captain}>
        <Image aria-hidden source={captain.asset} style={styles.portrait} />
        <View style={styles.words}>
          <Text variant="heading" tone="gold">
            {captain.name}
          </Text>
          <Text variant="caption" tone="onDarkDim">
            {captain.line}
          </Text>
        </View>
      </View>
      <View style={styles.clarity}>
        <Text variant="caption" tone="onDarkDim">
          画像清晰度
        </Text>
        <ProgressBar label="画像清晰度" percent={Math.min(100, 12 + 8 * answered)} onDark />
      </View>
    </DarkGoldPanel>
  )
}

/**
 * The dashed line starts at 9, half the width of a stop, so it runs from the centre of the first
 * dot to that of the last. A reached dot grows from 11 to 18 and just fills its stop, so its
 * neighbours don't shift.
 */
const styles = StyleSheet.create({
  panel: { gap: 14, padding: 18 },
  heading: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", justifyContent: "space-between" },
  track: { height: 18, justifyContent: "center" },
  dashes: {
    width: `${LAST_DOT_AT}%`,
    marginLeft: 9,
    borderTopWidth: 1,
    borderStyle: "dashed",
    borderColor: MARITIME.brass,
  },
  stop: { position: "absolute", width: 18, height: 18, alignItems: "center", justifyContent: "center" },
  dot: {
    width: 11,
    height: 11,
    borderWidth: 1.5,
    borderRadius: 9,
    borderColor: MARITIME.brass,
    backgroundColor: MARITIME.ink,
  },
  reached: { width: 18, height: 18, backgroundColor: MARITIME.brassLight },
  captain: { flexDirection: "row", alignItems: "center", gap: 12 },
  portrait: { width: 64, height: 64, borderRadius: 32, backgroundColor: MARITIME.paperDeep },
  words: { flex: 1 },
  clarity: { gap: 6 },
})
