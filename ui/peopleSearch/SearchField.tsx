/*
 * Draws the search box with its glyph and a cancel link. The text belongs to the caller: it comes
 * in as `text` and goes back through `onChangeText`. The placeholder is given to the input but
 * made transparent there, and a second layer over the input draws it in a line that can shrink to
 * half its size.
 */
import type { Ref } from "react"
import { Platform, StyleSheet, View } from "react-native"
import { Button } from "../Button"
import { Field } from "../Field"
import { FittedLine } from "../FittedLine"
import { MARITIME } from "../palette"
import type { TextInput } from "../TextInput"
import { HeaderGlyph } from "../TopBar/HeaderGlyph"
import { useOwnTexts, useText } from "../texts/locale"

type SearchFieldProps = {
  ref: Ref<TextInput>
  text: string
  onChangeText: (text: string) => void
  onCancel: () => void
}

/**
 * `ref` is passed on to the input, so that the caller can give it the focus. The drawn placeholder
 * goes as soon as the text isn't empty, even if it is a single space.
 */
export function SearchField({ ref, text, onChangeText, onCancel }: SearchFieldProps) {
  const lookUp = useText()
  const t = useOwnTexts({ cancel: ["取消", "Cancel"], cancelLabel: ["取消搜索", "Cancel search"] })
  const placeholder = lookUp("search.placeholder")
  return (
    <View style={styles.line}>
      <View style={styles.box}>
        <Field
          ref={ref}
          value={text}
          onChangeText={onChangeText}
          placeholder={placeholder}
          // Drawn below, where it shrinks to fit.
          placeholderTextColor="transparent"
          autoCorrect={false}
          autoCapitalize="none"
          returnKeyType="search"
          // The return key puts the phone's keyboard away; in the browser the field keeps the focus.
          blurOnSubmit={Platform.OS !== "web"}
          style={styles.field}
        />
        <View aria-hidden style={styles.hint}>
          <HeaderGlyph name="search" size={20} />
          {text === "" && (
            <View style={styles.placeholder}>
              <FittedLine smallestScale={0.5} style={styles.placeholderText}>
                {placeholder}
              </FittedLine>
            </View>
          )}
        </View>
      </View>
      <Button look="link" label={t.cancel} description={t.cancelLabel} onPress={onCancel} />
    </View>
  )
}

/**
 * `hint` covers the input, so without `pointerEvents: "none"` it would catch the taps meant for
 * it. Its words start at 12 + 20 + 9 = 41, after padding, glyph and gap, close to the field's left
 * padding of 40; a change to one of these calls for the others.
 */
const styles = StyleSheet.create({
  line: {
    flexDirection: "row",
    alignItems: "center",
    gap: 10,
    paddingLeft: 16,
    paddingRight: 12,
    paddingTop: 8,
  },
  box: { flex: 1, minWidth: 0 },
  field: { paddingLeft: 40 },
  hint: {
    ...StyleSheet.absoluteFill,
    flexDirection: "row",
    alignItems: "center",
    gap: 9,
    paddingLeft: 12,
    paddingRight: 10,
    pointerEvents: "none",
  },
  placeholder: { flex: 1, minWidth: 0 },
  placeholderText: { color: MARITIME.dim, fontSize: 16 },
})
