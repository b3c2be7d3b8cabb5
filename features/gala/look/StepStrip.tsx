/*
 * Lays the steps out as a wrapping grid of equal cells. Each cell's place in the list gives its
 * number, its dividers and, compared with `current`, whether it is lit.
 */
import { StyleSheet, View } from "react-native"
import { twoDigits } from "@/core/numbers"
import { GalaCopy } from "./GalaCopy"
import { ARC, CARD, LINE } from "./palette"

type StepStripProps = {
  /**
   * The texts serve as React keys, so no two steps may read the same.
   */
  steps: readonly string[]
  /** Counted from 1. It and those before it are lit. */
  current: number
  /**
   * Must be at least 1, since the cell's width is divided by it.
   */
  columns: number
  label?: string
}

/** The numbered steps of a journey, in cells with dividers between them. */
export function StepStrip({ steps, current, columns, label }: StepStripProps) {
  // With five steps, three columns and `current` 2, each cell is a third wide. Index 3 opens the
  // second row: 3 % 3 is 0, so it has no left divider, but it gets a top one. Indexes 0 and 1 are
  // lit, and only index 1 is bold and announced as the current step.
  return (
    <View role="list" aria-label={label} style={styles.strip}>
      {steps.map((step, index) => (
        <View
          key={step}
          role="listitem"
          aria-current={index + 1 === current ? "step" : undefined}
          style={[
            styles.cell,
            {
              width: `${100 / columns}%`,
              borderLeftWidth: index % columns ? 1 : 0,
              borderTopWidth: index < columns ? 0 : 1,
            },
            index < current && styles.lit,
          ]}
        >
          <GalaCopy variant="meta" tone={index < current ? "blue" : "gold"}>
            {twoDigits(index + 1)}
          </GalaCopy>
          <GalaCopy
            variant="caption"
            centered
            bold={index + 1 === current}
            tone={index < current ? "deep" : "dim"}
          >
            {step}
          </GalaCopy>
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  strip: {
    flexDirection: "row",
    flexWrap: "wrap",
    borderWidth: 1,
    borderColor: LINE,
    borderRadius: 8,
    backgroundColor: CARD,
    overflow: "hidden",
  },
  cell: { alignItems: "center", paddingHorizontal: 4, paddingVertical: 7, borderColor: LINE },
  lit: { backgroundColor: ARC.blue },
})
