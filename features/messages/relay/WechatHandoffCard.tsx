/*
 * Lets the two members of a relay thread agree to go on in WeChat, keeping only the fact of each
 * consent. Showing the thread reports the hand-off as offered; pressing the button sends the
 * consent. The card's state then comes from the thread's record, which the offer refreshes and the
 * consent patches.
 */
import { useQueryClient } from "@tanstack/react-query"
import { sendOrFind } from "@/core/writes/sendOrFind"
import { Button } from "@/ui/Button"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { useWrite } from "@/ui/useWrite"
import { everyDmMeta, readMeetup, type WechatHandoffState } from "../dm/thread"
import type { ThreadCardProps } from "../dm/threadCard"
import { PlanHint, PlanPanel } from "../plan/PlanPanel"
import { patchRelayCase, postHandoff, type RelayCase } from "./relayWrites"
import { useReportOnce } from "./useReportOnce"

const TEXTS = {
  title: ["需要时，转到微信协调", "Coordinate off-platform when needed"],
  complete: ["✓ 已完成微信交接", "✓ Off-platform handoff complete"],
  promise: [
    "漾只记录双方是否同意交接，不保存微信号、二维码或聊天内容。未双方确认前，继续在这里沟通即可。",
    "SilTPath records only whether both people consented. It does not store handles, QR codes, or external chat content.",
  ],
  both: [
    "双方已确认 · 接下来可自行交换联系方式",
    "Both confirmed · you may exchange contact details yourselves",
  ],
  finishing: ["你已确认 · 正在完成交接", "You confirmed · finishing the handoff"],
  waiting: ["你已确认 · 等对方也确认", "You confirmed · waiting for the other person"],
  consent: ["我同意转到微信协调", "I consent to coordinate off-platform"],
  consentSpoken: ["同意转到微信协调", "Consent to coordinate off-platform"],
  consenting: ["确认中…", "Confirming…"],
  savedForBoth: ["双方都确认了 · 可以转微信协调", "Both confirmed · you can coordinate off-platform"],
  saved: ["已确认 · 等对方也确认", "Confirmed · waiting for the other person"],
  failed: ["没记上 · 稍后再试", "Could not save · try again later"],
} as const

/** The two members of a relay thread each consent to go on in WeChat. No contact detail passes through here. */
export function WechatHandoffCard({ conversationId, thread: { origin, wechatHandoff } }: ThreadCardProps) {
  // An unlinked thread may still carry its old case id, which must neither be offered nor shown.
  const caseId = origin && !origin.relayUnlinked ? origin.relayCaseId : null
  // Runs before the early return, as hooks must on every render. It is also due while the record
  // has no hand-off at all: the offer goes out first, and the refresh can then bring the state
  // that the card needs.
  useReportOnce(wechatHandoff?.myOffered ? null : caseId, {
    send: (relayCaseId) => postHandoff({ conversationId, relayCaseId }, "offered"),
    refreshes: [everyDmMeta(conversationId)],
  })
  if (!caseId || !wechatHandoff) return null
  return <Handoff relayCase={{ conversationId, relayCaseId: caseId }} handoff={wechatHandoff} />
}

function Handoff({ relayCase, handoff }: { relayCase: RelayCase; handoff: WechatHandoffState }) {
  const t = useOwnTexts(TEXTS)
  const cache = useQueryClient()
  // The case travels as the write's input, so the answer is patched into the case it was sent for,
  // even if the props have moved on to another.
  const consent = useWrite({
    send: (consented: RelayCase) =>
      sendOrFind(
        () => postHandoff(consented, "consented"),
        async () => {
          // If the connection broke, the consent may still have arrived. The record is read again,
          // under the case's id as its meetup id, and counts as the answer only if it holds the
          // member's own consent.
          const { conversationId, relayCaseId: meetupId } = consented
          const { wechatHandoff } = await readMeetup(cache, { conversationId, meetupId })
          return wechatHandoff?.myConsented ? wechatHandoff : undefined
        },
      ),
    // A confirmedAt means that both have consented; an answer without one still saves the member's
    // own.
    done: (answer) => (answer?.confirmedAt ? t.savedForBoth : t.saved),
    failed: () => t.failed,
    onDone: (answer, consented, cache) =>
      patchRelayCase(cache, consented, ({ wechatHandoff }) =>
        // The other's consent can overtake a slow answer, and nothing would tell of it a second time.
        answer && !wechatHandoff?.confirmedAt ? { wechatHandoff: answer } : {},
      ),
  })
  const { myConsented, peerConsented, confirmedAt } = handoff
  // Used only while confirmedAt is missing: with both consents given, just the service's
  // confirmation is outstanding.
  const progress = peerConsented ? t.finishing : t.waiting

  return (
    <PlanPanel title={confirmedAt ? t.complete : t.title} testID="relay-wechat-handoff-card">
      <PlanHint>{t.promise}</PlanHint>
      {myConsented ? (
        <Text variant="small" tone={confirmedAt ? "success" : "brass"} bold aria-live="polite">
          {confirmedAt ? t.both : progress}
        </Text>
      ) : (
        <Button
          look="secondary"
          size="small"
          label={consent.isRunning ? t.consenting : t.consent}
          description={t.consentSpoken}
          busy={consent.isRunning}
          onPress={() => consent.run(relayCase)}
        />
      )}
    </PlanPanel>
  )
}
