/*
 * Shows one received light and offers to return it. The card keeps no state: the caller says
 * through `reciprocated` whether the light is mutual, and a press only hands the item back through
 * `onReciprocate`. The foot of the card is therefore either a button or a closing line, never
 * both.
 */
import { StyleSheet, View } from "react-native"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { type GlowPoolCandidate, glowSchoolColor, isTopMatch } from "../model/candidate"
import { GlowPill, PillLine, SchoolChip } from "./GlowPill"

type InboxLightCardProps = {
  item: GlowPoolCandidate
  /**
   * Stands for a mutual light, not merely for one sent back, as the closing line says that the
   * contact is unlocked.
   */
  reciprocated: boolean
  wide: boolean
  onReciprocate: (item: GlowPoolCandidate) => void
}

/** A light that the member has received. */
export function InboxLightCard({ item, reciprocated, wide, onReciprocate }: InboxLightCardProps) {
  const { school, archetypes, matchedCount } = item
  // Used for the border and the closing line once the light is mutual; until then the border is
  // brass.
  const color = glowSchoolColor(school)
  // The left edge stays red even then, since `borderLeftColor` wins over `borderColor`. An empty
  // school gives the chip "同频 · ●●". The text beside it is drawn even when `matchedCount` is 0 and
  // it has no words, because its flex pushes the pill to the right edge. Unlike `ArchetypePills`,
  // this card shows all titles, and they wrap where the line is full.
  return (
    <View style={[styles.card, reciprocated && { borderColor: color }]}>
      <View style={styles.head}>
        <SchoolChip school={school} label={`${school || "同频"} · ●●`} />
        <Text variant="meta" tone="dim" style={styles.filling}>
          {matchedCount > 0 && `共 ${matchedCount} 维同款`}
        </Text>
        <GlowPill tone="red" label="→ 你" />
      </View>
      {archetypes.length > 0 && (
        <PillLine>
          {archetypes.map((title) => (
            <GlowPill key={title} label={title} />
          ))}
        </PillLine>
      )}
      {reciprocated ? (
        <Text variant="small" bold style={[styles.foot, { color }]}>
          双向亮灯 · 已解锁
        </Text>
      ) : (
        <Pressable onPress={() => onReciprocate(item)} style={[styles.foot, wide && styles.footInLine]}>
          <Text variant="caption" tone="dim" style={wide && styles.filling}>
            {isTopMatch(item)
              ? "ta 主动对你亮了 · 高合拍 · 建议回亮"
              : "ta 主动对你亮了 · 看是不是你想认识的"}
          </Text>
          <View style={styles.face}>
            <Text variant="small" tone="gold" bold>
              我也对 ta 亮灯
            </Text>
          </View>
        </Pressable>
      )}
    </View>
  )
}

/**
 * `foot` serves the button and the closing line alike, so the hairline above stays put when one
 * replaces the other. `footInLine` sets hint and button face side by side on a wide screen, where
 * `filling` gives the hint the remaining width.
 */
const styles = StyleSheet.create({
  card: {
    gap: 10,
    padding: 14,
    borderWidth: 1,
    borderLeftWidth: 4,
    borderRadius: 8,
    borderColor: MARITIME.brass,
    borderLeftColor: MARITIME.red,
    backgroundColor: MARITIME.notice,
  },
  head: { flexDirection: "row", alignItems: "center", gap: 8 },
  filling: { flex: 1 },
  foot: { gap: 8, paddingTop: 10, borderTopWidth: 1, borderTopColor: MARITIME.hairline },
  footInLine: { flexDirection: "row", alignItems: "center" },
  face: {
    alignSelf: "flex-end",
    paddingHorizontal: 14,
    paddingVertical: 8,
    borderWidth: 1,
    borderRadius: 6,
    borderColor: MARITIME.brass,
    backgroundColor: MARITIME.ink,
  },
})
