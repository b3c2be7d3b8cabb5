/*
 * Draws the card at the top of a course: a picture band, a pill that overlaps it, the course's
 * texts and three numbered steps. It holds no state and fetches nothing; the caller supplies the
 * texts and the accent color, which tints the pill, its dot and the step numbers.
 */
import { Image, StyleSheet, View } from "react-native"
import { MARITIME, withAlpha } from "@/ui/palette"
import { Text } from "@/ui/Text"

/**
 * The path has to be a literal, because the bundler resolves images at build time.
 */
const ATLAS = require("@/assets/course-atlas/course-to-people-field-v2.png")

/**
 * The order counts, as each number comes from the position: index 0 gives "01". The texts also
 * serve as keys, so they must differ from each other.
 */
const STEPS = ["选请教或同修", "看真人与理由", "原页发出邀请"]

type CourseHeroProps = {
  accent: string
  kicker: string
  title: string
  meta: string
  thesis?: string
  subtitle?: string
}

export function CourseHero({ accent, kicker, title, meta, thesis, subtitle }: CourseHeroProps) {
  // The subtitle comes first. Without one, a thesis stands alone and the note is left out; with
  // neither, the standard sentence fills the space.
  const note = subtitle || (thesis ? "" : "课程信息只是起点；下一步在本页完成，不需要再跳到空白对话。")
  // The double negation turns an empty text into false. React Native accepts text only inside a
  // Text element, so an empty string must not become a direct child of the View.
  return (
    <View style={styles.hero}>
      <View style={styles.band}>
        <Image aria-hidden source={ATLAS} resizeMode="cover" style={styles.picture} />
      </View>
      <View style={styles.body}>
        <View style={[styles.pill, { borderColor: withAlpha(accent, 0.3) }]}>
          <View style={[styles.dot, { backgroundColor: accent }]} />
          <Text variant="meta" bold style={[styles.kicker, { color: accent }]}>
            {kicker}
          </Text>
        </View>
        <Text role="heading" variant="display">
          {title}
        </Text>
        {!!meta && (
          <Text variant="small" tone="dim">
            {meta}
          </Text>
        )}
        <View style={styles.rule} />
        {!!thesis && <Text variant="heading">{`“${thesis}”`}</Text>}
        {!!note && (
          <Text variant="small" tone="dim">
            {note}
          </Text>
        )}
        <View style={styles.steps}>
          {STEPS.map((step, index) => (
            <View key={step} style={styles.step}>
              <Text variant="meta" bold style={{ color: accent }}>{`0${index + 1}`}</Text>
              <Text variant="caption">{step}</Text>
            </View>
          ))}
        </View>
      </View>
    </View>
  )
}

/**
 * The body has no top padding, so the pill's margin of -14 lifts it 14 points into the band, where
 * its own background covers the picture. The hidden overflow clips the picture to the card's
 * rounded corners. The band's height follows its width: 350 wide gives 125 high. The kicker may
 * shrink, so a long one wraps inside the pill instead of running out of it.
 */
const styles = StyleSheet.create({
  hero: {
    overflow: "hidden",
    borderWidth: 1,
    borderRadius: 10,
    borderColor: MARITIME.line,
    backgroundColor: MARITIME.notice,
  },
  band: { width: "100%", aspectRatio: 2.8 },
  picture: { width: "100%", height: "100%" },
  body: { gap: 6, padding: 16, paddingTop: 0 },
  pill: {
    flexDirection: "row",
    alignItems: "center",
    alignSelf: "flex-start",
    gap: 6,
    maxWidth: "100%",
    marginTop: -14,
    marginBottom: 4,
    paddingHorizontal: 11,
    paddingVertical: 5,
    borderWidth: 1,
    borderRadius: 14,
    backgroundColor: MARITIME.surface,
  },
  dot: { width: 6, height: 6, borderRadius: 3 },
  kicker: { flexShrink: 1 },
  rule: { height: 1, marginVertical: 5, backgroundColor: MARITIME.hairline },
  steps: { flexDirection: "row", gap: 6, marginTop: 8 },
  step: {
    flex: 1,
    paddingHorizontal: 9,
    paddingVertical: 7,
    borderRadius: 6,
    backgroundColor: MARITIME.paper,
  },
})
