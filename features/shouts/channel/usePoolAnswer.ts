/*
 * Sends a member's answer to a pool item and turns the reply into the place of a thread, which is
 * then opened with a ready draft. The same hook serves both kinds, as the kind comes with each run
 * and picks the path, the lane, the list to refresh and the texts.
 */
import { postAction } from "@/core/api/actions"
import { apiPath } from "@/core/apiPath"
import { failureText } from "@/core/failureText"
import { isRecord } from "@/core/json"
import { allPoolItems, type PoolKind } from "@/core/queries/poolItems"
import { openThread } from "@/ui/navigation"
import { useOwnTexts } from "@/ui/texts/locale"
import { useWrite, type Write } from "@/ui/useWrite"
import { openedThread } from "./openedThread"
import { POOL_TEXTS } from "./poolKinds"

type Answered = { kind: PoolKind; id: string }

export type AnswerWrite = Write<Answered>

/** Answers an idea or takes a bounty, and opens the thread with a first line ready to send. */
export function usePoolAnswer(): AnswerWrite {
  const t = useOwnTexts(POOL_TEXTS)
  return useWrite({
    async send({ kind, id }: Answered) {
      const answer = await postAction(apiPath`/api/${kind}/${id}/respond`)
      // A reply without `ok: true` becomes `false`, which the schema in `openedThread` rejects. A
      // refusal that arrives with a success status thus still ends in `failed`.
      return openedThread(isRecord(answer) && answer.ok === true && answer)
    },
    laneOf: ({ kind }) => kind,
    refreshes: ({ kind }) => [allPoolItems(kind)],
    refreshesOnFailure: true,
    done: (_place, { kind }) => ({ text: t[kind].answered, ms: 1_600 }),
    failed: (error, { kind }) => failureText(error, t[kind].answerFailed),
    opensPage: (place, { kind }) => openThread({ ...place, draft: t[kind].draft }),
  })
}
