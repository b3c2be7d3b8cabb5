/*
 * Turns the outcome of a deletion, or a later check on it, into one sentence in the current
 * language. Both exported text functions pick a table, look up the entry by outcome or status, and
 * fill in a time from timeOf. They use getLocale and ownTexts instead of hooks, so they can be
 * called from async code after a component has gone.
 */
import type { AccountDeletionStatus } from "@/core/deletion/accountDeletion"
import type { DeletionResult } from "@/core/deletion/deleteAccount"
import { getLocale, ownTexts } from "@/ui/texts/locale"
import { dateLocaleOf, type Language } from "@/ui/texts/pairs"

/** The day and the time, as the language writes them. */
export function formatDeletionTime(isoTime: string, language: Language): string {
  const time = new Date(isoTime)
  // An unreadable time is handed back as it came; toLocaleString would otherwise print "Invalid
  // Date".
  if (Number.isNaN(time.getTime())) return isoTime
  // No time zone is given, so the device's own applies: 16:30 UTC reads as half past midnight on
  // the next day in UTC+8. The year is left out.
  return time.toLocaleString(dateLocaleOf(language), {
    month: "short",
    day: "numeric",
    hour: "2-digit",
    minute: "2-digit",
  })
}

/**
 * Keyed by status, with the Chinese text before the English one. Entries that need no time are
 * functions too, since deletionResultText calls whichever it finds.
 */
const ACCEPTED = {
  completed: [
    (time: string) => `账号、身份及关联媒体已删除 · 完成于 ${time}`,
    (time: string) => `Account, identity and linked media deleted · completed ${time}`,
  ],
  pending: [
    (time: string) => `删除请求已受理 · 账号数据与公开引用已清除；身份或关联媒体预计在 ${time} 前完成删除`,
    (time: string) =>
      `Deletion accepted · account data and public references are cleared; identity or linked media is expected to finish deleting by ${time}`,
  ],
  action_required: [
    () => "删除请求已受理 · 账号数据与公开引用已清除；身份或关联媒体删除需要支持协助，请保留回执",
    () =>
      "Deletion accepted · account data and public references are cleared; identity or linked-media deletion needs support. Keep the receipt.",
  ],
  delayed: [
    () => "删除请求已受理 · 账号数据与公开引用已清除；身份或关联媒体删除已延迟，请保留回执",
    () =>
      "Deletion accepted · account data and public references are cleared; identity or linked-media deletion is delayed. Keep the receipt.",
  ],
} as const

/** In place of the above when the device may still keep something. */
const ACCEPTED_NOT_CLEAN = {
  ...ACCEPTED,
  completed: [
    (time: string) => `账号、身份及关联媒体已删除 · 完成于 ${time}；本机清理或回执保存不完整，未触碰其他账号`,
    (time: string) =>
      `Account, identity and linked media deleted · completed ${time}; this device could not fully clear or save the receipt, and other accounts were not touched`,
  ],
  pending: [
    (time: string) => `删除请求已受理 · 预计 ${time} 前完成；本机清理或进度保存不完整，未触碰其他账号`,
    (time: string) =>
      `Deletion accepted · expected by ${time}, but this device could not fully clear or save local progress; other accounts were not touched`,
  ],
} as const

/**
 * Keyed by the outcomes other than "accepted". These are plain strings, as a deletion that wasn't
 * accepted has no time to name.
 */
const FAILED = {
  refused: ["账号删除失败 · 请重试", "Could not delete the account · please retry"],
  retryable: [
    "暂时无法确认删除结果 · 请重试以恢复同一回执",
    "Deletion result could not be confirmed · retry to recover the same receipt",
  ],
  unreachable: [
    "无法连接删除服务 · 未确认删除任何数据",
    "Could not reach the deletion service · nothing was confirmed deleted",
  ],
} as const

/**
 * For a later check, when the request itself is old news. The keys must cover the same statuses as
 * the tables above, or the lookup finds nothing to call.
 */
const CHECKED = {
  completed: [
    (time: string) => `账号、身份及关联媒体已删除 · ${time}`,
    (time: string) => `Account, identity and linked media deleted · ${time}`,
  ],
  pending: [
    (time: string) => `账号数据与公开引用已清除；身份或关联媒体仍在删除中 · 预计 ${time} 前完成`,
    (time: string) =>
      `Account data and public references are cleared; identity or linked media is still being deleted · expected by ${time}`,
  ],
  action_required: [
    () => "删除任务需要支持协助 · 联系时请提供已保存的回执",
    () => "Deletion needs support · use the saved receipt when contacting us",
  ],
  delayed: [
    () => "身份或关联媒体删除已延迟 · 已保存的回执仍然有效",
    () => "Identity or linked-media deletion is delayed · the saved receipt remains valid",
  ],
} as const

/**
 * The completion time wins over the estimate. The locale is read at each call, so a language
 * changed while the deletion ran is respected.
 */
const timeOf = (status: AccountDeletionStatus): string =>
  formatDeletionTime(status.completedAt ?? status.estimatedCompletionAt, getLocale())

/** What the member reads once the deletion has ended in one way or another. */
export function deletionResultText(result: DeletionResult): string {
  // This has to come first: it narrows the result to the accepted kind, the one that carries a
  // status and isClean.
  if (result.outcome !== "accepted") return ownTexts(FAILED)[result.outcome]
  const { accepted, isClean } = result
  // The second table replaces completed and pending only. An action_required or delayed deletion
  // reads the same either way, through the spread.
  const texts = isClean ? ACCEPTED : ACCEPTED_NOT_CLEAN
  return ownTexts(texts)[accepted.status](timeOf(accepted))
}

/** What the member reads after asking how far the deletion is. */
export const deletionStatusText = (status: AccountDeletionStatus): string =>
  ownTexts(CHECKED)[status.status](timeOf(status))
