/*
 * Gathers the ways to ask for company in one panel: a picture strip with a headline, a lead line,
 * the shout tiles and the entry to the deeds. Within the strip the order of the layers matters, as
 * each paints over the one before: picture, red shade, dark fade, then the words. The ref sits on
 * the outermost view, so scrolling to this section brings its header into view too. The panel
 * itself looks the same at any width; the wide flag goes on to the deeds entry.
 */
import type { Ref } from "react"
import { Image, StyleSheet, View } from "react-native"
import { DeedsHomeEntry } from "@/features/deeds/DeedsHomeEntry"
import { ShoutKindTiles } from "@/features/shouts/ShoutKindTiles"
import { GradientFill, type GradientStop } from "@/ui/GradientFill"
import { MARITIME, withAlpha } from "@/ui/palette"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { SectionHeader } from "@/ui/sections/SectionHeader"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"

/**
 * Each pair holds the Chinese text first and the English second, so a new text must keep that
 * order.
 */
const TEXTS = {
  title: ["好关系是麻烦出来的", "Ask, then connect"],
  headline: ["先选场景，再找同路人", "Pick a scene, then find company"],
  lead: [
    "直接公开喊，或先去独立指南挑地点和路线。",
    "Post a direct call, or choose a place and route from a guide first.",
  ],
} as const

/**
 * Each stop is a position, a colour and an opacity. This fade runs from top to bottom because it
 * is drawn with the end point [0, 1]; the headline shade names no end point and takes the default
 * of GradientFill.
 */
const DOWNWARD_FADE: GradientStop[] = [
  [0, MARITIME.ink, 0.04],
  [1, MARITIME.ink, 0.56],
]
/** The scenes are light, and the headline needs a dark ground. */
const HEADLINE_SHADE: GradientStop[] = [
  [0, MARITIME.red, 0.96],
  [0.34, MARITIME.red, 0.82],
  [0.64, MARITIME.red, 0],
]

/** The direct ways to ask for company: a shout, or one of the hundred deeds. */
export function AskSection({ wide, ref }: { wide: boolean; ref?: Ref<View> }) {
  const t = useOwnTexts(TEXTS)
  return (
    <View ref={ref}>
      <SectionHeader num="03" title={t.title} />
      <PaperPanel screws={false} textureOpacity={0.06} style={styles.panel} contentStyle={styles.content}>
        <View style={styles.strip}>
          <Image source={require("@/assets/home/companion-scenes.webp")} aria-hidden style={styles.scenes} />
          <GradientFill stops={HEADLINE_SHADE} />
          <GradientFill stops={DOWNWARD_FADE} to={[0, 1]} />
          <View style={styles.titles}>
            <Text variant="kicker" tone="danger" style={styles.eyebrow}>
              MAKE THE ASK · 7 WAYS
            </Text>
            <Text variant="heading" tone="onDark" style={styles.headline}>
              {t.headline}
            </Text>
          </View>
        </View>
        <Text variant="caption" tone="dim">
          {t.lead}
        </Text>
        <ShoutKindTiles />
        <DeedsHomeEntry wide={wide} />
      </PaperPanel>
    </View>
  )
}

/**
 * The scenes are laid absolutely over the strip and add no height, so the words alone can stretch
 * it beyond 88 when the text is large. Until the picture has loaded, the brass background shows in
 * its place. The headline may take 58 percent of the width, just under the 64 percent at which the
 * red shade has faded out.
 */
const styles = StyleSheet.create({
  panel: { borderColor: withAlpha(MARITIME.red, 0.3) },
  content: { gap: 10, padding: 12 },
  strip: { minHeight: 88, borderRadius: 8, backgroundColor: MARITIME.brassDeep, overflow: "hidden" },
  scenes: { ...StyleSheet.absoluteFill, width: "100%", height: "100%" },
  titles: { alignItems: "flex-start", gap: 8, padding: 12, paddingTop: 16 },
  eyebrow: {
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 10,
    backgroundColor: MARITIME.onDarkWarm,
    fontSize: 9,
    letterSpacing: 1,
    overflow: "hidden",
  },
  headline: {
    maxWidth: "58%",
    textShadowColor: MARITIME.scrim,
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 6,
  },
})
