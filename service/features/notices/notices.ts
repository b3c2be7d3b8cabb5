import { randomUUID } from "node:crypto"
import type { InboxNotice } from "@/core/queries/inbox"
import type { ReportTargetType } from "@/core/ugc"
import type { NotificationKind } from "@/shell/notificationKinds"
import { type Community, defineState } from "../../community"
import { newestFirst } from "../../records"
import { isoTime } from "../../time"
import { sendEvent } from "../realtime/channels"
import { isBlockedBetween } from "../safety/blocks"

export type Notice = {
  id: string
  toUserId: string
  /** Whose doing it tells of. Never sent to the app: it is for blocks and deleted accounts. */
  actorId?: string
  /** A third member whom its texts name; for the same two. */
  aboutId?: string
  kind: NotificationKind
  /** Neither text nor payload may name somebody who is still anonymous to the receiver. */
  title: string
  body: string
  /** Decides the buttons. A `peerId` hides the ones that open and adopt. */
  payload: Record<string, unknown>
  /** The other member's content behind it, which the receiver can report. */
  content?: { type: ReportTargetType; id: string }
  read: boolean
  createdAt: number
}

/** By id. */
export const notices = defineState(() => new Map<string, Notice>())

type Given = Pick<Notice, "toUserId" | "kind" | "title"> & Partial<Omit<Notice, "id">>

/** Stores a notice and tells the member's open apps. */
export function sendNotice(community: Community, given: Given): Notice {
  const { body = "", payload = {}, read = false, createdAt = community.clock.now() } = given
  const notice = { ...given, id: randomUUID(), body, payload, read, createdAt }
  notices(community).set(notice.id, notice)
  sendEvent(community, notice.toUserId, "inbox-new", { id: notice.id })
  return notice
}

/** The newest first; none from across a block. */
export const noticesOf = (community: Community, memberId: string): Notice[] =>
  [...notices(community).values()]
    .filter(({ toUserId }) => toUserId === memberId)
    .filter(
      ({ actorId, aboutId }) =>
        ![actorId, aboutId].some((id) => id && isBlockedBetween(community, memberId, id)),
    )
    .reverse()
    .sort(newestFirst)

export const noticeRecord = ({ id, kind, title, body, payload, content, read, createdAt }: Notice) =>
  ({
    id,
    kind,
    title,
    body,
    payload,
    read,
    createdAt: isoTime(createdAt),
    ...(content && { ugcTargetType: content.type, ugcTargetId: content.id, viewerIsAuthor: false }),
  }) satisfies Partial<InboxNotice>

/** Takes the adopt button off a member's notices about an item of theirs. */
export function withdrawAdoption(community: Community, memberId: string, itemId: string): void {
  for (const notice of notices(community).values()) {
    const { sourceId, bottleId, ...others } = notice.payload
    if (notice.toUserId === memberId && (sourceId ?? bottleId) === itemId) notice.payload = others
  }
}
