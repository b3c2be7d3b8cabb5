/*
 * Sets two cards side by side on a wide screen: a dark one that opens the cohort page as a single
 * button, and a paper one with the quote. On a narrow screen fixed bases replace the shares, and
 * the cards wrap when they don't fit. The panel inside the button grows with it, so the dark card
 * fills the height of the line.
 */
import { StyleSheet, View } from "react-native"
import { openPage } from "@/ui/navigation"
import { Pressable } from "@/ui/Pressable"
import { MARITIME, withAlpha } from "@/ui/palette"
import { DarkGoldPanel } from "@/ui/panels/DarkGoldPanel"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { Tag } from "@/ui/Tag"
import { Text } from "@/ui/Text"
import { captainTexts } from "@/ui/texts/dictionary/captain"
import { useText } from "@/ui/texts/locale"
import { captainLooks } from "./captainLooks"

/** The page's last line: the way to the cohorts, and the captain's motto. */
export function FleetAndQuote({ isWide }: { isWide: boolean }) {
  // Screen readers get the fleet title as the button's label.
  const t = useText(captainTexts)
  return (
    <View style={captainLooks.cards}>
      <Pressable
        aria-label={t("captain.fleetTitle")}
        onPress={() => openPage("/cohort")}
        style={[styles.fleet, { flexBasis: isWide ? "58%" : 320 }]}
        pressedStyle={styles.pressed}
      >
        <DarkGoldPanel style={styles.panel} contentStyle={styles.content}>
          <View style={captainLooks.between}>
            <Tag variant="meta" tone="gold" label={t("captain.fleetBadge")} style={styles.badge} />
            <Text variant="reading" tone="gold">
              ↗
            </Text>
          </View>
          <Text variant="display" tone="onDark" style={styles.title}>
            {t("captain.fleetTitle")}
          </Text>
          <Text variant="body" tone="onDarkDim" style={[captainLooks.cardBody, styles.body]}>
            {t("captain.fleetBody")}
          </Text>
          <Text variant="small" tone="gold" bold>
            {t("captain.fleetCta")}
          </Text>
        </DarkGoldPanel>
      </Pressable>
      <PaperPanel
        texture={false}
        style={[styles.quote, isWide && styles.quoteBeside]}
        contentStyle={styles.content}
      >
        <Text aria-hidden variant="display" allowFontScaling={false} style={styles.mark}>
          “
        </Text>
        <View style={[captainLooks.bar, styles.redBar]} />
        <Text variant="title" style={styles.motto}>
          {t("captain.quote")}
        </Text>
        <Text variant="meta" tone="dim" style={styles.author}>
          — {t("captain.quoteAuthor")}
        </Text>
      </PaperPanel>
    </View>
  )
}

/**
 * Wide cards start from 58% and 36%, and the quote never goes below 300. A row of 764, which is
 * 820 less the side paddings of 28, needs 443 + 300 + 14 = 757, so both just fit. A larger basis
 * or gap could wrap the quote, and its growth of 0.8 would then leave it short of the edge. The
 * big quotation mark is positioned absolutely and takes no room; the red bar's top margin of 24
 * keeps the content clear of the card's top.
 */
const styles = StyleSheet.create({
  fleet: { flexGrow: 1.35, flexShrink: 1 },
  pressed: { opacity: 0.88, transform: [{ translateY: 1 }] },
  panel: { flexGrow: 1, minHeight: 196 },
  content: { gap: 10, padding: 22 },
  badge: { flexShrink: 1 },
  title: { fontSize: 25 },
  body: { maxWidth: 760 },
  // Growth factors that sum to less than 1 would leave a card that is alone on its line short of the edge.
  quote: { flexGrow: 1, flexShrink: 1, flexBasis: 300, minHeight: 196, justifyContent: "center" },
  quoteBeside: { flexGrow: 0.8, flexBasis: "36%", minWidth: 300 },
  mark: {
    position: "absolute",
    top: -12,
    left: 12,
    fontFamily: "serif",
    fontSize: 110,
    lineHeight: 120,
    color: withAlpha(MARITIME.red, 0.1),
  },
  redBar: { marginTop: 24, backgroundColor: MARITIME.red },
  motto: { fontSize: 22, lineHeight: 33 },
  author: { textAlign: "right" },
})
