/*
 * Draws a poll's options as buttons and, once there is a result to show, a bar and a share in
 * each. The votes come from the post, while the choice comes from `useReactions` and may be ahead
 * of the service; a tap goes back there through `vote`. A post that isn't a poll, or has no
 * options, draws nothing.
 */
import { StyleSheet, View } from "react-native"
import { Pressable } from "@/ui/Pressable"
import { MARITIME, withAlpha } from "@/ui/palette"
import { Text } from "@/ui/Text"
import type { UndertowPost } from "../record/undertowPost"
import type { Reactions } from "./useReactions"

type PollProps = {
  post: UndertowPost
  reactions: Reactions
  /** Shows whole labels and the votes, and the result from the tap on; a card waits for the service's count. */
  inFull?: boolean
}

export function Poll({ post, reactions: { chosenIdx, isBusy, vote }, inFull = false }: PollProps) {
  const { kind, pollOptions, pollTally, myPollIdx } = post
  if (kind !== "poll" || pollOptions.length === 0) return null
  const total = Object.values(pollTally).reduce((sum, votes) => sum + votes, 0)
  // Compared with null, since option 0 is a choice too and would fail a test for truth. Once this
  // holds, the options take no more taps.
  const showsResult = (inFull ? chosenIdx : myPollIdx) !== null
  return (
    <View style={styles.options}>
      {pollOptions.map(({ idx, label }) => {
        // The tally may lack an option that nobody has chosen.
        const votes = pollTally[idx] ?? 0
        // Votes of 1, 7 and 0 give 13, 88 and 0. Each share is rounded alone, so the sum can miss
        // 100, here by one. Without the check, a total of 0 would give NaN.
        const percent = total > 0 ? Math.round((votes * 100) / total) : 0
        const isChosen = idx === chosenIdx
        return (
          <Pressable
            key={idx}
            aria-pressed={isChosen}
            accessibilityState={{ selected: isChosen }}
            disabled={isBusy || showsResult}
            onPress={() => vote(idx)}
            style={[styles.option, isChosen && styles.chosen]}
          >
            {showsResult && (
              <View style={[styles.bar, isChosen && styles.chosenBar, { width: `${percent}%` }]} />
            )}
            <View style={styles.words}>
              <Text
                variant="small"
                bold={isChosen}
                numberOfLines={inFull ? undefined : 1}
                style={styles.label}
              >
                {label}
              </Text>
              {showsResult && (
                <Text variant="meta" tone="soft" bold={isChosen}>
                  {inFull ? `${percent}% · ${votes}` : `${percent}%`}
                </Text>
              )}
            </View>
          </Pressable>
        )
      })}
    </View>
  )
}

/**
 * The bar is positioned absolutely and comes before the words, so it lies behind them and adds no
 * height; `overflow` cuts it to the rounded corners.
 */
const styles = StyleSheet.create({
  options: { gap: 6 },
  option: {
    justifyContent: "center",
    borderWidth: 1,
    borderRadius: 6,
    borderColor: MARITIME.line,
    backgroundColor: MARITIME.notice,
    overflow: "hidden",
  },
  chosen: { borderColor: MARITIME.purple },
  bar: {
    position: "absolute",
    top: 0,
    bottom: 0,
    left: 0,
    backgroundColor: withAlpha(MARITIME.brassDeep, 0.12),
  },
  chosenBar: { backgroundColor: withAlpha(MARITIME.purple, 0.14) },
  words: { flexDirection: "row", alignItems: "center", gap: 10, paddingHorizontal: 12, paddingVertical: 8 },
  // A word longer than the line would push the percentage out of the box.
  label: { flex: 1, minWidth: 0 },
})
