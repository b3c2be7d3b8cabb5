/*
 * Draws one timeline entry: a coloured rail, a line with time and kind, and the text beneath. The
 * row takes `onPress` for itself and hands the remaining props on to the entry, which sits in a
 * paper panel. The entry can also be used alone, where its caller provides the surface and any
 * press handling.
 */
import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { Pressable } from "../Pressable"
import { MARITIME } from "../palette"
import { PaperPanel } from "../panels/PaperPanel"
import { Text } from "../Text"
import { type SectionTone, toneColors } from "./tones"

type ToneRowProps = {
  time: string
  kind: string
  tone?: SectionTone
  /**
   * An empty string counts as present, so `children` show only when this is undefined or null.
   */
  body?: string
  /** In place of a missing `body`. */
  children?: ReactNode
  /** Marks the entry as a sample. */
  demo?: boolean
  onPress?: () => void
}

/**
 * A compact entry of a timeline.
 * @public No screen calls this yet.
 */
export function ToneRow({ onPress, ...content }: ToneRowProps) {
  const entry = (
    <PaperPanel screws={false} texture={false}>
      <ToneEntry {...content} />
    </PaperPanel>
  )
  // Without a handler the panel stays outside `Pressable`, so a plain entry gets no pressed look.
  if (!onPress) return entry
  return (
    <Pressable onPress={onPress} pressedStyle={styles.pressed}>
      {entry}
    </Pressable>
  )
}

/** The entry without its panel. */
export function ToneEntry({ time, kind, tone, body, children, demo }: Omit<ToneRowProps, "onPress">) {
  // Rail and badge share this colour: a missing tone gives the event's ink, "match" gives
  // vermilion.
  const tinted = { backgroundColor: toneColors(tone).timeline }
  return (
    <View style={styles.content}>
      <View style={[styles.rail, tinted]} />
      <View style={styles.line}>
        <Text variant="meta" tone="dim" style={styles.time}>
          {time}
        </Text>
        <Text variant="meta" style={[styles.tiny, styles.badge, tinted]}>
          {kind}
        </Text>
        {demo && (
          <Text variant="meta" tone="dim" style={styles.tiny}>
            示例
          </Text>
        )}
      </View>
      <Text variant="small">{body ?? children}</Text>
    </View>
  )
}

const styles = StyleSheet.create({
  pressed: { opacity: 0.75 },
  content: { flexGrow: 1, gap: 6, paddingVertical: 12, paddingLeft: 16, paddingRight: 12 },
  rail: { position: "absolute", top: 0, bottom: 0, left: 0, width: 4 },
  line: { flexDirection: "row", alignItems: "center", gap: 8 },
  time: { fontSize: 10 },
  tiny: { fontSize: 9 },
  badge: { paddingHorizontal: 6, borderRadius: 3, color: MARITIME.onDark },
})
