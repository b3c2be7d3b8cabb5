/*
 * Shows the support contact and copies its WeChat id on a press. The settings screen asks
 * hasSupportContact first, since the row itself renders whatever the settings hold.
 */
import { settings } from "@/core/settings"
import { Icon } from "@/ui/Icon"
import { MARITIME } from "@/ui/palette"
import { settingsTexts } from "@/ui/texts/dictionary/settings"
import { useOwnTexts, useText } from "@/ui/texts/locale"
import { useCopyToClipboard } from "@/ui/useCopyToClipboard"
import { ActionRow } from "../rows/Section"

/**
 * Both parts are required: a name without an id would leave nothing to copy.
 */
export const hasSupportContact = (): boolean =>
  settings.supportContact.name !== "" && settings.supportContact.wechatId !== ""

/** Whom members reach in WeChat, which takes an id by hand alone. */
export function ContactRow() {
  const t = useText(settingsTexts)
  const copyToClipboard = useCopyToClipboard()
  const { name, nameInEnglish, wechatId } = settings.supportContact
  // Without an English name, readers of English see the main one.
  const contact = useOwnTexts({ name: [name, nameInEnglish || name] })
  return (
    <ActionRow
      sign={<Icon name="copy" size={18} color={MARITIME.dim} />}
      title={t("settings.legal.contact", { name: contact.name })}
      hint={t("settings.legal.contact_hint", { id: wechatId })}
      onPress={() => copyToClipboard(wechatId)}
    />
  )
}
