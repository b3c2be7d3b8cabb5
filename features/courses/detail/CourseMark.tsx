/*
 * Turns the course id into a commitment item id, checks it against the member's committed set and
 * hands the outcome, a peer total and a toggle to ActivityCommitmentAction. Nothing is drawn until
 * the commitments are ready, or when the id yields no item id.
 */
import { ActivityCommitmentAction } from "@/features/commitments/ActivityCommitmentAction"
import { useCommitmentPeerTotal } from "@/features/commitments/commitmentPeers"
import { useCourseCommitments } from "../record/courseCommitments"
import { courseItemIdFromCatalogId } from "../record/courseItemId"

type CourseMarkProps = { courseId: string; title: string; accent: string }

/** "Want to try" for a course, once it is known whether the member has marked it. */
export function CourseMark({ courseId, ...look }: CourseMarkProps) {
  const itemId = courseItemIdFromCatalogId(courseId)
  const { ready, committedItemIds, isPending, toggle } = useCourseCommitments("course-detail")
  const committed = !!itemId && committedItemIds.has(itemId)
  const peerTotal = useCommitmentPeerTotal(itemId, committed)
  // Must stay below the hooks above, which have to run in the same order on every render.
  if (!ready || !itemId) return null
  return (
    <ActivityCommitmentAction
      {...look}
      itemId={itemId}
      committed={committed}
      pending={isPending}
      onToggle={toggle}
      peerTotal={peerTotal}
    />
  )
}
