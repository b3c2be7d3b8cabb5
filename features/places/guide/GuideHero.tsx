import type { ReactNode } from "react"
import { Image, StyleSheet, View } from "react-native"
import type { SchoolCode } from "@/core/campuses"
import type { PartnerScene } from "@/shell/pending/partnerInvite"
import { GradientFill, type GradientStop } from "@/ui/GradientFill"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { GuideEyebrow } from "./GuideHeading"
import { GuidePanel } from "./GuidePanel"
import { HERO_ASPECT, HERO_PICTURES } from "./heroPictures"
import { useGuide } from "./useGuide"

type Layout = {
  /** The least heights. A school with more campuses needs a line more for its chips. */
  heights: Record<SchoolCode, readonly [wide: number, narrow: number]>
  /** The texts' share of a wide hero, at its left. Without one they stand below the picture at every width. */
  beside?: `${number}%`
  /** The picture's share of the height where the texts stand below it. */
  above: `${number}%`
}

const MAP_GUIDE: Layout = { heights: { ZUR: [230, 330], DOD: [260, 380] }, beside: "50%", above: "61%" }
const GROUP_GUIDE: Layout = { heights: { ZUR: [460, 348], DOD: [460, 348] }, above: "62%" }

const LAYOUTS: Record<PartnerScene, Layout> = {
  food: { heights: { ZUR: [224, 300], DOD: [224, 300] }, beside: "43%", above: "70%" },
  study: MAP_GUIDE,
  walk: MAP_GUIDE,
  sport: { ...MAP_GUIDE, beside: "45%", above: "58%" },
  boardgame: GROUP_GUIDE,
  music: GROUP_GUIDE,
}

const fade = (...stops: ReadonlyArray<readonly [at: number, opacity: number]>): GradientStop[] =>
  stops.map(([at, opacity]) => [at, MARITIME.paperSoft, opacity])

const FROM_THE_LEFT = fade([0, 1], [0.42, 0.95], [0.6, 0])
const FROM_BELOW = fade([0, 0], [0.55, 0.05], [0.85, 0.88], [1, 1])

type GuideHeroProps = {
  scene: PartnerScene
  eyebrow: string
  title: string
  lead: string
  /** Below the lead, such as the `CampusSelector`. */
  children?: ReactNode
}

/** A guide's picture, fading into the paper on which its name stands. */
export function GuideHero({ scene, eyebrow, title, lead, children }: GuideHeroProps) {
  const { school, wide } = useGuide()
  const { heights, beside, above } = LAYOUTS[scene]
  const { source, label } = HERO_PICTURES[scene]
  const isBeside = wide && beside !== undefined
  return (
    <GuidePanel style={[styles.hero, { minHeight: heights[school][wide ? 0 : 1] }]}>
      <View
        accessible
        role="img"
        aria-label={label}
        style={[styles.window, { height: isBeside ? "100%" : above }, !wide && styles.narrowWindow]}
      >
        <Image source={source} aria-hidden resizeMode="cover" fadeDuration={0} style={styles.picture} />
        <GradientFill stops={isBeside ? FROM_THE_LEFT : FROM_BELOW} to={isBeside ? [1, 0] : [0, 1]} />
      </View>
      <View
        style={[
          styles.texts,
          wide && styles.roomy,
          isBeside ? [styles.beside, { width: beside }] : styles.below,
        ]}
      >
        <GuideEyebrow>{eyebrow}</GuideEyebrow>
        <Text role="heading" variant="display" style={!wide && styles.narrowTitle}>
          {title}
        </Text>
        <Text variant="small" tone="soft" style={styles.lead}>
          {lead}
        </Text>
        {children}
      </View>
    </GuidePanel>
  )
}

const styles = StyleSheet.create({
  hero: { padding: 0, overflow: "hidden", justifyContent: "flex-end" },
  window: {
    position: "absolute",
    top: 0,
    left: 0,
    right: 0,
    flexDirection: "row",
    justifyContent: "flex-end",
  },
  // Many lines of text make the hero taller, and would pull the picture down behind the first of them.
  narrowWindow: { maxHeight: 214 },
  // The students are at the right: what doesn't fit is cut off at the left, or above and below.
  picture: { width: "auto", minWidth: "100%", height: "100%", aspectRatio: HERO_ASPECT },
  texts: { gap: 6, padding: 16 },
  roomy: { padding: 24 },
  beside: { flexGrow: 1, justifyContent: "center" },
  // However many lines the texts take, the picture keeps its part.
  below: { paddingTop: 196 },
  narrowTitle: { fontSize: 24, lineHeight: 33 },
  lead: { marginBottom: 4 },
})
