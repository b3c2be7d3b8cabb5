/*
 * Renders a row of radio-style tabs, one for each entry of DU_DIRECTIONS, and holds no state
 * itself. The parent passes the selected direction in as value, a press reports the pressed one
 * through onChange, and the highlight moves once the parent renders again with the new value.
 */
import { StyleSheet, View } from "react-native"
import { DU_DIRECTIONS, type DuDirection } from "@/core/ferry"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { DU_DIRECTION_COPY } from "./ferryTexts"

type DirectionTabsProps = {
  value: DuDirection
  /**
   * Called on a press of the selected tab too, so a handler must cope with the same direction
   * twice.
   */
  onChange: (direction: DuDirection) => void
  compact?: boolean
}

export function DirectionTabs({ value, onChange, compact }: DirectionTabsProps) {
  const copy = useOwnTexts(DU_DIRECTION_COPY)
  return (
    <View role="radiogroup" style={styles.tabs}>
      {DU_DIRECTIONS.map((direction) => {
        // The copy is indexed by direction, so a new direction needs an entry in
        // DU_DIRECTION_COPY.
        const { eyebrow, role, title, desc } = copy[direction]
        const isSelected = direction === value
        return (
          <Pressable
            key={direction}
            role="radio"
            aria-checked={isSelected}
            onPress={() => onChange(direction)}
            style={[styles.tab, compact ? styles.compact : styles.full, isSelected && styles.selected]}
          >
            {!compact && (
              <Text variant="kicker" tone={isSelected ? "gold" : "brass"}>
                {eyebrow}
              </Text>
            )}
            <Text
              variant={compact ? "caption" : "heading"}
              tone={isSelected ? "onDark" : "ink"}
              bold
              centered={compact}
            >
              {role} · {title}
            </Text>
            {!compact && (
              <Text variant="small" tone={isSelected ? "onDarkDim" : "dim"}>
                {desc}
              </Text>
            )}
          </Pressable>
        )
      })}
    </View>
  )
}

/**
 * Full tabs ask for 240 each, so two with the gap of 8 need 488 to share a line and wrap below
 * that.
 */
const styles = StyleSheet.create({
  tabs: { flexDirection: "row", flexWrap: "wrap", gap: 8 },
  tab: {
    flexGrow: 1,
    borderWidth: 1,
    borderRadius: 6,
    borderColor: MARITIME.line,
    backgroundColor: MARITIME.surface,
  },
  compact: { justifyContent: "center", padding: 6 },
  full: { flexBasis: 240, gap: 4, padding: 14 },
  selected: { borderColor: MARITIME.ink, backgroundColor: MARITIME.ink },
})
