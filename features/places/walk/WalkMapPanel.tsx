/*
 * Lets the member pick a walking route from a strip of buttons and see it drawn above them. The
 * panel holds no state: a press calls onSelect, the variant switch calls onMapVariantChange, and
 * the parent answers with new props. Campus, name and accent colour come from useGuide instead.
 */
import { StyleSheet, View } from "react-native"
import { twoDigits } from "@/core/numbers"
import { CampusMapVariantSwitch } from "@/features/campusMap/CampusMapVariantSwitch"
import type { CampusMapVariant } from "@/features/campusMap/mapSpace"
import { ChipRow } from "@/ui/ChipRow"
import { Pressable } from "@/ui/Pressable"
import { MARITIME, withAlpha } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { GuideEyebrow } from "../guide/GuideHeading"
import { GuidePanel, PANEL_SPACING } from "../guide/GuidePanel"
import { useGuide } from "../guide/useGuide"
import { RouteSketch } from "./RouteSketch"
import type { WalkRoute } from "./walkRoute"

type WalkMapPanelProps = {
  /**
   * Their order gives the numbers on the buttons. Their joined ids are also the strip's key: when
   * a filter turns "a,b,c" into "a,c", React mounts a new strip, which forgets how far the old one
   * was scrolled. Selecting a route leaves the key alone, so the strip stays where it is.
   */
  routes: readonly WalkRoute[]
  /**
   * Has to be the same object as in routes, since the buttons compare by identity. Without it, no
   * sketch is drawn and no button is marked.
   */
  selected?: WalkRoute
  onSelect: (route: WalkRoute) => void
  mapVariant: CampusMapVariant
  onMapVariantChange: (variant: CampusMapVariant) => void
}

/** The selected route at full size, above a strip of those to pick from. */
export function WalkMapPanel({
  routes,
  selected,
  onSelect,
  mapVariant,
  onMapVariantChange,
}: WalkMapPanelProps) {
  const { campus, shortName, accent } = useGuide()
  return (
    <GuidePanel>
      <View style={styles.head}>
        <View style={styles.titles}>
          <Text role="heading" aria-level={2} variant="heading">
            {shortName} · 路线示意
          </Text>
          <Text variant="caption" tone="dim">
            节点顺序示意，不替代实时导航
          </Text>
        </View>
        <View style={styles.corner}>
          <CampusMapVariantSwitch
            compact
            testIDPrefix="walk-map-variant"
            school={campus}
            value={mapVariant}
            onChange={onMapVariantChange}
          />
          <GuideEyebrow>{routes.length} 条可选</GuideEyebrow>
        </View>
      </View>
      {selected && <RouteSketch route={selected} mapVariant={mapVariant} />}
      {/* Other routes begin at the strip's start again, where the selected one is. */}
      <ChipRow scrolls inset={PANEL_SPACING} key={routes.map(({ id }) => id).join()}>
        {routes.map((route, index) => (
          <Pressable
            key={route.id}
            testID={`walk-route-picker-${route.id}`}
            aria-pressed={route === selected}
            accessibilityState={{ selected: route === selected }}
            onPress={() => onSelect(route)}
            style={[
              styles.pick,
              route === selected && { borderColor: accent, backgroundColor: withAlpha(accent, 0.075) },
            ]}
          >
            <GuideEyebrow style={styles.figures}>
              {twoDigits(index + 1)} · {route.distance}
            </GuideEyebrow>
            <Text variant="caption" bold numberOfLines={2}>
              {route.name}
            </Text>
          </Pressable>
        ))}
      </ChipRow>
    </GuidePanel>
  )
}

/**
 * Each button has its border from the start, and selection only recolours it, so nothing moves
 * when the choice changes. The fixed width of 132 keeps the buttons even, whatever the length of a
 * name, which may take two lines.
 */
const styles = StyleSheet.create({
  head: { flexDirection: "row", gap: 10 },
  titles: { flex: 1, gap: 2 },
  corner: { alignItems: "flex-end", gap: 4 },
  pick: {
    alignSelf: "stretch",
    width: 132,
    minHeight: 58,
    gap: 2,
    padding: 9,
    borderWidth: 1,
    borderRadius: 10,
    borderColor: MARITIME.frame,
    backgroundColor: MARITIME.notice,
  },
  figures: { letterSpacing: 0 },
})
