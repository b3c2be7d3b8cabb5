import * as v from "valibot"
import type { Community } from "../../community"
import { memberRouter, readBody, refusal } from "../../http/context"
import { bringTogether } from "../messages/bringTogether"
import { findConversation } from "../messages/conversations"
import { isBlockedBetween } from "../safety/blocks"
import { visitBehind } from "../visits/visits"
import { announceTouch, announceTouchBack } from "./announceTouch"
import { flaresLeft, isMutual, isOpen, TOUCH_KINDS, touchesFromTo, touchKey, touchLog } from "./touches"

const TouchSchema = v.object({
  to: v.string(),
  kind: v.picklist(TOUCH_KINDS),
  anchor: v.optional(v.pipe(v.string(), v.maxLength(200)), ""),
})

const conversationOf = (community: Community, pair: [string, string]): string =>
  bringTogether(community, pair, { kind: "互相回应", message: "" }).id

export const touchEndpoints = memberRouter()

touchEndpoints.get("/api/touch", (c) => {
  const { community, member } = c.var
  if (c.req.query("quota") === "1") return c.json({ flareLeft: flaresLeft(community, member.id) })

  // A block in either direction reads the same as never having touched.
  const otherId = c.req.query("with") ?? ""
  if (isBlockedBetween(community, member.id, otherId)) return c.json({ sent: 0, mutual: 0 })
  // A wave that counted here would show on whose profile the masked visitor is.
  const sent = touchesFromTo(community, member.id, otherId).filter((touch) => isOpen(community, touch)).length
  if (!isMutual(community, member.id, otherId)) return c.json({ sent, mutual: 0 })
  // Only looks the conversation up; opening one is left to the POST.
  return c.json({ sent, mutual: 1, convId: findConversation(community, [member.id, otherId])?.id })
})

touchEndpoints.post("/api/touch", async (c) => {
  const { community, member } = c.var
  const { to, kind, anchor } = await readBody(c, TouchSchema)
  const visit = visitBehind(community, member.id, to)
  const toId = visit?.visitorId ?? to
  if (toId === member.id) throw refusal(400, "不能轻触自己")
  const isAcrossBlock = isBlockedBetween(community, member.id, toId)
  // By name, a block looks like an unknown member. A wave across a block must not fail here, since
  // the refusal would tell that the visitor is the one blocked; it is logged as lost instead.
  if (!community.members.has(toId) || (isAcrossBlock && !visit)) throw refusal(404, "没有找到这位同学")

  const touch = {
    fromId: member.id,
    toId,
    // A flare that costs nothing and a greeting in the gala's list would tell who the masked visitor is.
    ...(visit ? { kind: "poke" as const, anchor: "" } : { kind, anchor }),
    isMasked: visit !== undefined,
    isLost: isAcrossBlock,
    at: community.clock.now(),
  }
  // Has to be read before the log changes, or a touch that completes the pair couldn't be told
  // from one between members already mutual.
  const wasMutual = isMutual(community, member.id, toId)
  const earlier = touchLog(community).get(touchKey(touch))
  const already = earlier !== undefined
  if (earlier) {
    // A repeat keeps the first record's time, anchor and seen state, and a lost wave stays lost.
    earlier.laterAnchors = new Set(earlier.laterAnchors).add(touch.anchor)
  } else {
    // Checked for new records only, so repeating a flare passes even with none left.
    if (touch.kind === "flare" && flaresLeft(community, member.id) === 0)
      throw refusal(429, "本周的信号弹用完了")
    touchLog(community).set(touchKey(touch), { ...touch, isSeen: false })
  }
  // Leaves before any notice or conversation, with the answer an unreturned wave would get.
  if (isAcrossBlock) return c.json({ ok: true, already, mutual: false })
  const mutual = isMutual(community, member.id, toId)
  const convId = mutual ? conversationOf(community, [toId, member.id]) : undefined
  // Completing the pair sends the answer notice in place of the plain one. A further kind between
  // mutual members gets the plain one, a repeat none.
  if (convId && !wasMutual) announceTouchBack(community, touch, convId)
  else if (!already) announceTouch(community, touch)
  return c.json({ ok: true, already, mutual, convId })
})
