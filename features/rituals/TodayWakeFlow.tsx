import { type Ref, useEffect } from "react"
import type { View } from "react-native"
import type { EchoWatch } from "@/core/queries/echo"
import { UndertowPeek } from "@/features/wall/UndertowPeek"
import { CurrentActionsCard } from "./actions/CurrentActionsCard"
import { BerthCard } from "./berth/BerthCard"
import { WeeklyBottleCard } from "./bottle/WeeklyBottleCard"
import { PersonalDeedCard } from "./deed/PersonalDeedCard"
import { EchoDigest } from "./echo/EchoDigest"
import { ReceiptCard } from "./receipt/ReceiptCard"
import { RescueCard } from "./rescue/RescueCard"
import type { WakeCardProps } from "./wake/cardFrame"
import type { WakeCardKey } from "./wake/statuses"
import { WakeSection } from "./wake/WakeSection"

type TodayWakeFlowProps = {
  /** Gets the place where the signal lane begins, to be measured when scrolling there. */
  signalLaneRef?: Ref<View>
  onProbeWatchPress: (watch: EchoWatch) => void
}

/** The home's section 05: what has answered the member, one person to move on with, and the day's questions. */
export function TodayWakeFlow({ signalLaneRef, onProbeWatchPress }: TodayWakeFlowProps) {
  return (
    <WakeSection
      signalLaneRef={signalLaneRef}
      renderCard={(cardKey, props) => (
        <WakeCard cardKey={cardKey} onProbeWatchPress={onProbeWatchPress} {...props} />
      )}
    />
  )
}

type CardProps = WakeCardProps & Pick<TodayWakeFlowProps, "onProbeWatchPress"> & { cardKey: WakeCardKey }

/** A component of its own, so that each card is drawn again only when what it takes has changed. */
function WakeCard({ cardKey, onStatusChange, onProbeWatchPress }: CardProps) {
  switch (cardKey) {
    case "echo":
      return <EchoDigest onStatusChange={onStatusChange} onProbeWatchPress={onProbeWatchPress} />
    case "rescue":
      return <RescueCard onStatusChange={onStatusChange} />
    case "receipt":
      return <ReceiptCard onStatusChange={onStatusChange} />
    case "personalDeed":
      return <PersonalDeedCard onStatusChange={onStatusChange} />
    case "currentActions":
      return <CurrentActionsCard onStatusChange={onStatusChange} />
    case "weeklyBottle":
      return <WeeklyBottleCard onStatusChange={onStatusChange} />
    case "berth":
      return <BerthCard onStatusChange={onStatusChange} />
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
