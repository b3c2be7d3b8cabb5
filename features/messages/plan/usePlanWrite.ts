import { useMutation, useQueryClient } from "@tanstack/react-query"
import * as v from "valibot"
import { postAction } from "@/core/api/actions"
import { ApiError, presentableServerText } from "@/core/api/errors"
import { apiPath } from "@/core/apiPath"
import { isRecord, parseJson } from "@/core/json"
import { looseText } from "@/core/queries/readableList"
import { holdIdentity } from "@/core/session/session"
import { useToast } from "@/ui/ToastProvider"
import { useOwnTexts } from "@/ui/texts/locale"
import { type DmOrigin, dmMetaKeys } from "../dm/thread"
import { proposalNameOf } from "./planState"

/** A time and place to save or, in a relay thread, to propose; or the word that the other's proposal suits. */
export type PlanWrite = { time: Date; place: string } | "confirm"

const AnswerSchema = v.object({ mode: looseText, planStatus: looseText })

const TEXTS = {
  saved: ["约定已记下 · 对方也能看到了", "Plan saved · the other person can see it"],
  proposed: ["见面提议已发出 · 等对方确认", "Meetup proposal sent · awaiting confirmation"],
  confirmed: ["双方已确认 · 到时见", "Both confirmed · see you then"],
  failed: ["约定失败 · 稍后再试", "Could not save the plan · try again later"],
} as const

function bodyOf(write: PlanWrite, origin: DmOrigin) {
  if (write === "confirm") return { action: "confirm", ...proposalNameOf(origin) }
  const meetup = { agreedAt: write.time.toISOString(), agreedLocation: write.place.trim() }
  const { relayCaseId } = origin
  return relayCaseId ? { action: "propose", ...meetup, relayCaseId } : meetup
}

const postPlan = async (conversationId: string, plan: object) =>
  v.parse(AnswerSchema, await postAction(apiPath`/api/dm/${conversationId}/plan`, plan))

/** Why the service refused, in its own words. */
function refusalReason(error: unknown): string | undefined {
  const answer = error instanceof ApiError ? parseJson(error.body) : undefined
  return isRecord(answer) ? presentableServerText(answer.reason) : undefined
}

/** One mutation for all cards, so that only one plan is written at a time. It runs until the record is fresh again. */
export function usePlanWrite(conversationId: string, origin: DmOrigin, onWritten: () => void) {
  const t = useOwnTexts(TEXTS)
  const { show } = useToast()
  const queryClient = useQueryClient()

  return useMutation({
    mutationFn: (write: PlanWrite) => postPlan(conversationId, bodyOf(write, origin)),
    onMutate: holdIdentity,
    async onSuccess({ mode, planStatus }, _write, held) {
      if (!held.isCurrent()) return
      if (mode !== "relay") show(t.saved)
      else show(planStatus === "confirmed" ? t.confirmed : t.proposed)
      await queryClient.invalidateQueries({ queryKey: dmMetaKeys(conversationId) })
      onWritten()
    },
    onError(error, write, held) {
      if (!held?.isCurrent()) return
      show(refusalReason(error) ?? t.failed)
      // The proposal shown may be outdated, and would then be refused for ever.
      if (write === "confirm") queryClient.invalidateQueries({ queryKey: dmMetaKeys(conversationId) })
    },
  })
}
