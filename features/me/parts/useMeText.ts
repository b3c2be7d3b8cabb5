import { meTexts } from "@/ui/texts/dictionary/me"
import { type TextValues, useText } from "@/ui/texts/locale"

export type MeTextKey = keyof typeof meTexts.tabs.me

/** The dictionary's texts of this tab, by their last name. */
export function useMeText() {
  const t = useText(meTexts)
  return (key: MeTextKey, values?: TextValues): string => t(`tabs.me.${key}`, values)
}
