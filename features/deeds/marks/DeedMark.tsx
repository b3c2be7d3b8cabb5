/*
 * Ties one deed to the shared commitment button. The deed's id is turned into an item id, and that
 * one key decides whether the mark stands, whether its change is pending and which peer total is
 * shown. The list of marks and its toggle arrive through props, so nothing is fetched or stored
 * here.
 */
import type { Deed } from "@/core/deeds/deed"
import { DEED_ITEM_PREFIX } from "@/core/deeds/deedItemId"
import { ActivityCommitmentAction } from "@/features/commitments/ActivityCommitmentAction"
import { useCommitmentPeerTotal } from "@/features/commitments/commitmentPeers"
import type { useCommitments } from "@/features/commitments/useCommitments"

export type DeedMarks = ReturnType<typeof useCommitments>

type DeedMarkProps = { deed: Deed; marks: DeedMarks; isDone: boolean }

/** Nothing until the member's marks are read: a guess could offer to add one that stands already. */
export function DeedMark({ deed, marks, isDone }: DeedMarkProps) {
  const itemId = DEED_ITEM_PREFIX + deed.id
  const committed = marks.committedItemIds.has(itemId)
  // This hook has to stay above the early return: React needs the same hooks in the same order on
  // each render, including those before the marks are ready.
  const peerTotal = useCommitmentPeerTotal(itemId, committed)
  if (!marks.ready) return null
  return (
    <ActivityCommitmentAction
      itemId={itemId}
      title={deed.title}
      committed={committed}
      pending={marks.pendingItemId === itemId}
      peerTotal={peerTotal}
      hidesButton={isDone}
      language="zh"
      testIDs={{ toggle: `deed-commitment-${deed.id}`, hint: `deed-commitment-hint-${deed.id}` }}
      onToggle={marks.toggle}
    />
  )
}
