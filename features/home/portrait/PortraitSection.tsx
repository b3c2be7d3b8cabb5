/*
 * Lays out the first section of the home screen: a header with the percentage, then a column of
 * cards. What is known of the member decides which cards appear and what they say, while the
 * percentage comes from a hook of its own and feeds both the header and the atlas card. A card
 * either opens a page or gets the callback that passes a text to the assistant.
 */
import { StyleSheet, View } from "react-native"
import { haptics } from "@/platform/haptics"
import type { AskText } from "@/shell/handOffs"
import { type Href, openPage } from "@/ui/navigation"
import { SectionHeader } from "@/ui/sections/SectionHeader"
import { StampRow } from "@/ui/sections/StampRow"
import { useLocale, useOwnTexts, useText } from "@/ui/texts/locale"
import { FirstTagCard } from "../firstTag/FirstTagCard"
import { useCompleteness } from "../standing/useCompleteness"
import type { Standing } from "../standing/useStanding"
import { SameBoatPicker } from "../voyage/SameBoatPicker"
import { mutualLightTexts } from "./mutualLightTexts"

/**
 * React Native's bundler resolves pictures at build time, so the path has to be a literal string.
 */
const ATLAS = require("@/assets/landing/feature-atlas.png")
const MUTUAL_LIGHT = require("@/assets/landing/feature-mutual-light.png")

/**
 * Each pair holds Chinese first, then English. The entry with a number is a pair of functions, so
 * that each language places the figure itself; "as const" keeps the pairs from widening to plain
 * arrays.
 */
const TEXTS = {
  title: ["完善画像", "Complete your profile"],
  atlas: ["画像坐标 · 6 题起航", "6-question profile map"],
  known: [(pct: number) => `画像 ${pct}% · 约 90 秒`, (pct: number) => `Profile ${pct}% · about 90 sec`],
  syncing: ["画像同步中", "Syncing profile"],
  visitor: ["约 90 秒 · 先认领坐标", "About 90 sec · map your profile"],
} as const

function open(page: Href): void {
  haptics.selectionTick()
  openPage(page)
}

/** Section 01: the quickest ways to a fuller profile. */
export function PortraitSection({ standing, onAsk }: { standing: Standing; onAsk: AskText }) {
  // The profile can be absent: the first-tag card is then left out, while the same-boat picker is
  // still shown and told so.
  const { isMember, profile, readiness, showsGlowCabin } = standing
  const t = useOwnTexts(TEXTS)
  const lookUp = useText()
  const [language] = useLocale()
  const { pct } = useCompleteness()
  // Compares with undefined because 0 is a known percentage: it reads 0%, and only an unknown one
  // reads as syncing.
  const memberMeta = pct === undefined ? t.syncing : t.known(pct)
  return (
    <View>
      <SectionHeader num="01" title={t.title} right={pct === undefined ? "…" : `${pct}%`} />
      <View style={styles.cards}>
        {profile && <FirstTagCard profile={profile} />}
        <SameBoatPicker isMember={isMember} profile={profile} onAsk={onAsk} />
        <StampRow
          tone="bottle"
          eyebrow="ATLAS CARD · PORTRAIT"
          image={ATLAS}
          title={t.atlas}
          desc={lookUp("tabs.chat.test_sub")}
          meta={isMember ? memberMeta : t.visitor}
          onPress={() => open("/(auth)/profile-burst")}
        />
        {showsGlowCabin && (
          <StampRow
            tone="meet"
            eyebrow="MUTUAL LIGHT · PRIVATE"
            image={MUTUAL_LIGHT}
            {...mutualLightTexts(readiness, language)}
            onPress={() => open("/glow-bottle")}
          />
        )}
      </View>
    </View>
  )
}

/**
 * The gap falls only between cards that render, so a first-tag card that returns null leaves no
 * hole.
 */
const styles = StyleSheet.create({ cards: { gap: 12 } })
