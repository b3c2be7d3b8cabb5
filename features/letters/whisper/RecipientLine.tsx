/*
 * Lays out one member as a row: the name, a dim caption beneath it, and whatever the caller places
 * at the end. The words take the free width, so the end piece keeps to the right.
 */
import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import type { MemberCard } from "@/core/queries/members"
import { joinFacts } from "@/core/textLine"
import { Text } from "@/ui/Text"

/** Who a member is, with a mark or a button at the end of the line. */
export function RecipientLine({ member, children }: { member: MemberCard; children: ReactNode }) {
  // An empty result drops the caption altogether, so no blank line is left under the name.
  const about = joinFacts(member.grade, member.company)
  return (
    <View style={styles.line}>
      <View style={styles.words}>
        <Text variant="heading">{member.name}</Text>
        {about !== "" && (
          <Text variant="caption" tone="dim">
            {about}
          </Text>
        )}
      </View>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: "row", alignItems: "center", gap: 12, paddingHorizontal: 14, paddingVertical: 8 },
  words: { flex: 1 },
})
