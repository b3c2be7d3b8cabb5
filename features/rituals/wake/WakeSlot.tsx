import { type ReactNode, type Ref, useState } from "react"
import { StyleSheet, View } from "react-native"
import { ErrorCatcher } from "@/ui/ErrorCatcher"
import { type TodayWakeStatus, useWakeCard, type WakeCardProps } from "@/ui/useWakeCard"
import type { WakeCardKey } from "./statuses"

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
  // Two share a line, and a narrow window makes one narrower.
  slot: { flexGrow: 1, flexShrink: 1, flexBasis: 280 },
  // The wall's board is one wide picture, whose texts don't fit on half a line.
  wholeLine: { flexBasis: "100%" },
  hidden: { display: "none" },
})
