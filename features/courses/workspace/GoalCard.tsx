/*
 * Draws a pressable card with an eyebrow, title, detail and optional footer beside a chevron, all
 * marked by one accent colour. The caller decides through active whether the card is the current
 * one; the card keeps no state.
 */
import { StyleSheet, View } from "react-native"
import { Icon } from "@/ui/Icon"
import { Pressable } from "@/ui/Pressable"
import { MARITIME, withAlpha } from "@/ui/palette"
import { Text } from "@/ui/Text"

type GoalCardProps = {
  eyebrow: string
  title: string
  detail: string
  footer?: string
  /** What a tap leads to, for screen readers. */
  leadsTo: string
  active?: boolean
  accent: string
  onPress: () => void
}

export function GoalCard({
  eyebrow,
  title,
  detail,
  footer,
  leadsTo,
  active,
  accent,
  onPress,
}: GoalCardProps) {
  // One tint serves both the active and the pressed look, so a press previews the active state,
  // and pressing an active card changes no colour.
  const tinted = { borderColor: accent, backgroundColor: withAlpha(accent, 0.06) }
  // The spoken label is made of the title and leadsTo alone, so whatever a screen reader user
  // needs before tapping belongs in those two.
  return (
    <Pressable
      aria-label={`${title}，${leadsTo}`}
      aria-current={active}
      onPress={onPress}
      style={[styles.card, active && tinted]}
      pressedStyle={tinted}
    >
      <View style={styles.words}>
        <Text variant="kicker" bold style={{ color: accent }}>
          {eyebrow}
        </Text>
        <Text variant="heading">{title}</Text>
        <Text variant="small" tone="soft">
          {detail}
        </Text>
        {!!footer && (
          <Text variant="caption" bold style={{ color: accent }}>
            {footer}
          </Text>
        )}
      </View>
      <Icon name="chevron-forward" color={accent} />
    </Pressable>
  )
}

/**
 * The words take all width beside the chevron, which keeps it at the right edge and lets long
 * texts wrap.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    padding: 14,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: MARITIME.line,
    backgroundColor: MARITIME.paperSoft,
  },
  words: { flex: 1, gap: 3 },
})
