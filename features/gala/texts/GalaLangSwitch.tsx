/*
 * Shows the choice between Chinese and English and writes it straight to the app's locale. The
 * component keeps no state of its own, so the marked option follows the locale wherever that is
 * changed.
 */
import { StyleSheet } from "react-native"
import { Choices } from "@/ui/Choices"
import { TEXT_VARIANTS } from "@/ui/Text"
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
    <Choices
      label="Page language · 页面语言"
      look={LOOK}
      options={OPTIONS}
      value={language}
      onChange={setLanguage}
    />
  )
}

/**
 * May stand below the component, because it is read only on rendering, when the module has been
 * evaluated.
 */
const LOOK = StyleSheet.create({
  bar: { borderWidth: 1, borderColor: SEPIA.rule, borderRadius: 6 },
  option: { paddingHorizontal: 12, borderRadius: 5 },
  chosen: { backgroundColor: SEPIA.gold },
  text: { ...TEXT_VARIANTS.meta, color: SEPIA.muted, fontWeight: "700" },
  chosenText: { color: SEPIA.onGold },
})
