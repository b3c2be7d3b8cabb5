import { useMutation, useQueryClient } from "@tanstack/react-query"
import * as v from "valibot"
import { postAction } from "@/core/api/actions"
import { apiPath } from "@/core/apiPath"
import { holdIdentity } from "@/core/session/session"
import { useToast } from "@/ui/ToastProvider"
import { useOwnTexts } from "@/ui/texts/locale"
import { type DmOrigin, type DmReview, dmMetaKeys } from "../dm/thread"
import { proposalNameOf } from "./planState"

const AnswerSchema = v.object({ badgeCreated: v.fallback(v.boolean(), false) })

const TEXTS = {
  remembered: ["已记下 · 共同回忆 +1 ⚓", "Saved · shared memory +1 ⚓"],
  saved: ["已记下 · 沟通要点已存", "Saved · your notes are stored"],
  failed: ["提交失败 · 稍后再试", "Submit failed · try again later"],
} as const

const postReview = async (conversationId: string, review: object) =>
  v.parse(AnswerSchema, await postAction(apiPath`/api/dm/${conversationId}/review`, review))

/** Its last answer tells whether the meetup earned a badge. */
export function useReviewWrite(conversationId: string, origin: DmOrigin) {
  const t = useOwnTexts(TEXTS)
  const { show } = useToast()
  const queryClient = useQueryClient()

  return useMutation({
    mutationFn: ({ sentiment, notes }: DmReview) =>
      postReview(conversationId, { sentiment, notes: notes.trim() || undefined, ...proposalNameOf(origin) }),
    onMutate: holdIdentity,
    async onSuccess({ badgeCreated }, _review, held) {
      if (!held.isCurrent()) return
      show(badgeCreated ? t.remembered : t.saved)
      if (badgeCreated) queryClient.invalidateQueries({ queryKey: ["badges"] })
      await queryClient.invalidateQueries({ queryKey: dmMetaKeys(conversationId) })
    },
    onError(_error, _review, held) {
      if (held?.isCurrent()) show(t.failed)
    },
  })
}
