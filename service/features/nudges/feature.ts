/*
 * Connects the reminders to the service: a route takes a member's answers about a meetup, and the
 * feature object offers the sending of due notices, two scenes, the export and the erasure. All of
 * them work on the maps kept beside sendDueNudges.
 */
import * as v from "valibot"
import { deleteWhere } from "../../community"
import type { Feature } from "../../feature"
import { memberRouter, readBody, refusal } from "../../http/context"
import { receipts, receiptsOf, rescues, sendDueNudges } from "./dueNudges"
import { FULL_WAKE, looseEnds } from "./scenes"

const AnswersSchema = v.object({ outcome: v.picklist(["met", "noshow", "later"]), wantMore: v.boolean() })

const router = memberRouter()

router.post("/api/meetup/:id/receipt", async (c) => {
  const { community, member } = c.var
  const answers = await readBody(c, AnswersSchema)
  // The receipt may have fallen due without having been created yet, so this has to come before
  // the lookup.
  sendDueNudges(community, member)
  // A map keeps insertion order, so the last match belongs to the plan asked about most recently.
  const receipt = receiptsOf(community, member.id).findLast(({ outboxId }) => outboxId === c.req.param("id"))
  if (!receipt) throw refusal(404, "没有找到这场约见")
  receipt.answers = answers
  return c.json({ ok: true })
})

/** The captain's reminders: of a conversation left unanswered, and of a meetup that is over. */
export const nudges: Feature = {
  endpoints: [router],
  scenes: { "loose-ends": { steps: [looseEnds] }, "full-wake": { steps: FULL_WAKE } },
  sendDueNotices: sendDueNudges,
  // Questions still waiting for an answer are left out.
  exportMember: (community, { id }) => ({
    meetupReceipts: receiptsOf(community, id).filter(({ answers }) => answers),
  }),
  forgetMember(community, { id }) {
    // Entries about the member go as well as those addressed to them.
    const isTheirs = ({ memberId, peerId }: { memberId: string; peerId: string }) =>
      [memberId, peerId].includes(id)
    return deleteWhere(receipts(community), isTheirs) + deleteWhere(rescues(community), isTheirs)
  },
}
