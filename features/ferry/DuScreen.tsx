/*
 * Lays out the ferry's page: a washed picture behind the hero, the field note and the board, then
 * a dark band with the privacy statement. The window's width picks one of three size classes, and
 * that class sets the margins, the gaps and whether blocks stand side by side. The board takes no
 * size from here and measures the window itself.
 */
import { Image, ScrollView, StyleSheet, View } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"
import { GradientFill, type GradientStop } from "@/ui/GradientFill"
import { Page } from "@/ui/Page"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { TopBar } from "@/ui/TopBar/TopBar"
import { useOwnTexts } from "@/ui/texts/locale"
import { useResponsiveViewport } from "@/ui/useResponsiveViewport"
import { FerryBoard } from "./page/FerryBoard"
import { FerryHero, type WidthClass } from "./page/FerryHero"
import { FieldNote } from "./page/FieldNote"

const TEXTS = {
  boundary: ["PRIVACY BOUNDARY · 隐私边界", "PRIVACY BOUNDARY"],
  privacy: [
    "只公开你主动填写的方向和档案中已公开的信息；联系方式不会随挂出公开。双方愿意连接后，再自行决定是否转微信。",
    "Only the topic you write and what your profile already shows are public; your contacts are not. Once you both want to connect, you decide whether to share them.",
  ],
} as const

/**
 * `topBar` is taken off the window's height to size the stage; it does not set the bar's own
 * height, so the two have to be kept in step by hand. A `leastHeight` of 0 leaves the window alone
 * to decide.
 */
const STAGES = {
  wide: { margin: 42, topBar: 64, leastHeight: 780, gap: 44 },
  medium: { margin: 26, topBar: 64, leastHeight: 0, gap: 32 },
  narrow: { margin: 15, topBar: 58, leastHeight: 0, gap: 24 },
}
/**
 * Changes only the side margin. A window 1,700 wide is still "wide" in every other respect, but
 * gets 64 instead of 42.
 */
const VERY_WIDE = { from: 1_600, margin: 64 }

/**
 * Each limit belongs to the larger class: 1,100 is "wide", 1,099 and 760 are "medium", 759 is
 * "narrow".
 */
const widthClassOf = (width: number): WidthClass =>
  width >= 1_100 ? "wide" : width >= 760 ? "medium" : "narrow"

/** Strongest behind the hero's text. */
const WASH: GradientStop[] = [
  [0, MARITIME.paperSoft, 0.95],
  [0.45, MARITIME.paperSoft, 0.78],
  [1, MARITIME.paperSoft, 0.15],
]

/** The ferry's own page: mentoring between alumni and students. */
export function DuScreen() {
  const t = useOwnTexts(TEXTS)
  const { width, height } = useResponsiveViewport()
  const { bottom } = useSafeAreaInsets()
  const size = widthClassOf(width)
  // Also turns the wash: it runs across when the hero and the note stand side by side, and
  // downwards when they are stacked, so that its strong end stays with the hero.
  const wide = size === "wide"
  const { margin, topBar, leastHeight, gap } = STAGES[size]
  const paddingHorizontal = width >= VERY_WIDE.from ? VERY_WIDE.margin : margin

  // The stage fills at least what the bar leaves of the window. At 390 by 844 that is 844 - 58 =
  // 786; at 1,280 by 720 the least height of 780 beats 656, and the page scrolls. The picture
  // comes before the content so that it is painted underneath, and the band adds the bottom inset
  // to its padding to keep its text clear of the screen's edge.
  return (
    <Page header={<TopBar back />} membersOnly>
      <ScrollView keyboardShouldPersistTaps="handled">
        <View style={[styles.stage, { minHeight: Math.max(leastHeight, height - topBar) }]}>
          <View aria-hidden style={StyleSheet.absoluteFill}>
            <Image
              source={require("@/assets/du/estuary-crossing-image2-v2.webp")}
              resizeMode="cover"
              style={styles.picture}
            />
            <GradientFill stops={WASH} to={wide ? [1, 0] : [0, 1]} />
          </View>
          <View style={{ gap, paddingHorizontal, paddingVertical: gap }}>
            <View style={[{ gap }, wide && styles.beside]}>
              <FerryHero size={size} />
              <FieldNote wide={wide} />
            </View>
            <FerryBoard />
          </View>
        </View>
        <View style={[styles.band, wide && styles.beside, { paddingHorizontal, paddingBottom: 22 + bottom }]}>
          <Text variant="kicker" tone="gold">
            {t.boundary}
          </Text>
          <Text variant="small" tone="onDarkDim" style={styles.privacy}>
            {t.privacy}
          </Text>
        </View>
      </ScrollView>
    </Page>
  )
}

/**
 * `beside` serves both the hero row and the privacy band, so a change to it moves both.
 */
const styles = StyleSheet.create({
  stage: { backgroundColor: MARITIME.paperSoft },
  picture: { width: "100%", height: "100%", opacity: 0.82 },
  beside: { flexDirection: "row", alignItems: "center", justifyContent: "space-between" },
  band: { rowGap: 8, columnGap: 32, paddingTop: 22, backgroundColor: MARITIME.ink },
  privacy: { flexShrink: 1 },
})
