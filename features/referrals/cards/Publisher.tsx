/*
 * Shows who published a post: an initial in a circle, the name, and a line of role and grade, with
 * room for the caller's children at the end. The circle is hidden from screen readers, since the
 * name beside it already says more.
 */
import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { joinFacts } from "@/core/textLine"
import { MARITIME } from "@/ui/palette"
import { givenInitialOf } from "@/ui/person"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import type { Referral } from "../record/referral"

const TEXTS = { alumnus: ["校友", "Alum"] } as const

type PublisherProps = {
  referral: Referral
  /**
   * Puts the grade before the role in the second line. If neither yields any text, the line falls
   * back to the word for an alumnus.
   */
  gradeFirst?: boolean
  showsNumber?: boolean
  /** At the end of the line. */
  children?: ReactNode
}

export function Publisher({ referral, gradeFirst, showsNumber, children }: PublisherProps) {
  const t = useOwnTexts(TEXTS)
  // A missing member number becomes an empty string, so one comparison covers both cases and no
  // bare "#" is drawn.
  const { name, role, grade, memberNo = "" } = referral
  return (
    <View style={styles.line}>
      <View aria-hidden style={styles.circle}>
        <Text variant="heading" tone="gold" allowFontScaling={false}>
          {givenInitialOf(name)}
        </Text>
      </View>
      <View style={styles.words}>
        <Text variant="body" bold numberOfLines={1}>
          {name}
          {showsNumber && memberNo !== "" && <Text variant="meta" tone="brass">{` #${memberNo}`}</Text>}
        </Text>
        <Text variant="caption" tone="dim" numberOfLines={1}>
          {(gradeFirst ? joinFacts(grade, role) : joinFacts(role, grade)) || t.alumnus}
        </Text>
      </View>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: "row", alignItems: "center", gap: 10 },
  circle: {
    width: 38,
    height: 38,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1,
    borderRadius: 19,
    borderColor: MARITIME.brass,
    backgroundColor: MARITIME.ink,
  },
  words: { flex: 1 },
})
