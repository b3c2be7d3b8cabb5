import { StyleSheet, View } from "react-native"
import { inferSchool } from "../avatarValue"
import { MARITIME, SCHOOL_TONE, withAlpha } from "../palette"
import { localizedSchoolLabel } from "../person"
import { Text } from "../Text"
import { useLocale } from "../texts/locale"

type SchoolBadgeProps = {
  person: { school: string; grade: string; company: string }
  /** Without a tint behind the name. */
  isPlain?: boolean
  /** Shows the school in the member's own words, also one that is neither of the two. */
  isAsEntered?: boolean
}

/** Which of the two schools somebody belongs to, where the record tells. */
export function SchoolBadge({ person, isPlain = false, isAsEntered = false }: SchoolBadgeProps) {
  const [language] = useLocale()
  const school = inferSchool(person.school, person.grade, person.company)
  const label = localizedSchoolLabel(isAsEntered ? person.school : school, language)
  if (!label) return null
  const tone = SCHOOL_TONE.get(school ?? "") ?? MARITIME.nearBlack
  return (
    <View
      style={[styles.badge, { borderColor: tone }, !isPlain && { backgroundColor: withAlpha(tone, 0.07) }]}
    >
      <Text variant="meta" bold numberOfLines={1} style={{ color: tone }}>
        {label}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  badge: { flexShrink: 0, maxWidth: "60%", paddingHorizontal: 6, borderWidth: 1, borderRadius: 4 },
})
