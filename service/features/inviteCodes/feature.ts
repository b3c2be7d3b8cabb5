/*
 * Shows members their invite code and whom it has brought, and redirects visitors who follow a
 * short link. The counts and names all come from `inviters`, which maps each invited member to the
 * one who invited them. The short links sit on a router of their own, because they must answer
 * people who haven't signed in.
 */
import type { InviteChain } from "@/core/queries/inviteChain"
import type { InviteCodeRecord } from "@/core/queries/inviteCode"
import { sharedPageOf } from "@/shell/links/sharedPages"
import { deleteWhere } from "../../community"
import type { Feature } from "../../feature"
import { memberRouter, openRouter, refusal } from "../../http/context"
import { LIN, XU } from "../../members/ids"
import { type Member, portraitPct } from "../../members/member"
import type { SceneStep } from "../../scenes"
import { isBlockedBetween } from "../safety/blocks"
import { inviteCodeOf, inviteCountOf, invitedMembersOf, inviters } from "./inviters"

/** From this much of a portrait on, an invited member counts as really using the app. */
const RETAINED_PORTRAIT_PCT = 75

/**
 * The bound is included: 75 counts as retained, 74 doesn't.
 */
const isRetained = (member: Member) => portraitPct(member) >= RETAINED_PORTRAIT_PCT

const router = memberRouter()

router.get("/api/me/invite-code", (c) => {
  const { community, member } = c.var
  return c.json({
    code: inviteCodeOf(member.id),
    ownerId: member.id,
    usedCount: inviteCountOf(community, member.id),
  } satisfies InviteCodeRecord)
})

router.get("/api/me/invite-chain", (c) => {
  const { community, member } = c.var
  const inviterId = inviters(community).get(member.id)
  const isShown = (other: Member) => !isBlockedBetween(community, member.id, other.id)
  // No inviter, an inviter who is no longer a member and one across a block all come out as null
  // in the answer.
  const inviter = inviterId ? community.members.get(inviterId) : undefined
  // The totals include members across a block, while the list leaves them out. With five invited
  // and one of them blocked, `totalInvited` is 5 and the list has four entries.
  const invited = invitedMembersOf(community, member.id)
  return c.json({
    invitedBy: inviter && isShown(inviter) ? { name: inviter.name, school: inviter.school } : null,
    totalInvited: invited.length,
    retainedCount: invited.filter(isRetained).length,
    invitedUsers: invited
      .filter(isShown)
      .map((one) => ({ id: one.id, name: one.name, school: one.school, retained: isRetained(one) })),
  } satisfies InviteChain)
})

const shortLinks = openRouter()

// `sharedPageOf` decides which links exist and which parameters survive; the handler only puts
// `/web` in front of the page it returns.
shortLinks.get("/api/s/:kind/:id", (c) => {
  const page = sharedPageOf(new URL(c.req.url))
  if (!page) throw refusal(404, "这个链接不存在")
  return c.redirect(`/web${page.pathname}${page.search}`)
})

/**
 * Written from inviter to invited, for ease of reading; the step below turns it round. No invited
 * member may appear twice, as the later entry would silently replace the earlier one.
 */
const INVITED_BY = {
  [LIN]: [XU, "u-han-mu-yang", "u-zhou-yu", "u-he-xiao-man"],
  [XU]: ["u-su-wan-qing", "u-ye-zhi-qiu"],
  "u-fang-ji-ming": [
    ...["u-song-zhi-yao", "u-bai-ning", "u-jiang-yu-bai", "u-daniel-okafor", "u-shao-yi-ming", "u-ruan-qing"],
    ...["u-liang-xu", "u-qiao-an-ran", "u-wei-dong-lai", "u-meng-xi", "u-he-ting-lan"],
  ],
  "u-lu-yi-fan": [
    "u-shen-zhi-xia",
    "u-cheng-mu-yuan",
    "u-wen-ru-ye",
    "u-tang-di",
    "u-luo-jia-he",
    "u-qin-lang",
  ],
  "u-mia-chen": ["u-leo-wang"],
}

const membersHaveInvited: SceneStep = (community) => {
  for (const [inviterId, invitedIds] of Object.entries(INVITED_BY))
    for (const invitedId of invitedIds) inviters(community).set(invitedId, inviterId)
}

export const inviteCodes: Feature = {
  endpoints: [router],
  visitorEndpoints: [shortLinks],
  scenes: { inviters: { steps: [membersHaveInvited] } },
  defaultSteps: [membersHaveInvited],
  // The entry is placed after the member's own arrival even if the other joined first: a member
  // who joined at 1000 and an invited one at 400 give 1001.
  trajectory: (community, member) =>
    invitedMembersOf(community, member.id).map(({ id, name, joinedAt }) => ({
      kind: "invite",
      at: Math.max(joinedAt, member.joinedAt + 1),
      peerId: id,
      title: `带${name || "一位同学"}上了船`,
    })),
  exportMember: (community, { id }) => ({
    invite: {
      code: inviteCodeOf(id),
      usedCount: inviteCountOf(community, id),
      invitedBy: inviters(community).get(id) ?? null,
    },
  }),
  // Drops the member from both sides: the link to their own inviter, and the links of everybody
  // they invited.
  forgetMember: (community, { id }) =>
    deleteWhere(inviters(community), (inviterId, invitedId) => inviterId === id || invitedId === id),
}
