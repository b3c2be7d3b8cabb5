/*
 * Draws a pill of two tabs that switch a map between its official and its illustrated art. It
 * keeps no state: value says which tab is chosen, a press reports its variant through onChange,
 * and the look changes once the parent passes the new value back.
 */
import { StyleSheet, View } from "react-native"
import type { CampusId } from "@/core/campuses"
import { FONT } from "@/ui/fonts"
import { Pressable } from "@/ui/Pressable"
import { MARITIME, withAlpha } from "@/ui/palette"
import { Text } from "@/ui/Text"
import type { CampusMapVariant } from "./mapSpace"
import { MAP_PAPER } from "./view/mapLook"

/**
 * The const assertion keeps the variants literal; widened to string, they would not fit onChange.
 */
const VARIANTS = [
  { variant: "official", label: "官网图" },
  { variant: "illustrated", label: "手绘图" },
] as const

/**
 * Only what differs by size. These are laid over the shared tab and label styles, where later
 * entries win.
 */
const SIZES = {
  compact: { tab: { minHeight: 27, paddingHorizontal: 8 }, label: { fontSize: 8.5 } },
  normal: { tab: { minHeight: 31, paddingHorizontal: 11 }, label: { fontSize: 9.5 } },
}

type Props = {
  school: CampusId
  value: CampusMapVariant
  /**
   * A press on the tab that is already chosen calls this too.
   */
  onChange: (variant: CampusMapVariant) => void
  compact?: boolean
  /**
   * Two switches on one screen need different prefixes, or their test ids would be the same.
   */
  testIDPrefix?: string
}

/** Nothing on a campus with one art. */
export function CampusMapVariantSwitch({
  school,
  value,
  onChange,
  compact,
  testIDPrefix = "campus-map-variant",
}: Props) {
  // The campus is the one that isIllustratedZur tests for, so a second art for another campus
  // needs a change in both places.
  if (school !== "ZUR") return null
  const size = SIZES[compact ? "compact" : "normal"]
  return (
    <View role="tablist" aria-label="zu本部地图样式" testID={`${testIDPrefix}-switch`} style={styles.pill}>
      {VARIANTS.map(({ variant, label }) => (
        <Pressable
          key={variant}
          role="tab"
          aria-label={`切换到${label}`}
          aria-selected={variant === value}
          testID={`${testIDPrefix}-${variant}`}
          hitSlop={4}
          onPress={() => onChange(variant)}
          style={[styles.tab, size.tab, variant === value && styles.chosenTab]}
        >
          <Text style={[styles.label, size.label, variant === value && styles.chosenLabel]}>{label}</Text>
        </Pressable>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: "row",
    alignSelf: "flex-start",
    padding: 2,
    borderRadius: 999,
    borderWidth: 0.7,
    borderColor: withAlpha(MARITIME.purple, 0.28),
    backgroundColor: withAlpha(MAP_PAPER, 0.94),
  },
  tab: { justifyContent: "center", borderRadius: 999 },
  chosenTab: { backgroundColor: MARITIME.purple },
  label: { fontFamily: FONT.serif, fontWeight: "900", color: "#533d58" },
  chosenLabel: { color: MAP_PAPER },
})
