import * as v from "valibot"
import type { MeetupKind } from "@/core/writes/meetupInvite"
import { RETRACT_SECONDS, RETRACT_WINDOW_MS } from "@/core/writes/retractWindow"
import type { Community } from "../../community"
import { memberRouter, readBody, refusal } from "../../http/context"
import { MINUTE_MS } from "../../time"
import { sendEvent } from "../realtime/channels"
import { isActiveIntentOf } from "../relays/intents"
import { isBlockedBetween } from "../safety/blocks"
import { addInvitation, GROUP_KINDS, invitations, invitationsOf } from "./invitations"

const MAX_PER_MINUTE = 10

const InvitationSchema = v.object({
  toUserId: v.string(),
  kind: v.picklist([
    "喝咖啡",
    "吃饭",
    "喝一杯",
    "线上30分钟",
    "见面聊10分钟",
    "饭搭子",
    "学搭子",
    "逛搭子",
    "运动搭子",
    "棋牌桌游搭子",
    "音乐搭子",
    "活动同行",
    "课程互助",
  ] satisfies MeetupKind[]),
  message: v.string(),
  relayIntentId: v.optional(v.string()),
  itemId: v.optional(v.string()),
})

const GroupSchema = v.object({
  kind: v.picklist(GROUP_KINDS),
  when: v.pipe(v.string(), v.nonEmpty(), v.maxLength(40)),
  peerIds: v.pipe(
    v.array(v.string()),
    v.transform((ids) => [...new Set(ids)]),
    v.minLength(2),
    v.maxLength(4),
  ),
  topic: v.optional(v.pipe(v.string(), v.maxLength(80)), ""),
})

const canReach = (community: Community, fromId: string, toId: string) =>
  toId !== fromId && community.members.has(toId) && !isBlockedBetween(community, fromId, toId)

function refuseFlood(community: Community, memberId: string, more = 1): void {
  const since = community.clock.now() - MINUTE_MS
  const recent = invitationsOf(community, memberId).filter(
    ({ fromUserId, createdAt }) => fromUserId === memberId && createdAt > since,
  )
  if (recent.length + more > MAX_PER_MINUTE) throw refusal(429, "发得太频繁了，稍后再试")
}

export const meetupEndpoints = memberRouter()

/**
 * Invites one member, who finds it in their inbox. `relayIntentId` and `itemId` come with one that a relay led to. Across a
 * block the answer is the 404 of somebody unknown, in the same words. To refuse in words of its own, a service puts them into
 * `error`, which the app reads here, and into `msg`, which the gala's page reads.
 */
meetupEndpoints.post("/api/meetup", async (c) => {
  const { member, community } = c.var
  const { relayIntentId, itemId, ...given } = await readBody(c, InvitationSchema)
  if (given.toUserId === member.id) throw refusal(400, "不能约自己", { error: "cannot_meet_self" })
  if (relayIntentId ? !isActiveIntentOf(community, member.id, relayIntentId, itemId) : itemId) {
    throw refusal(400, "这条邀约缺少有效的来源归属", { error: "relay_pair_invalid" })
  }
  if (!canReach(community, member.id, given.toUserId)) throw refusal(404, "对方还没在圈子里")
  refuseFlood(community, member.id)

  const { id } = addInvitation(community, {
    ...given,
    fromUserId: member.id,
    relayIntentId,
  })
  sendEvent(community, given.toUserId, "inbox-new", { id })
  return c.json({ ok: true, id })
})

/** In the language in which the member has put it. */
function groupInvitation(kind: string, when: string, topic: string): string {
  const isInEnglish = /[a-z]{3}/i.test(when + topic) && !/\p{Script=Han}/u.test(when + topic)
  const lines = isInEnglish
    ? [`I'm getting a few people together: ${when}. Would you like to come?`, topic && `What for: ${topic}`]
    : [`${when} 有个${kind}，想请你来。`, topic && `起因：${topic}`]
  return lines.filter(Boolean).join("\n")
}

/** One invitation a peer, each answered by itself. The answer counts those reached, and never says who wasn't. */
meetupEndpoints.post("/api/meetup/group", async (c) => {
  const { member, community } = c.var
  const { kind, when, peerIds, topic } = await readBody(c, GroupSchema)
  const reached = peerIds.filter((id) => canReach(community, member.id, id))
  if (reached.length === 0) throw refusal(404, "这几位现在都收不到邀请")
  refuseFlood(community, member.id, reached.length)

  const message = groupInvitation(kind, when, topic)
  const ids = reached.map((toUserId) => {
    const { id } = addInvitation(community, { fromUserId: member.id, toUserId, kind, message })
    sendEvent(community, toUserId, "inbox-new", { id })
    return id
  })
  return c.json({ ok: true, id: ids[0], delivered: ids.length })
})

/** Possible for the 60 seconds that the app counts down. */
meetupEndpoints.delete("/api/meetup/:id/retract", (c) => {
  const { member, community } = c.var
  const invitation = invitations(community).get(c.req.param("id"))
  if (invitation?.fromUserId !== member.id) throw refusal(404, "没有找到这条邀约")
  if (invitation.status !== "pending") throw refusal(409, "对方已经回应，不能撤回了")
  if (community.clock.now() - invitation.createdAt > RETRACT_WINDOW_MS)
    throw refusal(409, `超过 ${RETRACT_SECONDS} 秒，不能撤回了`)
  invitation.status = "recalled"
  return c.json({ ok: true })
})
