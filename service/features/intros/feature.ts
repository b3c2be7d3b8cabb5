import * as v from "valibot"
import { type Community, deleteWhere } from "../../community"
import type { Feature } from "../../feature"
import { memberRouter, readBody, refusal } from "../../http/context"
import { isBlockedBetween } from "../safety/blocks"
import { answerIntro, intros } from "./intros"

const AnswerSchema = v.object({ action: v.picklist(["forward", "decline"]) })

function findAskedOf(community: Community, id: string, bridgeId: string) {
  const intro = intros(community).get(id)
  return intro?.bridgeId === bridgeId ? intro : undefined
}

const router = memberRouter()

router.post("/api/intros/:id/respond", async (c) => {
  const { community, member } = c.var
  const { action } = await readBody(c, AnswerSchema)
  const intro = findAskedOf(community, c.req.param("id"), member.id)
  if (!intro || isBlockedBetween(community, member.id, intro.requesterId))
    throw refusal(404, "没有找到这条引荐请求")
  if (intro.status !== "pending") throw refusal(409, "这条引荐请求已经处理过了")
  const isReachable =
    community.members.has(intro.targetId) &&
    ![intro.requesterId, member.id].some((id) => isBlockedBetween(community, id, intro.targetId))
  if (action === "forward" && !isReachable) throw refusal(409, "对方现在收不到引荐")
  answerIntro(community, intro, action === "forward" ? "forwarded" : "declined")
  return c.json({ ok: true, status: intro.status })
})

export const introductions: Feature = {
  endpoints: [router],
  authors: { intro: (community, id, viewer) => findAskedOf(community, id, viewer.id)?.requesterId },
  // Never for the target, who must not learn of one that was declined.
  exportMember: (community, { id }) => ({
    introductions: [...intros(community).values()].filter(({ requesterId, bridgeId }) =>
      [requesterId, bridgeId].includes(id),
    ),
  }),
  // The bridge can still decline one whose target has left.
  forgetMember: (community, { id }) =>
    deleteWhere(intros(community), ({ requesterId, bridgeId }) => [requesterId, bridgeId].includes(id)),
}
