/*
 * Matches drift notices to conversations and words how long a talk has been quiet. Both functions
 * take the current time as an argument, so their results depend on their input alone.
 */
import type { DmConversation } from "@/core/queries/dmList"
import type { InboxNotice } from "@/core/queries/inbox"
import { DAY_MS } from "@/core/shanghaiTime"
import { openNotices, payloadText } from "../wake/openNotices"

/** The conversation of the newest notice since which nothing was said, and in which the other still waits. */
export function driftingTalk(
  notices: readonly InboxNotice[],
  conversations: readonly DmConversation[],
  now: number,
): DmConversation | undefined {
  // A message later than the notice rules the talk out, while one at the same moment doesn't. A
  // date that can't be parsed gives NaN, which fails the comparison.
  const waitingFor = (notice: InboxNotice) =>
    conversations.find(
      ({ id, lastMsgFromMe, lastMsgAt }) =>
        id === payloadText(notice, "convId") &&
        !lastMsgFromMe &&
        Date.parse(lastMsgAt) <= Date.parse(notice.createdAt),
    )
  // Notices without a match become undefined, and find(Boolean) passes over them to the next one.
  return openNotices(notices, "drift_rescue", now).map(waitingFor).find(Boolean)
}

/**
 * Whole days, rounded down: 5.5 gives "5 天前", while 1.9 becomes 1 and reads as "昨天", as does
 * anything less.
 */
export function quietSince(lastMsgAt: string, now: number): string {
  const days = Math.floor((now - Date.parse(lastMsgAt)) / DAY_MS)
  // An unreadable date gets a vague phrase; NaN would otherwise fail the test below and read as
  // yesterday.
  if (Number.isNaN(days)) return "前些天"
  return days > 1 ? `${days} 天前` : "昨天"
}
