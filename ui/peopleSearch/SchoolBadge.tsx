import { StyleSheet } from "react-native"
import { inferSchool } from "../avatarValue"
import { MARITIME, SCHOOL_TONE } from "../palette"
import { localizedSchoolLabel } from "../person"
import { outlinedTag, Tag, tintedTag } from "../Tag"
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
    <Tag
      square
      bold
      variant="meta"
      numberOfLines={1}
      label={label}
      tone={isPlain ? outlinedTag(tone) : tintedTag(tone)}
      style={styles.badge}
    />
  )
}

const styles = StyleSheet.create({
  badge: { maxWidth: "60%" },
})
