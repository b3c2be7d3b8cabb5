/*
 * Shows the current value as a row and, when that is pressed, a sheet with the options as a radio
 * group. The value belongs to the caller: choosing reports the option through `onChange`, and the
 * row changes once the caller passes the new value back. The only state kept here is whether the
 * sheet is open.
 */
import { useState } from "react"
import { StyleSheet, View } from "react-native"
import { FieldLabel } from "@/ui/Field"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { Sheet } from "@/ui/Sheet"
import { SheetContent } from "@/ui/SheetContent"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { SHEET_CARD } from "../parts/sheetCard"

const TEXTS = { placeholder: ["选择", "Select"] } as const

export type SelectProps = {
  label: string
  /** One that isn't among the options is shown all the same. */
  value: string
  /**
   * Each option is also its React key, so no two may be equal.
   */
  options: readonly string[]
  /**
   * Changes only the words on the screen. Comparing with `value` and reporting a choice both use
   * the option itself, so two options may share a label and still be told apart.
   */
  optionLabel?: (option: string) => string
  /**
   * Called on every press of an option, even of the one already chosen; closing the sheet in
   * another way doesn't call it.
   */
  onChange: (option: string) => void
}

/** A row that opens a list to choose from. */
export function Select({ label, value, options, optionLabel = (option) => option, onChange }: SelectProps) {
  const t = useOwnTexts(TEXTS)
  const [isOpen, setIsOpen] = useState(false)
  const close = () => setIsOpen(false)
  // An empty value means that nothing is chosen: the row then shows the placeholder in a dim tone,
  // and `optionLabel` isn't asked. The same words go into the row's accessible name after the
  // label.
  const shown = value ? optionLabel(value) : t.placeholder
  return (
    <View style={styles.group}>
      <FieldLabel>{label}</FieldLabel>
      <Pressable
        aria-label={`${label} ${shown}`}
        aria-expanded={isOpen}
        onPress={() => setIsOpen(true)}
        style={styles.row}
      >
        <Text tone={value ? "ink" : "dim"} style={styles.value}>
          {shown}
        </Text>
        <Text variant="small" tone="brass">
          ▾
        </Text>
      </Pressable>
      <Sheet visible={isOpen} onClose={close} label={label} look="centered">
        <View style={styles.dialog}>
          <SheetContent title={label} onClose={close}>
            <View role="radiogroup" aria-label={label}>
              {options.map((option) => (
                <Pressable
                  key={option}
                  role="radio"
                  aria-checked={option === value}
                  onPress={() => {
                    onChange(option)
                    close()
                  }}
                  style={[styles.option, option === value && styles.chosen]}
                >
                  <Text variant="reading" bold={option === value}>
                    {optionLabel(option)}
                    {option === value && "  ✓"}
                  </Text>
                </Pressable>
              ))}
            </View>
          </SheetContent>
        </View>
      </Sheet>
    </View>
  )
}

const styles = StyleSheet.create({
  group: { gap: 6 },
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    minHeight: 44,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 6,
    borderColor: MARITIME.line,
    backgroundColor: MARITIME.surface,
  },
  value: { flex: 1, fontSize: 16, lineHeight: 22 },
  dialog: { ...SHEET_CARD, maxHeight: "80%" },
  option: { minHeight: 44, justifyContent: "center", paddingHorizontal: 12, borderRadius: 6 },
  chosen: { backgroundColor: MARITIME.picked },
})
