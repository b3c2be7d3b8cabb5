/*
 * Shows one member as a radio button with a badge, name, facts, bio and a few tags. It keeps no
 * state: the parent decides whether it is selected or disabled and what a press does. Selection
 * shows in the accent colour on border, badge and mark, and is told to screen readers by
 * `aria-checked`.
 */
import { StyleSheet, View, type ViewStyle } from "react-native"
import type { MemberCard } from "@/core/queries/members"
import { joinFacts } from "@/core/textLine"
import { Pressable } from "@/ui/Pressable"
import { MARITIME, withAlpha } from "@/ui/palette"
import { initialOf } from "@/ui/person"
import { Tag } from "@/ui/Tag"
import { Text } from "@/ui/Text"

const SHOWN_TAGS = 3

type CandidateCardProps = {
  member: MemberCard
  accent: string
  selected: boolean
  disabled: boolean
  onPress: () => void
  style: ViewStyle
}

/**
 * `press` gathers what is left, `disabled` and `onPress`, and goes to the Pressable untouched.
 */
export function CandidateCard({ member, accent, selected, style, ...press }: CandidateCardProps) {
  // `bio` is turned into a boolean before it decides on rendering, because an empty string left
  // directly in a View is an error in React Native.
  const { name, initials, school, grade, role, company, bio } = member
  // Serves both as the visible line and in the spoken label. When it is empty, the line falls back
  // to a general wording while the label has the name alone.
  const about = joinFacts(school, grade, role, company)
  // Duplicates go before the cut, so Rust, Rust, Go, AI gives Rust, Go, AI. They would also clash
  // as React keys. Missing tags give an empty list.
  const tags = [...new Set(member.tags)].slice(0, SHOWN_TAGS)
  return (
    <Pressable
      {...press}
      role="radio"
      aria-label={`选择 ${joinFacts(name, about)}`}
      aria-checked={selected}
      style={[
        styles.card,
        style,
        selected && { borderColor: accent, backgroundColor: withAlpha(accent, 0.04) },
      ]}
    >
      <View style={[styles.badge, selected && { backgroundColor: accent }]}>
        <Text variant="small" tone={selected ? "onDark" : "brass"} bold allowFontScaling={false}>
          {initials || initialOf(name)}
        </Text>
      </View>
      <View style={styles.texts}>
        <View style={styles.nameLine}>
          <Text variant="heading" numberOfLines={1} style={styles.name}>
            {name}
          </Text>
          {selected && (
            <Text variant="caption" bold style={{ color: accent }}>
              ✓ 已选
            </Text>
          )}
        </View>
        <Text variant="caption" tone="dim" numberOfLines={1}>
          {about || "清北同学"}
        </Text>
        {!!bio && (
          <Text variant="caption" tone="soft" numberOfLines={2}>
            {bio}
          </Text>
        )}
        <View style={styles.tags}>
          {tags.map((tag) => (
            <Tag key={tag} tone="brass" numberOfLines={1} label={tag} />
          ))}
        </View>
      </View>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  card: {
    flexDirection: "row",
    gap: 10,
    padding: 12,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: MARITIME.line,
    backgroundColor: MARITIME.notice,
  },
  badge: {
    width: 40,
    height: 40,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 20,
    backgroundColor: MARITIME.paperDeep,
  },
  texts: { flex: 1, gap: 2 },
  nameLine: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", gap: 8 },
  name: { flexShrink: 1 },
  tags: { flexDirection: "row", flexWrap: "wrap", gap: 4, marginTop: 3 },
})
