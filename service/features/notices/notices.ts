import { randomUUID } from "node:crypto"
import type { InboxNotice } from "@/core/queries/inbox"
import type { ReportTargetType } from "@/core/ugc"
import type { NotificationKind } from "@/shell/notificationKinds"
import { type Community, defineState } from "../../community"
import { newestFirst } from "../../records"
import { isoTime } from "../../time"
import { sendEvent } from "../realtime/channels"
import { hasBlocked, isBlockedBetween } from "../safety/blocks"
import type { Place } from "../safety/standIns"

export type Notice = {
  id: string
  toUserId: string
  /** Whose doing it tells of. Never sent to the app: it is for blocks and deleted accounts. */
  actorId?: string
  /** Where the actor goes without a name, until `nameActor`. */
  actorPlace?: Place
  /** What such an actor has written. */
  itemId?: string
  /** Sent across a block, and never shown: its sender learns only that somebody was told. */
  isWithheld?: boolean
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

/**
 * A notice that vanished with a block by name would tell whose doing an anonymous one was. So would one of a whisper that
 * went with its sender's own block: they may have had a whisper from the receiver, who chose them by name.
 */
const isShown = (community: Community, { toUserId, actorId, actorPlace, aboutId, isWithheld }: Notice) =>
  !isWithheld &&
  !(
    actorId &&
    (actorPlace === "whispers" ? hasBlocked : isBlockedBetween)(community, toUserId, actorId, actorPlace)
  ) &&
  !(aboutId && isBlockedBetween(community, toUserId, aboutId))

/** Stores a notice and tells the member's open apps, unless it comes from across a block. */
export function sendNotice(community: Community, given: Given): Notice {
  const { body = "", payload = {}, read = false, createdAt = community.clock.now() } = given
  const notice = { ...given, id: randomUUID(), body, payload, read, createdAt }
  notices(community).set(notice.id, notice)
  if (isShown(community, notice)) sendEvent(community, notice.toUserId, "inbox-new", { id: notice.id })
  return notice
}

/** The newest first; none from across a block. */
export const noticesOf = (community: Community, memberId: string): Notice[] =>
  [...notices(community).values()]
    .filter((notice) => notice.toUserId === memberId && isShown(community, notice))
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

/** The member has learned who wrote the item: from now on only a block by name takes its notice away. */
export function nameActor(community: Community, memberId: string, itemId: string): void {
  for (const notice of notices(community).values())
    if (notice.toUserId === memberId && notice.itemId === itemId) notice.actorPlace = undefined
}

/** Takes the adopt button off a member's notices about an item of theirs. */
export function withdrawAdoption(community: Community, memberId: string, itemId: string): void {
  for (const notice of notices(community).values()) {
    const { sourceId, bottleId, ...others } = notice.payload
    if (notice.toUserId === memberId && (sourceId ?? bottleId) === itemId) notice.payload = others
  }
}
