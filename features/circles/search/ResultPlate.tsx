/*
 * Draws one search result as a pressable card: a coloured stripe for the school, a summary of the
 * person and, where there is one, a match score. The card reads as a single spoken label and opens
 * the profile with "search" as the origin.
 */
import { StyleSheet, View } from "react-native"
import type { SearchResult } from "@/core/queries/peopleSearch"
import { joinFacts } from "@/core/textLine"
import { inferSchool } from "@/ui/avatarValue"
import { openProfile } from "@/ui/navigation"
import { Pressable } from "@/ui/Pressable"
import { MARITIME, SCHOOL_TONE } from "@/ui/palette"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { ResultSummary } from "@/ui/peopleSearch/ResultRow"
import { localizedSchoolLabel } from "@/ui/person"
import { Text } from "@/ui/Text"
import { useLocale, useText } from "@/ui/texts/locale"

export function ResultPlate({ person }: { person: SearchResult }) {
  const t = useText()
  const [language] = useLocale()
  // The default covers a missing score only. Scores of zero or less are hidden as well, by the
  // check below, which leaves just the arrow.
  const { id, name, school, grade, company, role, matchScore = 0 } = person
  const work = company || role
  // By name alone, namesakes would sound alike.
  const who = joinFacts(name, localizedSchoolLabel(school, language), grade, work)
  // The school inferred from school, grade and company is looked up first, and the entered school
  // only if nothing is inferred. A school without a tone of its own gets the brass stripe.
  const stripe = SCHOOL_TONE.get(inferSchool(school, grade, company) ?? school) ?? MARITIME.brassDeep
  return (
    <Pressable
      aria-label={t("search.viewProfileA11y", { name: who })}
      onPress={() => openProfile(id, { from: "search" })}
    >
      <PaperPanel contentStyle={styles.plate}>
        <View style={[styles.stripe, { backgroundColor: stripe }]} />
        <ResultSummary person={person} work={work} isSchoolAsEntered />
        <View style={styles.match}>
          {matchScore > 0 && (
            <>
              <Text variant="heading" tone="brass">
                {matchScore}
              </Text>
              <Text variant="kicker" tone="dim">
                {t("search.matchLabel")}
              </Text>
            </>
          )}
          <Text variant="body" tone="brass">
            →
          </Text>
        </View>
      </PaperPanel>
    </Pressable>
  )
}

/**
 * The stripe is positioned absolutely, so it takes no place in the row and adds no gap.
 */
const styles = StyleSheet.create({
  plate: { flexDirection: "row", alignItems: "center", gap: 12, padding: 16 },
  stripe: { position: "absolute", top: 0, bottom: 0, left: 0, width: 3 },
  match: { alignItems: "center" },
})
