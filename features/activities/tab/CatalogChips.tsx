/*
 * Lets the reader narrow the catalog by time and by school. The chosen view belongs to the parent:
 * each press hands it a whole new view through `onChange`, in which the other choice is kept. The
 * school chips are worked out from the activities on every render.
 */
import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { Chip } from "@/ui/Chip"
import { ChipRow } from "@/ui/ChipRow"
import { Choices } from "@/ui/Choices"
import { MARITIME } from "@/ui/palette"
import { useOwnTexts } from "@/ui/texts/locale"
import type { ActivityScope, CatalogActivity } from "../catalog/activity"
import { schoolTone } from "../catalog/look"

const TEXTS = { scope: ["活动时间", "When"], now: ["近期", "Upcoming"], past: ["往期回顾", "Past"] } as const

const SCOPES = ["now", "past"] as const

/**
 * No school means all of them.
 */
export type CatalogView = { scope: ActivityScope; school?: string }

/** The chosen school keeps its chip in a list that lacks it, or nothing would tell why that list is empty. */
function schoolsToChoose(activities: readonly CatalogActivity[], chosen: string | undefined): string[] {
  // The Set drops repeats and keeps the order of first appearance, and the last step drops blanks.
  // Schools A, B, A and none, with C chosen, give A, B, C.
  const schools = [...new Set([...activities.map(({ school }) => school), chosen])].flatMap(
    (one) => one || [],
  )
  // A single school is no choice, so it gets no chip unless it is the chosen one, which must stay
  // there to be pressed off again.
  return chosen || schools.length > 1 ? schools : []
}

type Props = {
  /**
   * Wants the list from before the school filter: in a filtered one only the chosen school would
   * be left to choose.
   */
  activities: readonly CatalogActivity[]
  view: CatalogView
  onChange: (view: CatalogView) => void
  refreshButton: ReactNode
}

export function CatalogChips({ activities, view, onChange, refreshButton }: Props) {
  const t = useOwnTexts(TEXTS)
  const schools = schoolsToChoose(activities, view.school)
  return (
    <View style={styles.lines}>
      <View style={styles.scopes}>
        <Choices
          label={t.scope}
          options={SCOPES.map((value) => ({ value, label: t[value], tone: MARITIME.nearBlack }))}
          value={view.scope}
          onChange={(scope) => onChange({ ...view, scope })}
        />
        {refreshButton}
      </View>
      {schools.length > 0 && (
        <ChipRow>
          {schools.map((school) => (
            <Chip
              key={school}
              label={school}
              tone={schoolTone(school)}
              selected={school === view.school}
              onPress={() => onChange({ ...view, school: school === view.school ? undefined : school })}
            />
          ))}
        </ChipRow>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  lines: { gap: 8 },
  scopes: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", justifyContent: "space-between" },
})
