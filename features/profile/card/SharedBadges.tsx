/*
 * Lists the first few badges that viewer and member share, in the order received, then a line that
 * counts the others. A badge shows its month and kind, and a second line if a place or an occasion
 * is known.
 */
import { StyleSheet, View } from "react-native"
import { badgeKindLabel } from "@/core/badgeLabels"
import { fmtYM } from "@/core/localTime"
import type { SharedBadge } from "@/core/queries/ownProfile"
import { joinFacts } from "@/core/textLine"
import { Icon } from "@/ui/Icon"
import { Text } from "@/ui/Text"
import { ProfileSection } from "./ProfileSection"

/**
 * Limits the rows and is the base of the remaining count.
 */
const MOST_SHOWN = 6

/** What the viewer and the member have done together. */
export function SharedBadges({ badges }: { badges: readonly SharedBadge[] }) {
  // Eight badges give six rows and a remainder of 2; with six or fewer the closing line is left
  // out.
  const more = badges.length - MOST_SHOWN
  return (
    <ProfileSection label="✦ 我们共同 · SHARED">
      {badges.slice(0, MOST_SHOWN).map(({ id, createdAt, kind, place, occasion }) => (
        <View key={id} style={styles.badge}>
          <Icon name="ribbon" size={22} />
          <View style={styles.words}>
            <Text variant="body" bold>
              {fmtYM(createdAt)} · {badgeKindLabel(kind)}
            </Text>
            {!!(place || occasion) && (
              <Text variant="caption" tone="dim">
                {joinFacts(place, occasion)}
              </Text>
            )}
          </View>
        </View>
      ))}
      {more > 0 && (
        <Text variant="caption" tone="dim">
          还有 {more} 枚 · 去「我」tab 看全部
        </Text>
      )}
    </ProfileSection>
  )
}

const styles = StyleSheet.create({
  badge: { flexDirection: "row", alignItems: "center", gap: 10 },
  words: { flex: 1 },
})
