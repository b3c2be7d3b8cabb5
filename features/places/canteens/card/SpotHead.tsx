/*
 * Draws the top of a canteen's card: a line with its number, campus, kind and badge, then a
 * pressable line with its glyph and name. Everything shown comes from the numbered item, and a
 * press is passed straight to the caller, so no state is kept here.
 */
import { StyleSheet, View } from "react-native"
import { CAMPUS_META } from "@/core/campuses"
import { twoDigits } from "@/core/numbers"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { Tag, tintedTag } from "@/ui/Tag"
import { Text } from "@/ui/Text"
import { useGuide } from "../../guide/useGuide"
import { SPOT_KIND_GLYPH, SPOT_KIND_LABEL } from "../directory/spotTexts"
import type { NumberedSpot } from "../list/spotList"

/**
 * An undefined or empty line leaves the name without a second line. The callback takes no
 * argument, so the caller has to bind it to this spot.
 */
type SpotHeadProps = { item: NumberedSpot; line: string | undefined; onShowOnMap: () => void }

/** A card's number and badge, and its name, which points the map at it. */
export function SpotHead({ item, line, onShowOnMap }: SpotHeadProps) {
  // The badge turns on isSeed: a spot with a service record and a count of 5 reads "5 人常去" in the
  // accent, while one without a record shows its scope in brass, or "地点推荐" if it has none.
  const { accent } = useGuide()
  const inAccent = { color: accent }
  return (
    <>
      <View style={styles.headLine}>
        <Text variant="meta" bold style={[styles.number, inAccent]}>
          {twoDigits(item.number)}
        </Text>
        <Text variant="caption" tone="dim" style={styles.campus}>
          {CAMPUS_META[item.campus].shortName} · {SPOT_KIND_LABEL[item.kind]}
        </Text>
        <Tag
          bold
          label={item.isSeed ? (item.scope ?? "地点推荐") : `${item.count} 人常去`}
          tone={item.isSeed ? "brass" : tintedTag(accent)}
        />
      </View>
      <Pressable
        aria-label={`在地图上标出 ${item.name}`}
        accessibilityHint="在右上角缩略地图中高亮这个地点"
        onPress={onShowOnMap}
        style={styles.mapLine}
      >
        <View style={[styles.square, { backgroundColor: accent }]}>
          <Text variant="title" tone="onDark" allowFontScaling={false}>
            {SPOT_KIND_GLYPH[item.kind]}
          </Text>
        </View>
        <View style={styles.names}>
          <Text variant="title">{item.name}</Text>
          {!!line && (
            <Text variant="small" tone="soft">
              {line}
            </Text>
          )}
          <Text variant="caption" bold style={inAccent}>
            地图定位 ↗
          </Text>
        </View>
      </Pressable>
    </>
  )
}

/**
 * The glyph's square stays 44 by 44, which is why its Text turns font scaling off: enlarged type
 * would outgrow it. The campus text takes the spare width and so pushes the badge to the right
 * edge.
 */
const styles = StyleSheet.create({
  headLine: { flexDirection: "row", alignItems: "center", gap: 10 },
  number: { fontSize: 14 },
  campus: { flex: 1, paddingLeft: 10, borderLeftWidth: 1, borderLeftColor: MARITIME.line },
  mapLine: { flexDirection: "row", gap: 12 },
  square: {
    width: 44,
    height: 44,
    marginTop: 3,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 10,
  },
  names: { flex: 1, gap: 3 },
})
