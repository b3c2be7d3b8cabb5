/*
 * Opens the deeds page with a picture, the title, the catalogue's tallies and three chips. One
 * tree serves both layouts: on wide screens the picture fills the whole hero and the texts lie
 * over its left side, elsewhere it is a band above them. A gradient in the paper colour blends the
 * picture into the side where the text stands, so its direction has to change together with the
 * layout.
 */
import { Image, StyleSheet, View } from "react-native"
import {
  DEEDS_ACTION_READY,
  DEEDS_COMMUNITY,
  DEEDS_COMMUNITY_SCENE_REFERENCED,
  DEEDS_CURATED,
  DEEDS_VERIFIED,
  DEEDS_VERIFIED_ACTION_READY,
} from "@/core/deeds/catalogue"
import { DEEDS_TARGET } from "@/core/deeds/vocabulary"
import { BRAND_PURPLE, BRAND_RED } from "@/shell/links/brand"
import { FONT } from "@/ui/fonts"
import { GradientFill, type GradientStop } from "@/ui/GradientFill"
import { MARITIME, maritimeShadow } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { CardChip, CHIP_ROW } from "../card/CardChip"

export const DEEDS_TITLE = "清北可干的 100 件事"

/**
 * The path must be a literal, since the bundler resolves assets while building and not at run
 * time.
 */
const PICTURE = require("@/assets/deeds/deeds-hero-daylight.jpg")
/**
 * The gradients fade into the same colour the hero has as its background; with two different ones
 * the picture's edge would show.
 */
const PAPER = MARITIME.paperSoft

/**
 * A stop holds a position, a colour and at times an opacity. The paper is nearly solid up to 38%
 * of the width, then clears by 54%, which leaves the right side of the picture bare.
 */
const FROM_THE_LEFT: GradientStop[] = [
  [0, PAPER],
  [0.38, PAPER, 0.94],
  [0.54, PAPER, 0],
]
/**
 * Only the last 22% of the height fades. In the band of 145 that begins at about 113 and leaves
 * some 32 points to turn into paper.
 */
const FROM_BELOW: GradientStop[] = [
  [0.78, PAPER, 0],
  [1, PAPER],
]

export function DeedsHero({ wide }: { wide: boolean }) {
  return (
    <View style={styles.hero}>
      <View
        accessible
        role="img"
        aria-label="清北同学骑车、散步和共读的校园场景"
        style={wide ? StyleSheet.absoluteFill : styles.band}
      >
        <Image source={PICTURE} aria-hidden resizeMode="cover" fadeDuration={0} style={styles.picture} />
        <GradientFill stops={wide ? FROM_THE_LEFT : FROM_BELOW} to={wide ? [1, 0] : [0, 1]} />
      </View>
      <View style={[styles.texts, wide && styles.beside]}>
        <Text variant="kicker" tone="danger">
          DEEDS · 20 条关系线
        </Text>
        <Text role="heading" aria-level={2} variant="display" style={wide && styles.wideTitle}>
          {DEEDS_TITLE}
        </Text>
        <Text variant="reading" tone="soft" style={styles.lead}>
          不是为了做完，是为了找到愿意和你一起把日子过亮的人。
        </Text>
        <Text testID="deeds-honest-count" variant="meta" tone="brass" bold>
          {`已策划 ${DEEDS_CURATED} / ${DEEDS_TARGET} · ${DEEDS_VERIFIED} 条有来源 · ${DEEDS_COMMUNITY} 条共创提案`}
        </Text>
        <Text testID="deeds-action-ready-count" variant="meta" tone="dim">
          {`${DEEDS_ACTION_READY} 条全部补齐行动层 · ${DEEDS_VERIFIED_ACTION_READY} 条可打开原始来源 · ${DEEDS_COMMUNITY_SCENE_REFERENCED} 条共创接上真实场景参考`}
        </Text>
        <View style={[CHIP_ROW, styles.chips]}>
          <CardChip label="zu · 紫荆" color={BRAND_PURPLE} />
          <CardChip label="北大 · 燕园" color={BRAND_RED} />
          <CardChip label="跨校 · 下一次见面" color={MARITIME.brassDeep} />
        </View>
      </View>
    </View>
  )
}

/**
 * The wide texts repeat paddingTop because the narrow style sets it to 8, and a single side
 * outweighs the general padding even when that comes later. Their minimum height also gives the
 * hero its height, as an absolutely placed picture adds none.
 */
const styles = StyleSheet.create({
  hero: {
    borderWidth: 1,
    borderRadius: 12,
    borderColor: MARITIME.frame,
    backgroundColor: PAPER,
    overflow: "hidden",
    ...maritimeShadow(0.1),
  },
  band: { height: 145 },
  picture: { width: "100%", height: "100%" },
  texts: { gap: 6, padding: 16, paddingTop: 8 },
  beside: { width: "60%", minHeight: 300, justifyContent: "center", gap: 8, padding: 32, paddingTop: 32 },
  wideTitle: { fontSize: 38, lineHeight: 50 },
  lead: { fontFamily: FONT.serif },
  chips: { marginTop: 4 },
})
