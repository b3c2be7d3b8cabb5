import { StyleSheet } from "react-native"
import { ALL_REFERRALS } from "@/core/queries/referrals"
import { UgcContentActions } from "@/ui/UgcContentActions"
import type { Referral } from "../record/referral"

type ReportActionsProps = {
  referral: Referral
  place: "wall-list" | "wall-card" | "company" | "detail"
  onHandled?: () => void
}

/** Only for a post that is known to be somebody else's. */
export function ReportActions({ referral: { id, isMine }, place, onHandled }: ReportActionsProps) {
  if (isMine !== false) return null
  return (
    <UgcContentActions
      targetType="referral"
      targetId={id}
      testIDPrefix={`referral-${place}-${id}`}
      refreshes={[ALL_REFERRALS]}
      onHandled={onHandled}
      style={styles.line}
    />
  )
}

// Tall enough to be hit, without the room that this would take.
const styles = StyleSheet.create({ line: { justifyContent: "flex-end", marginTop: -8, marginBottom: -12 } })
