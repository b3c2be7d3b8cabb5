import * as v from "valibot"
import type { DeedCommitment } from "@/core/deeds/deedCommitment"
import {
  COMMITMENT_PATHS,
  COMMITMENTS_LIMIT,
  type Commitment,
  type CommitmentKind,
  commitmentVersion,
} from "@/features/commitments/commitmentList"
import type { Community } from "../../community"
import { memberRouter, readBody, refusal } from "../../http/context"
import { isoTime } from "../../time"
import { keepMark, type Mark, type MarkableItem, markKey, marks, marksOf } from "./marks"

const ItemSchema = v.object({
  itemId: v.optional(v.string()),
  /** In place of `itemId`, for a deed. */
  deedId: v.optional(v.string()),
  /** This, `school`, `category` and `chainId` are what the app's catalogue says of a deed. The app needs them back. */
  title: v.optional(v.string()),
  school: v.optional(v.string()),
  category: v.optional(v.string()),
  chainId: v.optional(v.string()),
})

/** How the requests and answers of one kind name an item. */
type MarkWire = {
  /** From the body of a PUT or the query of a DELETE. */
  itemIdOf: (fields: v.InferOutput<typeof ItemSchema>) => string
  recordOf: (mark: Mark) => Commitment | DeedCommitment
  limit: number
}

const commitmentOf = ({ id, itemId, title, selectedAt, expiresAt }: Mark): Commitment => ({
  id,
  itemId,
  title,
  selectedAt: isoTime(selectedAt),
  expiresAt: isoTime(expiresAt),
})

const BY_ITEM_ID: MarkWire = {
  itemIdOf: ({ itemId = "" }) => itemId,
  recordOf: commitmentOf,
  limit: COMMITMENTS_LIMIT,
}

/** The member's list of one kind of marks. `requireItem` throws the refusal for what can't be marked. */
export function commitmentEndpoints(
  kind: CommitmentKind,
  requireItem: (community: Community, itemId: string) => MarkableItem,
  { itemIdOf, recordOf, limit }: MarkWire = BY_ITEM_ID,
) {
  const router = memberRouter()
  const path = COMMITMENT_PATHS[kind]
  const envelope = { ok: true, version: commitmentVersion(kind) } as const

  router.get(path, (c) => {
    const commitments = marksOf(c.var.community, c.var.member.id, kind).map(recordOf)
    return c.json({ ...envelope, commitments })
  })

  router.put(path, async (c) => {
    const { community, member } = c.var
    const item = requireItem(community, itemIdOf(await readBody(c, ItemSchema)))
    const own = marksOf(community, member.id, kind)
    const standing = own.find(({ itemId }) => itemId === item.itemId)
    if (!standing && own.length >= limit) throw refusal(409, "想试的已经太多了，先取消几个吧")
    return c.json({
      ...envelope,
      commitment: recordOf(standing ?? keepMark(community, member.id, kind, item)),
    })
  })

  router.delete(path, (c) => {
    const { community, member } = c.var
    const { itemId, deedId } = c.req.query()
    const unwanted = itemIdOf({ itemId, deedId })
    const mark = marksOf(community, member.id, kind).find((one) => one.itemId === unwanted)
    if (mark) marks(community).delete(markKey(member.id, mark.itemId))
    return c.json({ ...envelope, deleted: !!mark })
  })

  return router
}
