/*
 * Draws a bordered note with a head of two fixed labels above the localised steps. Each step
 * becomes a `NumberedLine`, which turns its place into the number shown.
 */
import { StyleSheet, View } from "react-native"
import { MARITIME, withAlpha } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { NumberedLine } from "./NumberedLine"

/**
 * The order of the keys is the order on screen and sets the numbers: `post` is 01, `seen` 02,
 * `reply` 03.
 */
const DU_PAGE_STEPS = {
  post: {
    title: ["挂出一件事", "Post one thing"],
    body: ["具体到此刻要解决的问题", "As concrete as today's problem"],
  },
  seen: {
    title: ["对岸看见你", "The other shore sees you"],
    body: ["只向主动开放的人展示", "Shown to those who opt in"],
  },
  reply: {
    title: ["回应进消息", "Replies reach Messages"],
    body: ["同意之后再进入私信", "A thread opens once you agree"],
  },
} as const

/** How a crossing goes, in three steps. */
export function FieldNote({ wide }: { wide: boolean }) {
  // The titles serve as React keys below, so they must differ from each other within each
  // language.
  const steps = useOwnTexts(DU_PAGE_STEPS)
  return (
    <View style={[styles.note, wide && styles.beside]}>
      <View style={styles.head}>
        <Text variant="kicker" tone="brass">
          FIELD NOTE / 2026
        </Text>
        <Text variant="kicker" tone="danger">
          NO RANKING
        </Text>
      </View>
      {Object.values(steps).map((step, index) => (
        <NumberedLine key={step.title} index={index} {...step} />
      ))}
    </View>
  )
}

/**
 * Next to a neighbour the note has a fixed width of 370; otherwise its parent decides.
 */
const styles = StyleSheet.create({
  note: {
    paddingHorizontal: 18,
    paddingBottom: 4,
    borderWidth: 1,
    borderRadius: 6,
    borderColor: MARITIME.line,
    backgroundColor: withAlpha(MARITIME.notice, 0.92),
  },
  beside: { width: 370 },
  head: { flexDirection: "row", flexWrap: "wrap", justifyContent: "space-between", paddingVertical: 14 },
})
