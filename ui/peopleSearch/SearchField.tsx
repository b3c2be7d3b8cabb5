import type { Ref } from "react"
import { Platform, Pressable, StyleSheet, View } from "react-native"
import { MARITIME, THEME } from "../palette"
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
  const placeholder = lookUp("search.placeholder")
  return (
    <View style={styles.line}>
      <View style={styles.box}>
        <View aria-hidden>
          <HeaderGlyph name="search" size={20} />
        </View>
        <TextInput
          ref={ref}
          aria-label={placeholder}
          value={text}
          onChangeText={onChangeText}
          placeholder={placeholder}
          placeholderTextColor={MARITIME.dim}
          autoCorrect={false}
          autoCapitalize="none"
          returnKeyType="search"
          // The return key puts the phone's keyboard away; in the browser the field keeps the focus.
          blurOnSubmit={Platform.OS !== "web"}
          style={styles.field}
        />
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
  box: {
    flex: 1,
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    minHeight: 46,
    paddingLeft: 12,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: MARITIME.brass,
    backgroundColor: THEME.surface,
  },
  field: { flex: 1, minWidth: 0, paddingVertical: 10, paddingRight: 12, color: MARITIME.ink, fontSize: 16 },
  cancel: { minHeight: 44, justifyContent: "center", paddingHorizontal: 8 },
  pressed: { opacity: 0.6 },
  cancelText: { color: MARITIME.brassDeep, fontSize: 15, fontWeight: "700" },
})
