/*
 * Lets a member look for a bridge to somebody, ask that bridge for an introduction, and lets the
 * bridge forward or decline it. The choice of bridge is checked against `findBridges` again when
 * the request arrives, as the list shown earlier may be out of date. Requests live in `intros`,
 * and the notices and invitations that follow from them are made by `requestIntro` and
 * `answerIntro`.
 */
import * as v from "valibot"
import { type Community, deleteWhere } from "../../community"
import type { Feature } from "../../feature"
import { memberRouter, readBody, refusal } from "../../http/context"
import { requiredText } from "../../http/textFields"
import type { Member } from "../../members/member"
import { isBlockedBetween, visibleTo } from "../safety/blocks"
import { findBridges } from "./bridges"
import { answerIntro, forgetBridge, intros, requestIntro } from "./intros"
import { sampleTies } from "./sampleTies"

const RequestSchema = v.object({
  bridgeUserId: v.string(),
  targetUserId: v.string(),
  draft: requiredText(1_000),
})
const AnswerSchema = v.object({ action: v.picklist(["forward", "decline"]) })

/**
 * An unknown id and a request put to somebody else both give undefined, so callers can't tell them
 * apart.
 */
function findAskedOf(community: Community, id: string, bridgeId: string) {
  const intro = intros(community).get(id)
  return intro?.bridgeId === bridgeId ? intro : undefined
}

/**
 * A missing id, the asker's own id and a member the asker can't see all end in the same 404.
 */
function requireTarget(community: Community, asker: Member, targetId: string | undefined): Member {
  const target = visibleTo(asker, community).find(({ id }) => id === targetId && id !== asker.id)
  if (!target) throw refusal(404, "对方还没在圈子里")
  return target
}

const router = memberRouter()

router.get("/api/intros/candidates", (c) => {
  const { community, member } = c.var
  return c.json(findBridges(community, member, requireTarget(community, member, c.req.query("targetUserId"))))
})

router.post("/api/intros", async (c) => {
  const { community, member } = c.var
  const { bridgeUserId: bridgeId, targetUserId: targetId, draft } = await readBody(c, RequestSchema)
  const { trusted } = findBridges(community, member, requireTarget(community, member, targetId))
  if (!trusted.some(({ id }) => id === bridgeId)) throw refusal(404, "这位同学不能替你引荐")

  // A repeated request gets the id of the pending one, and its new draft is dropped. Once the
  // bridge has answered, the same request can be made again. Nothing is awaited between this
  // search and `requestIntro`, so two requests at once can't both find nothing.
  const waiting = [...intros(community).values()].find(
    (intro) =>
      intro.status === "pending" &&
      intro.requesterId === member.id &&
      intro.bridgeId === bridgeId &&
      intro.targetId === targetId,
  )
  if (waiting) return c.json({ ok: true, id: waiting.id, replayed: true })
  const createdAt = community.clock.now()
  const { id } = requestIntro(community, { requesterId: member.id, bridgeId, targetId, draft, createdAt })
  return c.json({ ok: true, id })
})

router.post("/api/intros/:id/respond", async (c) => {
  const { community, member } = c.var
  const { action } = await readBody(c, AnswerSchema)
  const intro = findAskedOf(community, c.req.param("id"), member.id)
  // A block between bridge and requester makes the request look as if it didn't exist.
  if (!intro || isBlockedBetween(community, member.id, intro.requesterId))
    throw refusal(404, "没有找到这条引荐请求")
  if (intro.status !== "pending") throw refusal(409, "这条引荐请求已经处理过了")
  // The target must be free of blocks with both the requester and the bridge. If the target has
  // blocked the requester, forwarding gives 409 and the request stays pending, but the bridge can
  // still decline it.
  const isReachable = ![intro.requesterId, member.id].some((id) =>
    isBlockedBetween(community, id, intro.targetId),
  )
  if (action === "forward" && !isReachable) throw refusal(409, "对方现在收不到引荐")
  const status = action === "forward" ? "forwarded" : "declined"
  answerIntro(community, intro, status)
  return c.json({ ok: true, status })
})

export const introductions: Feature = {
  endpoints: [router],
  scenes: { bridges: { steps: [sampleTies] } },
  defaultSteps: [sampleTies],
  authors: { intro: (community, id, viewer) => findAskedOf(community, id, viewer.id)?.requesterId },
  // Never for the target, who must not learn of one that was declined.
  exportMember: (community, { id }) => ({
    introductions: [...intros(community).values()].filter(({ requesterId, bridgeId }) =>
      [requesterId, bridgeId].includes(id),
    ),
  }),
  forgetMember(community, { id }) {
    // Has to come before the deletion, because it finds the invitations through the intros that
    // are about to go.
    forgetBridge(community, id)
    return deleteWhere(intros(community), ({ requesterId, bridgeId, targetId }) =>
      [requesterId, bridgeId, targetId].includes(id),
    )
  },
}
