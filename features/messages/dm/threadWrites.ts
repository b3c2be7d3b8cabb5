/*
 * Lets members retract a message of their own within a limited time. The returned function checks
 * the author and the time left, asks, and only then starts the write. Once the service has agreed,
 * the message leaves the cached newest page and is hidden by its id, while the thread and the
 * conversation list are refreshed.
 */
import { postAction } from "@/core/api/actions"
import { apiPath } from "@/core/apiPath"
import { cutText } from "@/core/cutText"
import { dmListQuery } from "@/core/queries/dmList"
import { RETRACT_SECONDS, RETRACT_WINDOW_MS } from "@/core/writes/retractWindow"
import { ask } from "@/ui/dialogs"
import { hideItem } from "@/ui/hiddenItems"
import { useToast } from "@/ui/ToastProvider"
import { useOwnTexts } from "@/ui/texts/locale"
import { useWrite } from "@/ui/useWrite"
import { changeNewestPage } from "../talk/newestPage"
import { pageWithout } from "./messageHistory"
import { type DmMessage, dmMessagesQuery } from "./thread"

const QUOTE_MAX_LENGTH = 60

const RETRACT_TEXTS = {
  tooLate: [
    `超过 ${RETRACT_SECONDS} 秒，不能撤回了`,
    `The ${RETRACT_SECONDS}-second retract window has closed`,
  ],
  title: [
    (seconds: number) => `撤回这条？(${seconds}s 内)`,
    (seconds: number) => `Retract this message? (${seconds}s left)`,
  ],
  retract: ["撤回", "Retract"],
  cancel: ["取消", "Cancel"],
  retracted: ["已撤回", "Message retracted"],
  failed: ["没撤回成功 · 稍后再试", "Could not retract · try again later"],
} as const

/** Takes a message of the member's own back from both threads, after asking. */
export function useRetractMessage(id: string) {
  const t = useOwnTexts(RETRACT_TEXTS)
  const { show } = useToast()

  // The message's id is its lane, so retractions of two messages don't share one.
  const retraction = useWrite({
    send: (messageId: string) => postAction(apiPath`/api/dm/${id}/messages/${messageId}/retract`),
    laneOf: (messageId) => messageId,
    refreshes: [dmMessagesQuery(id), dmListQuery()],
    done: t.retracted,
    failed: t.failed,
    onDone(_answer, messageId, cache) {
      // Without a cached page there is nothing to cut, and `undefined` is handed back. A message
      // among the older ones isn't on this page at all: there the hiding below is what takes it
      // out of view.
      changeNewestPage(cache, dmMessagesQuery(id), (page) => page && pageWithout(page, messageId))
      // Also where an answer that was asked for earlier still brings it.
      hideItem(cache, "dm_message", messageId)
    },
  })

  // The message's `id` is renamed, since `id` already names the conversation in the request path.
  return async ({ id: messageId, content, createdAt, fromMe }: DmMessage): Promise<void> => {
    if (!fromMe) return
    // Measured against the device's clock, from the time the message carries.
    const leftMs = RETRACT_WINDOW_MS - (Date.now() - Date.parse(createdAt))
    if (leftMs < 0) return show(t.tooLate)
    // The title shows whole seconds, rounded down, as they stood when the question opened: 9,900
    // ms left reads 9. It doesn't count down.
    const answer = await ask(t.title(Math.floor(leftMs / 1_000)), {
      message: cutText(content, QUOTE_MAX_LENGTH),
      buttons: { retract: t.retract, cancel: t.cancel },
      destructive: "retract",
    })
    // Answers are the keys of `buttons`, so cancelling sends nothing.
    if (answer === "retract") retraction.run(messageId)
  }
}
