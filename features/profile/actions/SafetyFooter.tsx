/*
 * Offers to report or block the member, each through a dialog whose answer starts a write. Nothing
 * is sent before a choice is made, and each button shows only its own write as busy.
 */
import { StyleSheet, View } from "react-native"
import { changedByBlock } from "@/core/queries/changedByBlock"
import { profilesOf } from "@/core/queries/ownProfile"
import { blockUser, reportContent } from "@/core/ugc"
import { Button, type ButtonLook } from "@/ui/Button"
import { ask } from "@/ui/dialogs"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useWrite } from "@/ui/useWrite"

/**
 * The keys name the dialog's buttons, the words are both their labels and the reason sent: spam
 * reports 垃圾广告. Rewording a label changes the report as well.
 */
const REASONS = { abuse: "骚扰或辱骂", spam: "垃圾广告", illegal: "违法或不当内容" }
const FINE_PRINT: ButtonLook = { box: { borderWidth: 0 }, text: { color: MARITIME.dim, fontWeight: "400" } }

export function SafetyFooter({ memberId, onBlocked }: { memberId: string; onBlocked: () => void }) {
  const report = useWrite({
    send: (reason: string) => reportContent("user", memberId, reason),
    done: "已收到举报",
    failed: "提交失败 · 稍后再试",
  })
  // Blocking reaches beyond this profile, so changedByBlock names what must be read again. The
  // page then closes through onBlocked.
  const block = useWrite({
    send: () => blockUser(memberId),
    refreshes: changedByBlock(profilesOf(memberId)),
    done: "已拉黑",
    failed: "操作失败 · 稍后再试",
    closesPage: onBlocked,
  })

  async function askToReport(): Promise<void> {
    const answer = await ask("举报此用户", {
      message: "请选择举报原因",
      buttons: { ...REASONS, cancel: "取消" },
    })
    // A dialog may end without an answer, hence the first test; it and the test for cancel leave
    // just the keys of REASONS.
    if (answer && answer !== "cancel") report.run(REASONS[answer])
  }

  async function askToBlock(): Promise<void> {
    const answer = await ask("拉黑此用户", {
      message: "拉黑后对方无法再与你互动。",
      buttons: { cancel: "取消", block: "拉黑" },
      destructive: "block",
    })
    // Asks for the exact answer, so cancelling or dismissing the dialog never blocks.
    if (answer === "block") block.run()
  }

  const look = { look: FINE_PRINT, size: "small" } as const
  return (
    <View style={styles.line}>
      <Button {...look} label="⚐ 举报" busy={report.isRunning} onPress={askToReport} />
      <Text aria-hidden variant="small" tone="dim">
        ·
      </Text>
      <Button {...look} label="⊘ 拉黑此用户" busy={block.isRunning} onPress={askToBlock} />
    </View>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: "row", alignItems: "center", justifyContent: "center" },
})
