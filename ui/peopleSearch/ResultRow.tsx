/*
 * Draws somebody who was found, as a full row or as a smaller one for a thin profile. Both rows
 * share the avatar lookup, the frame styles, the pins and the school badge. The full row leaves
 * its avatar, name and tags to `ResultSummary`, which returns a fragment without a frame, so other
 * callers can put those parts into a pressable of their own. The match score stays outside the
 * summary, in the full row.
 */
import { StyleSheet, View } from "react-native"
import type { SearchResult } from "@/core/queries/peopleSearch"
import { joinFacts } from "@/core/textLine"
import { Avatar } from "../Avatar"
import { resolveAvatar } from "../avatarValue"
import { Pressable } from "../Pressable"
import { MARITIME } from "../palette"
import { Text } from "../Text"
import { useOwnTexts } from "../texts/locale"
import { ResultPins } from "./ResultPins"
import { SchoolBadge } from "./SchoolBadge"

const AVATAR_SIZE = 46
const COMPACT_AVATAR_SIZE = 36
const MAX_TAGS = 4
const MAX_COMPACT_TAGS = 3

type ResultRowProps = { person: SearchResult; onPress: () => void }

/**
 * The school, class and company go in beside the picture's address and the name, in this order.
 * The company is the person's own, whatever `work` a summary is given to show.
 */
const avatarOf = ({ avatarUrl, name, school, grade, company }: SearchResult) =>
  resolveAvatar(avatarUrl, name, school, grade, company)

export function ResultRow({ person, onPress }: ResultRowProps) {
  // Without a score the default is 0, and the test `matchScore > 0` then yields false, which draws
  // nothing. A bare `matchScore &&` would yield the number 0, which React Native refuses to render
  // outside a `Text`.
  const { company, matchScore = 0 } = person
  return (
    <Pressable onPress={onPress} style={styles.row} pressedStyle={styles.pressed}>
      <ResultSummary person={person} work={company} />
      {matchScore > 0 && (
        <View style={styles.match}>
          <Text variant="heading" tone="brass">
            {matchScore}
          </Text>
          <Text variant="kicker" tone="dim">
            MATCH
          </Text>
        </View>
      )}
    </Pressable>
  )
}

type ResultSummaryProps = { person: SearchResult; work: string; isSchoolAsEntered?: boolean }

/** Avatar, name, pins and tags, for a row to put its frame round. `work` follows the class. */
export function ResultSummary({ person, work, isSchoolAsEntered }: ResultSummaryProps) {
  const { name, grade, tags } = person
  // Class and work share one line; when joining them gives an empty string, the line is left out
  // and takes no gap.
  const detail = joinFacts(grade, work)
  return (
    <>
      <Avatar avatar={avatarOf(person)} size={AVATAR_SIZE} />
      <View style={styles.middle}>
        <View style={styles.title}>
          <Text variant="heading" numberOfLines={1} style={styles.name}>
            {name}
          </Text>
          <SchoolBadge person={person} isAsEntered={isSchoolAsEntered} />
        </View>
        <ResultPins person={person} size="compact" />
        {detail !== "" && (
          <Text variant="small" tone="dim" numberOfLines={1}>
            {detail}
          </Text>
        )}
        {tags.length > 0 && (
          <View style={styles.tags}>
            {tags.slice(0, MAX_TAGS).map((tag, index) => (
              <Text key={index} variant="caption" tone="soft" numberOfLines={1} style={styles.tag}>
                {tag}
              </Text>
            ))}
          </View>
        )}
      </View>
    </>
  )
}

/** Somebody whose profile is still thin. */
export function ResultRowCompact({ person, onPress }: ResultRowProps) {
  const t = useOwnTexts({ incomplete: ["档案待完善", "Profile incomplete"] })
  const { name, tags, probeTags = [] } = person
  // Probe tags go before the cut, so they don't use up places: of a, b, c, d with b as a probe
  // tag, a, c and d remain, where cutting first would leave a and c. When no own tag is left, the
  // joined text is empty and `||` puts the incomplete note in its place.
  const ownTags = tags.filter((tag) => !probeTags.includes(tag)).slice(0, MAX_COMPACT_TAGS)
  return (
    <Pressable onPress={onPress} style={[styles.row, styles.compact]} pressedStyle={styles.pressed}>
      <Avatar avatar={avatarOf(person)} size={COMPACT_AVATAR_SIZE} />
      <View style={styles.middle}>
        <View style={styles.title}>
          <Text variant="heading" tone="dim" numberOfLines={1} style={styles.name}>
            {name}
          </Text>
          <SchoolBadge isPlain person={person} />
        </View>
        <ResultPins person={person} size="mini" />
        <Text variant="small" tone="dim" numberOfLines={1}>
          {ownTags.join(" · ") || t.incomplete}
        </Text>
      </View>
    </Pressable>
  )
}

/**
 * `minWidth: 0` and `flexShrink` let a long name be cut off inside the row instead of pushing the
 * score out, which itself doesn't shrink. `compact` has to follow `row` in the style array, as it
 * overrides its vertical padding.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderBottomColor: MARITIME.frame,
  },
  compact: { paddingVertical: 9 },
  pressed: { backgroundColor: MARITIME.paperDeep },
  middle: { flex: 1, minWidth: 0, gap: 3 },
  title: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", columnGap: 8 },
  name: { flexShrink: 1 },
  tags: { flexDirection: "row", flexWrap: "wrap", gap: 5, marginTop: 3 },
  tag: {
    maxWidth: "100%",
    paddingHorizontal: 7,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: MARITIME.line,
  },
  match: { flexShrink: 0, alignItems: "center" },
})
