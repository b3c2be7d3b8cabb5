/*
 * Draws the search field, the school chips and the head of the list. It keeps no state: the
 * current narrowing comes in as a prop, and each change goes out through onChange as a complete
 * new narrowing, for the parent to apply and pass back.
 */
import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { Button } from "@/ui/Button"
import { Chip } from "@/ui/Chip"
import { ChipRow } from "@/ui/ChipRow"
import { Field } from "@/ui/Field"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { Titles } from "@/ui/Titles"
import type { Course } from "../record/course"
import { isOfSchool, type Narrowing } from "./directoryRules"

/**
 * "zur" takes in every course that isDodCourse denies, so the last two chips add up to the first:
 * of 10 courses with 4 from DOD, the chips read 10, 6 and 4. `as const` keeps the schools as
 * literal types, which isOfSchool and Narrowing require.
 */
const FILTERS = [
  { school: "all", label: "全部", tone: MARITIME.ink },
  { school: "zur", label: "zu", tone: MARITIME.purple },
  { school: "pku", label: "北大", tone: MARITIME.red },
] as const

type DirectoryFiltersProps = {
  /**
   * The chips count within this list by school alone, ignoring the search, so their figures stay
   * put while the member types.
   */
  courses: readonly Course[]
  /**
   * The number of courses left after narrowing, counted by the parent and shown beside the list's
   * title.
   */
  shownCount: number
  narrowing: Narrowing
  onChange: (narrowing: Narrowing) => void
  refreshButton: ReactNode
}

export function DirectoryFilters({
  courses,
  shownCount,
  narrowing,
  onChange,
  refreshButton,
}: DirectoryFiltersProps) {
  // Spreading the old narrowing keeps the chosen school while the search changes; the chips do the
  // reverse and keep the search.
  const setSearch = (search: string) => onChange({ ...narrowing, search })
  return (
    <>
      <View style={styles.line}>
        <Text aria-hidden variant="heading" tone="brass">
          找
        </Text>
        <View style={styles.wide}>
          <Field
            aria-label="搜索课程"
            placeholder="课程名、方向、观点或项目"
            returnKeyType="search"
            value={narrowing.search}
            onChangeText={setSearch}
          >
            {!!narrowing.search && (
              <Button look="quiet" label="×" description="清空搜索" onPress={() => setSearch("")} />
            )}
          </Field>
        </View>
      </View>
      <ChipRow>
        {FILTERS.map(({ school, label, tone }) => (
          <Chip
            key={school}
            label={`${label} ${courses.filter((course) => isOfSchool(course, school)).length}`}
            tone={tone}
            selected={school === narrowing.school}
            onPress={() => onChange({ ...narrowing, school })}
          />
        ))}
      </ChipRow>
      <View style={[styles.line, styles.listHead]}>
        <Titles
          kicker="BROWSE · 课程目录"
          title={narrowing.search || narrowing.school !== "all" ? "筛选结果" : "换一门课"}
          style={styles.wide}
        />
        <Text variant="meta" tone="dim">{`${shownCount} 门`}</Text>
        {refreshButton}
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: "row", alignItems: "center", gap: 10 },
  listHead: { marginTop: 14 },
  wide: { flex: 1 },
})
