/*
 * Shows a scrolling strip of chips for school and class year, with a link beside it that clears
 * both. It keeps no state: the chosen chips follow from the filters passed in, and each press
 * hands a new set of filters to onChange. One school and one year can be chosen together.
 */
import { StyleSheet, View } from "react-native"
import type { SchoolKey } from "../avatarValue"
import { Button } from "../Button"
import { Chip } from "../Chip"
import { ChipRow } from "../ChipRow"
import { localizedSchoolLabel, personTone } from "../person"
import { useLocale, useOwnTexts } from "../texts/locale"
import type { SearchFilters } from "./searchRules"

/**
 * Chinese first, then English, the order of the pairs in TEXTS below.
 */
export const CLASS_OF = [(year: string) => `${year} 级`, (year: string) => `Class of ${year}`] as const

const TEXTS = {
  classOf: CLASS_OF,
  bySchool: [(school: string) => `按${school}筛选`, (school: string) => `Filter by ${school}`],
  byYear: [(year: string) => `按 ${year} 级筛选`, (year: string) => `Filter by class of ${year}`],
  clear: ["清除筛选 ×", "Clear filters ×"],
  clearLabel: ["清除筛选", "Clear filters"],
} as const

const SCHOOLS: readonly SchoolKey[] = ["zu", "北大"]

type FilterChipsProps = {
  filters: SearchFilters
  /** Of the classes that there are, the latest first. */
  years: readonly string[]
  /**
   * Counted from the start of years, so the latest classes are the ones kept.
   */
  maxYears?: number
  /** Between the strip's ends and its chips. */
  spacing?: number
  /**
   * Receives the complete new filters, not a change to be merged; clearing passes an empty object.
   */
  onChange: (filters: SearchFilters) => void
}

export function FilterChips({ filters, years, maxYears = 5, spacing = 16, onChange }: FilterChipsProps) {
  const [language] = useLocale()
  const t = useOwnTexts(TEXTS)
  const { school, year } = filters
  // A press on the selected chip removes that filter and keeps the other: with zu and 2019 set,
  // pressing zu leaves 2019 alone. A chosen year beyond maxYears has no chip here, but the clear
  // link still appears and can remove it.
  return (
    <View style={styles.line}>
      <View style={styles.strip}>
        <ChipRow scrolls inset={0} style={[styles.chips, { paddingHorizontal: spacing }]}>
          {SCHOOLS.map((key) => {
            // Falls back to the key, so a chip has a name even where no label is found.
            const name = localizedSchoolLabel(key, language) ?? key
            return (
              <Chip
                key={key}
                label={name}
                description={t.bySchool(name)}
                selected={school === key}
                tone={personTone(key, key)}
                onPress={() => onChange({ year, school: school === key ? undefined : key })}
              />
            )
          })}
          {years.slice(0, maxYears).map((one) => (
            <Chip
              key={one}
              label={t.classOf(one)}
              description={t.byYear(one)}
              selected={year === one}
              onPress={() => onChange({ school, year: year === one ? undefined : one })}
            />
          ))}
        </ChipRow>
      </View>
      {/* Beside the chips, not after the last of them, where it would have to be scrolled to. */}
      {!!(school || year) && (
        <Button
          look="link"
          size="small"
          label={t.clear}
          description={t.clearLabel}
          onPress={() => onChange({})}
          style={styles.clear}
        />
      )}
    </View>
  )
}

/**
 * The strip takes the width that the link leaves, and minWidth 0 lets it be narrower than its
 * chips, which then scroll.
 */
const styles = StyleSheet.create({
  line: { flexDirection: "row", alignItems: "flex-end" },
  strip: { flex: 1, minWidth: 0 },
  chips: { paddingTop: 8 },
  clear: { marginHorizontal: 14 },
})
