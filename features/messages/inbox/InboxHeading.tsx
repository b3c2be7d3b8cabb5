/*
 * Heads the inbox with its texts and a refresh button; which queries the button reads again is
 * decided by the caller through `refreshes`.
 */
import { RefreshButton } from "@/ui/RefreshButton"
import { useOwnTexts } from "@/ui/texts/locale"
import { useRefresh } from "@/ui/useRefresh"
import type { Refreshed } from "@/ui/useWrite"
import { MessageListHeading } from "../lists/MessageListHeading"

const TEXTS = {
  label: ["收信", "Inbox"],
  aside: ["AI 直送收件箱 · 不公开", "Delivered privately by AI · never public"],
  title: ["收件箱", "Inbox"],
  line: [
    "约见、匹配、舱和通知，都先落到这里。",
    "Meetups, matches, group chats, and notifications all arrive here first.",
  ],
} as const

export function InboxHeading({ refreshes }: { refreshes: readonly Refreshed[] }) {
  const t = useOwnTexts(TEXTS)
  const refresh = useRefresh(refreshes)
  // The keys of `TEXTS` are the heading's prop names, so renaming one here means renaming the prop
  // too.
  return (
    <MessageListHeading {...t} kicker="SIGNAL · MAILROOM" refreshButton={<RefreshButton {...refresh} />} />
  )
}
