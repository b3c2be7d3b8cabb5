/*
 * Builds and sends the notices that tell members of a touch. The receiver of a masked touch gets a
 * title and body without a name and no peer id to open; a touch by name carries the sender's name,
 * the label of its kind, the anchor if there is one, and the peer id. Once a touch is answered,
 * the notice carries the conversation's id instead.
 */
import type { Community } from "../../community"
import { nameOf } from "../../members/memberCard"
import { sendNotice } from "../notices/notices"
import { KIND_LABELS, type Touch } from "./touches"

type Announced = Pick<Touch, "fromId" | "toId" | "kind" | "anchor" | "isMasked" | "at">

/** A wave to a masked visitor names nobody. */
export const announceTouch = (
  community: Community,
  { fromId, toId, kind, anchor, isMasked, at }: Announced,
) =>
  sendNotice(community, {
    toUserId: toId,
    actorId: fromId,
    kind: "touch",
    createdAt: at,
    ...(isMasked
      ? {
          actorPlace: "visits",
          title: "有人向你挥了挥手",
          body: "是你最近看过的一位同学。互相回应之后，才知道是谁。",
        }
      : {
          title: `${nameOf(community, fromId)} ${KIND_LABELS[kind]}`,
          body: anchor ? `因为「${anchor}」。回应一下，就能私聊。` : "回应一下，就能私聊。",
          payload: { peerId: fromId },
        }),
  })

/** For the touch that makes two members' touches mutual. */
export const announceTouchBack = (community: Community, { fromId, toId }: Announced, dmId: string) =>
  sendNotice(community, {
    toUserId: toId,
    actorId: fromId,
    kind: "touch_back",
    title: `${nameOf(community, fromId)} 也回应了你`,
    body: "你们互相打过招呼了，私聊已经打开。",
    payload: { dmId },
  })
