/*
 * Supplies the parts from which the rows of blocked members, touches and echo summaries are put
 * together. A panel holds the row, its line sets a badge, words and an end piece side by side, and
 * the name line and age fill the places inside. Spacing and colours are kept here, so a change
 * reaches all those rows.
 */
import type { ReactNode } from "react"
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native"
import { Icon, type IconName } from "@/ui/Icon"
import { MARITIME } from "@/ui/palette"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { Text } from "@/ui/Text"
import { useNow } from "@/ui/useNow"

type RowPanelProps = { children: ReactNode; style?: StyleProp<ViewStyle> }

export function RowPanel({ children, style }: RowPanelProps) {
  return (
    <PaperPanel screws={false} texture={false} style={style} contentStyle={styles.panel}>
      {children}
    </PaperPanel>
  )
}

/** A row's first line: its badge, its words, and what stands at the right. */
export function RowLine({
  badge,
  end,
  children,
}: {
  badge: ReactNode
  end?: ReactNode
  children: ReactNode
}) {
  return (
    <View style={styles.line}>
      {badge}
      <View style={styles.words}>{children}</View>
      {end}
    </View>
  )
}

/**
 * The keys are also the allowed values of the look prop, so a look added here can be used at once.
 */
const BADGE_LOOKS = {
  light: { backgroundColor: MARITIME.paperDeep, color: MARITIME.brassDeep },
  dark: { backgroundColor: MARITIME.ink, color: MARITIME.brassLight },
  flare: { backgroundColor: "#9a3324", color: MARITIME.onDarkWarm },
}

/**
 * Taken from the badge, so that a flare's border and text keep the same red.
 */
export const FLARE_RED = BADGE_LOOKS.flare.backgroundColor

type RoundBadgeProps = { look?: keyof typeof BADGE_LOOKS; icon?: IconName; initials?: string }

/**
 * An icon wins over initials; with neither, the circle stays empty. Initials don't scale with the
 * system font, as they would outgrow the fixed circle. The badge is hidden from screen readers
 * because the words beside it carry the meaning.
 */
export function RoundBadge({ look = "light", icon, initials }: RoundBadgeProps) {
  const { backgroundColor, color } = BADGE_LOOKS[look]
  return (
    <View aria-hidden style={[styles.badge, { backgroundColor }]}>
      {icon ? (
        <Icon name={icon} size={20} color={color} filled={look === "flare"} />
      ) : (
        <Text variant="heading" allowFontScaling={false} style={{ color }}>
          {initials}
        </Text>
      )}
    </View>
  )
}

type RowNameLineProps = { name: string; memberNo?: number | string; children?: ReactNode }

/**
 * A member number of 0 or an empty one is treated as none. The children follow the name in the
 * same line, which is where the unread dot goes.
 */
export function RowNameLine({ name, memberNo, children }: RowNameLineProps) {
  return (
    <View style={styles.nameLine}>
      <Text variant="heading" numberOfLines={1} style={styles.name}>
        {name}
      </Text>
      {!!memberNo && (
        <Text variant="meta" tone="brass">
          成员 #{memberNo}
        </Text>
      )}
      {children}
    </View>
  )
}

/** A component of its own, so that the passing time draws nothing else anew. */
export function Age({ time, words }: { time: string; words: (time: string, now: number) => string }) {
  // The caller supplies the wording: blocked rows pass blockAge and touches pass signalAge, while
  // the clock comes from here.
  return (
    <Text variant="meta" tone="dim">
      {words(time, useNow())}
    </Text>
  )
}

/**
 * The words take the spare width, which moves the end piece to the right edge. A name may shrink
 * and, being held to one line, is cut short instead of widening the row.
 */
const styles = StyleSheet.create({
  panel: { gap: 12, paddingHorizontal: 16, paddingVertical: 14 },
  line: { flexDirection: "row", alignItems: "center", gap: 12 },
  words: { flex: 1, gap: 1 },
  badge: {
    width: 40,
    height: 40,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1,
    borderRadius: 20,
    borderColor: MARITIME.frame,
  },
  nameLine: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", columnGap: 8 },
  name: { flexShrink: 1 },
})
