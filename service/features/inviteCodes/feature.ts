import type { InviteCodeRecord } from "@/core/queries/inviteCode"
import { sharedPageOf } from "@/shell/links/sharedPages"
import { deleteWhere } from "../../community"
import type { Feature } from "../../feature"
import { memberRouter, openRouter, refusal } from "../../http/context"
import { LIN, XU } from "../../members/ids"
import type { SceneStep } from "../../scenes"
import { inviteCodeOf, inviteCountOf, inviters } from "./inviters"

const router = memberRouter()

router.get("/api/me/invite-code", (c) => {
  const { community, member } = c.var
  return c.json({
    code: inviteCodeOf(member.id),
    ownerId: member.id,
    usedCount: inviteCountOf(community, member.id),
  } satisfies InviteCodeRecord)
})

const shortLinks = openRouter()

shortLinks.get("/api/s/:kind/:id", (c) => {
  const page = sharedPageOf(new URL(c.req.url))
  if (!page) throw refusal(404, "这个链接不存在")
  return c.redirect(`/web${page.pathname}${page.search}`)
})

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
  exportMember: (community, { id }) => ({
    invite: {
      code: inviteCodeOf(id),
      usedCount: inviteCountOf(community, id),
      invitedBy: inviters(community).get(id) ?? null,
    },
  }),
  forgetMember: (community, { id }) =>
    deleteWhere(inviters(community), (inviterId, invitedId) => inviterId === id || invitedId === id),
}
