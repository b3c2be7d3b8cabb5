import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native"
import { Chip } from "./Chip"
import { ChipRow } from "./ChipRow"
import { CountBubble } from "./CountBubble"
import { CHOICES_LOOKS, type ChoicesLook } from "./choicesLooks"
import { FittedLine } from "./FittedLine"
import { Pressable } from "./Pressable"
import { Text } from "./Text"

export type Choice<Value> = {
  value: Value
  label: string
  description?: string
  /** Fills it once it is chosen. */
  tone?: string
  /** The colour of the line below it, once it is chosen. */
  accent?: string
  /** What waits behind a tab, as it is to be shown. */
  count?: string
  testID?: string
  /** For chips alone. */
  style?: StyleProp<ViewStyle>
}

export type ChoicesProps<Value> = {
  options: readonly Choice<Value>[]
  /** May be none of the options: nothing is chosen yet. */
  value: Value | null | undefined
  onChange: (value: Value) => void
  /**
   * "chips" wrap and a "strip" scrolls; "boxes" share a line, and so do those of a look of their own; "pills",
   * "tabs", "segments" and "underlined" switch what stands below them.
   */
  look?: "chips" | "strip" | keyof typeof CHOICES_LOOKS | ChoicesLook
  /** For screen readers: what is being chosen. */
  label?: string
  /** For a bar that is too narrow for all its options. */
  twoToALine?: boolean
  disabled?: boolean
  style?: StyleProp<ViewStyle>
}

/** Several answers that exclude each other. */
export function Choices<Value>(props: ChoicesProps<Value>) {
  const { options, value: chosen, onChange, look = "chips", label, twoToALine, disabled, style } = props
  if (look === "chips" || look === "strip") {
    return (
      <ChipRow role="radiogroup" aria-label={label} scrolls={look === "strip"} style={style}>
        {options.map(({ value, count: _count, accent: _accent, ...chip }) => (
          <Chip
            key={String(value)}
            {...chip}
            role="radio"
            selected={value === chosen}
            disabled={disabled}
            onPress={() => onChange(value)}
          />
        ))}
      </ChipRow>
    )
  }

  const bar = typeof look === "string" ? CHOICES_LOOKS[look] : look
  const areTabs = typeof look === "string" && look !== "boxes"
  return (
    <View
      role={areTabs ? "tablist" : "radiogroup"}
      aria-label={label}
      style={[styles.bar, bar.bar, twoToALine && styles.wrapping, style]}
    >
      {options.map(({ value, label, description, tone, accent, count, testID }, index) => {
        const isChosen = value === chosen
        const text = [bar.text, isChosen && bar.chosenText]
        return (
          <Pressable
            key={String(value)}
            testID={testID}
            aria-label={description}
            {...(areTabs
              ? { role: "tab", "aria-selected": isChosen }
              : { role: "radio", "aria-checked": isChosen })}
            disabled={disabled}
            onPress={() => onChange(value)}
            style={[
              styles.option,
              bar.option,
              twoToALine && styles.half,
              isChosen && [bar.chosen, !!tone && { backgroundColor: tone, borderColor: tone }],
              isChosen && !!accent && { borderBottomColor: accent },
              // Its count may reach over the next tab, so it lies above that one.
              !!count && { zIndex: options.length - index },
            ]}
          >
            {look === "pills" ? (
              <FittedLine smallestScale={0.7} style={text}>
                {label}
              </FittedLine>
            ) : (
              <View style={styles.name}>
                <Text centered numberOfLines={areTabs ? 1 : undefined} style={text}>
                  {label}
                </Text>
                {!!count && <CountBubble count={count} style={styles.count} />}
              </View>
            )}
          </Pressable>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  bar: { flexDirection: "row" },
  option: { alignItems: "center", justifyContent: "center" },
  wrapping: { flexWrap: "wrap" },
  half: { flexBasis: "47%" },
  name: { maxWidth: "100%" },
  // On the name's corner, so that a long name keeps its room. More digits grow inwards, never past the bar's end.
  count: { position: "absolute", top: -10, right: -14 },
})
