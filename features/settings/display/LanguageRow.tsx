/*
 * Lets the member switch between Chinese and English. The chosen value goes straight to setLocale,
 * and useLocale gives it back as the marked option.
 */
import { settingsTexts } from "@/ui/texts/dictionary/settings"
import { useLocale, useText } from "@/ui/texts/locale"
import { ControlRow, RowTexts } from "../rows/Section"
import { SegBtn } from "../rows/SegBtn"

const LANGUAGES = ["zh", "en"] as const

export function LanguageRow() {
  const t = useText(settingsTexts)
  const [language, setLocale] = useLocale()
  const title = t("settings.display.language")
  // Each value also completes a text key: "zh" is labelled by settings.display.language_zh.
  const options = LANGUAGES.map((value) => ({ value, label: t(`settings.display.language_${value}`) }))
  return (
    <ControlRow>
      <RowTexts title={title} />
      <SegBtn label={title} options={options} value={language} onChange={setLocale} />
    </ControlRow>
  )
}
