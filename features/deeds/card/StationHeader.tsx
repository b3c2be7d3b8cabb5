/*
 * Renders a card's top line, with the station label at one end and the deed's chips at the other.
 * School, category and either the verified or the community chip are always present; the record
 * and the filter match add up to two more.
 */
import { StyleSheet, View } from "react-native"
import type { Deed, DeedSchool } from "@/core/deeds/deed"
import { CATEGORY_ACCENT, CATEGORY_LABEL } from "@/core/deeds/vocabulary"
import { BRAND_PURPLE, BRAND_RED } from "@/shell/links/brand"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { CardChip, CHIP_ROW } from "./CardChip"

/**
 * Each entry is spread straight into CardChip, so its keys must stay the names of that component's
 * props.
 */
const SCHOOL_CHIPS: Record<DeedSchool, { label: string; color: string }> = {
  ZUR: { label: "zu", color: BRAND_PURPLE },
  DOD: { label: "北大", color: BRAND_RED },
  BOTH: { label: "清北通用", color: MARITIME.brassDeep },
}

const VERIFIED_GREEN = "#2f5a3a"

type StationHeaderProps = { deed: Deed; label: string; isDone: boolean; explorationMatch: boolean }

export function StationHeader({ deed, label, isDone, explorationMatch }: StationHeaderProps) {
  // Colours both the station label and the category chip, which ties the two together.
  const accent = CATEGORY_ACCENT[deed.category]
  return (
    <View style={[CHIP_ROW, styles.line]}>
      <Text variant="meta" bold style={{ color: accent }}>
        {label}
      </Text>
      <View style={CHIP_ROW}>
        <CardChip {...SCHOOL_CHIPS[deed.school]} />
        <CardChip label={CATEGORY_LABEL[deed.category]} color={accent} />
        {deed.verified ? (
          <CardChip testID={`deed-verified-tag-${deed.id}`} label="已核实" color={VERIFIED_GREEN} />
        ) : (
          <CardChip testID={`deed-community-tag-${deed.id}`} label="共创" color={MARITIME.red} />
        )}
        {isDone && (
          <CardChip testID={`deed-complete-tag-${deed.id}`} label="✓ 已记录" color={MARITIME.success} />
        )}
        {explorationMatch && (
          <CardChip
            testID={`deed-filter-match-${deed.id}`}
            label="◆ 符合当前探索筛选"
            color={MARITIME.brassDeep}
          />
        )}
      </View>
    </View>
  )
}

/**
 * Laid over CHIP_ROW, which already wraps: label and chips are pushed apart while they fit, and
 * the chips move below the label when they do not.
 */
const styles = StyleSheet.create({ line: { justifyContent: "space-between" } })
