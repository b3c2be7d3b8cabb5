/*
 * Shows how far a member's dinner table is prepared, as a header that opens to a progress bar and
 * a list of perks. The percentage is clamped once, then rounded to tenths for the sentence and
 * used as it is for the bar. The section's own words come as Chinese and English pairs, while the
 * perks arrive worded by the service, so each perk line decides whose wording to use.
 */
import { useState } from "react"
import { StyleSheet, View } from "react-native"
import { DINNER_PERKS, type DinnerPerkKey } from "@/core/dinner"
import { clampPercent } from "@/core/numbers"
import type { DinnerWarmth } from "@/core/queries/dinner"
import { Pressable } from "@/ui/Pressable"
import { ProgressBar } from "@/ui/ProgressBar"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useLocale, useOwnTexts } from "@/ui/texts/locale"

/**
 * Indexed by tenths from 0 to 10, so it needs exactly these eleven characters in this order.
 */
const TENTHS = "零一二三四五六七八九十"

/**
 * Each entry holds the Chinese text first and the English one second. Both forms of prepared take
 * tenths, so that they always tell the same rounded amount: 7 gives 七成 and 70%.
 */
const TEXTS = {
  prepared: [
    (tenths: number) => `这桌为你准备到 ${TENTHS[tenths]}成`,
    (tenths: number) => `Your table is ${tenths * 10}% prepared`,
  ],
  open: ["点开看看 ▸", "Have a look ▸"],
  close: ["收起 ▾", "Close ▾"],
  isOpen: [" · 已开", " · open"],
} as const

/** The service words the perks in Chinese. */
const IN_ENGLISH = {
  base: { label: "A seat", desc: "There is a table for you, chosen by what is on your card", hint: "" },
  blindbox: {
    label: "A glimpse of the table",
    desc: "See beforehand who may sit there",
    hint: "Opens once your profile reaches 40%",
  },
  wish: {
    label: "A wish",
    desc: "Name somebody, and you are seated together where possible",
    hint: "Cast an idea or invite somebody to open it",
  },
  host: {
    label: "Breaking the ice",
    desc: "Host a table, with topics to begin on",
    hint: "Opens once you have left a few traces",
  },
  after: {
    label: "After the dinner",
    desc: "Notes, next meetups and introductions among your table",
    hint: "Opens once you have all the others",
  },
} as const satisfies Record<DinnerPerkKey, object>

/** How far the member's table is prepared; opened, it lists the perks. */
export function DinnerWarmthSection({ warmth }: { warmth: DinnerWarmth }) {
  // Both hooks stand before the early return for a member without perks, so their order is the
  // same on each render.
  const t = useOwnTexts(TEXTS)
  const [isOpen, setIsOpen] = useState(false)
  if (warmth.perks.length === 0) return null
  // Clamping keeps the index into TENTHS within its range. The header rounds and the bar does not:
  // 74 reads as 70% over a bar at 74, and 95 already reads as 100%.
  const pct = clampPercent(warmth.pct)
  return (
    <View style={styles.block}>
      <Pressable aria-expanded={isOpen} onPress={() => setIsOpen(!isOpen)} style={styles.header}>
        <Text variant="small" tone="soft" bold style={styles.wide}>
          {t.prepared(Math.round(pct / 10))}
        </Text>
        <Text variant="meta" tone="brass">
          {isOpen ? t.close : t.open}
        </Text>
      </Pressable>
      {isOpen && (
        <View style={styles.perks}>
          <ProgressBar percent={pct} color={MARITIME.brass} track={MARITIME.paperDeep} height={4} />
          {warmth.perks.map((perk) => (
            <PerkLine key={perk.key} perk={perk} />
          ))}
        </View>
      )}
    </View>
  )
}

/**
 * Draws one perk with its state told twice: by a mark that screen readers skip, and by words after
 * the label when it is unlocked. The hint on how to open it appears only while it is locked and
 * there is one.
 */
function PerkLine({ perk }: { perk: DinnerWarmth["perks"][number] }) {
  const t = useOwnTexts(TEXTS)
  const [language] = useLocale()
  // The service may send a key this list does not have. Such a perk is still shown, in the
  // service's own words whatever the language.
  const known = DINNER_PERKS.find(({ key }) => key === perk.key)
  // The local hint goes before the service's. With || rather than ?? an empty local hint also
  // gives way to the one sent.
  const inChinese = { ...perk, hint: known?.hint || perk.hint }
  // English wording exists for each known key, which the satisfies clause above checks at compile
  // time. All three texts are taken from one source, so a line does not mix languages.
  const { label, desc, hint } = known && language === "en" ? IN_ENGLISH[known.key] : inChinese
  const { unlocked } = perk
  return (
    <View style={styles.perk}>
      <Text aria-hidden variant="small" tone={unlocked ? "success" : "dim"} bold centered style={styles.mark}>
        {unlocked ? "✓" : "○"}
      </Text>
      <View style={styles.wide}>
        <Text variant="small" bold>
          {label}
          {unlocked && (
            <Text variant="meta" tone="dim">
              {t.isOpen}
            </Text>
          )}
        </Text>
        <Text variant="caption" tone="dim">
          {desc}
        </Text>
        {!unlocked && !!hint && (
          <Text variant="caption" tone="brass">
            {hint}
          </Text>
        )}
      </View>
    </View>
  )
}

/**
 * The mark has a minimum width, so labels start at the same place whether a tick or a circle
 * stands before them.
 */
const styles = StyleSheet.create({
  block: { marginTop: 6, borderTopWidth: 1, borderTopColor: MARITIME.hairline },
  header: { flexDirection: "row", alignItems: "center", gap: 12, marginTop: 4, marginBottom: -8 },
  perks: { gap: 10, marginTop: 10 },
  perk: { flexDirection: "row", gap: 8 },
  mark: { minWidth: 16 },
  wide: { flex: 1 },
})
