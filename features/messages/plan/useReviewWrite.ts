/*
 * Sends a member's rating and notes on one meetup and refreshes what depends on them. `useWrite`
 * runs `send`, which hands `sendOrFind` two ways to an answer: the post itself, and a look at the
 * record for the same review. Both give the same `Answer`, so `done` and `onDone` needn't know
 * which one it was. Its `badgeCreated` chooses the words, and its `relayCaseId` decides whether
 * the reflections are refreshed.
 */
import { useQueryClient } from "@tanstack/react-query"
import * as v from "valibot"
import { postAction } from "@/core/api/actions"
import { apiPath } from "@/core/apiPath"
import { badgesQuery } from "@/core/queries/badges"
import { ALL_CURRENT_ACTIONS } from "@/core/queries/currentActions"
import { inboxQuery } from "@/core/queries/inbox"
import { looseFlag, looseText } from "@/core/queries/recordFields"
import { useUser } from "@/core/session/InviteAuthProvider"
import { sendOrFind } from "@/core/writes/sendOrFind"
import { pendingReflectionsQuery, reflectionQuery } from "@/features/reflections/reflectionCache"
import { useOwnTexts } from "@/ui/texts/locale"
import { refreshAll, useWrite } from "@/ui/useWrite"
import {
  type DmOrigin,
  type DmReview,
  everyDmMeta,
  type MeetupAddress,
  ofMeetup,
  readMeetup,
} from "../dm/thread"
import type { MeetupCardProps } from "./meetupCard"
import { proposalNameOf } from "./planState"

const AnswerSchema = v.object({ badgeCreated: looseFlag, relayCaseId: looseText })

const TEXTS = {
  remembered: ["已记下 · 共同回忆 +1 ⚓", "Saved · shared memory +1 ⚓"],
  saved: ["已记下 · 沟通要点已存", "Saved · your notes are stored"],
  failed: ["提交失败 · 稍后再试", "Submit failed · try again later"],
} as const

type Answer = v.InferOutput<typeof AnswerSchema>

const postReview = async ({ conversationId, meetupId }: MeetupAddress, review: object): Promise<Answer> =>
  v.parse(
    AnswerSchema,
    await postAction(apiPath`/api/dm/${conversationId}/review` + ofMeetup(meetupId), review),
  )

/** Saves the member's note about the meetup. It runs until the record is fresh again. */
export function useReviewWrite(
  meetup: MeetupAddress,
  origin: DmOrigin,
  { form, onReviewed }: Pick<MeetupCardProps, "form" | "onReviewed">,
) {
  const t = useOwnTexts(TEXTS)
  const cache = useQueryClient()
  const userId = useUser().user?.id

  /** The thread has gone on to the next meetup by then: told to try again, the member would note this one there. */
  async function findReview({ sentiment, notes }: DmReview): Promise<Answer | undefined> {
    const { myReview } = await readMeetup(cache, meetup)
    // Notes are compared trimmed, as `send` posts them: " good " is looked for as "good". Blank
    // notes are posted as undefined but looked for as "". Without a `myReview` the first
    // comparison already fails, so its notes are not read.
    const isSaved = myReview?.sentiment === sentiment && myReview.notes === notes.trim()
    // This look at the record doesn't tell whether a badge came of the review, so a found one gets
    // the plain words and leaves the badges alone.
    return isSaved ? { badgeCreated: false, relayCaseId: origin.relayCaseId ?? "" } : undefined
  }

  return useWrite({
    form,
    state: form.writeState<DmReview>("review"),
    send: (review: DmReview) => {
      const { sentiment, notes } = review
      // `proposalNameOf` gives undefined without a relay case or a plan version, and spreading
      // that adds nothing to the body.
      const body = { sentiment, notes: notes.trim() || undefined, ...proposalNameOf(origin) }
      return sendOrFind(
        () => postReview(meetup, body),
        () => findReview(review),
      )
    },
    refreshes: [everyDmMeta(meetup.conversationId), ALL_CURRENT_ACTIONS],
    refreshesOnFailure: true,
    waitsForRefresh: true,
    done: ({ badgeCreated }) => (badgeCreated ? t.remembered : t.saved),
    failed: () => t.failed,
    onDone({ badgeCreated, relayCaseId }, _review, cache) {
      // An empty id, as `findReview` gives outside a relay case, leaves the reflections as they
      // are.
      if (relayCaseId) {
        const source = { sourceType: "relay", sourceId: relayCaseId } as const
        refreshAll(cache, [pendingReflectionsQuery(userId), reflectionQuery(userId, source)])
      }
      if (badgeCreated) refreshAll(cache, [badgesQuery()])
      // The home asks the same until the inbox says that it is answered.
      refreshAll(cache, [inboxQuery()])
      onReviewed({ hasNewBadge: badgeCreated })
    },
  })
}
