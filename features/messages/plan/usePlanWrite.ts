import { useQueryClient } from "@tanstack/react-query"
import * as v from "valibot"
import { postAction } from "@/core/api/actions"
import { presentableServerText, refusalOf } from "@/core/api/errors"
import { apiPath } from "@/core/apiPath"
import { ALL_CURRENT_ACTIONS } from "@/core/queries/currentActions"
import { inboxQuery } from "@/core/queries/inbox"
import { looseText } from "@/core/queries/recordFields"
import { sendOrFind } from "@/core/writes/sendOrFind"
import { useOwnTexts } from "@/ui/texts/locale"
import { refreshAll, type SentForm, useWrite } from "@/ui/useWrite"
import { type DmOrigin, everyDmMeta, type MeetupAddress, ofMeetup, readMeetup } from "../dm/thread"
import { meetupOf, proposalNameOf } from "./planState"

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

const postPlan = async ({ conversationId, meetupId }: MeetupAddress, plan: object) =>
  v.parse(AnswerSchema, await postAction(apiPath`/api/dm/${conversationId}/plan` + ofMeetup(meetupId), plan))

/** Whether the record shows what was written, be it that the other member has confirmed it since. */
function isWritten(write: PlanWrite, origin: DmOrigin): boolean {
  if (write === "confirm") return origin.planStatus === "confirmed"
  const { time, place } = meetupOf(origin)
  return Date.parse(time ?? "") === write.time.getTime() && place === write.place.trim()
}

/** One write for all cards, so that only one plan is written at a time. It runs until the record is fresh again. */
export function usePlanWrite(
  meetup: MeetupAddress,
  origin: DmOrigin,
  { form, onWritten }: { form: SentForm; onWritten: () => void },
) {
  const t = useOwnTexts(TEXTS)
  const cache = useQueryClient()
  return useWrite({
    form,
    send: (write: PlanWrite) =>
      sendOrFind(
        () => postPlan(meetup, bodyOf(write, origin)),
        async () => {
          const { origin: now } = await readMeetup(cache, meetup)
          if (!now || !isWritten(write, now)) return undefined
          return { mode: now.relayCaseId ? "relay" : "", planStatus: now.planStatus ?? "" }
        },
      ),
    refreshes: [everyDmMeta(meetup.conversationId), ALL_CURRENT_ACTIONS],
    // An outdated proposal would be refused for ever.
    refreshesOnFailure: true,
    waitsForRefresh: true,
    done({ mode, planStatus }) {
      if (mode !== "relay") return t.saved
      return planStatus === "confirmed" ? t.confirmed : t.proposed
    },
    failed: (error) => presentableServerText(refusalOf(error).reason) ?? t.failed,
    // Where the meetup was put off, the home no longer asks how it went.
    onDone() {
      refreshAll(cache, [inboxQuery()])
    },
    onDoneHere: onWritten,
  })
}
