import { type Community, defineState } from "../../community"
import { refusal } from "../../http/context"
import { ticketOf } from "../gala/tickets"
import { sendNotice } from "../notices/notices"
import { isBlockedBetween } from "../safety/blocks"
import type { Light } from "./lights"

/**
 * The lamps between the gala's guests, who know each other by name. Among the pool's lights, one of these would take
 * that guest's signature out of the pool, and so tell whose it is.
 */
export const guestLamps = defineState(() => new Map<string, Light>())

export function requireGuests(community: Community, memberId: string, targetId: string): void {
  if (!ticketOf(community, memberId)) throw refusal(403, "先点亮自己的名字，才能给别人点灯")
  if (memberId === targetId) throw refusal(400, "灯要点给别人")
  if (isBlockedBetween(community, memberId, targetId)) throw refusal(404, "现在不能给这位同学点灯")
}

/** It has no actor: a notice that vanished with a block would tell who lit the lamp. */
export function announceLamp(community: Community, toUserId: string): void {
  sendNotice(community, {
    toUserId,
    kind: "touch",
    title: "团圆会上有人悄悄为你点了一盏灯",
    body: "你也点到 TA，私聊就会自动打开。",
    payload: { href: "/gala" },
  })
}
