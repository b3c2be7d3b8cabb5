import type { ComponentType } from "react"
import { ScrollView, StyleSheet } from "react-native"
import { useColumnStyle } from "@/ui/Column"
import { ErrorCatcher } from "@/ui/ErrorCatcher"
import { MeetupPlan } from "../plan/MeetupPlan"
import { BrinnContinuationCard } from "../relay/BrinnContinuationCard"
import { WechatHandoffCard } from "../relay/WechatHandoffCard"
import { ShoutCards } from "../shout/ShoutCards"
import type { ThreadCardProps } from "./threadCard"

/** What stands between the header and the messages, from top to bottom. Each draws nothing where it has no place. */
const CARDS: ReadonlyArray<ComponentType<ThreadCardProps>> = [
  ShoutCards,
  WechatHandoffCard,
  MeetupPlan,
  BrinnContinuationCard,
]

/** `isHidden` takes the cards out of sight without losing what was written in them. */
export function ThreadCards({ isHidden, ...props }: ThreadCardProps & { isHidden: boolean }) {
  const column = useColumnStyle()
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      style={[styles.cards, isHidden && styles.hidden]}
      contentContainerStyle={[column, styles.content]}
    >
      {CARDS.map((Card, index) => (
        <ErrorCatcher key={index}>
          <Card {...props} />
        </ErrorCatcher>
      ))}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  // Tall cards scroll, so that the messages below keep their room.
  cards: { flexGrow: 0, flexShrink: 1, maxHeight: "55%" },
  hidden: { display: "none" },
  content: { gap: 8, paddingVertical: 10 },
})
