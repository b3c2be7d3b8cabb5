/*
 * Lists a journey's steps as a row or a stack and marks each as done, current or ahead.
 * currentStepOf picks the current one from the same list, so callers supply just the done flags. A
 * step with a handler becomes pressable and gets an arrow; one without is a plain row.
 */
import { StyleSheet, View } from "react-native"
import { Pressable } from "@/ui/Pressable"
import { GalaCopy } from "../look/GalaCopy"
import { ARC, LINE } from "../look/palette"
import { Roundel } from "../look/Roundel"
import { currentStepOf } from "./journeys"
import { asBeforeAction } from "./trackBeforeAction"

/**
 * The key also goes to asBeforeAction as the name of the action, so it is more than a React key.
 */
export type JourneyStep = { key: string; label: string; done: boolean; onPress?: () => void }

/**
 * The look of each standing: badge goes to the Roundel, tone to the texts, ground to the row.
 */
const LOOKS = {
  done: { badge: "blue", tone: "ink", ground: { backgroundColor: ARC.blue } },
  current: { badge: "red", tone: "red", ground: { backgroundColor: ARC.red } },
  ahead: { badge: "hollow", tone: "dim", ground: undefined },
} as const

export function JourneySteps({ steps, isStacked }: { steps: readonly JourneyStep[]; isStacked: boolean }) {
  const current = currentStepOf(steps)
  return (
    <View style={[styles.strip, !isStacked && styles.row]}>
      {steps.map(({ key, label, done, onPress }, index) => {
        const isCurrent = index === current
        // Done is asked first, so a finished step never looks current. With two of four done and
        // the current index at 2, the badges read ✓, ✓, a red 3 and a hollow 4.
        const { badge, tone, ground } = LOOKS[done ? "done" : isCurrent ? "current" : "ahead"]
        const divider = isStacked ? styles.below : styles.beside
        // The divider belongs to the later step of a pair, so the first has none and the strip's
        // own border isn't doubled.
        const style = [styles.step, ground, !isStacked && styles.fills, index > 0 && divider]
        const content = (
          <>
            <View aria-hidden={!!onPress}>
              <Roundel look={badge} size={26}>
                {done ? "✓" : index + 1}
              </Roundel>
            </View>
            <GalaCopy variant="small" tone={tone} bold={done || isCurrent} style={styles.fills}>
              {label}
            </GalaCopy>
            {onPress && (
              <GalaCopy aria-hidden tone={tone}>
                →
              </GalaCopy>
            )}
          </>
        )
        // The badge is hidden from screen readers on a pressable step, where aria-current tells
        // which one is current.
        return onPress ? (
          <Pressable
            key={key}
            aria-current={isCurrent && "step"}
            onPress={asBeforeAction(key, "journey_step", onPress)}
            style={style}
          >
            {content}
          </Pressable>
        ) : (
          <View key={key} style={style}>
            {content}
          </View>
        )
      })}
    </View>
  )
}

/**
 * overflow is hidden so that the coloured grounds of the outer steps don't cover the strip's
 * rounded corners.
 */
const styles = StyleSheet.create({
  strip: { borderWidth: 1, borderColor: LINE, borderRadius: 6, overflow: "hidden" },
  row: { flexDirection: "row" },
  step: {
    flexDirection: "row",
    alignItems: "center",
    gap: 10,
    minHeight: 46,
    paddingHorizontal: 12,
    paddingVertical: 9,
    borderColor: LINE,
  },
  fills: { flex: 1 },
  below: { borderTopWidth: 1 },
  beside: { borderLeftWidth: 1 },
})
