import * as v from "valibot"
import { postAction } from "../api/actions"
import { isRecord } from "../json"
import { listOrNone, looseText, readableList } from "./recordFields"
import { serverQuery } from "./serverQuery"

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

export const memosQuery = (memberId: string | undefined) =>
  serverQuery({
    key: [...ALL_MEMOS.queryKey, "all", memberId],
    path: "/api/memos",
    schema: v.object({ items: readableList(MemoSchema) }),
    staleTime: 30_000,
    retry: false,
  })

export async function saveMemo(memo: { aboutUserId: string; text: string; tags?: string[] }) {
  const answer = await postAction("/api/memos", memo)
  return { badgeCreated: isRecord(answer) && answer.badgeCreated === true }
}
