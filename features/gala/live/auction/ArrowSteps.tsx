/*
 * Lays out steps in a wrapping row with an arrow between neighbours, two arrows for three steps.
 * Each arrow sits in the same view as the step after it, so the pair moves to a new line together
 * and no line ends in a stray arrow.
 */
import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { GalaCopy } from "../../look/GalaCopy"
import { Wrap } from "../../look/Wrap"

/**
 * React tells the steps apart by `key`, so it must be unique within the list.
 */
type ArrowStepsProps = { steps: readonly { key: string; node: ReactNode }[]; children?: ReactNode }

/** Steps joined by arrows, on as many lines as they need. `children` follow the last. */
export function ArrowSteps({ steps, children }: ArrowStepsProps) {
  return (
    <Wrap style={styles.steps}>
      {steps.map(({ key, node }, index) => (
        <View key={key} style={styles.step}>
          {index > 0 && (
            <GalaCopy aria-hidden variant="caption" tone="dim">
              →
            </GalaCopy>
          )}
          {node}
        </View>
      ))}
      {children}
    </Wrap>
  )
}

const styles = StyleSheet.create({
  steps: { gap: 5 },
  step: { flexDirection: "row", alignItems: "center", gap: 5 },
})
