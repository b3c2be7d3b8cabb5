/*
 * Draws one cohort member as a pressable row: a disc with an initial, the name, an optional member
 * number and one line of facts. Pressing it opens the profile and passes "cohort" as the origin.
 */
import { StyleSheet, View } from "react-native"
import type { CohortMember } from "@/core/queries/cohorts"
import { joinFacts } from "@/core/textLine"
import { Icon } from "@/ui/Icon"
import { openProfile } from "@/ui/navigation"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { givenInitialOf } from "@/ui/person"
import { Text } from "@/ui/Text"

export function MemberRow({
  member: { userId, name, memberNo, grade, subtitle, city },
}: {
  member: CohortMember
}) {
  // The city stands in only when grade and subtitle give no text. The double negation keeps an
  // empty member number from being rendered as bare text inside a View, which React Native
  // rejects. The initial ignores font scaling because its disc has a fixed size.
  return (
    <Pressable onPress={() => openProfile(userId, { from: "cohort" })} style={styles.row}>
      <View aria-hidden style={styles.initial}>
        <Text variant="heading" tone="gold" allowFontScaling={false}>
          {givenInitialOf(name)}
        </Text>
      </View>
      <View style={styles.words}>
        <View style={styles.title}>
          <Text variant="heading" numberOfLines={1} style={styles.name}>
            {name}
          </Text>
          {!!memberNo && (
            <Text variant="meta" tone="brass">
              #{memberNo}
            </Text>
          )}
        </View>
        <Text variant="small" tone="dim" numberOfLines={1}>
          {joinFacts(grade, subtitle) || city}
        </Text>
      </View>
      <Icon name="chevron-forward" />
    </Pressable>
  )
}

/**
 * A radius of 21 is half of 42, which makes the disc round. Long names shrink, leaving room for
 * the number beside them.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    padding: 12,
    borderWidth: 1,
    borderColor: MARITIME.line,
    borderRadius: 8,
    backgroundColor: MARITIME.notice,
  },
  initial: {
    width: 42,
    height: 42,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 21,
    backgroundColor: MARITIME.ink,
  },
  words: { flex: 1, minWidth: 0 },
  title: { flexDirection: "row", alignItems: "baseline", gap: 8 },
  name: { flexShrink: 1 },
})
