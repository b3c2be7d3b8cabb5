/*
 * Draws one titled row of chips, each with its count, and passes the whole facet of a pressed chip
 * to onPick.
 */
import { StyleSheet, View } from "react-native"
import type { CohortFacet } from "@/core/queries/cohorts"
import { Chip } from "@/ui/Chip"
import { ChipRow } from "@/ui/ChipRow"
import { MaritimeSectionLabel } from "@/ui/panels/MaritimeSectionLabel"

type FacetGroupProps = {
  title: string
  facets: readonly CohortFacet[]
  /**
   * Added to the shown key only, so onPick still gets the key without it. Empty for none.
   */
  suffix: string
  onPick: (facet: CohortFacet) => void
}

export function FacetGroup({ title, facets, suffix, onPick }: FacetGroupProps) {
  // Without facets the title goes too, so no heading stands over an empty row.
  if (facets.length === 0) return null
  return (
    <View style={styles.group}>
      <MaritimeSectionLabel title={title} />
      <ChipRow>
        {facets.map((facet) => (
          <Chip
            key={facet.key}
            label={`${facet.key}${suffix}`}
            count={facet.count}
            style={styles.chip}
            onPress={() => onPick(facet)}
          />
        ))}
      </ChipRow>
    </View>
  )
}

const styles = StyleSheet.create({
  group: { gap: 10, paddingTop: 6 },
  // Four years to a line on a phone.
  chip: { minWidth: 82, paddingHorizontal: 8 },
})
