/*
 * Describes deed marks to the shared commitments feature: how an entry is validated, how requests
 * are worded and which toasts appear. The shared code works with item ids while the requests speak
 * of deed ids, so the conversions between the two are gathered here. The query is built from the
 * same variant, and dropping a mark goes through that query's key, so both reach the same cached
 * list.
 */
import type { QueryClient } from "@tanstack/react-query"
import * as v from "valibot"
import { DEED_COMMITMENTS_LIMIT, deedCommitmentInput } from "@/core/deeds/deedCommitment"
import { DEED_ITEM_PREFIX, deedIdFromItemId } from "@/core/deeds/deedItemId"
import { resolveDeedScene } from "@/core/deeds/deedScene"
import { DEED_CATEGORIES } from "@/core/deeds/vocabulary"
import type { OwnerUserId } from "@/core/stores/owner"
import { compactText, withoutCommitment } from "@/features/commitments/commitmentList"
import { type CommitmentVariant, commitmentsQuery } from "@/features/commitments/useCommitments"

/**
 * The steps run in order: the fields first, then the pair of deed and chain, which must resolve to
 * a scene together, and last the item id. A known deed under another chain is therefore rejected
 * although both fields are well formed.
 */
const DeedCommitmentSchema = v.pipe(
  v.object({
    id: compactText(220),
    deedId: compactText(64),
    title: compactText(80),
    school: v.picklist(["ZUR", "DOD", "BOTH"]),
    category: v.picklist(DEED_CATEGORIES),
    chainId: compactText(64),
    selectedAt: v.pipe(
      compactText(40),
      v.check((time) => !Number.isNaN(Date.parse(time))),
    ),
  }),
  v.check(
    ({ deedId, chainId }) =>
      !!resolveDeedScene({ contextType: "deed", contextId: deedId, contextMeta: { chainId } }),
  ),
  v.transform((commitment) => ({ ...commitment, itemId: DEED_ITEM_PREFIX + commitment.deedId })),
)

const REMOVED = "已从我的行动移出"
const FAILED = "这次没有保存上 · 稍后再试"

export const DEED_COMMITMENTS: CommitmentVariant = {
  kind: "deed",
  schema: DeedCommitmentSchema,
  readsFirst: DEED_COMMITMENTS_LIMIT,
  retries: 0,
  // An item id that yields no deed id gives undefined, so ids of other kinds are not taken for
  // deeds.
  exactItemId: (itemId) => (deedIdFromItemId(itemId) ? itemId : undefined),
  requests: {
    add: (itemId) => deedCommitmentInput(deedIdFromItemId(itemId)),
    // The id goes into a query string, hence the encoding.
    remove: (itemId) => `deedId=${encodeURIComponent(deedIdFromItemId(itemId))}`,
  },
  toasts: {
    added: "已加入我的行动 · 不会进入撮合池",
    removed: REMOVED,
    alreadyGone: REMOVED,
    addFailed: FAILED,
    removeFailed: FAILED,
  },
}

export const deedCommitmentsQuery = (userId: OwnerUserId) => commitmentsQuery(DEED_COMMITMENTS, userId)

/** Follows the service, which drops a deed's mark with its check-in. A list that was never read stays unread. */
export function dropDeedCommitment(cache: QueryClient, userId: OwnerUserId, deedId: string): void {
  // React Query writes nothing when the updater returns undefined, which is what an absent list
  // gives here.
  cache.setQueryData(
    deedCommitmentsQuery(userId).queryKey,
    (list) => list && withoutCommitment("deed", list, DEED_ITEM_PREFIX + deedId),
  )
}
