/*
 * Shows the campus map in a panel, with the active zone's label and hint and a chip for each of
 * its canteens. The map object carries the shared state: the variant switch writes to it, the
 * canvas draws from it, and a pressed chip hands its canteen's name to jumpToSpot. The numberOf
 * function supplies the numbers on the chips and is passed on to the canvas as well.
 */
import { StyleSheet, View } from "react-native"
import { twoDigits } from "@/core/numbers"
import { CampusMapVariantSwitch } from "@/features/campusMap/CampusMapVariantSwitch"
import { campusMapSourceNote } from "@/features/campusMap/campusArt"
import { ChipRow } from "@/ui/ChipRow"
import { withAlpha } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { GuideChip } from "../../guide/GuideChip"
import { GuideHeading } from "../../guide/GuideHeading"
import { GuidePanel } from "../../guide/GuidePanel"
import { useGuide } from "../../guide/useGuide"
import { FoodMapCanvas, type FoodMapProps } from "./FoodMapCanvas"

/** The map in the page, above the canteens of its active zone. */
export function CampusFoodMap({ map, numberOf }: FoodMapProps) {
  const { campus, shortName, accent, wide } = useGuide()
  // The names in spots serve as chip labels, as React keys, as arguments to numberOf and as what
  // focusedSpot is compared with, so they must be spelled as in the directory; an alias would find
  // no number.
  const { label, hint, spots } = map.activeZone
  return (
    <GuidePanel testID="campus-food-map" style={[styles.panel, { borderColor: withAlpha(accent, 0.28) }]}>
      <GuideHeading
        eyebrow={`${shortName} · 校园餐饮图鉴`}
        title="从校门与主轴认方向"
        note={campusMapSourceNote(campus, map.variant)}
      >
        <View style={[styles.aside, wide && styles.wideAside]}>
          <CampusMapVariantSwitch school={campus} value={map.variant} onChange={map.setVariant} />
          <Text variant="caption" tone="dim">
            点片区，下方全册跟到对应分组；点食堂，直达那张卡片。出发时请再看实时导航。
          </Text>
        </View>
      </GuideHeading>
      <FoodMapCanvas map={map} numberOf={numberOf} />
      <View>
        <Text variant="small" bold style={{ color: accent }}>
          {label} · {spots.length} 处
        </Text>
        <Text variant="caption" tone="dim">
          {hint}
        </Text>
      </View>
      <ChipRow>
        {spots.map((name) => (
          <GuideChip
            key={name}
            label={`${twoDigits(numberOf(name))} · ${name} →`}
            description={`查看 ${name} 点评`}
            accent={accent}
            selected={name === map.focusedSpot}
            onPress={() => map.jumpToSpot(name)}
          />
        ))}
      </ChipRow>
    </GuidePanel>
  )
}

/**
 * The wide style has to come after the plain one in the array, since the later width wins: 320
 * instead of the full width.
 */
const styles = StyleSheet.create({
  panel: { paddingHorizontal: 14 },
  aside: { width: "100%", gap: 6 },
  wideAside: { width: 320 },
})
