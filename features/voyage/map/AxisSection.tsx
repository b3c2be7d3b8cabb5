/*
 * Lays out one route as a section label above a parchment panel that holds a card per leg. The
 * order of the array gives the stage numbers, and each card calls the shared handler with its own
 * leg.
 */
import { StyleSheet, View } from "react-native"
import { PARCHMENT_BOX, Parchment } from "../brass/Parchment"
import { SectionLabel } from "./SectionLabel"
import { StageCard } from "./StageCard"
import type { Leg } from "./voyageStanding"

type AxisSectionProps = {
  kicker: string
  title: string
  legs: Leg[]
  /**
   * Swaps the text on the cards only. The handler is passed on unchanged, so the caller must also
   * send a signed-out press to sign-in.
   */
  isSignedOut: boolean
  onAction: (leg: Leg) => void
}

/** One of the two routes, stage by stage. */
export function AxisSection({ kicker, title, legs, isSignedOut, onAction }: AxisSectionProps) {
  return (
    <>
      <SectionLabel kicker={kicker} title={title} />
      <View style={[PARCHMENT_BOX, styles.panel]}>
        <Parchment screws="all" />
        {legs.map((leg, index) => (
          <StageCard
            key={leg.label}
            number={index + 1}
            leg={leg}
            actionLabel={isSignedOut ? "登录后继续" : leg.actionLabel}
            onAction={() => onAction(leg)}
          />
        ))}
      </View>
    </>
  )
}

const styles = StyleSheet.create({ panel: { gap: 10, paddingHorizontal: 12, paddingVertical: 22 } })
