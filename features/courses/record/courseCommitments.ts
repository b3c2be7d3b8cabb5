/*
 * Fits the shared commitment code to courses: how an entry is read, which item ids count, what the
 * toasts say and which query is refreshed as well. The schema and `exactItemId` use the same
 * check, so they agree on what a course's item id is.
 */
import * as v from "valibot"
import { filledText } from "@/core/queries/recordFields"
import { commitmentPeersQuery } from "@/features/commitments/commitmentPeers"
import { type CommitmentVariant, useCommitments } from "@/features/commitments/useCommitments"
import { exactCourseItemId } from "./courseItemId"

export const COURSE_COMMITMENTS: CommitmentVariant = {
  kind: "course",
  schema: v.object({
    id: filledText,
    itemId: v.pipe(
      v.string(),
      v.check((itemId) => !!exactCourseItemId(itemId)),
    ),
    title: v.pipe(v.string(), v.trim(), v.nonEmpty()),
    selectedAt: filledText,
    expiresAt: filledText,
  }),
  exactItemId: exactCourseItemId,
  toasts: {
    added: "已记下 · 想试同一门课的人会互相看见",
    removed: "已取消想试",
    alreadyGone: "这门课已不在你的想试里",
    addFailed: "这次没有记下 · 点按钮重试",
    removeFailed: "没有取消成功 · 点按钮重试",
  },
  // The peers are queried per item, so only the changed course's query is named.
  alsoRefreshes: (itemId) => [commitmentPeersQuery(itemId)],
}

export const useCourseCommitments = (source: "course-detail") => useCommitments(COURSE_COMMITMENTS, source)
