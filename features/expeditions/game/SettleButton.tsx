/*
 * Asks for confirmation before settling a game, then runs the write it was given; the parent owns
 * that write.
 */
import { accentLook, Button } from "@/ui/Button"
import { ask } from "@/ui/dialogs"
import { MARITIME } from "@/ui/palette"
import type { Write } from "@/ui/useWrite"
import { tintedLook } from "../parts/tintedLook"

export function SettleButton({ settle, allDone }: { settle: Write<void>; allDone: boolean }) {
  async function confirm() {
    const answer = await ask("结束本局并结算？", {
      message:
        "结算后生成战报海报，队友进入你的双盲撮合候选池（双方都亮才开私聊）。进行中的人会停在当前进度。",
      buttons: { cancel: "再等等", settle: "结算出战报" },
    })
    // Any other answer sends nothing.
    if (answer === "settle") settle.run()
  }
  // allDone changes the wording and the look, not whether the host may settle early.
  const offer = allDone ? "全部打卡完成 · 结算出战报" : "主理人收局 · 出战报"
  return (
    <Button
      size="large"
      icon="flag"
      look={(allDone ? accentLook : tintedLook)(MARITIME.success)}
      label={settle.isRunning ? "结算中…" : offer}
      busy={settle.isRunning}
      onPress={confirm}
    />
  )
}
