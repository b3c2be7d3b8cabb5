/*
 * Shows the request that came with a group handoff and offers the way back to the group. The query
 * serves as both title and part of the spoken sentence, while the source is used for telemetry
 * alone.
 */
import { events, track } from "@/core/telemetry/track"
import type { GroupHandoffIntent } from "@/shell/pending/groupHandoff"
import { openOutside } from "@/ui/openOutside"
import { useOwnTexts } from "@/ui/texts/locale"
import { Receipt } from "./Receipt"

const CREW_GREEN = "#187a58"

const TEXTS = {
  eyebrow: ["来自旁听船友 · 求助已带入", "FROM LECTURE CREW · REQUEST ATTACHED"],
  body: [
    "诉求已放进输入框。检查后点击发送，漾会继续找对口的人；有进展后回群记录结果。",
    "The request is in the composer. Review and send it; Dodororozaza will find relevant people. Return to the group when there is progress.",
  ],
  action: ["回群记录结果", "Return to group"],
  spokenAction: ["回旁听船友记录结果", "Return to Lecture Crew and record the result"],
  spoken: [
    (request: string) => `来自旁听船友的定向求助：${request}。检查后发送，完成后可以回群记录结果。`,
    (request: string) =>
      `Directed request from Lecture Crew: ${request}. Review and send, then return to the group to record the result.`,
  ],
} as const

export function GroupHandoffReceipt({ source, query, returnUrl }: GroupHandoffIntent) {
  const t = useOwnTexts(TEXTS)

  // The return is tracked before the outside address opens, so the event doesn't depend on what
  // happens to the page afterwards. It shares its event with the "group_handoff_land" stage in
  // useArrivals, which lets landings and returns be compared per source.
  function returnToGroup(): void {
    track(events.matrixEntryStage, { stage: "group_handoff_return", source })
    openOutside(returnUrl)
  }

  return (
    <Receipt
      accent={CREW_GREEN}
      spoken={t.spoken(query)}
      eyebrow={t.eyebrow}
      title={query}
      body={t.body}
      action={{ role: "link", label: t.action, spoken: t.spokenAction, onPress: returnToGroup }}
    />
  )
}
