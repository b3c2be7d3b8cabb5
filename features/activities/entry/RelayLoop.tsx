/*
 * Lays the steps out as a grid and ends it with a closing cell that says where the result goes.
 * Numbers, arrows and highlights are worked out from each step's position, not written in the
 * texts. Seven steps and the closing cell fill four rows exactly, so one step more or less would
 * leave the last row half empty.
 */
import { StyleSheet, View } from "react-native"
import { FittedLine } from "@/ui/FittedLine"
import { MARITIME, withAlpha } from "@/ui/palette"
import { TEXT_VARIANTS, Text } from "@/ui/Text"
import { useTextRatio } from "@/ui/textScale"
import { useOwnTexts } from "@/ui/texts/locale"
import { Hairline, IndexLabel } from "./pieces"

/**
 * The order of the steps is the order of these keys, so moving an entry also renumbers it.
 */
const TEXTS = {
  steps: {
    choose: { title: ["选一场真实活动", "Choose a real activity"], tag: ["Tolva 对象", "Tolva entity"] },
    open: { title: ["明确开启同行", "Open companion search"], tag: ["Intent", "Intent"] },
    review: { title: ["只看合适候选", "Review suitable people"], tag: ["≤ 5 人", "≤ 5 people"] },
    invite: { title: ["发出具体邀请", "Send a concrete invite"], tag: ["Requested", "Requested"] },
    accept: { title: ["双方明确接受", "Both explicitly accept"], tag: ["Accepted", "Accepted"] },
    plan: { title: ["确认集合方案", "Confirm the meetup plan"], tag: ["Plan", "Plan"] },
    record: { title: ["双方留下回执", "Both record the result"], tag: ["Outcome", "Outcome"] },
  },
  closing: [
    "结果回到行动记录，并成为下一次匹配的可信证据。",
    "The result returns to your action record and becomes trusted evidence for the next match.",
  ],
} as const

/** The seven steps from an activity to a meeting, two to a line. */
export function RelayLoop() {
  const t = useOwnTexts(TEXTS)
  // The smallest scale is divided by this ratio, so that enlarged text may shrink further to stay
  // on its line. At a ratio of 1 a title can go down to 0.76 of its size, at 1.25 down to 0.608.
  const textRatio = useTextRatio()
  const steps = Object.values(t.steps)
  return (
    <View style={styles.grid}>
      {steps.map(({ title, tag }, index) => {
        // The last step drops the arrow, as no step follows it, and shares its red number with the
        // first; those between are brass.
        const isLast = index === steps.length - 1
        // The title is the key, so no two steps may have the same one in either language. The zero
        // in the number is fixed text: index 0 gives `01` and index 6 gives `07`, but a tenth step
        // would read `010`.
        return (
          <View key={title} style={[styles.cell, isLast ? styles.last : styles.step]}>
            <View style={styles.head}>
              <IndexLabel
                color={index === 0 || isLast ? MARITIME.red : MARITIME.brassDeep}
                label={`0${index + 1}`}
              />
              <Hairline />
              {!isLast && (
                <Text aria-hidden variant="kicker" tone="brass">
                  →
                </Text>
              )}
            </View>
            <FittedLine smallestScale={0.76 / textRatio} style={[TEXT_VARIANTS.small, styles.title]}>
              {title}
            </FittedLine>
            <Text variant="meta" tone="dim">
              {tag}
            </Text>
          </View>
        )
      })}
      <View style={styles.cell}>
        <IndexLabel color={MARITIME.brassDeep} label="CLOSED LOOP" />
        <Text variant="caption" tone="soft">
          {t.closing}
        </Text>
      </View>
    </View>
  )
}

/**
 * The grid draws the top and left edges and each cell its right and bottom ones, so neighbours
 * share a single line. The grid has no gap because two cells of 50% already fill a row, and any
 * gap would push the second one down.
 */
const styles = StyleSheet.create({
  grid: {
    flexDirection: "row",
    flexWrap: "wrap",
    borderTopWidth: 1,
    borderLeftWidth: 1,
    borderColor: MARITIME.line,
  },
  cell: {
    width: "50%",
    gap: 2,
    padding: 9,
    borderRightWidth: 1,
    borderBottomWidth: 1,
    borderColor: MARITIME.line,
  },
  step: { backgroundColor: MARITIME.veil },
  last: { backgroundColor: withAlpha(MARITIME.red, 0.055) },
  head: { flexDirection: "row", alignItems: "center", gap: 6 },
  title: { color: MARITIME.ink, fontWeight: "700" },
})
