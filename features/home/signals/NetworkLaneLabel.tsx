/*
 * Lays out a lane heading on one row: a round badge with the marker, the title, a hairline that
 * fills the free width, and a dimmed description.
 */
import { StyleSheet, View } from "react-native"
import { FONT } from "@/ui/fonts"
import { MARITIME, withAlpha } from "@/ui/palette"
import { Text } from "@/ui/Text"

/** The heading of one of the two ways to cast: to a chosen few, or to all. */
export function NetworkLaneLabel({
  marker,
  title,
  desc,
  accent,
}: Record<"marker" | "title" | "desc" | "accent", string>) {
  // The badge is hidden from screen readers, so the title and description carry the meaning. Its
  // marker ignores the system font size, because the circle around it has a fixed size.
  return (
    <View style={styles.row}>
      <View
        aria-hidden
        style={[styles.badge, { borderColor: accent, backgroundColor: withAlpha(accent, 0.07) }]}
      >
        <Text variant="meta" bold allowFontScaling={false} style={{ color: accent }}>
          {marker}
        </Text>
      </View>
      <Text variant="body" bold style={styles.title}>
        {title}
      </Text>
      <View style={styles.hairline} />
      <Text variant="kicker" tone="dim" numberOfLines={1} style={styles.desc}>
        {desc}
      </Text>
    </View>
  )
}

/**
 * The badge's radius is half its width, 11 of 22, which makes it a circle. The description is
 * capped at 58% and one line, so a long one is cut off and leaves room for the title.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 8 },
  badge: {
    alignItems: "center",
    justifyContent: "center",
    width: 22,
    height: 22,
    borderWidth: 1,
    borderRadius: 11,
  },
  title: { fontFamily: FONT.serif },
  hairline: { flex: 1, height: 1, backgroundColor: MARITIME.frame },
  desc: { flexShrink: 1, maxWidth: "58%", fontSize: 9, letterSpacing: 0 },
})
