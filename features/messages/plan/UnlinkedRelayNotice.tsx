/*
 * Explains that an old request without confirmation from both people doesn't count as a meetup,
 * and offers a way to the activities tab to start again.
 */
import { Button } from "@/ui/Button"
import { openPage } from "@/ui/navigation"
import { useOwnTexts } from "@/ui/texts/locale"
import { PlanHint, PlanPanel } from "./PlanPanel"

const TEXTS = {
  title: ["这条旧请求还没有双方确认", "This older request was never confirmed by both people"],
  hint: [
    "旧记录只证明有人写过时间，不能证明另一方同意。历史兴趣仍会用于缩小范围，但不会冒充一次成功见面。",
    "The older record shows only that someone entered a time, not that the other person agreed. It will not be treated as a completed meetup.",
  ],
  start: ["重新发起一次连接 →", "Start a new connection →"],
} as const

export function UnlinkedRelayNotice() {
  // It takes no props: the wording is the same for each such request, and the button changes no
  // record, it just navigates.
  const t = useOwnTexts(TEXTS)
  return (
    <PlanPanel title={t.title}>
      <PlanHint>{t.hint}</PlanHint>
      <Button look="secondary" size="small" label={t.start} onPress={() => openPage("/(tabs)/activities")} />
    </PlanPanel>
  )
}
