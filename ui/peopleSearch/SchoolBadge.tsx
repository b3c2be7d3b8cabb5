import { StyleSheet, View } from "react-native"
import { inferSchool } from "../avatarValue"
import { withAlpha } from "../palette"
import { localizedSchoolLabel, personTone } from "../person"
import { Text } from "../Text"
import { useLocale } from "../texts/locale"

type SchoolBadgeProps = {
  person: { school: string; grade: string; company: string }
  /** Without a tint behind the name. */
  isPlain?: boolean
}

/** Which of the two schools somebody belongs to, where the record tells. */
export function SchoolBadge({ person, isPlain = false }: SchoolBadgeProps) {
  const [language] = useLocale()
  const school = inferSchool(person.school, person.grade, person.company)
  if (!school) return null
  const tone = personTone(school, school)
  return (
    <View
      style={[styles.badge, { borderColor: tone }, !isPlain && { backgroundColor: withAlpha(tone, 0.07) }]}
    >
      <Text variant="meta" bold style={{ color: tone }}>
        {localizedSchoolLabel(school, language)}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  badge: { flexShrink: 0, paddingHorizontal: 6, borderWidth: 1, borderRadius: 4 },
})
