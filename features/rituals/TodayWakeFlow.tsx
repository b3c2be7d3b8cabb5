import { type Ref, useState } from "react"
import type { View } from "react-native"
import type { EchoWatch } from "@/core/queries/echo"
import { UndertowPeek } from "@/features/wall/UndertowPeek"
import type { WakeCardProps } from "@/ui/useWakeCard"
import { CurrentActionsCard } from "./actions/CurrentActionsCard"
import { BerthCard } from "./berth/BerthCard"
import { WeeklyBottleCard } from "./bottle/WeeklyBottleCard"
import { PersonalDeedCard } from "./deed/PersonalDeedCard"
import { StanceArena } from "./divide/StanceArena"
import { EchoDigest } from "./echo/EchoDigest"
import { DailyProbe } from "./probe/DailyProbe"
import { ReceiptCard } from "./receipt/ReceiptCard"
import { RescueCard } from "./rescue/RescueCard"
import type { WakeCardKey } from "./wake/statuses"
import { WakeSection } from "./wake/WakeSection"

type TodayWakeFlowProps = {
  /** Gets the place where the signal lane begins, to be measured when scrolling there. */
  signalLaneRef?: Ref<View>
  /** The same for the day's divide, once it shows. */
  stanceRef?: Ref<View>
  /** Opens the day's question, also where it is answered. */
  isProbeAsked?: boolean
  onProbeWatchPress: (watch: EchoWatch) => void
}

/** The home's section 05: what has answered the member, one person to move on with, and the day's questions. */
export function TodayWakeFlow({
  signalLaneRef,
  stanceRef,
  isProbeAsked,
  onProbeWatchPress,
}: TodayWakeFlowProps) {
  const [stancePending, setStancePending] = useState(false)
  return (
    <WakeSection
      signalLaneRef={signalLaneRef}
      cardRefs={{ stance: stanceRef }}
      renderCard={(cardKey, props) => (
        <WakeCard
          cardKey={cardKey}
          onProbeWatchPress={onProbeWatchPress}
          isProbeAsked={isProbeAsked}
          stancePending={stancePending}
          onPending={setStancePending}
          {...props}
        />
      )}
    />
  )
}

type CardProps = WakeCardProps &
  Pick<TodayWakeFlowProps, "onProbeWatchPress" | "isProbeAsked"> & {
    cardKey: WakeCardKey
    stancePending: boolean
    onPending: (isPending: boolean) => void
  }

/** A component of its own, so that each card is drawn again only when what it takes has changed. */
function WakeCard(props: CardProps) {
  const { cardKey, onStatusChange, onProbeWatchPress, isProbeAsked, stancePending, onPending } = props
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
    case "dailyProbe":
      return (
        <DailyProbe isAsked={isProbeAsked} stancePending={stancePending} onStatusChange={onStatusChange} />
      )
    case "stance":
      return <StanceArena onPending={onPending} onStatusChange={onStatusChange} />
    case "undertow":
      return <UndertowPeek onStatusChange={onStatusChange} />
  }
}
