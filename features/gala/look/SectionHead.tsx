/*
 * Lays out a heading with an optional mark before it and an optional text after it, above a thin
 * gradient rule.
 */
import { StyleSheet, View } from "react-native"
import { GradientFill } from "@/ui/GradientFill"
import { GalaCopy } from "./GalaCopy"
import { GOLD } from "./palette"

/**
 * Both ends are the same gold, so the rule fades without changing its hue.
 */
const FADING_GOLD = [
  [0, GOLD],
  [1, GOLD, 0],
] as const

type SectionHeadProps = {
  /** The mark before the title: "PEOPLE", "A". */
  num?: string
  title: string
  right?: string
  /** Of the heading; a step's own is 2. */
  level?: number
}

/** A section's title line, over a gold rule that fades out. */
export function SectionHead({ num, title, right, level = 3 }: SectionHeadProps) {
  // `!!` turns an empty string into false; left as it is, it would be a string placed directly in
  // a `View`, where React Native wants text inside a `Text`.
  return (
    <View>
      <View style={styles.line}>
        {!!num && (
          <GalaCopy variant="meta" tone="blue" style={styles.num}>
            {num}
          </GalaCopy>
        )}
        <GalaCopy role="heading" aria-level={level} variant="heading" style={styles.title}>
          {title}
        </GalaCopy>
        {!!right && (
          <GalaCopy variant="meta" tone="blue">
            {right}
          </GalaCopy>
        )}
      </View>
      <View style={styles.rule}>
        <GradientFill stops={FADING_GOLD} />
      </View>
    </View>
  )
}

/**
 * The title takes up the spare width, which pushes the text after it to the far edge.
 */
const styles = StyleSheet.create({
  line: { flexDirection: "row", flexWrap: "wrap", alignItems: "baseline", columnGap: 10 },
  num: { letterSpacing: 2 },
  title: { flexGrow: 1, flexShrink: 1, fontSize: 15.5, fontWeight: "900" },
  rule: { height: 1, marginTop: 8 },
})
