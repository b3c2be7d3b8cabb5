/*
 * Shows a member's persona cards in a strip that scrolls sideways, with a closing tile that counts
 * those left out. A tap on a card stores its dim, and that one piece of state both opens the
 * viewer and tells it which card to draw large.
 */
import { useState } from "react"
import { StyleSheet, View } from "react-native"
import { ownValue } from "@/core/ownValue"
import type { ProfileView } from "@/core/queries/ownProfile"
import { PersonaCardPoster } from "@/features/persona/PersonaCardPoster"
import { DIM_CARD_ART, DIM_CARD_ASPECT_RATIO, litCardDims } from "@/features/persona/personaCardArt"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { INNER_FRAME } from "@/ui/panels/InnerFrame"
import { SidewaysScroll } from "@/ui/SidewaysScroll"
import { Text } from "@/ui/Text"
import { useResponsiveWidth } from "@/ui/useResponsiveViewport"
import { ProfileSection, SHEET_SPACING } from "./ProfileSection"
import { Viewer } from "./Viewer"

/**
 * Serves as the limit passed to litCardDims and as the base of the count on the last tile; the two
 * have to agree, or the tile would miscount.
 */
const MOST_SHOWN = 8
/**
 * Counted from the art table, so a dim added there raises the total in the heading without a
 * change here.
 */
const TEST_COUNT = Object.keys(DIM_CARD_ART).length

/**
 * The ratio is width over height, and the height is rounded to a whole number: at a ratio of 0.75,
 * a width of 108 would give 144.
 */
const cardSize = (width: number) => ({ width, height: Math.round(width / DIM_CARD_ASPECT_RATIO) })
const SMALL_CARD = cardSize(108)

/** The cards of the persona tests that a member has finished; each opens large. */
export function PersonaStrip({ litDims, dimKeys }: Pick<ProfileView, "litDims" | "dimKeys">) {
  // Undefined means closed. Closing clears the dim, which takes the large card away too.
  const [openDim, setOpenDim] = useState<string>()
  // Leaves 36 at either side on narrow windows: a width of 360 gives a card of 288, while from 392
  // on it stays at 320.
  const largeCard = cardSize(Math.min(320, useResponsiveWidth() - 72))
  // Eleven lit dims give 3 and a tile with +3; eight or fewer give 0 or less and no tile.
  const more = litDims.length - MOST_SHOWN
  return (
    <ProfileSection label={`● 人格卡 · ${litDims.length}/${TEST_COUNT}`}>
      <SidewaysScroll inset={SHEET_SPACING - INNER_FRAME} contentContainerStyle={styles.strip}>
        {litCardDims(litDims, MOST_SHOWN).map((dim) => (
          <View key={dim}>
            <PersonaCardPoster dimId={dim} personaKey={ownValue(dimKeys, dim)} style={SMALL_CARD} />
            {/* Over the card, not around it: a button would hide the card's own words from screen readers. */}
            <Pressable
              aria-label="放大看整张人格卡"
              onPress={() => setOpenDim(dim)}
              style={StyleSheet.absoluteFill}
            />
          </View>
        ))}
        {more > 0 && (
          <View style={[styles.more, SMALL_CARD]}>
            <Text variant="title" tone="brass">
              +{more}
            </Text>
            <Text variant="caption" tone="dim">
              还有 {more} 张
            </Text>
          </View>
        )}
      </SidewaysScroll>
      <Viewer visible={!!openDim} label="人格卡" onClose={() => setOpenDim(undefined)}>
        {!!openDim && (
          <PersonaCardPoster dimId={openDim} personaKey={ownValue(dimKeys, openDim)} style={largeCard} />
        )}
      </Viewer>
    </ProfileSection>
  )
}

const styles = StyleSheet.create({
  strip: { gap: 10, paddingBottom: 4 },
  more: {
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1,
    borderStyle: "dashed",
    borderRadius: 7,
    borderColor: MARITIME.brass,
  },
})
