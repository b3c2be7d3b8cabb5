import { RETRACT_SECONDS } from "@/core/writes/retractWindow"
import { openPage, SENT_INVITATIONS } from "@/ui/navigation"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { Btn } from "../kit/Btn"
import { Card } from "../kit/Card"
import { Label } from "../kit/Label"

const TEXTS = {
  label: [
    `✦ 反悔窗口 · ${RETRACT_SECONDS}s 内可撤回`,
    `✦ SECOND THOUGHTS · ${RETRACT_SECONDS} s to take it back`,
  ],
  how: [
    `最近 ${RETRACT_SECONDS} 秒内发出的约局 / 引荐请求可以撤回。去「我发出」找到那条消息，点撤回即可——对方还没看到。`,
    `An invitation or a request for an introduction can be taken back for ${RETRACT_SECONDS} seconds. Find it among those you sent and withdraw it: they haven't seen it yet.`,
  ],
  toInbox: ["去收件箱 · 我发出", "Open the inbox · Sent"],
  tooLate: [
    `💡 超过 ${RETRACT_SECONDS} 秒或对方已读则无法撤回——系统会礼貌提醒 TA 你改变了主意。`,
    `💡 After ${RETRACT_SECONDS} seconds, or once it is read, it stays. They are told politely that you changed your mind.`,
  ],
} as const

/** Tells how a request is taken back, and leads to the inbox, where that is done. */
export function RegretCardImpl() {
  const t = useOwnTexts(TEXTS)
  return (
    <Card>
      <Label>{t.label}</Label>
      <Text variant="body">{t.how}</Text>
      <Btn primary label={t.toInbox} onPress={() => openPage(SENT_INVITATIONS)} />
      <Text variant="caption" tone="dim">
        {t.tooLate}
      </Text>
    </Card>
  )
}
