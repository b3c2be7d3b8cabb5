import { StyleSheet } from "react-native"
import { MARITIME, withAlpha } from "@/ui/palette"
import { Text } from "@/ui/Text"

type CardChipProps = { label: string /** Written "#rrggbb". */; color?: string; testID?: string }

/** One fact about a deed; with a colour, one that sorts it. */
export function CardChip({ label, color, testID }: CardChipProps) {
  const tint = color && { color, borderColor: withAlpha(color, 0.3), backgroundColor: withAlpha(color, 0.07) }
  return (
    <Text testID={testID} variant="meta" tone="soft" style={[styles.chip, tint || undefined]}>
      {label}
    </Text>
  )
}

export const CHIP_ROW = StyleSheet.create({
  row: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 6, maxWidth: "100%" },
}).row

const styles = StyleSheet.create({
  chip: {
    maxWidth: "100%",
    paddingHorizontal: 7,
    paddingVertical: 2,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: MARITIME.hairline,
    backgroundColor: MARITIME.notice,
  },
})
