import type { QueryStatus } from "@tanstack/react-query"
import { type ReactNode, type Ref, useEffect, useEffectEvent, useState } from "react"
import { StyleSheet, View } from "react-native"
import { ErrorCatcher } from "@/ui/ErrorCatcher"
import type { TodayWakeStatus, WakeCardKey } from "./statuses"

export type WakeCardProps = { onStatusChange?: (status: TodayWakeStatus) => void }

/**
 * Turns a card's read into its status, reports that, and answers whether the card may draw. A failed read hides the
 * card even over older data. The query needs `retry: false`: trying again is the section's business.
 */
export function useWakeCard(
  read: { status: QueryStatus; isFetching?: boolean },
  { hasContent, onStatusChange }: WakeCardProps & { hasContent: boolean },
): boolean {
  const whenRead = hasContent ? "visible" : "empty"
  // Over older data a query stays "error" while it is tried again, and the section's retry would seem dead.
  const whenFailed = read.isFetching ? "loading" : "error"
  const status = ({ pending: "loading", error: whenFailed, success: whenRead } as const)[read.status]
  const report = useEffectEvent((current: TodayWakeStatus) => onStatusChange?.(current))
  useEffect(() => {
    report(status)
  }, [status])
  return status === "visible"
}

type WakeSlotProps = {
  ref?: Ref<View>
  cardKey: WakeCardKey
  isShown: boolean
  onReport: (key: WakeCardKey, status: TodayWakeStatus) => void
  renderCard: (key: WakeCardKey, props: WakeCardProps) => ReactNode
}

/** A card's place in its lane. A hidden card stays mounted, or it could not report; one that throws has failed. */
export function WakeSlot({ ref, cardKey, isShown, onReport, renderCard }: WakeSlotProps) {
  const [onStatusChange] = useState(() => (status: TodayWakeStatus) => onReport(cardKey, status))
  return (
    <View
      ref={ref}
      testID={`today-wake-card-${cardKey}`}
      style={isShown ? [styles.slot, cardKey === "undertow" && styles.wholeLine] : styles.hidden}
    >
      <ErrorCatcher fallback={<FailedCard onStatusChange={onStatusChange} />}>
        {renderCard(cardKey, { onStatusChange })}
      </ErrorCatcher>
    </View>
  )
}

function FailedCard({ onStatusChange }: WakeCardProps) {
  useWakeCard({ status: "error" }, { hasContent: false, onStatusChange })
  return null
}

const styles = StyleSheet.create({
  slot: { flexGrow: 1, flexBasis: "48%", minWidth: 280 },
  // The wall's board is one wide picture, whose texts don't fit on half a line.
  wholeLine: { flexBasis: "100%" },
  hidden: { display: "none" },
})
