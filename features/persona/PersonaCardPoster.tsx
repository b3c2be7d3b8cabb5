import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native"
import type { PersonaCacheScope } from "@/core/persona/personaCache"
import { isPosterDimension } from "@/features/posters/dimensionLines"
import { BRAND_EN } from "@/shell/links/brand"
import { useLocale } from "@/ui/texts/locale"
import { DIM_CARD_ART, DIM_CARD_ASPECT_RATIO } from "./personaCardArt"
import { FooterBand } from "./poster/FooterBand"
import { personaCardDisplayContent, resolvePersonaCardContent } from "./poster/personaCardContent"
import { WallPosterContent } from "./poster/WallPosterContent"

const CARD_COLORS = { border: "#b98a34", ground: "#efe7d6" }

type PersonaCardPosterProps = {
  dimId: string
  /** The result key that the service holds. */
  personaKey?: string | null
  /** Whose results on this device may be read; left out for another member's card. */
  cacheOwnerUserId?: PersonaCacheScope
  /** Its size; it fills the width without. */
  style?: StyleProp<ViewStyle>
}

/** The card of one finished test, in the app's language. It takes no touches: who opens it wraps it. */
export function PersonaCardPoster({ dimId, personaKey, cacheOwnerUserId, style }: PersonaCardPosterProps) {
  const [language] = useLocale()
  const content = resolvePersonaCardContent(dimId, personaKey, cacheOwnerUserId)
  const card = personaCardDisplayContent(content, dimId, language)
  const isLatin = language === "en"
  return (
    <View accessible role="img" aria-label={card.accessibilityLabel} style={[styles.card, style]}>
      <FooterBand />
      <Image
        aria-hidden
        source={DIM_CARD_ART[isPosterDimension(dimId) ? dimId : "social"]}
        style={styles.art}
      />
      <WallPosterContent
        dim={dimId}
        title={card.title}
        english={card.dimensionTitle}
        kicker={card.kicker}
        subtitle={card.subtitle}
        quote={card.quote}
        tags={card.tags}
        badgeLabel={card.tierLabel}
        badgeValue={`${card.rarityMetric} ${card.raritySuffix}`}
        footerTitle={card.footerTitle || undefined}
        footerMeta={isLatin ? `${BRAND_EN} · ALUMNI` : undefined}
        isLatin={isLatin}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  card: {
    width: "100%",
    aspectRatio: DIM_CARD_ASPECT_RATIO,
    borderWidth: 1,
    borderRadius: 7,
    borderColor: CARD_COLORS.border,
    backgroundColor: CARD_COLORS.ground,
    overflow: "hidden",
  },
  art: { position: "absolute", width: "100%", height: "100%" },
})
