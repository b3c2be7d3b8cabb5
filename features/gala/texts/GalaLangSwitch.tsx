import { StyleSheet, View } from "react-native"
import { Pressable } from "@/ui/Pressable"
import { Text } from "@/ui/Text"
import { useLocale } from "@/ui/texts/locale"
import { SEPIA } from "../look/palette"

// Not looked up: whoever needs the switch can't read the language that is shown.
const OPTIONS = [
  { value: "zh", label: "中文", description: "Switch this page to Chinese · 切换到中文" },
  { value: "en", label: "EN", description: "Switch this page to English" },
] as const

export function GalaLangSwitch() {
  const [language, setLanguage] = useLocale()
  return (
    <View role="radiogroup" aria-label="Page language · 页面语言" style={styles.group}>
      {OPTIONS.map(({ value, label, description }) => (
        <Pressable
          key={value}
          role="radio"
          aria-label={description}
          aria-checked={value === language}
          onPress={() => setLanguage(value)}
          style={[styles.option, value === language && styles.chosen]}
        >
          <Text variant="meta" bold style={{ color: value === language ? SEPIA.onGold : SEPIA.muted }}>
            {label}
          </Text>
        </Pressable>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  group: { flexDirection: "row", borderWidth: 1, borderColor: SEPIA.rule, borderRadius: 6 },
  option: { alignItems: "center", justifyContent: "center", paddingHorizontal: 12, borderRadius: 5 },
  chosen: { backgroundColor: SEPIA.gold },
})
