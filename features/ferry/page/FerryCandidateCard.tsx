/*
 * Shows one candidate from the other shore as a card: a round number badge, the name, whatever
 * facts are known, the quoted topic and a row of actions. The parent passes the place in its
 * filtered list, so `numberOf` counts only the cards on show. Pressing the link opens the profile
 * and hands the topic along as `q`. The report menu appears only if `isReportableAs` accepts the
 * item, and it refreshes both shores.
 */
import { StyleSheet, View } from "react-native"
import { BOTH_SHORES, type DuTopic } from "@/core/queries/ferry"
import { joinFacts } from "@/core/textLine"
import { isReportableAs } from "@/core/ugc"
import { Button } from "@/ui/Button"
import { openProfile } from "@/ui/navigation"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { UgcContentActions } from "@/ui/UgcContentActions"
import { numberOf } from "./NumberedLine"

const TEXTS = {
  profile: ["看档案，再决定要不要发邀请 →", "See the profile, then decide →"],
  profileSpoken: [(name: string) => `查看 ${name} 的档案`, (name: string) => `See the profile of ${name}`],
} as const

type FerryCandidateCardProps = { item: DuTopic; index: number; wide: boolean }

export function FerryCandidateCard({ item, index, wide }: FerryCandidateCardProps) {
  const t = useOwnTexts(TEXTS)
  // With no facts to join this may be an empty string. The `!!` below then yields false, as React
  // Native takes no bare string directly inside a View.
  const meta = joinFacts(item.school, item.grade, item.role)
  return (
    <View style={[styles.card, wide && styles.half]}>
      <View style={styles.badge}>
        <Text variant="meta" tone="brass">
          {numberOf(index)}
        </Text>
      </View>
      <View style={styles.words}>
        <Text variant="heading">{item.name}</Text>
        {!!meta && (
          <Text variant="caption" tone="dim">
            {meta}
          </Text>
        )}
        <Text variant="reading" style={styles.topic}>
          “{item.topic}”
        </Text>
        <View style={styles.actions}>
          <Button
            look="link"
            role="link"
            size="small"
            label={t.profile}
            description={t.profileSpoken(item.name)}
            onPress={() => openProfile(item.userId, { q: item.topic })}
            style={styles.link}
          />
          {isReportableAs("du_topic", item) && (
            <UgcContentActions targetType="du_topic" targetId={item.ugcTargetId} refreshes={[BOTH_SHORES]} />
          )}
        </View>
      </View>
    </View>
  )
}

/**
 * `half` comes after `card` in the style array, so its width wins. Two halves take 98.8% of the
 * row, and below 660 of row width two minimums of 330 no longer fit, so each card gets its own
 * row.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: "row",
    alignItems: "flex-start",
    gap: 12,
    width: "100%",
    padding: 14,
    paddingBottom: 4,
    borderWidth: 1,
    borderRadius: 6,
    borderColor: MARITIME.hairline,
    backgroundColor: MARITIME.surface,
  },
  half: { width: "49.4%", minWidth: 330 },
  badge: {
    alignItems: "center",
    justifyContent: "center",
    minWidth: 36,
    minHeight: 36,
    borderWidth: 1,
    borderRadius: 18,
    borderColor: MARITIME.brass,
  },
  words: { flex: 1 },
  topic: { marginTop: 8 },
  actions: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "space-between",
    columnGap: 12,
  },
  link: { flexShrink: 1 },
})
