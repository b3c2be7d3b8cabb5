/*
 * Sets a title, an optional badge and a line of explanation beside the refresh button that the
 * list supplies.
 */
import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { Tag } from "@/ui/Tag"
import { Text } from "@/ui/Text"

/**
 * The badge sits inside the title's row, so without a title it isn't drawn. A long title shrinks
 * to leave the badge its room.
 */
type ReferralListHeadingProps = { title?: string; line: string; badge?: string; refreshButton: ReactNode }

/** Says what the cards below it are. */
export function ReferralListHeading({ title, line, badge, refreshButton }: ReferralListHeadingProps) {
  return (
    <View style={styles.heading}>
      <View style={styles.words}>
        {!!title && (
          <View style={styles.heading}>
            <Text role="heading" variant="heading" style={styles.title}>
              {title}
            </Text>
            {!!badge && <Tag label={badge} />}
          </View>
        )}
        <Text variant="caption" tone="dim">
          {line}
        </Text>
      </View>
      {refreshButton}
    </View>
  )
}

const styles = StyleSheet.create({
  heading: { flexDirection: "row", alignItems: "center", gap: 10 },
  words: { flex: 1, gap: 2 },
  title: { flexShrink: 1 },
})
