/*
 * Reads the member's notes about others and saves new ones. Query and save check the service's
 * list against one schema, and `ALL_MEMOS` is the prefix of each list's key, so invalidating it
 * reaches them all.
 */
import * as v from "valibot"
import { postAction } from "../api/actions"
import { isRecord } from "../json"
import { sendOrFind } from "../writes/sendOrFind"
import { listOrNone, looseText, readableList } from "./recordFields"
import { readFromService, serverQuery } from "./serverQuery"

export const MEMO_MAX_LENGTH = 2_000

export const ALL_MEMOS = { queryKey: ["memos"] }

const MemoSchema = v.object({
  aboutUserId: v.string(),
  text: looseText,
  tags: listOrNone(v.string()),
  createdAt: looseText,
})

/** A note about another member, which only its writer sees. */
export type Memo = v.InferOutput<typeof MemoSchema>

/** The newest first. */
const MemosSchema = v.object({ items: readableList(MemoSchema) })

export const memosQuery = (memberId: string | undefined) =>
  serverQuery({
    key: [...ALL_MEMOS.queryKey, "all", memberId],
    path: "/api/memos",
    schema: MemosSchema,
    staleTime: 30_000,
    retry: false,
    keptOnDevice: true,
  })

export async function saveMemo(memo: { aboutUserId: string; text: string; tags?: string[] }) {
  const answer = await sendOrFind(
    () => postAction("/api/memos", memo),
    async () => {
      const { items } = await readFromService("/api/memos", MemosSchema)
      // Only the first entry about this member counts: an equal text further down is an older
      // note, not this save.
      const latest = items.find(({ aboutUserId }) => aboutUserId === memo.aboutUserId)
      return latest?.text === memo.text ? latest : undefined
    },
  )
  // A memo found in the list gives false here, since `MemoSchema` drops fields it doesn't name.
  return { badgeCreated: isRecord(answer) && answer.badgeCreated === true }
}
