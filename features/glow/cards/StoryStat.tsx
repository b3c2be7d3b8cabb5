/*
 * Draws a small tile with a label over a figure, made to share a row with others like it.
 */
import { StyleSheet, View } from "react-native"
import { MARITIME, withAlpha } from "@/ui/palette"
import { Text } from "@/ui/Text"

/**
 * The value may be text, so that a caller can show "--" where there is no figure.
 */
type StoryStatProps = { label: string; value: number | string; red?: boolean }

export function StoryStat({ label, value, red }: StoryStatProps) {
  // The red style comes second, so it replaces the two colors and keeps the tile's measures.
  return (
    <View style={[styles.tile, red && styles.redTile]}>
      <Text variant="meta" tone="soft">
        {label}
      </Text>
      <Text variant="title" tone={red ? "danger" : "ink"}>
        {value}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  tile: {
    flex: 1,
    minWidth: 86,
    paddingHorizontal: 10,
    paddingVertical: 8,
    borderWidth: 1,
    borderRadius: 6,
    borderColor: withAlpha(MARITIME.brass, 0.45),
    backgroundColor: MARITIME.paper,
  },
  redTile: { borderColor: withAlpha(MARITIME.red, 0.32), backgroundColor: MARITIME.dangerSoft },
})
