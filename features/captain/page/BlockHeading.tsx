/*
 * Sets a small eyebrow over a title, with a remark at the right, as the heading of a block. The
 * title is marked as a level 2 heading for screen readers.
 */
import { StyleSheet, View } from "react-native"
import { Text } from "@/ui/Text"
import { captainLooks } from "./captainLooks"

type Props = { eyebrow: string; title: string; aside: string }

export function BlockHeading({ eyebrow, title, aside }: Props) {
  return (
    <View style={styles.heading}>
      <View style={styles.titles}>
        <Text variant="kicker" tone="danger" style={styles.eyebrow}>
          {eyebrow}
        </Text>
        <Text role="heading" aria-level={2} variant="title" style={styles.title}>
          {title}
        </Text>
      </View>
      <Text variant="kicker" tone="dim" style={[captainLooks.eyebrow, styles.aside]}>
        {aside}
      </Text>
    </View>
  )
}

/**
 * A long aside wraps below the titles; as it grows over the free width, its text still ends at the
 * right edge.
 */
const styles = StyleSheet.create({
  heading: { flexDirection: "row", flexWrap: "wrap", alignItems: "flex-end", columnGap: 12, marginTop: 10 },
  titles: { flexShrink: 1, gap: 4 },
  eyebrow: { fontSize: 9.5 },
  title: { fontSize: 24, lineHeight: 34 },
  aside: { flexGrow: 1, paddingVertical: 5, textAlign: "right" },
})
