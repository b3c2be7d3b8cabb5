/*
 * Shows the support contact and copies the WeChat id when pressed. A failed copy is passed over in
 * silence.
 */
import { settings } from "@/core/settings"
import { clipboard } from "@/platform/clipboard"
import { useLocale, useText } from "@/ui/texts/locale"
import { ActionRow } from "./Section"

/**
 * Both parts must be filled in. The row does not check this itself.
 */
export const hasSupportContact = (): boolean =>
  settings.supportContact.name !== "" && settings.supportContact.wechatId !== ""

/** Whom members reach in WeChat, which takes an id by hand alone. */
export function ContactRow() {
  const t = useText()
  const [language] = useLocale()
  // The English name is used only in English and only when there is one, otherwise `name` stands.
  const { name, nameInEnglish, wechatId } = settings.supportContact
  return (
    <ActionRow
      glyph="⧉"
      title={t("settings.legal.contact", { name: (language === "en" && nameInEnglish) || name })}
      hint={t("settings.legal.contact_hint", { id: wechatId })}
      onPress={() => clipboard.write(wechatId).catch(() => {})}
    />
  )
}
