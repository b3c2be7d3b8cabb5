/*
 * Presents how a search ended: a headline for people found, or a panel with a retry for none. Both
 * only choose words and colours from their props and pass presses back, so searching again or
 * leaving the goal is up to the caller.
 */
import { StyleSheet, View } from "react-native"
import { Button } from "@/ui/Button"
import { MARITIME } from "@/ui/palette"
import { WorkspaceHeadline } from "../workspace/WorkspacePanel"

type FoundHeadlineProps = { count: number; weak: boolean; accent: string; onChangeGoal: () => void }

/**
 * `count` covers everybody found and may exceed the cards drawn. A weak match swaps the accent for
 * brass and words the result more cautiously.
 */
export function FoundHeadline({ count, weak, accent, onChangeGoal }: FoundHeadlineProps) {
  // The flexible wrapper makes a long headline wrap beside the button instead of pushing it out of
  // the row.
  return (
    <View style={styles.found}>
      <View style={styles.wide}>
        {weak ? (
          <WorkspaceHeadline
            color={MARITIME.brassDeep}
            eyebrow="CLOSEST · 接近人选"
            title={`先给你 ${count} 位最接近的人`}
            line="当前匹配信号偏弱，分数仅用于排序；先看理由再决定。"
          />
        ) : (
          <WorkspaceHeadline
            color={accent}
            eyebrow="MATCHED · 已找到"
            title={`找到 ${count} 位可以马上行动的人`}
            line="名单来自真实站内档案；展开理由后，直接发出一条带课程上下文的邀请。"
          />
        )}
      </View>
      <Button
        look="outline"
        size="small"
        label="换目标"
        description="换一个找人目标"
        onPress={onChangeGoal}
      />
    </View>
  )
}

const NOBODY = {
  color: MARITIME.brassDeep,
  eyebrow: "NO VERIFIED MATCH · 暂无可核实人选",
  title: "这次不拿泛泛建议冒充结果",
  line: "圈子里暂时没有对口的人。可以换成另一个目标，或稍后再来。",
}
/**
 * Has no `line`, unlike `NOBODY`: the error text fills it in when the panel is drawn.
 */
const UNFINISHED = {
  color: MARITIME.red,
  eyebrow: "RESULT NOT READY · 尚未得到结果",
  title: "任务还没有完成",
}

type NoResultProps = {
  /** Without one, the search has run to its end and found nobody. */
  error?: string
  onRetry: () => void
  onChangeGoal: () => void
}

/**
 * The error alone decides between the two panels. Given a text, it becomes the line under the red
 * heading; undefined or an empty string counts as a search that found nobody, and the button
 * labels follow the same test.
 */
export function NoResult({ error, onRetry, onChangeGoal }: NoResultProps) {
  return (
    <View style={styles.noResult}>
      <WorkspaceHeadline {...(error ? { ...UNFINISHED, line: error } : NOBODY)} />
      <View style={styles.buttons}>
        <Button label={error ? "再试一次" : "重新找一次"} onPress={onRetry} style={styles.wide} />
        <Button
          look="outline"
          label={error ? "换目标" : "换另一个目标"}
          onPress={onChangeGoal}
          style={styles.wide}
        />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  found: { flexDirection: "row", alignItems: "flex-start", gap: 10 },
  noResult: { gap: 12, padding: 14, borderRadius: 8, backgroundColor: MARITIME.paperSoft },
  buttons: { flexDirection: "row", gap: 8 },
  wide: { flex: 1 },
})
