import { StyleSheet } from "react-native"
import { Tag, tintedTag } from "@/ui/Tag"

type CardChipProps = { label: string /** Written "#rrggbb". */; color?: string; testID?: string }

/** One fact about a deed; with a colour, one that sorts it. */
export function CardChip({ label, color, testID }: CardChipProps) {
  return <Tag square variant="meta" testID={testID} label={label} tone={color ? tintedTag(color) : "soft"} />
}

export const CHIP_ROW = StyleSheet.create({
  row: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 6, maxWidth: "100%" },
}).row
