/*
 * Picks one unanswered meetup notice from the inbox, collects two answers to it and posts them,
 * then shows a follow-up beside the next question. The choices and the sent receipts live in this
 * component, while the notices come from the shared inbox query. Once a receipt is through, its
 * notice is dropped locally and marked as read in the inbox.
 */
import { useQuery } from "@tanstack/react-query"
import { useState } from "react"
import { StyleSheet, View } from "react-native"
import { postAction } from "@/core/api/actions"
import { apiPath } from "@/core/apiPath"
import { track } from "@/core/telemetry/track"
import { useMarkInboxRead } from "@/features/messages/useMarkInboxRead"
import { useNow } from "@/ui/useNow"
import { useWakeCard, type WakeCardProps } from "@/ui/useWakeCard"
import { useWrite } from "@/ui/useWrite"
import { wakeInboxQuery } from "../wake/openNotices"
import { ReceiptFollowUp } from "./ReceiptFollowUp"
import { ReceiptQuestion } from "./ReceiptQuestion"
import { type AnsweredMeetup, askedMeetup, hasFollowUp, type ReceiptAnswers } from "./receipts"

/** Asks how a meetup went, and then offers one way on from the answer. */
export function ReceiptCard({ onStatusChange }: WakeCardProps) {
  const read = useQuery(wakeInboxQuery())
  const now = useNow()
  const markRead = useMarkInboxRead()
  // Both by notice: the inbox may bring another one at any moment, or an answered one whose read mark was lost.
  const [choices, setChoices] = useState<Record<string, Partial<ReceiptAnswers>>>({})
  // In the order in which they went through, which the search for the latest follow-up relies on.
  const [sent, setSent] = useState<AnsweredMeetup[]>([])

  const submit = useWrite({
    // One lane for each notice, in line with isSending below, which looks only for the notice on
    // display.
    laneOf: ({ noticeId }: AnsweredMeetup) => noticeId,
    send: ({ outboxId, outcome, wantMore }) =>
      postAction(apiPath`/api/meetup/${outboxId}/receipt`, { outcome, wantMore }),
    failed: "没记上 · 再点一次试试",
    // The receipt joins the local list before the read mark is sent, so the question moves on
    // whether or not that mark succeeds. The updater form keeps receipts that finished since the
    // last render.
    onDone(_answer, receipt) {
      setSent((earlier) => [...earlier, receipt])
      track("meetup_receipt_submit", { outcome: receipt.outcome, wantMore: receipt.wantMore })
      markRead([receipt.noticeId])
    },
  })

  const unanswered = read.data?.sys.filter(({ id }) => !sent.some(({ noticeId }) => noticeId === id))
  // An inbox not yet loaded counts as empty here; useWakeCard gets the read itself and can tell
  // the two apart.
  const meetup = askedMeetup(unanswered ?? [], now)
  // The latest receipt with a way on stays up even after a later one without: after "met" and then
  // "noshow" with no wish, the panel is still about the first peer.
  const followed = sent.findLast(hasFollowUp)
  if (!useWakeCard(read, { hasContent: !!(meetup || followed), onStatusChange })) return null

  return (
    <View style={styles.panels}>
      {followed && <ReceiptFollowUp receipt={followed} />}
      {meetup && (
        <ReceiptQuestion
          peerName={meetup.peerName}
          chosen={choices[meetup.noticeId] ?? {}}
          onChoose={(chosen) => setChoices({ ...choices, [meetup.noticeId]: chosen })}
          isSending={submit.underWay.some(({ noticeId }) => noticeId === meetup.noticeId)}
          onSubmit={(answers) => submit.run({ ...meetup, ...answers })}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({ panels: { gap: 12 } })
