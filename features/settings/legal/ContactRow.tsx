import Svg, { Path } from "react-native-svg"
import { settings } from "@/core/settings"
import { clipboard } from "@/platform/clipboard"
import { MARITIME } from "@/ui/palette"
import { settingsTexts } from "@/ui/texts/dictionary/settings"
import { useOwnTexts, useText } from "@/ui/texts/locale"
import { ActionRow } from "../rows/Section"

export const hasSupportContact = (): boolean =>
  settings.supportContact.name !== "" && settings.supportContact.wechatId !== ""

/** "⧉", which few fonts have. */
const COPY_SIGN = (
  <Svg aria-hidden width={16} height={16} viewBox="0 0 16 16">
    <Path d="M5 5V1.5h9.5V11H11M1.5 5H11v9.5H1.5z" fill="none" stroke={MARITIME.dim} strokeWidth={1.2} />
  </Svg>
)

/** Whom members reach in WeChat, which takes an id by hand alone. */
export function ContactRow() {
  const t = useText(settingsTexts)
  const { name, nameInEnglish, wechatId } = settings.supportContact
  const contact = useOwnTexts({ name: [name, nameInEnglish || name] })
  return (
    <ActionRow
      sign={COPY_SIGN}
      title={t("settings.legal.contact", { name: contact.name })}
      hint={t("settings.legal.contact_hint", { id: wechatId })}
      onPress={() => clipboard.write(wechatId).catch(() => {})}
    />
  )
}
