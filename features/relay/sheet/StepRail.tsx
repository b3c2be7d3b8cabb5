/*
 * Draws the steps of the flow as numbered discs with names, separated by chevrons, and highlights
 * those up to the given step. The step counts from 1 and comes from the parent; the rail is
 * display only and can't be pressed.
 */
import { Fragment } from "react"
import { StyleSheet, View } from "react-native"
import { Icon } from "@/ui/Icon"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"

/**
 * Here each language holds a whole array, so useOwnTexts yields a list of names. Both lists need
 * the same length and order, since the position alone ties a name to its step.
 */
const TEXTS = {
  steps: [
    ["说清目的", "选择共同线索", "双方同意后认识"],
    ["Choose a goal", "Pick shared context", "Meet after opt-in"],
  ],
} as const

export function StepRail({ step }: { step: number }) {
  const { steps } = useOwnTexts(TEXTS)
  return (
    <View style={styles.rail}>
      {steps.map((name, index) => {
        // The index starts at 0 and the step at 1, so "less than" includes the current step: at
        // step 2 the indexes 0 and 1 are lit and 2 stays dim. Finished and current steps look the
        // same.
        const isReached = index < step
        return (
          <Fragment key={name}>
            {index > 0 && <Icon name="chevron-forward" size={12} color={MARITIME.dim} />}
            <View style={styles.step}>
              <View style={[styles.disc, isReached && styles.reached]}>
                <Text variant="meta" tone={isReached ? "gold" : "dim"} bold allowFontScaling={false}>
                  {index + 1}
                </Text>
              </View>
              <Text variant="caption" tone={isReached ? "ink" : "dim"} bold={isReached} style={styles.name}>
                {name}
              </Text>
            </View>
          </Fragment>
        )
      })}
    </View>
  )
}

/**
 * The disc has a fixed size, which is why its digit opts out of font scaling; the names do scale,
 * and may shrink to fit the row.
 */
const styles = StyleSheet.create({
  rail: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    gap: 4,
    paddingHorizontal: 20,
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderBottomColor: MARITIME.hairline,
  },
  step: { flexShrink: 1, flexDirection: "row", alignItems: "center", gap: 5 },
  disc: {
    width: 20,
    height: 20,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1,
    borderColor: MARITIME.line,
    borderRadius: 10,
  },
  reached: { borderColor: MARITIME.ink, backgroundColor: MARITIME.ink },
  name: { flexShrink: 1 },
})
