/*
 * Lays out a canteen's texts as two chips and up to four labelled rows, leaving out whatever the
 * item lacks. The rows take their order, labels and tones from one table, while the chips are
 * tinted with the guide's accent and a fixed brass.
 */
import { StyleSheet, View } from "react-native"
import { ChipRow } from "@/ui/ChipRow"
import { MARITIME } from "@/ui/palette"
import { Tag, tintedTag } from "@/ui/Tag"
import { Text } from "@/ui/Text"
import { useGuide } from "../../guide/useGuide"
import type { SpotItem } from "../list/spotList"

/**
 * The literal types from "as const" let item[field] type-check. A canteen of another campus comes
 * without its seed's texts, so rows can be missing even for one that the directory knows.
 */
const FACTS = [
  { field: "location", label: "位置", tone: "soft" },
  { field: "features", label: "吃什么", tone: "soft" },
  { field: "review", label: "点评", tone: "soft" },
  { field: "note", label: "避坑", tone: "brass" },
] as const

/** What the directory says of a canteen. */
export function SpotFacts({ item }: { item: SpotItem }) {
  const { accent } = useGuide()
  // An absent or empty text becomes false, which React draws as nothing; a bare empty string would
  // land outside a Text, which React Native rejects.
  const chip = (label: string, text: string | undefined, color: string) =>
    !!text && <Tag label={`${label} · ${text}`} tone={tintedTag(color)} />
  return (
    <View style={styles.facts}>
      <ChipRow style={styles.chips}>
        {chip("适合", item.bestFor, accent)}
        {chip("预算", item.budget, MARITIME.brassDeep)}
      </ChipRow>
      {FACTS.filter(({ field }) => item[field]).map(({ field, label, tone }) => (
        <View key={field} style={styles.fact}>
          <Text variant="small" tone="dim" bold style={styles.label}>
            {label}
          </Text>
          <Text variant="small" tone={tone} style={styles.text}>
            {item[field]}
          </Text>
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  facts: { gap: 6 },
  chips: { gap: 6, marginBottom: 4 },
  fact: { flexDirection: "row", gap: 6 },
  label: { minWidth: 50 },
  text: { flex: 1 },
})
