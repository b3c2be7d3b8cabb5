/*
 * Draws a fixed row of three steps, each a dot with its name and state, joined by lines. It takes
 * no props and reads no progress, so it looks alike for every member apart from the language.
 */
import { StyleSheet, View } from "react-native"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { WARM } from "../kit/Card"

const TEXTS = {
  caption: ["✦ 解锁路径 · 示例", "✦ HOW IT UNLOCKS · AN EXAMPLE"],
  probe: ["回答今日一问", "Answer the daily question"],
  meetup: ["完成 1 次约局", "Meet somebody once"],
  review: ["被同学评价", "Get a review"],
  unlocked: ["已解锁", "Unlocked"],
  locked: ["待解锁", "Still locked"],
} as const

/**
 * The order is that on screen, from left to right. Each name is also a key of `TEXTS`, so a new
 * step needs a text of the same name.
 */
const TRAIT_UNLOCK_STEPS = [
  { name: "probe", done: true },
  { name: "meetup", done: true },
  { name: "review", done: false },
] as const

const DONE_GREEN = "#22c55e"
const DOT = 12

/** An illustration: it doesn't follow the member's own progress. */
export function UnlockPath() {
  const t = useOwnTexts(TEXTS)
  return (
    <View style={styles.path}>
      <Text variant="kicker" style={styles.caption}>
        {t.caption}
      </Text>
      <View style={styles.steps}>
        {TRAIT_UNLOCK_STEPS.map(({ name, done }, index) => {
          // Undefined for the last step, which therefore draws no line. A line turns green if the
          // steps at both ends are done: probe to meetup does, meetup to review doesn't.
          const next = TRAIT_UNLOCK_STEPS[index + 1]
          return (
            <View key={name} style={styles.step}>
              {next && <View style={[styles.connector, done && next.done && styles.done]} />}
              <View style={[styles.dot, done && styles.done]} />
              <Text variant="caption" tone={done ? "success" : "dim"} bold centered>
                {t[name]}
              </Text>
              <Text variant="meta" tone={done ? "success" : "dim"} centered>
                {done ? t.unlocked : t.locked}
              </Text>
            </View>
          )
        })}
      </View>
    </View>
  )
}

/**
 * The connector starts at the middle of its step and is one step wide, so it ends at the middle of
 * the next; this relies on steps of equal width. With a dot of 12 its top is 5 and its height 2,
 * which centres it on the dot. It is absolute, so it takes no room in the column.
 */
const styles = StyleSheet.create({
  path: { gap: 10, paddingTop: 10, borderTopWidth: 1, borderColor: MARITIME.hairline },
  caption: { color: WARM.label },
  steps: { flexDirection: "row" },
  step: { flex: 1, alignItems: "center" },
  connector: {
    position: "absolute",
    top: DOT / 2 - 1,
    left: "50%",
    width: "100%",
    height: 2,
    backgroundColor: MARITIME.line,
  },
  dot: {
    width: DOT,
    height: DOT,
    marginBottom: 6,
    borderWidth: 1.5,
    borderRadius: DOT / 2,
    borderColor: MARITIME.ink,
    backgroundColor: WARM.ground,
  },
  done: { backgroundColor: DONE_GREEN },
})
