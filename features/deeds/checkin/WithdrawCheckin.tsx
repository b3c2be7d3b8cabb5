/*
 * Offers the withdrawal of a check-in in two steps: a link first, then a question with a button to
 * keep and one to confirm. Whether the question is open and the write itself both belong to the
 * parent, so this component only reports presses.
 */
import { StyleSheet, View } from "react-native"
import { Button } from "@/ui/Button"
import { Notice } from "@/ui/Notice"
import { Text } from "@/ui/Text"
import { useWebFocusWhenActive } from "@/ui/useWebFocusWhenActive"
import type { Write } from "@/ui/useWrite"

type WithdrawCheckinProps = {
  withdraw: Write<void>
  isConfirming: boolean
  onConfirming: (isConfirming: boolean) => void
  /**
   * Locks the link and both answers; the parent works it out.
   */
  disabled: boolean
}

/** The way to take a check-in back, and in its place the question whether that is meant. */
export function WithdrawCheckin({ withdraw, isConfirming, onConfirming, disabled }: WithdrawCheckinProps) {
  // Called before the branch, as hooks must be, though its ref is attached only once the question
  // is shown. It is tied to the keeping button and not to the destructive one.
  const keepRef = useWebFocusWhenActive(isConfirming)
  if (!isConfirming) {
    return (
      <Button
        look="link"
        size="small"
        label="撤销整条完成记录"
        description="撤销这条完成记录"
        disabled={disabled}
        onPress={() => onConfirming(true)}
      />
    )
  }
  return (
    <Notice tone="danger" text="确定撤销整条完成记录？">
      <Text variant="caption" tone="soft">
        这会撤销完成事实和完成回执；如果只想撤回经历回声，请从上方回声入口操作。
      </Text>
      <View style={styles.buttons}>
        <Button
          ref={keepRef}
          look="secondary"
          label="保留"
          description="保留整条完成记录"
          disabled={disabled}
          onPress={() => {
            // Clears the failure of an earlier attempt, so that it does not outlast the question
            // it belonged to.
            withdraw.clearFailure()
            onConfirming(false)
          }}
          style={styles.button}
        />
        <Button
          look="danger"
          label={withdraw.isRunning ? "正在撤销…" : "确认撤销"}
          description="确认撤销整条完成记录"
          busy={withdraw.isRunning}
          disabled={disabled}
          onPress={() => withdraw.run()}
          style={styles.button}
        />
      </View>
    </Notice>
  )
}

const styles = StyleSheet.create({
  buttons: { flexDirection: "row", gap: 10, marginTop: 4 },
  button: { flex: 1 },
})
