/*
 * Answers with the members who owe the signed-in member a reply, worked out on each request from
 * invitations, last-seen times and blocks. For the sample data it also adds invitations that are
 * already closed, each with the notice that tells Lin so.
 */
import { meetupName } from "@/core/meetupName"
import type { SilentMember } from "@/features/cards/silence/silentMembersQuery"
import type { Community } from "../../community"
import type { Feature } from "../../feature"
import { memberRouter } from "../../http/context"
import { LIN } from "../../members/ids"
import type { Member } from "../../members/member"
import { nameOf } from "../../members/memberCard"
import { applyStep } from "../../scenes"
import { DAY_MS, HOUR_MS } from "../../time"
import { addInvitation, invitationsOf } from "../messages/invitations"
import { busyInbox } from "../messages/scenes/busyInbox"
import { sendNotice } from "../notices/notices"
import { visibleTo } from "../safety/blocks"

/** Who has been online since the member invited them, and has not answered; the longest wait first. */
function silentTowards(community: Community, member: Member): SilentMember[] {
  // Oldest first, so that find below picks the earliest where one person has several pending, and
  // the days count from that one.
  const waiting = invitationsOf(community, member.id)
    .filter(({ fromUserId, status }) => fromUserId === member.id && status === "pending")
    .sort((one, other) => one.createdAt - other.createdAt)
  return visibleTo(member, community)
    .flatMap(({ id, name, school }) => {
      const invitation = waiting.find(({ toUserId }) => toUserId === id)
      // Somebody without a last-seen time counts as 0 and is left out, as is anyone last seen at
      // the moment of the invitation or before it.
      if (!invitation || (community.lastSeenAt.get(id) ?? 0) <= invitation.createdAt) return []
      // Whole days only: a wait of 4.5 days gives 4.
      const daysSilent = Math.floor((community.clock.now() - invitation.createdAt) / DAY_MS)
      const kind = meetupName(invitation.kind, invitation.message)
      return [{ userId: id, name, school, kind, daysSilent }]
    })
    .sort((one, other) => other.daysSilent - one.daysSilent)
}

const router = memberRouter()

router.get("/api/fake-asleep", (c) => c.json({ items: silentTowards(c.var.community, c.var.member) }))

const CLOSED = [
  {
    toUserId: "u-qin-lang",
    closedDaysAgo: 2,
    kind: "喝咖啡",
    message: "秦师兄好，第一次写商业计划书，想请您挑挑毛病，咖啡我请。",
  },
  {
    toUserId: "u-yin-mo",
    closedDaysAgo: 5,
    kind: "线上30分钟",
    message: "想请你以外行的眼光看一段机械臂的演示，哪里看不懂就喊停。",
  },
]

/** Two of Lin's invitations were closed this week, and two members who keep Lin waiting have been online. */
function sampleSilence(community: Community) {
  applyStep(community, busyInbox)
  const now = community.clock.now()
  // A last-seen time alone lists nobody: it takes a pending invitation from Lin that is older, and
  // none is added in this function.
  community.lastSeenAt.set("u-cheng-mu-yuan", now - 5 * HOUR_MS)
  community.lastSeenAt.set("u-tang-di", now - DAY_MS)

  for (const { closedDaysAgo, ...sent } of CLOSED) {
    const closedAt = now - closedDaysAgo * DAY_MS
    // Sent three days before it closed, to match the notice: with closedDaysAgo 2 the invitation
    // is 5 days old and its notice 2. Being closed keeps it out of silentTowards, which takes
    // pending ones.
    addInvitation(community, { ...sent, fromUserId: LIN, status: "closed", createdAt: closedAt - 3 * DAY_MS })
    sendNotice(community, {
      toUserId: LIN,
      actorId: sent.toUserId,
      kind: "silent_answer",
      title: "替你关掉了一条没有回音的邀约",
      body: `给${nameOf(community, sent.toUserId)}的「${sent.kind}」等了 3 天，先替你收起来了。`,
      payload: { count: 1 },
      read: true,
      createdAt: closedAt,
    })
  }
}

/** Invitations without an answer. No clock closes them here, since the inbox shows their age. */
export const silence: Feature = { endpoints: [router], defaultSteps: [sampleSilence] }
