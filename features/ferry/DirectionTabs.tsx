/*
 * Lets the member choose a side of the ferry, either as compact boxes or as cards with a fuller
 * text. The parent holds the choice: a press only reports the direction, and the selected look
 * changes when the new `value` comes back.
 */
import { StyleSheet, View } from "react-native"
import { DU_DIRECTIONS, type DuDirection } from "@/core/ferry"
import { Choices } from "@/ui/Choices"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { DU_DIRECTION_COPY } from "./ferryTexts"

type DirectionTabsProps = {
  value: DuDirection
  onChange: (direction: DuDirection) => void
  compact?: boolean
}

export function DirectionTabs({ value, onChange, compact }: DirectionTabsProps) {
  const copy = useOwnTexts(DU_DIRECTION_COPY)
  // The compact form leaves out the eyebrow and the description, and joins role and title into one
  // label. This return comes after the hook, which has to run on every render.
  if (compact) {
    const options = DU_DIRECTIONS.map((direction) => ({
      value: direction,
      label: `${copy[direction].role} · ${copy[direction].title}`,
    }))
    return <Choices look="boxes" options={options} value={value} onChange={onChange} />
  }
  // The group and radio roles with `aria-checked` tell a screen reader what the colours tell the
  // eye. Pressing the selected card calls `onChange` again, so the parent must bear a repeated
  // value.
  return (
    <View role="radiogroup" style={styles.tabs}>
      {DU_DIRECTIONS.map((direction) => {
        const { eyebrow, role, title, desc } = copy[direction]
        const isSelected = direction === value
        return (
          <Pressable
            key={direction}
            role="radio"
            aria-checked={isSelected}
            onPress={() => onChange(direction)}
            style={[styles.tab, isSelected && styles.selected]}
          >
            <Text variant="kicker" tone={isSelected ? "gold" : "brass"}>
              {eyebrow}
            </Text>
            <Text variant="heading" tone={isSelected ? "onDark" : "ink"}>
              {role} · {title}
            </Text>

            <Text variant="small" tone={isSelected ? "onDarkDim" : "dim"}>
              {desc}
            </Text>
          </Pressable>
        )
      })}
    </View>
  )
}

/**
 * The basis decides the wrapping: two cards sit side by side from 488 points (240 + 8 + 240), and
 * below that the second drops to its own row and grows to fill it. `selected` must come after
 * `tab` in the style array to override its border and background.
 */
const styles = StyleSheet.create({
  tabs: { flexDirection: "row", flexWrap: "wrap", gap: 8 },
  tab: {
    flexGrow: 1,
    flexShrink: 1,
    flexBasis: 240,
    gap: 4,
    padding: 14,
    borderWidth: 1,
    borderRadius: 6,
    borderColor: MARITIME.line,
    backgroundColor: MARITIME.surface,
  },
  selected: { borderColor: MARITIME.ink, backgroundColor: MARITIME.ink },
})
