/*
 * Builds the menu for reporting or blocking the other member of a conversation. A report goes out
 * as soon as its reason is picked, while a block needs a second question. Both are writes with
 * their own messages for success and failure; a block also refreshes the conversations and hands
 * `onBlocked` over to close the page.
 */
import { changedByBlock } from "@/core/queries/changedByBlock"
import { blockUser, reportContent } from "@/core/ugc"
import { ask } from "@/ui/dialogs"
import { useOwnTexts } from "@/ui/texts/locale"
import { useWrite } from "@/ui/useWrite"
import { ALL_TALKS } from "./thread"

const TEXTS = {
  title: ["对这位船员", "Conversation safety"],
  abuse: ["举报 · 骚扰或辱骂", "Report · harassment or abuse"],
  spam: ["举报 · 垃圾广告", "Report · spam"],
  illegal: ["举报 · 违法或不当", "Report · illegal or inappropriate"],
  block: ["拉黑 TA（互相不再可见）", "Block (hide each other)"],
  cancel: ["取消", "Cancel"],

  reported: ["已收到举报", "Report received"],
  reportFailed: ["提交失败 · 稍后再试", "Submit failed · try again later"],

  confirmTitle: ["确认拉黑？", "Block this person?"],
  confirmMessage: [
    "拉黑后双方在搜索 / 推荐里互不可见，这场对话也会留在这里但不再有新消息。",
    "You will no longer see each other in search or recommendations, and this conversation will stop receiving new messages.",
  ],
  confirm: ["确认拉黑", "Block"],
  blocked: ["已拉黑", "Blocked"],
  blockFailed: ["拉黑失败 · 稍后再试", "Block failed · try again later"],
} as const

/**
 * The keys must match the report buttons of the menu, because the picked button's key looks up its
 * reason here. These texts are sent with the report; the longer ones in `TEXTS` are only labels.
 */
const REASONS = {
  abuse: ["骚扰或辱骂", "harassment or abuse"],
  spam: ["垃圾广告", "spam"],
  illegal: ["违法或不当内容", "illegal or inappropriate content"],
} as const

/** The menu that reports or blocks the other member; `onBlocked` leaves the conversation. */
export function usePeerMenu(peerId: string, onBlocked: () => void): () => Promise<void> {
  const t = useOwnTexts(TEXTS)
  const reasons = useOwnTexts(REASONS)
  const report = useWrite({
    send: (reason: string) => reportContent("profile", peerId, reason),
    done: t.reported,
    failed: t.reportFailed,
  })
  // `ALL_TALKS` holds the bare key prefixes for records and messages, so the refresh isn't limited
  // to the conversation at hand.
  const block = useWrite({
    send: () => blockUser(peerId),
    refreshes: changedByBlock(...ALL_TALKS),
    done: t.blocked,
    failed: t.blockFailed,
    closesPage: onBlocked,
  })

  // Asked after the menu has closed with "block", since blocking cuts the contact for both sides.
  async function askToBlock(): Promise<void> {
    const answer = await ask(t.confirmTitle, {
      message: t.confirmMessage,
      buttons: { confirm: t.confirm, cancel: t.cancel },
      destructive: "confirm",
    })
    if (answer === "confirm") block.run()
  }

  return async () => {
    // Without an id there is nobody to report or block, so the menu doesn't open.
    if (!peerId) return
    // The label is renamed, as `block` is already the write above.
    const { abuse, spam, illegal, block: blockLabel, cancel } = t
    const answer = await ask(t.title, {
      buttons: { abuse, spam, illegal, block: blockLabel, cancel },
      destructive: "block",
    })
    if (answer === "block") return askToBlock()
    // An empty answer counts as cancelling. With "block" and "cancel" ruled out, what remains is
    // "abuse", "spam" or "illegal", each a key of `reasons`.
    if (answer && answer !== "cancel") report.run(reasons[answer])
  }
}
