/*
 * Draws the panel at the top of the channel: an eyebrow with a red dot, the title and one line of
 * text. The title and the line follow the member's language, while the eyebrow reads the same in
 * both. It takes no props.
 */
import { StyleSheet, View } from "react-native"
import { MARITIME } from "@/ui/palette"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { Text } from "@/ui/Text"
import { sizeClassFor } from "@/ui/TopBar/sizeClass"
import { useOwnTexts } from "@/ui/texts/locale"
import { useResponsiveWidth } from "@/ui/useResponsiveViewport"

/**
 * The const assertion keeps each entry a pair of exact length, Chinese first, rather than a plain
 * array of strings.
 */
const TEXTS = {
  title: ["公海频道", "Open Sea Channel"],
  line: [
    "喊一声、想法池、悬赏——全船都看得到。",
    "Shouts, ideas, and bounties are visible to everyone aboard.",
  ],
} as const

export function ChannelHeading() {
  const t = useOwnTexts(TEXTS)
  // Only the wide class gets the larger title. The line height grows with it, 22 on 32 and 26 on
  // 36, so the room above the font size stays at 10.
  const isWide = sizeClassFor(useResponsiveWidth()) === "wide"
  return (
    <PaperPanel texture={false} contentStyle={styles.panel}>
      <View style={styles.eyebrow}>
        <Text variant="kicker" tone="brass" style={styles.kicker}>
          OPEN SEA · ALL HANDS
        </Text>
        <View style={styles.dot} />
        <Text variant="kicker" tone="danger" bold>
          LIVE
        </Text>
      </View>
      <Text role="heading" aria-level={1} variant="title" style={isWide ? styles.wideTitle : styles.title}>
        {t.title}
      </Text>
      <Text variant="small" tone="dim">
        {t.line}
      </Text>
    </PaperPanel>
  )
}

/**
 * The kicker takes the free width and so pushes the dot and LIVE to the right end. A radius of 4
 * is more than half of 7, which makes the dot round.
 */
const styles = StyleSheet.create({
  panel: { gap: 2, paddingHorizontal: 20, paddingVertical: 14 },
  eyebrow: { flexDirection: "row", alignItems: "center", gap: 5 },
  kicker: { flex: 1 },
  dot: { width: 7, height: 7, borderRadius: 4, backgroundColor: MARITIME.red },
  title: { fontSize: 22, lineHeight: 32 },
  wideTitle: { fontSize: 26, lineHeight: 36 },
})
