/*
 * Offers the report actions for a meetup plan, shared by the cards that show one.
 */
import { StyleSheet } from "react-native"
import { UgcContentActions } from "@/ui/UgcContentActions"
import type { MeetupCardProps } from "./meetupCard"

type PlanReportProps = Pick<MeetupCardProps, "reportId" | "onReported"> & { testIDPrefix: string }

export function PlanReport({ reportId, onReported, testIDPrefix }: PlanReportProps) {
  // Null stands for the member's own plan, so cards can include this without checking who wrote
  // it.
  if (!reportId) return null
  return (
    <UgcContentActions
      targetType="meetup_plan"
      targetId={reportId}
      testIDPrefix={testIDPrefix}
      onHandled={onReported}
      style={styles.line}
    />
  )
}

// Its buttons are larger than they look.
const styles = StyleSheet.create({ line: { marginVertical: -10 } })
