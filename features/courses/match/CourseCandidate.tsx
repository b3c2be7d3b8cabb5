/*
 * Draws one suggested person as a card: face, facts, score, reasons, and the ways to act on them.
 * The person arrives inside the props of the invite button, which are read here for display and
 * then passed on whole, so card and button work from the same person, task and rank. The card
 * keeps no state; what an invitation leads to goes from the button straight to the caller's
 * callbacks.
 */
import { StyleSheet, View } from "react-native"
import { joinFacts } from "@/core/textLine"
import { courseTaskSeed } from "@/shell/pending/courseTask"
import { Avatar } from "@/ui/Avatar"
import { resolveAvatar } from "@/ui/avatarValue"
import { Button } from "@/ui/Button"
import { openProfile } from "@/ui/navigation"
import { MARITIME, withAlpha } from "@/ui/palette"
import { initialOf } from "@/ui/person"
import { Text } from "@/ui/Text"
import { CourseInviteButton, type CourseInviteProps } from "./CourseInviteButton"

/**
 * Takes the place of the reasons when a person comes with none, so the list on the card is not
 * left blank.
 */
const NO_REASON = "档案方向与这门课相关，可以先从课程问题聊起。"

/**
 * Matches anywhere in the school's name and ignores case, so "dod" counts like "DOD". Whatever
 * else, an empty school included, gets purple.
 */
const candidateAccent = (school: string) => (/北大|DOD/i.test(school) ? MARITIME.red : MARITIME.purple)

/**
 * `weak` is split off because the rest is spread into the invite button, whose props do not
 * include it.
 */
export function CourseCandidate({ weak, ...invitation }: CourseInviteProps & { weak: boolean }) {
  const { person, task, courseName, rank } = invitation
  const { id, name, initials, avatarUrl, school, grade, role, company, score } = person
  const color = candidateAccent(school)
  // A null or empty address falls through to the glyph, and empty initials fall through to one
  // derived from the name.
  const avatar = avatarUrl
    ? resolveAvatar(avatarUrl, name, school)
    : { glyph: initials || initialOf(name), bg: color, isEmoji: false }
  // The texts serve as React keys below, so the set removes a repeated one. The cut to two comes
  // first: reasons A, A, B leave only A, not A and B.
  const reasons = new Set(person.reasons.slice(0, 2).map(({ text }) => text))
  // Only the first card of a strong match gets the thick coloured border. A score of null or 0 is
  // not drawn; 0 is what a person recovered from prose is given.
  return (
    <View style={[styles.card, rank === 1 && !weak && { borderWidth: 2, borderColor: color }]}>
      <View style={styles.head}>
        <Avatar avatar={avatar} size={46} style={{ borderWidth: 1, borderColor: withAlpha(color, 0.3) }} />
        <View style={styles.wide}>
          <Text variant="heading" numberOfLines={1}>
            {name}
          </Text>
          <Text variant="caption" tone="dim" numberOfLines={2}>
            {joinFacts(school, grade, role, company)}
          </Text>
        </View>
        {score !== null && score > 0 && (
          <Text variant="title" style={{ color: weak ? MARITIME.dim : color }}>
            {score}
            <Text variant="meta" tone="dim">
              /100
            </Text>
          </Text>
        )}
      </View>
      {(reasons.size > 0 ? [...reasons] : [NO_REASON]).map((text, index) => (
        <View key={text} style={styles.reason}>
          <View style={[styles.dot, index === 0 && { backgroundColor: color }]} />
          <Text variant="small" tone="soft" style={styles.wide}>
            {text}
          </Text>
        </View>
      ))}
      <View style={styles.actions}>
        <CourseInviteButton {...invitation} color={color} />
        <Button
          look="link"
          size="small"
          label="先看档案"
          description={`查看${name}的档案`}
          onPress={() => openProfile(id, { q: courseTaskSeed(task, courseName) })}
        />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  card: {
    gap: 6,
    padding: 14,
    paddingBottom: 4,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: MARITIME.line,
    backgroundColor: MARITIME.notice,
  },
  head: { flexDirection: "row", alignItems: "flex-start", gap: 10, marginBottom: 4 },
  wide: { flex: 1 },
  reason: { flexDirection: "row", gap: 8 },
  dot: { width: 6, height: 6, marginTop: 7, borderRadius: 3, backgroundColor: MARITIME.brass },
  actions: { gap: 4, marginTop: 6 },
})
