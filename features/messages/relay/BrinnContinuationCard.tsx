/*
 * Offers a community to go on in once a relay meetup is reviewed, and reports to the service that
 * the member was shown it, opened it or says they joined. The outer component decides whether
 * there is anything to offer; the inner one holds the hooks. Each answer is patched into the
 * cached thread records, so a reported state shows without a new read.
 */
import type { QueryClient } from "@tanstack/react-query"
import { outsideUrl } from "@/core/outsideUrl"
import { ownValue } from "@/core/ownValue"
import { joinFacts } from "@/core/textLine"
import { Button } from "@/ui/Button"
import { openOutside } from "@/ui/openOutside"
import { useToast } from "@/ui/ToastProvider"
import { useOwnTexts } from "@/ui/texts/locale"
import { refreshAfterFailure, useWrite } from "@/ui/useWrite"
import { type BrinnContinuation, everyDmMeta } from "../dm/thread"
import type { ThreadCardProps } from "../dm/threadCard"
import { FILLS_ROW, PlanButtons, PlanHint, PlanPanel } from "../plan/PlanPanel"
import { isReviewed } from "../plan/planState"
import { patchRelayCase, postContinuation, type RelayCase } from "./relayWrites"
import { useReportOnce } from "./useReportOnce"

/**
 * Each pair is Chinese, then English. The keys under relevance are the service's codes, so
 * renaming one here loses its text.
 */
const TEXTS = {
  caption: ["BRINN|坞 · 经历之后", "BRINN|坞 · AFTER THE EXPERIENCE"],
  relevance: {
    same_topic: ["和这次活动是同一主题", "Same topic as this activity"],
    practice_group: ["适合把一次体验继续做下去", "A place to continue this practice"],
    campus_community: ["同校场景的持续容器", "An ongoing community for this campus"],
    event_followup: ["这场活动的后续承接", "A follow-up community for this event"],
  },
  promise: [
    "这是已存在且刚核验的社群，不会替你自动建群或加入。",
    "This is an existing, recently verified community. You will not be joined automatically.",
  ],
  view: ["查看真实社群 →", "View community →"],
  viewSpoken: [(title: string) => `去 Brinn 查看 ${title}`, (title: string) => `View ${title} on Brinn`],
  notOpened: ["暂时打不开 · 稍后再试", "Could not open it · try again later"],
  join: ["我已联系 / 加入", "I contacted / joined"],
  joinSpoken: [
    (title: string) => `标记已联系或加入 ${title}`,
    (title: string) => `Mark ${title} as contacted or joined`,
  ],
  joined: ["✓ 已自报加入", "✓ Marked as joined"],
  saved: ["已记下 · 这是你的自报状态", "Saved · this is your self-reported status"],
  failed: ["没记上 · 稍后再试", "Could not save · try again later"],
} as const

/** A community to go on in after a relay meetup. Joining happens there; only the member's word of it is kept. */
export function BrinnContinuationCard({ conversationId, thread }: ThreadCardProps) {
  const relayCaseId = thread.origin?.relayCaseId
  const continuation = thread.brinnContinuation
  // The inner component mounts only past this check. Its mounting counts as the sighting, so an
  // unreviewed thread must not reach it.
  if (!relayCaseId || !continuation || !isReviewed(thread)) return null
  return <Continuation relayCase={{ conversationId, relayCaseId }} continuation={continuation} />
}

function Continuation({
  relayCase,
  continuation,
}: {
  relayCase: RelayCase
  continuation: BrinnContinuation
}) {
  const t = useOwnTexts(TEXTS)
  const { show } = useToast()
  // The record calls it itemId, but the reports send it as communityItemId.
  const { itemId: communityItemId, title, relevanceCode, canonicalUrl, joined, shown } = continuation

  // An answer without a continuation leaves the cache alone, so the card keeps what it had.
  // Otherwise the answer replaces the whole continuation, not single fields.
  function keep(answer: BrinnContinuation | null, _input: unknown, cache: QueryClient) {
    if (answer) patchRelayCase(cache, relayCase, () => ({ brinnContinuation: answer }))
  }
  // Null once the record says it was shown; until then the case's id makes the report due.
  const sighting = useReportOnce(shown ? null : relayCase.relayCaseId, {
    send: () => postContinuation(relayCase, { action: "shown", communityItemId }),
    onDone: keep,
  })
  // One write serves both buttons. Only "joined" speaks to the member, because its result is
  // otherwise easy to miss; "opened" stays silent whether it succeeds or fails, as the opened page
  // is what the member asked for.
  const report = useWrite({
    send: (action: "opened" | "joined") => postContinuation(relayCase, { action, communityItemId }),
    done: (_answer, action) => (action === "joined" ? t.saved : undefined),
    failed: (_error, action) => (action === "joined" ? t.failed : undefined),
    onDone: keep,
    // The service may have taken it all the same.
    onFailed: (_error, _action, cache) => refreshAfterFailure(cache, [everyDmMeta(relayCase.conversationId)]),
  })
  // A running report turns both buttons off, the silent sighting included, so a press can't start
  // a second one whose answer would compete with the first for the same cached field.
  const isReporting = sighting.isRunning || report.isRunning

  function view() {
    report.run("opened")
    // Without waiting for the report: a browser blocks a window that opens later than the press.
    const address = outsideUrl(canonicalUrl)
    // The address comes from the record, so it is opened only if outsideUrl lets it through. A
    // "javascript:" or "intent:" address ends in the toast, as does an opening that fails.
    if (address) openOutside(address, () => show(t.notOpened))
    else show(t.notOpened)
  }

  return (
    <PlanPanel kicker={t.caption} title={title} testID="dm-brinn-continuation">
      <PlanHint>{joinFacts(ownValue(t.relevance, relevanceCode), t.promise)}</PlanHint>
      <PlanButtons>
        <Button
          role="link"
          size="small"
          label={t.view}
          description={t.viewSpoken(title)}
          disabled={isReporting}
          onPress={view}
          style={FILLS_ROW}
        />
        <Button
          look="secondary"
          size="small"
          label={joined ? t.joined : t.join}
          description={joined ? t.joined : t.joinSpoken(title)}
          disabled={joined || isReporting}
          onPress={() => report.run("joined")}
          style={FILLS_ROW}
        />
      </PlanButtons>
    </PlanPanel>
  )
}
