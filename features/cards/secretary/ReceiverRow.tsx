/*
 * Shows one member as an option of a radio group: initials in a square, name, a line on their
 * occupation, and at the end a tag or the mark of selection. It keeps no state; the parent says
 * whether it is selected and handles the press. The school's colour runs through the whole row, on
 * the left edge, the square and the mark.
 */
import { StyleSheet, View } from "react-native"
import type { MemberCard } from "@/core/queries/members"
import { joinFacts } from "@/core/textLine"
import { Pressable } from "@/ui/Pressable"
import { MARITIME, SCHOOL_TONE } from "@/ui/palette"
import { initialOf } from "@/ui/person"
import { Tag } from "@/ui/Tag"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { FIELD_BG, HAIR, PICKED_FILL } from "../kit/maritime"
import { roleAndCompany } from "../kit/occupation"
import { SECRETARY_TEXTS } from "./secretaryTexts"

type ReceiverRowProps = { member: MemberCard; isSelected: boolean; onPress: () => void }

export function ReceiverRow({ member, isSelected, onPress }: ReceiverRowProps) {
  const t = useOwnTexts(SECRETARY_TEXTS).who
  // A school without a tone of its own gets the deep brass, so the row always has an accent.
  const accent = SCHOOL_TONE.get(member.school) ?? MARITIME.brassDeep
  // Falls back to the school when role and company give nothing. If that is empty too, the line is
  // left out.
  const subtitle = roleAndCompany(member) || member.school
  // Only the first tag is shown, and none for an empty list. The tags have to be a list, as taking
  // apart undefined would throw.
  const [tag] = member.tags
  // The spoken label names the school and the grade too, which the visible row may leave out. When
  // selected, the square swaps its colours, with the accent as fill and light letters, and the
  // mark takes the tag's place.
  return (
    <Pressable
      role="radio"
      aria-checked={isSelected}
      aria-label={joinFacts(t.meet(member.name), member.school, member.grade, roleAndCompany(member))}
      onPress={onPress}
      style={[styles.row, { borderLeftColor: accent }, isSelected && styles.selected]}
    >
      <View style={[styles.square, { borderColor: accent }, isSelected && { backgroundColor: accent }]}>
        <Text variant="small" bold style={{ color: isSelected ? MARITIME.onDark : accent }}>
          {member.initials || initialOf(member.name)}
        </Text>
      </View>
      <View style={styles.words}>
        <Text variant="body" bold>
          {member.name}
        </Text>
        {!!subtitle && (
          <Text variant="caption" tone={isSelected ? "soft" : "dim"} numberOfLines={1}>
            {subtitle}
          </Text>
        )}
      </View>
      {isSelected ? (
        <Text variant="caption" bold style={{ color: accent }}>
          {t.selected}
        </Text>
      ) : (
        !!tag && <Tag label={tag} tone="dim" />
      )}
    </Pressable>
  )
}

/**
 * borderLeftColor, set in the component, wins over the borderColor given here for all sides, so
 * the 3-wide left edge keeps the accent. The square has least sizes, not fixed ones, so it can
 * grow with larger letters.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: 10,
    paddingHorizontal: 10,
    paddingVertical: 6,
    borderWidth: 1,
    borderLeftWidth: 3,
    borderRadius: 4,
    borderColor: HAIR,
    backgroundColor: FIELD_BG,
  },
  selected: { backgroundColor: PICKED_FILL },
  square: {
    alignItems: "center",
    justifyContent: "center",
    minWidth: 32,
    minHeight: 32,
    borderWidth: 1,
    borderRadius: 3,
  },
  words: { flex: 1 },
})
