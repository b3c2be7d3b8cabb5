/*
 * Offers the text scales as one set of options and stores the pick through useTextScale. The row
 * may wrap, unlike the language row.
 */
import { TEXT_SCALES, useTextScale } from "@/ui/textScale"
import { settingsTexts } from "@/ui/texts/dictionary/settings"
import { useText } from "@/ui/texts/locale"
import { ControlRow, RowTexts } from "../rows/Section"
import { SegBtn } from "../rows/SegBtn"

export function TextSizeRow() {
  const t = useText(settingsTexts)
  const [scale, setTextScale] = useTextScale()
  const title = t("settings.display.text_size")
  // The scale is both the value handed to setTextScale and the end of its label's key, so a new
  // scale needs a matching dictionary entry.
  const options = TEXT_SCALES.map((value) => ({ value, label: t(`settings.display.text_size_${value}`) }))
  return (
    <ControlRow wraps>
      <RowTexts title={title} hint={t("settings.display.text_size_hint")} />
      <SegBtn label={title} options={options} value={scale} onChange={setTextScale} />
    </ControlRow>
  )
}
