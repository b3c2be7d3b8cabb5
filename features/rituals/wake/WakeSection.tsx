/*
 * Lays out the lanes with a slot for each card and gathers the statuses the cards report. A report
 * goes from the card through its slot into `statuses`, and the summary of those picks the route,
 * the loading message, the lanes and the notices. A retry puts the statuses back to loading and
 * mounts the slots anew, so that each card reports again.
 */
import { type ComponentProps, Fragment, type Ref, useState } from "react"
import { View } from "react-native"
import { SectionHeader } from "@/ui/sections/SectionHeader"
import { useOwnTexts } from "@/ui/texts/locale"
import type { TodayWakeStatus } from "@/ui/useWakeCard"
import { RouteIntro, WakeLoading } from "./RouteIntro"
import {
  EMPTY_TODAY_WAKE_STATUSES,
  summarizeTodayWake,
  TODAY_WAKE_LANES,
  WAKE_LANE_IDS,
  type WakeCardKey,
} from "./statuses"
import { WakeLane } from "./WakeLane"
import { WakeNotice } from "./WakeNotice"
import { WakeSlot } from "./WakeSlot"
import { WAKE_TEXTS } from "./wakeTexts"

type WakeSectionProps = Pick<ComponentProps<typeof WakeSlot>, "renderCard"> & {
  /**
   * Sits on an empty view just above the signal lane, which is there even while the lane is
   * hidden.
   */
  signalLaneRef?: Ref<View>
  /**
   * A card's ref is attached only while the card is visible.
   */
  cardRefs?: Partial<Record<WakeCardKey, Ref<View>>>
}

/** Collects one status from each card, and decides from them alone which lanes and notices show. */
export function WakeSection({ renderCard, signalLaneRef, cardRefs }: WakeSectionProps) {
  const t = useOwnTexts(WAKE_TEXTS)
  const [statuses, setStatuses] = useState(EMPTY_TODAY_WAKE_STATUSES)
  const [retries, setRetries] = useState(0)
  const { laneVisible, anyVisible, anyError, allSettled } = summarizeTodayWake(statuses)

  // A slot keeps the first `report` it was given, so this may rely on nothing from a later render,
  // and the updater form supplies the latest statuses. An unchanged status returns the same
  // object, which spares a render.
  const report = (key: WakeCardKey, status: TodayWakeStatus) =>
    setStatuses((known) => (known[key] === status ? known : { ...known, [key]: status }))

  // Both steps are needed. A card reports only on mount or when its status changes, so without the
  // new key one that stays empty would remain "loading" here for good.
  function retry() {
    setStatuses(EMPTY_TODAY_WAKE_STATUSES)
    setRetries(retries + 1)
  }

  // An error is held back until a card is visible or all have settled: with berth failed and echo
  // loading, only the loading message shows.
  return (
    <View testID="today-wake-flow">
      <SectionHeader num="05" title={t.title} right={t.caption} />
      {anyVisible && <RouteIntro />}
      {!anyVisible && !allSettled && <WakeLoading />}
      <View key={retries}>
        {WAKE_LANE_IDS.map((lane) => (
          <Fragment key={lane}>
            {lane === "signal" && <View ref={signalLaneRef} collapsable={false} />}
            <WakeLane lane={lane} isVisible={laneVisible[lane]}>
              {TODAY_WAKE_LANES[lane].map((key) => (
                <WakeSlot
                  key={key}
                  ref={statuses[key] === "visible" ? cardRefs?.[key] : undefined}
                  cardKey={key}
                  isShown={statuses[key] === "visible"}
                  onReport={report}
                  renderCard={renderCard}
                />
              ))}
            </WakeLane>
          </Fragment>
        ))}
      </View>
      {anyError && (anyVisible || allSettled) && <WakeNotice kind="error" onRetry={retry} />}
      {!anyError && !anyVisible && allSettled && <WakeNotice kind="empty" />}
    </View>
  )
}
