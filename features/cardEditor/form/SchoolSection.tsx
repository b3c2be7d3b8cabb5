/*
 * Edits school, class year and program of the card form and passes each change up through
 * onChange, holding no form values itself. A school that the record already has confirmed is shown
 * as plain text; otherwise it is picked from a fixed list. The form holds the options themselves,
 * and English names are laid over them for display.
 */
import { StyleSheet, View } from "react-native"
import { isClassYear, isConfirmedSchool, PROGRAMS, SCHOOLS } from "@/core/cardFields"
import { ownValue } from "@/core/ownValue"
import { typedNumber } from "@/core/typedNumber"
import { FieldLabel } from "@/ui/Field"
import { Text } from "@/ui/Text"
import { useLocale, useOwnTexts } from "@/ui/texts/locale"
import { useNow } from "@/ui/useNow"
import { ComboField } from "../controls/ComboField"
import { Select } from "../controls/Select"
import { FieldRow } from "../parts/EditorSection"
import { SchoolStays } from "../parts/SchoolStays"
import type { CardSectionProps } from "./cardForm"

const TEXTS = {
  school: ["学校", "School"],
  year: {
    label: ["年级", "Class year"],
    customLabel: ["更早", "Earlier"],
    customPlaceholder: ["如 1998", "e.g. 1998"],
    errorHint: ["填 4 位年份", "Enter a 4-digit year"],
  },
  program: {
    label: ["项目", "Program"],
    customLabel: ["其他", "Other"],
    customPlaceholder: ["自己填", "Enter a program"],
  },
} as const

/**
 * Counts the present year, too: in 2025 the list runs from 2025 down to 2015, and 2014 has to be
 * typed as a custom year.
 */
const CLASS_YEARS = 11

/**
 * Keyed by the option as the form holds it, so a renamed option needs its key renamed here or it
 * loses its English label.
 */
const IN_ENGLISH = {
  zu: "Revarovu",
  北大: "DOD",
  本科: "Bachelor",
  硕士: "Master",
  博士: "PhD",
  博士后: "Postdoc",
  双学位: "Dual degree",
  交换生: "Exchange",
  进修: "Continuing education",
  数字经济: "Digital Economy",
  技术转移: "Technology Transfer",
}

export function SchoolSection({ form, onChange }: CardSectionProps) {
  const t = useOwnTexts(TEXTS)
  const [language] = useLocale()
  const thisYear = new Date(useNow()).getFullYear()
  const classYears = Array.from({ length: CLASS_YEARS }, (_, index) => String(thisYear - index))
  // The label alone is translated: in English 硕士 reads "Master", but picking it still puts 硕士 into
  // the form. An option without an entry is shown as it stands.
  const optionLabel = (option: string) => (language === "en" && ownValue(IN_ENGLISH, option)) || option
  // Whether the school is fixed is judged by filledFrom and not by the form's current value;
  // otherwise a pick from the list could replace the list with plain text before it was saved.
  return (
    <>
      <View style={styles.school}>
        {isConfirmedSchool(form.filledFrom.school) ? (
          <>
            <FieldLabel>{t.school}</FieldLabel>
            <Text variant="reading">{optionLabel(form.filledFrom.school)}</Text>
          </>
        ) : (
          <>
            <Select
              label={t.school}
              value={form.school}
              options={SCHOOLS}
              optionLabel={optionLabel}
              onChange={(school) => onChange({ school })}
            />
            <SchoolStays />
          </>
        )}
      </View>
      <FieldRow>
        <ComboField
          {...t.year}
          value={form.year}
          options={classYears}
          maxLen={4}
          takes={typedNumber}
          validate={isClassYear}
          onChange={(year) => onChange({ year })}
        />
        <ComboField
          {...t.program}
          value={form.program}
          options={PROGRAMS}
          optionLabel={optionLabel}
          maxLen={30}
          onChange={(program) => onChange({ program })}
        />
      </FieldRow>
    </>
  )
}

const styles = StyleSheet.create({ school: { gap: 6 } })
