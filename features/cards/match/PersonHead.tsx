/*
 * Draws the line of a suggested person that is visible whether or not the row is open: rank,
 * portrait, name, tags, occupation and score. It holds no state, and a press just calls back to
 * the owner, which decides what is open. One accent colour, taken from the person, runs through
 * the marks, the portrait and the score. The top pick differs by a tag, a bolder number, a larger
 * portrait and a longer bar.
 */
import { StyleSheet, View } from "react-native"
import type { Person } from "@/core/chat/suggestedPeople"
import { twoDigits } from "@/core/numbers"
import { Avatar } from "@/ui/Avatar"
import { resolveAvatar } from "@/ui/avatarValue"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { initialOf } from "@/ui/person"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { FINE_PRINT } from "./finePrint"
import { MATCH_TEXTS } from "./matchTexts"
import { isVerified, occupationOf, personAccentOf } from "./people"
import { ScaleBar } from "./ScaleBar"
import { ScoreMark } from "./ScoreMark"

type PersonHeadProps = {
  person: Person
  position: number
  /**
   * PersonRow passes null for everybody except the top pick.
   */
  lead: number | null
  /**
   * Not the same as position 1: in a block where nobody fits well, the first person isn't one.
   */
  isTopPick: boolean
  isOpen: boolean
  onToggle: () => void
}

/** One line about somebody, which opens and closes the rest. */
export function PersonHead({ person, position, lead, isTopPick, isOpen, onToggle }: PersonHeadProps) {
  // An open row lets the occupation run over several lines, while a closed one cuts it to a single
  // line.
  const t = useOwnTexts(MATCH_TEXTS)
  // The bar is left out for a null score alone, so a score of 0 still gets one; the mark at the
  // end is drawn in either case. Two tags at most are shown, keyed by index, so that two equal
  // ones don't clash.
  const { name, tags, score } = person
  const accent = personAccentOf(person)
  return (
    <Pressable aria-expanded={isOpen} onPress={onToggle} style={styles.head} pressedStyle={styles.pressed}>
      <View style={styles.rank}>
        <Text
          variant="meta"
          tone="dim"
          bold={isTopPick}
          style={isTopPick && [styles.topPosition, { color: accent }]}
        >
          {twoDigits(position)}
        </Text>
        {isTopPick && (
          <Text bold style={[FINE_PRINT, styles.topTag, { backgroundColor: accent }]} numberOfLines={1}>
            {t.topPick}
          </Text>
        )}
      </View>
      <Portrait person={person} accent={accent} size={isTopPick ? 40 : 36} />
      <View style={styles.about}>
        <View style={styles.names}>
          <View style={styles.nameAndMark}>
            <Text variant="heading" style={styles.name}>
              {name}
            </Text>
            {isVerified(person) && (
              <Text bold style={[FINE_PRINT, { color: accent }]}>
                {t.verified}
              </Text>
            )}
          </View>
          <View style={styles.tags}>
            {tags.slice(0, 2).map((tag, index) => (
              <Text key={index} numberOfLines={1} tone="dim" style={[FINE_PRINT, styles.tag]}>
                {tag}
              </Text>
            ))}
          </View>
        </View>
        <Text numberOfLines={isOpen ? undefined : 1} variant="caption" tone="dim">
          {occupationOf(person)}
        </Text>
        {score !== null && <ScaleBar score={score} accent={accent} width={isTopPick ? 112 : 92} />}
      </View>
      <ScoreMark score={score} lead={lead} isTopPick={isTopPick} accent={accent} />
      <Text
        aria-hidden
        variant="reading"
        tone="brass"
        centered
        style={[styles.chevron, isOpen && styles.turned]}
      >
        ›
      </Text>
    </Pressable>
  )
}

function Portrait({ person, accent, size }: { person: Person; accent: string; size: number }) {
  const { name, initials, avatarUrl, school, grade } = person
  // An empty string of initials counts as none, and the glyph then comes from the name.
  const tile = { glyph: initials || initialOf(name), bg: accent }
  const chosen = resolveAvatar(avatarUrl, name, school, grade)
  const avatar = avatarUrl ? { ...chosen, standIn: tile } : { ...tile, isEmoji: false }
  return (
    <Avatar avatar={avatar} size={size} style={chosen.uri && [styles.picture, { borderColor: accent }]} />
  )
}

/**
 * The text column takes the width that the rank, portrait and score leave. Inside it names and
 * tags may shrink or wrap, so a long name goes on below instead of widening the row. The chevron
 * points down once it is turned by 90 degrees.
 */
const styles = StyleSheet.create({
  head: { flexDirection: "row", alignItems: "center", gap: 10, paddingHorizontal: 11, paddingVertical: 10 },
  pressed: { backgroundColor: MARITIME.picked },
  rank: { alignItems: "center", gap: 4, minWidth: 26 },
  topPosition: { fontSize: 15 },
  topTag: { paddingHorizontal: 3, borderRadius: 2, color: MARITIME.paperSoft },
  about: { flex: 1, gap: 4 },
  names: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", columnGap: 6, rowGap: 3 },
  nameAndMark: {
    flexShrink: 1,
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    columnGap: 6,
  },
  tags: { flexShrink: 1, flexDirection: "row", gap: 4 },
  name: { flexShrink: 1, minWidth: 0, fontWeight: "900" },
  tag: {
    flexShrink: 1,
    paddingHorizontal: 5,
    paddingVertical: 1,
    borderWidth: 1,
    borderColor: MARITIME.line,
    borderRadius: 3,
  },
  chevron: { width: 10 },
  turned: { transform: [{ rotate: "90deg" }] },
  picture: { borderWidth: 1 },
})
