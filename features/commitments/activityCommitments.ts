/*
 * Sets up the shared commitment hook for activities: the record format, the item id check and the
 * toast words.
 */
import * as v from "valibot"
import { exactCanonicalItemId } from "@/core/activityItemId"
import { exactTimeText } from "@/core/queries/recordFields"
import { compactText } from "./commitmentList"
import { type CommitmentVariant, useCommitments } from "./useCommitments"

/**
 * The item id is checked but kept as received, unlike the id and title, which are put on one line.
 * With no readsFirst, normalizeCommitmentsResponse rejects a list that exceeds 200 records or
 * repeats an item.
 */
export const ACTIVITY_COMMITMENTS: CommitmentVariant = {
  kind: "activity",
  schema: v.object({
    id: compactText(220),
    itemId: v.pipe(
      v.string(),
      v.check((itemId) => !!exactCanonicalItemId(itemId)),
    ),
    title: compactText(240),
    selectedAt: exactTimeText,
    expiresAt: exactTimeText,
  }),
  exactItemId: exactCanonicalItemId,
  toasts: {
    added: "已加入我的行动 · 不会进入撮合池",
    removed: "已从我的行动移出",
    alreadyGone: "已不在我的行动中",
    addFailed: "这次没有加入 · 点按钮重试",
    removeFailed: "没有取消成功 · 点按钮重试",
  },
  showsFailureWords: true,
}

export const useActivityCommitments = (source: "activities" | "activity-detail") =>
  useCommitments(ACTIVITY_COMMITMENTS, source)

export type ActivityCommitments = ReturnType<typeof useActivityCommitments>
