/*
 * Composes the landing page from its sections and adapts them to width and language. The top bar
 * and the hero are drawn at once; the textures and the remaining sections are added by the next
 * drawing step. The page passes no counts or failures down, so its sections look after their own
 * data. Both the top bar and the access panel receive onEnter, so a visitor can go on from either
 * end.
 */
import { ScrollView, StyleSheet, View } from "react-native"
import { useScrollContentStyle } from "@/ui/Page"
import { MaritimeSectionLabel } from "@/ui/panels/MaritimeSectionLabel"
import { useLocale, useText } from "@/ui/texts/locale"
import { useDrawnInSteps } from "@/ui/useDrawnInSteps"
import { useResponsiveWidth } from "@/ui/useResponsiveViewport"
import { AccessPanel } from "./AccessPanel"
import { CountStrip } from "./CountStrip"
import { FeaturePanel } from "./FeaturePanel"
import { LandingHero } from "./LandingHero"
import { LandingTextures } from "./LandingTextures"
import { LandingTopBar } from "./LandingTopBar"
import { PeekCards } from "./PeekCards"
import { QuotePanel } from "./QuotePanel"

/**
 * Wide begins at 720 itself, so 719 still gets the narrower layout.
 */
const WIDE_FROM = 720
/**
 * A width of exactly 390 is not yet narrow; 389 is. Languages other than Chinese get the compact
 * counts at any width, even on a wide screen.
 */
const NARROW_BELOW = 390

/** The poster that meets a visitor. It shows no real member, never waits for the service and never shows an error. */
export function Landing({ onEnter }: { onEnter: () => void }) {
  const t = useText()
  const [language] = useLocale()
  const width = useResponsiveWidth()
  const wide = width >= WIDE_FROM
  // The way in is there first; the charts behind it and all that lies below follow a frame later.
  const isWhole = useDrawnInSteps(1) === 1
  const column = useScrollContentStyle()

  // The textures come before the column, so the sections are painted over them. They sit outside
  // it and are not held to its content style.
  return (
    <ScrollView contentContainerStyle={styles.page}>
      {isWhole && <LandingTextures wide={wide} />}
      <View style={[column, wide ? styles.wideSections : styles.sections]}>
        <LandingTopBar compact={!wide} onEnter={onEnter} />
        <LandingHero wide={wide} />
        {isWhole && (
          <>
            <CountStrip compact={width < NARROW_BELOW || language !== "zh"} />
            <View style={styles.section}>
              <MaritimeSectionLabel
                title={t("auth.signin.sec_happening")}
                right={t("auth.signin.sec_happening_right")}
              />
              <PeekCards wide={wide} />
            </View>
            <View style={styles.section}>
              <MaritimeSectionLabel title={t("auth.signin.sec_features")} />
              <FeaturePanel />
            </View>
            <QuotePanel />
            <AccessPanel onEnter={onEnter} />
          </>
        )}
      </View>
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  sections: { gap: 24 },
  wideSections: { gap: 32 },
  section: { gap: 12 },
})
