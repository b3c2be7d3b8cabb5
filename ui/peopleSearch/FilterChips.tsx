import { Pressable, StyleSheet, View } from "react-native"
import type { SchoolKey } from "../avatarValue"
import { MARITIME } from "../palette"
import { localizedSchoolLabel, personTone } from "../person"
import { Text } from "../Text"
import { useLocale, useOwnTexts } from "../texts/locale"
import { ChipStrip } from "./ChipStrip"
import { SearchChip } from "./SearchChip"
import type { SearchFilters } from "./searchRules"

const SCHOOLS: readonly SchoolKey[] = ["zu", "北大"]
const MAX_YEARS = 5

type FilterChipsProps = {
  filters: SearchFilters
  /** Of the classes that there are, the latest first. */
  years: readonly string[]
  onChange: (filters: SearchFilters) => void
}

export function FilterChips({ filters, years, onChange }: FilterChipsProps) {
  const [language] = useLocale()
  const t = useOwnTexts({
    clear: ["清除筛选 ×", "Clear filters ×"],
    clearLabel: ["清除筛选", "Clear filters"],
  })
  const isEnglish = language === "en"
  const { school, year } = filters
  return (
    <View style={styles.line}>
      <ChipStrip>
        {SCHOOLS.map((key) => {
          const name = localizedSchoolLabel(key, language) ?? key
          return (
            <SearchChip
              key={key}
              text={name}
              label={isEnglish ? `Filter by ${name}` : `按${name}筛选`}
              isSelected={school === key}
              tone={personTone(key, key)}
              onPress={() => onChange({ year, school: school === key ? undefined : key })}
            />
          )
        })}
        {years.slice(0, MAX_YEARS).map((one) => (
          <SearchChip
            key={one}
            text={isEnglish ? `Class of ${one}` : `${one} 级`}
            label={isEnglish ? `Filter by class of ${one}` : `按 ${one} 级筛选`}
            isSelected={year === one}
            onPress={() => onChange({ school, year: year === one ? undefined : one })}
          />
        ))}
      </ChipStrip>
      {(school || year) && (
        <Pressable
          role="button"
          aria-label={t.clearLabel}
          hitSlop={6}
          onPress={() => onChange({})}
          style={({ pressed }) => [styles.clear, pressed && styles.pressed]}
        >
          <Text style={styles.clearText}>{t.clear}</Text>
        </Pressable>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: "row" },
  // Beside the chips, not after the last of them, where it would have to be scrolled to.
  clear: { flexShrink: 0, marginTop: 10, minHeight: 34, justifyContent: "center", paddingHorizontal: 14 },
  pressed: { opacity: 0.6 },
  clearText: { color: MARITIME.brassDeep, fontSize: 13, lineHeight: 18, fontWeight: "700" },
})
