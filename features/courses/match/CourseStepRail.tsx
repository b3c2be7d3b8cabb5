/*
 * Draws the three steps as numbered marks joined by lines. The search state and the `invited` flag
 * are reduced to one index, and each mark, line and label takes its look from comparing its own
 * position with that index.
 */
import { Fragment } from "react"
import { StyleSheet, View } from "react-native"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import type { CourseMatch } from "./useCourseMatch"

const STEPS = ["选目标", "看人选", "发邀请"]

type CourseStepRailProps = { state: CourseMatch["state"]; invited: boolean; accent: string }

export function CourseStepRail({ state, invited, accent }: CourseStepRailProps) {
  // Loading, ready, empty and error all count as the second step, so a failed search does not move
  // the rail back.
  const searching = state === "idle" ? 0 : 1
  // An invitation outranks the search state. Positions count from 0: with 2, the first two marks
  // show a tick and the third is filled.
  const current = invited ? 2 : searching
  return (
    <View style={styles.rail}>
      {STEPS.map((label, index) => {
        const isCurrent = index === current
        const color = index <= current ? accent : MARITIME.dim
        // A line has the colour of the step it leads to, so it lights up together with that step.
        const stroke = index <= current ? accent : MARITIME.line
        return (
          <Fragment key={label}>
            {index > 0 && <View style={[styles.line, { backgroundColor: stroke }]} />}
            <View style={[styles.mark, { borderColor: stroke }, isCurrent && { backgroundColor: accent }]}>
              <Text
                variant="meta"
                bold
                allowFontScaling={false}
                style={{ color: isCurrent ? MARITIME.onDark : color }}
              >
                {index < current ? "✓" : index + 1}
              </Text>
            </View>
            <Text variant="caption" bold={isCurrent} style={{ color }}>
              {label}
            </Text>
          </Fragment>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  rail: { flexDirection: "row", alignItems: "center", gap: 6, paddingVertical: 2 },
  line: { flex: 1, height: 2, borderRadius: 1 },
  mark: {
    width: 22,
    height: 22,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1,
    borderRadius: 11,
  },
})
