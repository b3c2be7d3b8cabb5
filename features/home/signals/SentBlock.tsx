/*
 * Shows the receipt after a signal has gone out, in one of two shapes chosen by the sent form. A
 * bottle's receipt is a link to the bottles page, and its reader stays unnamed. An idea's or a
 * bounty's lists the peers it was meant for.
 */
import { counted } from "@/core/numbers"
import { Notice } from "@/ui/Notice"
import { openPage } from "@/ui/navigation"
import { Pressable } from "@/ui/Pressable"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import type { SentSignal } from "./useSendSignal"

const TEXTS = {
  delivered: ["✓ 已投给一位合适的同学", "✓ Delivered to one matching classmate"],
  anonymous: ["匿名投递 · 等 TA 回应后互见", "Anonymous delivery · reveal after a reply"],
  toBottles: ["查看我的漂流瓶 →", "OPEN MY MESSAGE BOTTLES →"],
  spokenToBottles: ["查看我的漂流瓶", "Open my message bottles"],
  reached: [
    (count: number) => `✓ 已撒给 ${count} 位船员`,
    (count: number) => `✓ Sent to ${counted(count, "person", "people")}`,
  ],
  toInbox: ["进 inbox 看回响 →", "Open Inbox for replies →"],
} as const

export function SentBlock({ sent }: { sent: SentSignal }) {
  const t = useOwnTexts(TEXTS)
  // This test narrows the union: past it, sent is known to have count and initials.
  if (sent.form === "bottle") {
    return (
      <Pressable aria-label={t.spokenToBottles} onPress={() => openPage("/bottle")}>
        <Receipt headline={t.delivered} detail={t.anonymous} next={t.toBottles} />
      </Pressable>
    )
  }
  // Initials 甲 and 乙 become "●●·甲  ●●·乙". The list holds the matched peers while the count may
  // come from the service, so the two can differ, as with a delivered count of 0.
  const peers = sent.initials.map((initials) => `●●·${initials}`).join("  ")
  return <Receipt headline={t.reached(sent.count)} detail={peers} next={t.toInbox} />
}

function Receipt({ headline, detail, next }: Record<"headline" | "detail" | "next", string>) {
  return (
    <Notice tone="success" text={headline}>
      <Text variant="caption" tone="soft">
        {detail}
      </Text>
      <Text variant="meta" tone="success" bold>
        {next}
      </Text>
    </Notice>
  )
}
