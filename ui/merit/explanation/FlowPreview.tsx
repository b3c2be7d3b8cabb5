/*
 * Sketches the way from the badge to the review in three framed steps with arrows between them.
 * The sketches are built from plain shapes: bars in place of text, glyphs in place of icons, and
 * the `Stars` that other parts of the explanation use. Nothing in them depends on the member's
 * figures; just the captions come from the texts.
 */
import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { MARITIME } from "../../palette"
import { Text } from "../../Text"
import { useOwnTexts } from "../../texts/locale"
import { MERIT_COLORS } from "../tierLooks"
import { MERIT_TYPE, Stars } from "./pieces"
import { MERIT_TEXTS } from "./texts"

/**
 * The rows of the last sketch, with the third one left open. Two rows are equally wide, so the
 * width can't serve as a key; the index can, as the list never changes.
 */
const CHECKLIST = [
  { width: 128, isDone: true },
  { width: 96, isDone: true },
  { width: 112, isDone: false },
  { width: 112, isDone: true },
]

/** From the badge to the review, in three sketches. */
export function FlowPreview() {
  const { flow } = useOwnTexts(MERIT_TEXTS)
  return (
    <View>
      <FlowStep caption={flow.card}>
        <View style={styles.avatar} />
        <View style={styles.lines}>
          <Bar width={70} />
          <Bar width={112} />
        </View>
        <View style={styles.badge}>
          <Glyph glyph="◉" size={12} />
          <Stars n={5} count={5} size={9} />
        </View>
      </FlowStep>
      <Glyph glyph="↓" size={14} color={MERIT_COLORS.faint} />
      <FlowStep caption={flow.overview}>
        <View style={styles.ring}>
          <Glyph glyph="★" size={20} />
        </View>
        <View style={styles.lines}>
          <Stars count={4} size={13} />
          <Bar width={86} color="#c6a45b" />
          <Bar width={104} />
          <Bar width={74} />
        </View>
      </FlowStep>
      <Glyph glyph="↓" size={14} color={MERIT_COLORS.faint} />
      <FlowStep caption={flow.review}>
        <View style={styles.lines}>
          {CHECKLIST.map(({ width, isDone }, index) => (
            <View key={index} style={styles.row}>
              <View style={[styles.check, isDone ? styles.done : styles.open]} />
              <Bar width={width} />
            </View>
          ))}
        </View>
      </FlowStep>
    </View>
  )
}

/**
 * The caption is left to screen readers, while the sketch below it is hidden from them as a whole.
 */
function FlowStep({ caption, children }: { caption: string; children: ReactNode }) {
  return (
    <View style={styles.step}>
      <Text style={MERIT_TYPE.body}>{caption}</Text>
      <View aria-hidden style={styles.row}>
        {children}
      </View>
    </View>
  )
}

/**
 * The width is a wish: `maxWidth` in the style cuts the bar to its parent where the column is
 * narrow.
 */
const Bar = ({ width, color = MERIT_COLORS.track }: { width: number; color?: string }) => (
  <View style={[styles.bar, { width, backgroundColor: color }]} />
)

/**
 * Hides itself from screen readers, because the arrows stand between the steps, outside the row
 * that `FlowStep` hides. The font ignores the system's text size, so that a glyph keeps to its
 * frame: the star of 20 has a line of 24, and the ring leaves 58 - 2 × 5 = 48 inside its border.
 */
const Glyph = ({
  size,
  color = MERIT_COLORS.gold,
  glyph,
}: {
  glyph: string
  size: number
  color?: string
}) => (
  <Text aria-hidden centered allowFontScaling={false} style={{ fontSize: size, lineHeight: size + 4, color }}>
    {glyph}
  </Text>
)

/**
 * `row` serves both a whole sketch and a line of the checklist. In a sketch, `lines` takes the
 * width that the avatar, badge or ring beside it leaves. The radii of the avatar, the ring and the
 * checks are half their width, which makes them round, so the two have to change together.
 */
const styles = StyleSheet.create({
  step: {
    gap: 8,
    padding: 10,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: MERIT_COLORS.border,
    backgroundColor: MARITIME.veil,
  },
  row: { flexDirection: "row", alignItems: "center", gap: 10 },
  lines: { flex: 1, gap: 6 },
  bar: { maxWidth: "100%", height: 6, borderRadius: 3 },
  avatar: { width: 32, height: 32, borderRadius: 16, backgroundColor: MARITIME.paperDeep },
  badge: {
    paddingHorizontal: 4,
    paddingVertical: 2,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: MERIT_COLORS.gold,
  },
  ring: {
    width: 58,
    height: 58,
    justifyContent: "center",
    borderWidth: 5,
    borderRadius: 29,
    borderColor: MERIT_COLORS.gold,
  },
  check: { width: 10, height: 10, borderRadius: 5 },
  done: { backgroundColor: "#4ca36d" },
  open: { borderWidth: 1.5, borderColor: "#c9a455" },
})
