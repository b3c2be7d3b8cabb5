/*
 * Shows the buttons under an introduction request: a look at the requester, and forward or decline
 * while the offer is pending. Both answers go through one write, so a running answer disables the
 * two together. Success marks the notice as read, and the write stays busy until the inbox is
 * fresh.
 */
import * as v from "valibot"
import { postAction } from "@/core/api/actions"
import { apiPath } from "@/core/apiPath"
import { inboxQuery } from "@/core/queries/inbox"
import { openProfile } from "@/ui/navigation"
import { backendMsg } from "@/ui/texts/backendMsg"
import { useLocale, useOwnTexts } from "@/ui/texts/locale"
import { useWrite } from "@/ui/useWrite"
import { NoticeButton } from "./NoticeButton"
import type { IntroOffer } from "./noticeOffer"

const TEXTS = {
  requester: ["看发起人 →", "View requester →"],
  decline: ["婉拒", "Decline"],
  forward: ["同意代转 →", "Forward →"],
  busy: ["处理中…", "Processing…"],
  forwarded: ["已代转给对方 · 等 TA 回应", "Forwarded · waiting for their response"],
  declined: ["已婉拒 · 对方不会被打扰", "Declined · the other person will not be disturbed"],
  failed: ["处理失败 · 稍后再试", "Could not complete the action · try again shortly"],
} as const

/**
 * Matches only an answer whose status is exactly "forwarded".
 */
const ForwardedSchema = v.object({ status: v.literal("forwarded") })

/** The member is asked, as the bridge, to pass an introduction on. */
export function IntroActions({ offer, onRead }: { offer: IntroOffer; onRead: () => void }) {
  const { introId, status, requesterId } = offer
  const t = useOwnTexts(TEXTS)
  const [language] = useLocale()
  const { run, isRunning } = useWrite({
    // The pressed button's action travels as the body; the introduction's id goes into the path.
    send: (action: "forward" | "decline") => postAction(apiPath`/api/intros/${introId}/respond`, { action }),
    onDone: onRead,
    refreshes: [inboxQuery()],
    // Only the next list takes the buttons away.
    waitsForRefresh: true,
    refreshesOnFailure: true,
    // The service's answer picks the toast, not the button that was pressed.
    done: (answer) => (v.is(ForwardedSchema, answer) ? t.forwarded : t.declined),
    failed: (error) => backendMsg(error, t.failed, language),
  })
  // Looking at the requester counts as reading the notice, but doesn't answer it; the other
  // buttons remain while the offer is pending.
  const viewRequester = () => {
    onRead()
    openProfile(requesterId)
  }
  // Without a requesterId there is no profile to open, so that button is left out whatever the
  // status.
  return (
    <>
      {!!requesterId && <NoticeButton weight="secondary" label={t.requester} onPress={viewRequester} />}
      {status === "pending" && (
        <>
          <NoticeButton
            weight="secondary"
            label={t.decline}
            disabled={isRunning}
            onPress={() => run("decline")}
          />
          <NoticeButton
            weight="primary"
            label={isRunning ? t.busy : t.forward}
            disabled={isRunning}
            onPress={() => run("forward")}
          />
        </>
      )}
    </>
  )
}
