/*
 * Draws the button that starts and stops watching an item, and leaves its state to `useWatch`. The
 * one flag `watched` picks the words, the colours and the filling of the anchor. A tap calls
 * `toggle`, which flips the flag at once, so there is no waiting state to draw.
 */
import { StyleSheet } from "react-native"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { AnchorGlyph } from "./button/AnchorGlyph"
import { useWatch } from "./button/useWatch"
import type { WatchTarget } from "./watchTarget"

/**
 * Each pair is Chinese, then English. `spoken` is what a screen reader gets in place of the
 * visible label.
 */
const TEXTS = {
  off: {
    label: ["瞭望", "Watch"],
    spoken: ["瞭望 · 有新回应通知你", "Watch · get notified of new responses"],
  },
  on: {
    label: ["已瞭望", "Watching"],
    spoken: ["已瞭望 · 点击取消", "Watching · tap to stop"],
  },
} as const

type WatchButtonProps = WatchTarget & {
  /** Read once, when the button appears. */
  initialWatched?: boolean
  /** Of the border while the item is watched. */
  tint?: string
}

/** Has the service tell the member of new responses to an item. */
export function WatchButton(props: WatchButtonProps) {
  const { targetType, targetId, initialWatched = false, tint = MARITIME.brassDeep } = props
  // The target is a new object at each render, so an effect in the hook that depended on it would
  // run each time.
  const { watched, toggle } = useWatch({ targetType, targetId }, initialWatched)
  const t = useOwnTexts(TEXTS)[watched ? "on" : "off"]
  const color = watched ? MARITIME.brassDeep : MARITIME.dim
  return (
    <Pressable
      aria-label={t.spoken}
      hitSlop={8}
      onPress={toggle}
      style={[styles.pill, watched && { borderColor: tint, backgroundColor: MARITIME.picked }]}
    >
      <AnchorGlyph color={color} filled={watched} />
      <Text variant="meta" style={{ color }}>
        {t.label}
      </Text>
    </Pressable>
  )
}

/**
 * The least height of 28 and a `hitSlop` of 8 above and below make 44 that take a touch.
 */
const styles = StyleSheet.create({
  pill: {
    flexDirection: "row",
    alignItems: "center",
    gap: 4,
    minHeight: 28,
    paddingHorizontal: 10,
    borderWidth: 1,
    borderRadius: 999,
    borderColor: MARITIME.frame,
    backgroundColor: MARITIME.notice,
  },
})
