import * as v from "valibot"
import {
  COMMITMENT_PATHS,
  COMMITMENTS_LIMIT,
  type Commitment,
  type CommitmentKind,
  type CommitmentList,
  commitmentVersion,
} from "@/features/commitments/commitmentList"
import type { Community } from "../../community"
import { memberRouter, readBody, refusal } from "../../http/context"
import { isoTime } from "../../time"
import { keepMark, type Mark, type MarkableItem, markKey, marks, marksOf } from "./marks"

const commitmentOf = ({ id, itemId, title, selectedAt, expiresAt }: Mark): Commitment => ({
  id,
  itemId,
  title,
  selectedAt: isoTime(selectedAt),
  expiresAt: isoTime(expiresAt),
})

/** The member's list of one kind of marks. `requireItem` throws the refusal for what can't be marked. */
export function commitmentEndpoints(
  kind: CommitmentKind,
  requireItem: (community: Community, itemId: string) => MarkableItem,
) {
  const router = memberRouter()
  const path = COMMITMENT_PATHS[kind]
  const envelope = { ok: true, version: commitmentVersion(kind) } as const

  router.get(path, (c) => {
    const commitments = marksOf(c.var.community, c.var.member.id, kind).map(commitmentOf)
    return c.json({ ...envelope, commitments } satisfies CommitmentList)
  })

  router.put(path, async (c) => {
    const { community, member } = c.var
    const item = requireItem(community, (await readBody(c, v.object({ itemId: v.string() }))).itemId)
    const own = marksOf(community, member.id, kind)
    const standing = own.find(({ itemId }) => itemId === item.itemId)
    if (!standing && own.length >= COMMITMENTS_LIMIT) throw refusal(409, "想试的已经太多了，先取消几个吧")
    return c.json({
      ...envelope,
      commitment: commitmentOf(standing ?? keepMark(community, member.id, kind, item)),
    })
  })

  router.delete(path, (c) => {
    const { community, member } = c.var
    const mark = marksOf(community, member.id, kind).find(({ itemId }) => itemId === c.req.query("itemId"))
    if (mark) marks(community).delete(markKey(member.id, mark.itemId))
    return c.json({ ...envelope, deleted: !!mark })
  })

  return router
}
