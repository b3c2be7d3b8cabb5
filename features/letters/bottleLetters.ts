import * as v from "valibot"
import { postAction } from "@/core/api/actions"
import { API_NETWORK, ApiError } from "@/core/api/errors"
import { isRecord } from "@/core/json"
import { looseFlag, looseText, orUndefined, readableList, textOrNull } from "@/core/queries/recordFields"
import { serverQuery } from "@/core/queries/serverQuery"
import type { WriteCall } from "@/ui/useWrite"

const FRESH_MS = 15_000

const BottleLetterSchema = v.object({
  id: v.string(),
  content: v.string(),
  /** "delivered" or "replied". A letter with any other counts as unanswered. */
  status: looseText,
  replyContent: looseText,
  /** On a received letter; until the answer, the name is only the service's label for a stranger. */
  from: orUndefined(v.object({ name: looseText, grade: looseText })),
  /** On a sent letter, once it is answered. */
  to: orUndefined(v.object({ name: looseText })),
  dmId: textOrNull,
  /** Where it was cast. */
  context: orUndefined(v.object({ type: v.string(), id: v.string() })),
  /** Its sender has kept the exchange in the pair's shared record. */
  adopted: looseFlag,
  revealed: looseFlag,
})

export const BottleInboxSchema = v.object({
  received: readableList(BottleLetterSchema),
  sent: readableList(BottleLetterSchema),
})

export type BottleLetter = v.InferOutput<typeof BottleLetterSchema>
export type BottleInbox = v.InferOutput<typeof BottleInboxSchema>

export const bottleInboxQuery = () =>
  serverQuery({
    key: ["bottle", "inbox"],
    path: "/api/bottle/inbox",
    schema: BottleInboxSchema,
    staleTime: FRESH_MS,
    keptOnDevice: true,
  })

/** Only `ok: true` tells that a letter is on its way: no other answer with status 200 does. */
export async function postLetter(path: string, letter: object): Promise<unknown> {
  const answer = await postAction(path, letter)
  if (!isRecord(answer) || answer.ok !== true) throw new ApiError(API_NETWORK, 0, true)
  return answer
}

/** Hands a letter to the captain, who finds its one reader. */
export const castBottle = (content: string, { requestId }: WriteCall) =>
  postLetter("/api/bottle/send", { content, clientRequestId: requestId(["bottle", content]) })
