import { useState } from "react"
import { StyleSheet, View } from "react-native"
import { DINNER_PERKS } from "@/core/dinner"
import { clampPercent } from "@/core/numbers"
import type { DinnerWarmth } from "@/core/queries/dinner"
import { Pressable } from "@/ui/Pressable"
import { ProgressBar } from "@/ui/ProgressBar"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"

const TENTHS = "零一二三四五六七八九十"

/** How far the member's table is prepared; opened, it lists the perks. In Chinese alone, as the service words them. */
export function DinnerWarmthSection({ warmth }: { warmth: DinnerWarmth }) {
  const [isOpen, setIsOpen] = useState(false)
  if (warmth.perks.length === 0) return null
  const pct = clampPercent(warmth.pct)
  return (
    <View style={styles.block}>
      <Pressable aria-expanded={isOpen} onPress={() => setIsOpen(!isOpen)} style={styles.header}>
        <Text variant="small" tone="soft" bold style={styles.wide}>
          {`这桌为你准备到 ${TENTHS[Math.round(pct / 10)]}成`}
        </Text>
        <Text variant="meta" tone="brass">
          {isOpen ? "收起 ▾" : "点开看看 ▸"}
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

function PerkLine({ perk }: { perk: DinnerWarmth["perks"][number] }) {
  const { key, label, desc, unlocked } = perk
  const hint = DINNER_PERKS.find((known) => known.key === key)?.hint || perk.hint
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
              {" · 已开"}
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

const styles = StyleSheet.create({
  block: { marginTop: 6, borderTopWidth: 1, borderTopColor: MARITIME.hairline },
  header: { flexDirection: "row", alignItems: "center", gap: 12, marginTop: 4, marginBottom: -8 },
  perks: { gap: 10, marginTop: 10 },
  perk: { flexDirection: "row", gap: 8 },
  mark: { minWidth: 16 },
  wide: { flex: 1 },
})
