/*
 * Fills the panel while a search runs: the goal's own waiting text, a spinner, placeholder rows
 * and a button to stop. It neither starts nor aborts anything itself; a press goes to `onCancel`.
 */
import { StyleSheet, View } from "react-native"
import type { CourseTask } from "@/shell/pending/courseTask"
import { Button } from "@/ui/Button"
import { MARITIME } from "@/ui/palette"
import { Spinner } from "@/ui/Spinner"
import { Text } from "@/ui/Text"
import { COURSE_TASKS } from "./courseTasks"

/**
 * One placeholder row for each value, fading downwards. The values are also the React keys, so
 * they must differ from one another.
 */
const ROW_OPACITIES = [1, 0.65, 0.35]

type LoadingStateProps = { task: CourseTask; accent: string; onCancel: () => void }

export function LoadingState({ task, accent, onCancel }: LoadingStateProps) {
  // The polite live region lets a screen reader announce the words without interrupting. The
  // spinner is hidden from it because it would add nothing to them.
  return (
    <View style={styles.panel}>
      <View style={styles.row}>
        <View aria-live="polite" style={styles.words}>
          <Text variant="heading">正在圈子里找可行动的人</Text>
          <Text variant="small" tone="dim">
            {COURSE_TASKS[task].loading}
          </Text>
        </View>
        <Spinner aria-hidden color={accent} />
      </View>
      {ROW_OPACITIES.map((opacity) => (
        <View key={opacity} style={[styles.row, { opacity }]}>
          <View style={styles.face} />
          <View style={styles.words}>
            <View style={[styles.line, styles.short]} />
            <View style={styles.line} />
          </View>
        </View>
      ))}
      <Button look="quiet" label="停止寻找" description="停止寻找人选" onPress={onCancel} />
    </View>
  )
}

/**
 * `short` has to follow `line` where they are combined; the second bar sets no width and stretches
 * over the column.
 */
const styles = StyleSheet.create({
  panel: { gap: 12, padding: 14, borderRadius: 8, backgroundColor: MARITIME.paperSoft },
  row: { flexDirection: "row", alignItems: "center", gap: 10 },
  words: { flex: 1, gap: 6 },
  face: { width: 38, height: 38, borderRadius: 10, backgroundColor: MARITIME.paperDeep },
  line: { height: 9, borderRadius: 5, backgroundColor: MARITIME.paperDeep },
  short: { width: "40%" },
})
