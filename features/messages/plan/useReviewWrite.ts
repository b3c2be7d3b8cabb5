import * as v from "valibot"
import { postAction } from "@/core/api/actions"
import { apiPath } from "@/core/apiPath"
import { badgesQuery } from "@/core/queries/badges"
import { ALL_CURRENT_ACTIONS } from "@/core/queries/currentActions"
import { looseFlag, looseText } from "@/core/queries/recordFields"
import { useUser } from "@/core/session/InviteAuthProvider"
import { pendingReflectionsQuery, reflectionQuery } from "@/features/reflections/reflectionCache"
import { useOwnTexts } from "@/ui/texts/locale"
import { refreshAll, useWrite } from "@/ui/useWrite"
import { type DmOrigin, type DmReview, everyDmMeta, type MeetupAddress, ofMeetup } from "../dm/thread"
import { proposalNameOf } from "./planState"

const AnswerSchema = v.object({ badgeCreated: looseFlag, relayCaseId: looseText })

const TEXTS = {
  remembered: ["已记下 · 共同回忆 +1 ⚓", "Saved · shared memory +1 ⚓"],
  saved: ["已记下 · 沟通要点已存", "Saved · your notes are stored"],
  failed: ["提交失败 · 稍后再试", "Submit failed · try again later"],
} as const

const postReview = async ({ conversationId, meetupId }: MeetupAddress, review: object) =>
  v.parse(
    AnswerSchema,
    await postAction(apiPath`/api/dm/${conversationId}/review` + ofMeetup(meetupId), review),
  )

/** Saves the member's note about the meetup. It runs until the record is fresh again. */
export function useReviewWrite(meetup: MeetupAddress, origin: DmOrigin, onNewBadge: () => void) {
  const t = useOwnTexts(TEXTS)
  const userId = useUser().user?.id
  return useWrite({
    send: ({ sentiment, notes }: DmReview) =>
      postReview(meetup, { sentiment, notes: notes.trim() || undefined, ...proposalNameOf(origin) }),
    refreshes: [everyDmMeta(meetup.conversationId), ALL_CURRENT_ACTIONS],
    refreshesOnFailure: true,
    waitsForRefresh: true,
    done: ({ badgeCreated }) => (badgeCreated ? t.remembered : t.saved),
    failed: () => t.failed,
    onDone({ badgeCreated, relayCaseId }, _review, cache) {
      if (relayCaseId) {
        const source = { sourceType: "relay", sourceId: relayCaseId } as const
        refreshAll(cache, [pendingReflectionsQuery(userId), reflectionQuery(userId, source)])
      }
      if (!badgeCreated) return
      refreshAll(cache, [badgesQuery()])
      onNewBadge()
    },
  })
}
