/*
 * Takes a shout from open to caught. catchShout decides whether the member is new to the shout,
 * runs the checks only then, and ends in one of two ways: a shout for one opens a message thread
 * between author and catcher, a group shout adds the member to its pod. The author hears of a new
 * catch by a notice. Refusals are thrown and nothing here is rolled back, so the checks have to
 * run before the writes.
 */
import { HEAVY_GATE_PCT } from "@/core/progression/gates"
import type { Community } from "../../community"
import { refusal } from "../../http/context"
import { nameOf } from "../../members/memberCard"
import { bringTogether } from "../messages/bringTogether"
import { sendNotice } from "../notices/notices"
import { joinPod } from "../pods/pods"
import { sendEvent } from "../realtime/channels"
import { isBlockedBetween } from "../safety/blocks"
import { requirePortrait } from "../standing/portraitGate"
import { catchersOf, groupOf, type StoredShout, statusOf, visitsInHandOf } from "./shouts"

const VISITS_AT_A_TIME = 2

const TOO_LATE = {
  claimed: "晚了一步，这声喊已经有人接住了",
  done: "这件事已经办成了",
  expired: "这声喊已过期",
  cancelled: "这声喊已被撤回",
}

/**
 * Asks statusOf rather than the stored field, so that a shout which has run out is refused as
 * well. The status also picks the message of the 409.
 */
export function requireOpen(community: Community, shout: StoredShout): void {
  const status = statusOf(community, shout)
  if (status !== "open") throw refusal(409, TOO_LATE[status])
}

/** It takes nobody more. */
export function markClaimed({ clock }: Community, shout: StoredShout): void {
  shout.status = "claimed"
  shout.claimedAt = clock.now()
}

/** The thread of author and catcher, with the shout pinned to it. */
export function openShoutThread(community: Community, shout: StoredShout, catcherId: string): string {
  const thread = bringTogether(community, [shout.authorId, catcherId], {
    id: shout.id,
    kind: "喊一声",
    message: shout.body,
  })
  // The pin and its events go out only when the pinned shout changes, so a repeated catch or
  // repair stays silent.
  if (thread.shoutId !== shout.id) {
    thread.shoutId = shout.id
    // Two who have talked before may hold the thread's record, which names the pinned shout.
    for (const memberId of thread.memberIds) sendEvent(community, memberId, "dm-plan", { convId: thread.id })
  }
  return thread.id
}

function announceCatch(
  community: Community,
  shout: StoredShout,
  catcherId: string,
  payload: Record<string, string>,
) {
  sendNotice(community, {
    toUserId: shout.authorId,
    actorId: catcherId,
    kind: "shout_claimed",
    title: `${nameOf(community, catcherId)} ${shout.groupMode ? "加入了你的招募" : "接住了你的喊声"}`,
    body: `「${shout.body}」`,
    payload,
  })
}

/** Whoever takes somebody through the gate reads their ID numbers: a known member, and not for many at a time. */
function requireFitForVisit(community: Community, memberId: string): void {
  const member = community.members.get(memberId)
  if (member) requirePortrait(member, HEAVY_GATE_PCT, "接住")
  // With one visit in hand a second passes (1 < 2); with two the next is refused.
  if (visitsInHandOf(community, memberId).length >= VISITS_AT_A_TIME)
    throw refusal(409, "你已经接住两次入校 · 其中一次办好并得到对方确认后，就能再接新的")
}

/** Whoever has caught it already gets the same answer again: the first may have been lost. */
export function catchShout(community: Community, shout: StoredShout, memberId: string) {
  if (shout.authorId === memberId) throw refusal(409, "这是你自己喊的，等别人来接吧")
  // Settled before anything is written: once catcherId is set or the pod joined, the member would
  // no longer look new, and claim and notice would be skipped.
  const isNew = !catchersOf(community, shout).includes(memberId)
  if (isNew) {
    requireOpen(community, shout)
    if (shout.type === "campus") requireFitForVisit(community, memberId)
  }

  const group = groupOf(community, shout)
  if (!shout.groupMode || !group) {
    if (isNew) markClaimed(community, shout)
    shout.catcherId = memberId
    const dmId = openShoutThread(community, shout, memberId)
    if (isNew) announceCatch(community, shout, memberId, { dmId, relayCaseId: shout.id })
    return { dmId, meetupId: shout.id }
  }

  const { maxMembers } = shout
  if (isNew) {
    // One block between the newcomer and anyone in the pod is enough to refuse.
    if (group.memberIds.some((id) => isBlockedBetween(community, id, memberId)))
      throw refusal(409, "暂时不能加入这个私聊群")
    joinPod(group, memberId)
    announceCatch(community, shout, memberId, { href: `/pod/${group.id}` })
    // Counted after joining: with maxMembers 5, the member who makes it five closes the shout.
    if (group.memberIds.length >= maxMembers) markClaimed(community, shout)
  }
  return { groupMode: true, podId: group.id, memberCount: group.memberIds.length, maxMembers }
}
