import { type Ref, useState } from "react"
import { Platform, Pressable, StyleSheet, View } from "react-native"
import { FittedLine } from "../FittedLine"
import { MARITIME } from "../palette"
import { Text } from "../Text"
import { TextInput } from "../TextInput"
import { HeaderGlyph } from "../TopBar/HeaderGlyph"
import { useOwnTexts, useText } from "../texts/locale"

type SearchFieldProps = {
  ref: Ref<TextInput>
  text: string
  onChangeText: (text: string) => void
  onCancel: () => void
}

export function SearchField({ ref, text, onChangeText, onCancel }: SearchFieldProps) {
  const lookUp = useText()
  const t = useOwnTexts({ cancel: ["取消", "Cancel"], cancelLabel: ["取消搜索", "Cancel search"] })
  const [isFocused, setIsFocused] = useState(false)
  const placeholder = lookUp("search.placeholder")
  return (
    <View style={styles.line}>
      <View style={styles.box}>
        <TextInput
          ref={ref}
          aria-label={placeholder}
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
          onFocus={() => setIsFocused(true)}
          onBlur={() => setIsFocused(false)}
          style={[styles.field, isFocused && styles.focused]}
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
      <Pressable
        role="button"
        aria-label={t.cancelLabel}
        hitSlop={8}
        onPress={onCancel}
        style={({ pressed }) => [styles.cancel, pressed && styles.pressed]}
      >
        <Text style={styles.cancelText}>{t.cancel}</Text>
      </Pressable>
    </View>
  )
}

const styles = StyleSheet.create({
  line: {
    flexDirection: "row",
    alignItems: "center",
    gap: 6,
    paddingLeft: 16,
    paddingRight: 8,
    paddingTop: 8,
  },
  box: { flex: 1, minWidth: 0 },
  field: {
    minHeight: 46,
    paddingVertical: 10,
    paddingLeft: 40,
    paddingRight: 12,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: MARITIME.brass,
    backgroundColor: MARITIME.surface,
    color: MARITIME.ink,
    fontSize: 16,
  },
  focused: {
    borderColor: MARITIME.brassDeep,
    outlineColor: MARITIME.brassLight,
    outlineStyle: "solid",
    outlineWidth: 2,
  },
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
  cancel: { minHeight: 44, justifyContent: "center", paddingHorizontal: 8 },
  pressed: { opacity: 0.6 },
  cancelText: { color: MARITIME.brassDeep, fontSize: 15, fontWeight: "700" },
})
