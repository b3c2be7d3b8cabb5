/*
 * Shows the filter chips over the member's relationships, each with its count where its text has
 * room for one, and beside the heading how many can still be moved forward. It holds no filter of
 * its own: the current one comes in as a prop, and a press goes out through `onFilter`.
 */
import { StyleSheet, View } from "react-native"
import { Chip } from "@/ui/Chip"
import { GalaCopy } from "../../../look/GalaCopy"
import { CARD, LINE, ZUR_BLUE } from "../../../look/palette"
import { MENTOR_LABEL } from "../geometry/orbits"
import { useStarText } from "../starText"
import { trackRelationship } from "../trackRelationship"
import {
  type DirectRelationship,
  RELATIONSHIP_FILTERS,
  type RelationshipFilter,
} from "../useRelationshipChoice"
import { PanelEyebrow } from "./PanelEyebrow"

/**
 * Pairs of filter and text key, in the order of the chips. The text of "all" has no slot for `n`,
 * so that chip shows no number.
 */
const CHIPS = [
  ["all", "gala.star.filterAll"],
  ["next", "gala.star.filterNext"],
  ["mentor", "gala.star.filterMentor"],
  ["outcome", "gala.star.filterOutcome"],
] as const

type RelationshipIndexProps = {
  direct: readonly DirectRelationship[]
  filter: RelationshipFilter
  onFilter: (filter: RelationshipFilter) => void
}

export function RelationshipIndex({ direct, filter, onFilter }: RelationshipIndexProps) {
  const t = useStarText()
  // Counts among all direct relationships, not those left by the current filter, so the numbers
  // stay the same when another chip is chosen.
  const countOf = (name: RelationshipFilter) => direct.filter(RELATIONSHIP_FILTERS[name]).length
  function choose(name: RelationshipFilter): void {
    trackRelationship(`filter_${name}`)
    onFilter(name)
  }
  return (
    <View style={styles.index}>
      <PanelEyebrow title={t("gala.star.relationshipIndex")}>
        <GalaCopy variant="caption" tone="dim">
          {t("gala.star.openCount", { n: countOf("next") })}
        </GalaCopy>
      </PanelEyebrow>
      <View style={styles.chips}>
        {CHIPS.map(([name, key]) => (
          <Chip
            key={name}
            label={t(key, { n: countOf(name), mentorLabel: MENTOR_LABEL })}
            selected={name === filter}
            tone={ZUR_BLUE}
            onPress={() => choose(name)}
            style={styles.chip}
          />
        ))}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  index: { gap: 8 },
  chips: { flexDirection: "row", flexWrap: "wrap", gap: 6 },
  chip: { flexGrow: 1, paddingHorizontal: 9, borderColor: LINE, backgroundColor: CARD },
})
