/*
 * Connects a catalog activity to the commitment button: the catalog id becomes an item id, which
 * is looked up among the member's marks.
 */
import type { StyleProp, ViewStyle } from "react-native"
import { activityItemIdFromCatalogId } from "@/core/activityItemId"
import { ActivityCommitmentAction } from "@/features/commitments/ActivityCommitmentAction"
import type { ActivityCommitments } from "@/features/commitments/activityCommitments"
import type { CatalogActivity } from "./activity"
import { schoolTone } from "./look"

type Props = {
  activity: CatalogActivity
  commitments: ActivityCommitments
  peerTotal?: number
  style?: StyleProp<ViewStyle>
}

/** The "want to try" button, once the member's marks are known and for an activity whose id can be marked. */
export function ActivityMark({ activity, commitments, ...control }: Props) {
  const itemId = activityItemIdFromCatalogId(activity.id)
  // Before the marks are ready, a button would show a marked activity as unmarked, and a press
  // could toggle it the wrong way.
  if (!itemId || !commitments.ready) return null
  // `control` is spread first, so it can't replace the computed props.
  return (
    <ActivityCommitmentAction
      {...control}
      itemId={itemId}
      title={activity.title}
      committed={commitments.committedItemIds.has(itemId)}
      pending={commitments.isPending}
      accent={schoolTone(activity.school)}
      onToggle={commitments.toggle}
    />
  )
}
