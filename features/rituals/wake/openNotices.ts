/*
 * Picks the inbox notices that a wake card may still act on, and reads text fields out of their
 * payloads.
 */
import { type InboxNotice, inboxQuery } from "@/core/queries/inbox"
import { DAY_MS } from "@/core/shanghaiTime"
import type { NotificationKind } from "@/shell/notificationKinds"

const OPEN_FOR_MS = 7 * DAY_MS

/**
 * An answer counts as fresh for a minute, so mounting within that time does not read again.
 */
export const wakeInboxQuery = () => ({ ...inboxQuery(), staleTime: 60_000, retry: false })

/**
 * An unreadable date gives NaN, which fails the age comparison, so such a notice is left out.
 */
const timeOf = ({ createdAt }: InboxNotice) => Date.parse(createdAt)

/** The unread notices of one kind from the last week, the newest first. */
export const openNotices = (notices: readonly InboxNotice[], kind: NotificationKind, now: number) =>
  notices
    .filter((notice) => notice.kind === kind && !notice.read && timeOf(notice) >= now - OPEN_FOR_MS)
    .sort((one, other) => timeOf(other) - timeOf(one))

/**
 * A missing payload or field, or a value that is not a string, gives "".
 */
export function payloadText({ payload }: InboxNotice, field: string): string {
  const value = payload?.[field]
  return typeof value === "string" ? value : ""
}
