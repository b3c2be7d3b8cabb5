/*
 * Offers a member the buttons for an activity: finding company, which the caller handles, and the
 * commitment mark, fed by the member's commitments and a peer total. The buttons and the failure
 * notice have separate conditions, so when commitments fail to load, an eligible activity keeps
 * its buttons and the notice offers a retry.
 */
import { StyleSheet, View } from "react-native"
import { activityItemIdFromCatalogId } from "@/core/activityItemId"
import { useActivityCommitments } from "@/features/commitments/activityCommitments"
import { useCommitmentPeerTotal } from "@/features/commitments/commitmentPeers"
import { LoadFailedNotice } from "@/ui/LoadFailedNotice"
import { useOwnTexts } from "@/ui/texts/locale"
import { ActivityMark } from "../catalog/ActivityMark"
import type { CatalogActivity } from "../catalog/activity"
import { schoolTone } from "../catalog/look"
import { FindCompanyButton } from "./FindCompanyButton"

const TEXTS = {
  marksFailed: [
    "「想试」状态这次没读到 · 按钮暂时没出来",
    "Your “want to try” status could not be loaded · the action is temporarily hidden",
  ],
} as const

type Props = { activity: CatalogActivity; onFindCompany: () => void }

/** What a member can do about a coming activity. */
export function ActivityMemberActions({ activity, onFindCompany }: Props) {
  const t = useOwnTexts(TEXTS)
  const commitments = useActivityCommitments("activity-detail")
  const itemId = activityItemIdFromCatalogId(activity.id)
  // Hooks must run on every render, so the condition goes in as an argument: it is true only if
  // there is an item id and the member has committed to it.
  const peerTotal = useCommitmentPeerTotal(itemId, !!itemId && commitments.committedItemIds.has(itemId))
  const accent = schoolTone(activity.school)
  // An eligible activity shows its buttons at once, so ActivityMark may be given commitments that
  // aren't ready yet. Any other activity waits for an item id and ready commitments.
  return (
    <>
      {(activity.companionEligible || (!!itemId && commitments.ready)) && (
        <View testID="activity-detail-actions" style={styles.line}>
          {activity.companionEligible && (
            <FindCompanyButton accent={accent} onPress={onFindCompany} style={styles.action} />
          )}
          <ActivityMark
            activity={activity}
            commitments={commitments}
            peerTotal={peerTotal}
            style={styles.action}
          />
        </View>
      )}
      {!!itemId && commitments.failed && (
        <LoadFailedNotice
          compact
          testID="activity-commitment-load-failed"
          label={t.marksFailed}
          accent={accent}
          onRetry={commitments.refetch}
        />
      )}
    </>
  )
}

/**
 * Both actions start at a width of 210 and grow. With the gap of 10 they share a line from a width
 * of 430 and wrap below that.
 */
const styles = StyleSheet.create({
  line: { flexDirection: "row", flexWrap: "wrap", alignItems: "flex-start", gap: 10 },
  action: { flexGrow: 1, flexBasis: 210 },
})
