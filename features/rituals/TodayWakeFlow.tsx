import { type Ref, useEffect } from "react"
import type { View } from "react-native"
import { UndertowPeek } from "@/features/wall/UndertowPeek"
import type { WakeCardProps } from "./wake/cardFrame"
import type { WakeCardKey } from "./wake/statuses"
import { WakeSection } from "./wake/WakeSection"

type TodayWakeFlowProps = {
  /** Gets the place where the signal lane begins, to be measured when scrolling there. */
  signalLaneRef?: Ref<View>
}

/** The home's section 05: what has answered the member, one person to move on with, and the day's questions. */
export function TodayWakeFlow({ signalLaneRef }: TodayWakeFlowProps) {
  return (
    <WakeSection
      signalLaneRef={signalLaneRef}
      renderCard={(cardKey, props) => <WakeCard cardKey={cardKey} {...props} />}
    />
  )
}

/** A component of its own, so that each card is drawn again only when what it takes has changed. */
function WakeCard({ cardKey, onStatusChange }: WakeCardProps & { cardKey: WakeCardKey }) {
  switch (cardKey) {
    case "undertow":
      return <UndertowPeek onStatusChange={onStatusChange} />
    default:
      return <VacantPlace onStatusChange={onStatusChange} />
  }
}

function VacantPlace({ onStatusChange }: WakeCardProps) {
  useEffect(() => onStatusChange?.("empty"), [onStatusChange])
  return null
}
