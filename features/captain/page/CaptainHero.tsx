/*
 * Shows the captain's clip beside or above his name, tagline, text and badges. A tap on the clip
 * and a press on the line below the badges do the same: both raise one counter, and that counter
 * picks the line shown there. The spoken line is a polite live region, so screen readers announce
 * each change.
 */
import { useState } from "react"
import { StyleSheet, View } from "react-native"
import { CaptainClip } from "@/ui/CaptainClip"
import { FONT } from "@/ui/fonts"
import { Pressable } from "@/ui/Pressable"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { Tag } from "@/ui/Tag"
import { Text } from "@/ui/Text"
import { captainTexts } from "@/ui/texts/dictionary/captain"
import { useText } from "@/ui/texts/locale"
import { captainLooks } from "./captainLooks"

/**
 * The clip is 24 smaller than its slot in both layouts, which leaves 12 free on each side.
 */
const SIZES = {
  wide: { slot: 156, clip: 132, name: 33, body: 17 },
  narrow: { slot: 128, clip: 108, name: 28, body: 15 },
}

/**
 * `as const` keeps the keys as literals, which lets `t` check them against the dictionary.
 */
const BADGES = ["captain.heroBadgeOne", "captain.heroBadgeTwo", "captain.heroBadgeThree"] as const

/** The captain himself, who has a line for every high five. */
export function CaptainHero({ isWide }: { isWide: boolean }) {
  const t = useText(captainTexts)
  // Counts from -1, which stands for no high five yet and shows the default hint; the first tap
  // makes it 0, the index of the first line.
  const [lastFive, setLastFive] = useState(-1)
  const size = isWide ? SIZES.wide : SIZES.narrow
  const lines = t("captain.five")
  const highFive = () => setLastFive((last) => last + 1)
  return (
    <PaperPanel contentStyle={isWide ? styles.wide : styles.narrow}>
      <View style={[captainLooks.slot, { width: size.slot, height: size.slot }]}>
        <CaptainClip size={size.clip} onTap={highFive} />
      </View>
      <View style={[styles.words, isWide && styles.beside]}>
        <Text variant="display" style={{ fontSize: size.name }}>
          {t("captain.name")}
        </Text>
        <Text variant="kicker" tone="dim" style={styles.tagline}>
          {t("captain.tagline")}
        </Text>
        <Text tone="ink" style={[styles.body, { fontSize: size.body }]}>
          {t("captain.heroBody")}
        </Text>
        <View style={styles.badges}>
          {BADGES.map((key) => (
            <Tag key={key} label={t(key)} />
          ))}
        </View>
        <Pressable hitSlop={8} takesFastTaps onPress={highFive} style={styles.hint}>
          <Text aria-live="polite" variant="kicker" tone="brass" bold style={styles.tagline}>
            {lastFive < 0 ? t("captain.fiveHintDefault") : lines[lastFive % lines.length]} →
          </Text>
        </Pressable>
      </View>
    </PaperPanel>
  )
}

const styles = StyleSheet.create({
  wide: { minHeight: 178, flexDirection: "row", alignItems: "center", gap: 26, padding: 24 },
  narrow: { gap: 16, padding: 20 },
  words: { gap: 8 },
  beside: { flex: 1 },
  tagline: { letterSpacing: 0.5 },
  body: { fontFamily: FONT.serif, lineHeight: 27 },
  badges: { flexDirection: "row", flexWrap: "wrap", gap: 6 },
  hint: { alignSelf: "flex-start", paddingVertical: 5 },
})
