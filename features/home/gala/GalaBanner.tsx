/*
 * Draws a pressable banner that counts down to the gala and opens it. The current time drives it:
 * each new value decides first whether the banner shows at all, then which caption it bears. The
 * width of the screen only chooses between two sets of picture sizes.
 */
import { Image, StyleSheet, View } from "react-native"
import { galaDaysLeft, galaEntryVisible } from "@/core/gala/clock"
import { FONT } from "@/ui/fonts"
import { openGala } from "@/ui/openGala"
import { Pressable } from "@/ui/Pressable"
import { Text } from "@/ui/Text"
import { useNow } from "@/ui/useNow"
import { useResponsiveWidth } from "@/ui/useResponsiveViewport"

const COLORS = { blue: "#1B3FA0", gold: "#C09A5B", red: "#E4393C", paper: "#F7F3EA" }
/**
 * The bands share the width as 3 : 1 : 2, so blue takes half, gold a sixth and red a third. Their
 * colours serve as keys too, and so must differ.
 */
const STRIPE = [
  { flex: 3, backgroundColor: COLORS.blue },
  { flex: 1, backgroundColor: COLORS.gold },
  { flex: 2, backgroundColor: COLORS.red },
]
/**
 * Width over height of the title picture. The height is derived from it: a title 200 wide is about
 * 34 high, one 175 wide about 30.
 */
const TITLE_RATIO = 809 / 138
const NARROW_BELOW = 360
const SIZES = { narrow: { title: 175, flower: 38 }, usual: { title: 200, flower: 44 } }

/**
 * 7 gives the countdown, 0 the evening itself, and a negative number the words for the days after.
 */
function captionFor(daysLeft: number): string {
  if (daysLeft > 0) return `还有 ${daysLeft} 天`
  return daysLeft === 0 ? "就是今晚" : "点亮你换过花瓣的人"
}

/** The way into the gala, in the weeks round its evening. */
export function GalaBanner() {
  const now = useNow()
  const width = useResponsiveWidth()
  // Comes after both hooks, since React needs them called in the same order whether or not the
  // banner shows.
  if (!galaEntryVisible(now)) return null
  const caption = captionFor(galaDaysLeft(now))
  // 359 is narrow and 360 is usual. A width of 0 gets the usual sizes instead of passing for a
  // tiny screen.
  const { title, flower } = width > 0 && width < NARROW_BELOW ? SIZES.narrow : SIZES.usual
  // The label has to carry the caption, because everything drawn inside is hidden from screen
  // readers.
  return (
    <Pressable aria-label={`进入 8·28 团圆会专场 · ${caption}`} onPress={openGala} style={styles.banner}>
      <Image source={require("@/assets/gala/gala-bg.png")} aria-hidden style={styles.ground} />
      <View style={styles.stripe}>
        {STRIPE.map((band) => (
          <View key={band.backgroundColor} style={band} />
        ))}
      </View>
      <View aria-hidden style={styles.content}>
        <View style={styles.texts}>
          <Image
            source={require("@/assets/gala/gala-title.png")}
            style={{ width: title, height: title / TITLE_RATIO }}
          />
          <View style={styles.line}>
            <Text variant="caption" style={styles.name}>
              zu MBA 团圆会
            </Text>
            <Text variant="caption" tone="danger" bold>
              {caption}
            </Text>
            <Text variant="caption" tone="brass">
              进场 →
            </Text>
          </View>
        </View>
        <Image source={require("@/assets/gala/gala-flower.png")} style={{ width: flower, height: flower }} />
      </View>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  banner: {
    borderWidth: 1,
    borderRadius: 10,
    borderColor: COLORS.gold,
    backgroundColor: COLORS.paper,
    overflow: "hidden",
  },
  ground: { ...StyleSheet.absoluteFill, width: "100%", height: "100%" },
  stripe: { flexDirection: "row", height: 2 },
  content: {
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    paddingHorizontal: 14,
    paddingVertical: 11,
  },
  texts: { flex: 1, gap: 5 },
  line: { flexDirection: "row", flexWrap: "wrap", columnGap: 10 },
  name: { color: COLORS.blue, fontFamily: FONT.serif },
})
