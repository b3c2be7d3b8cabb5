/*
 * Serves a game from the inside: check-ins along the route, positions shared among teammates, the
 * end of the game and the reports. Handlers find the game first, then the caller's place in it,
 * and then ask for the phase where it matters. A check-in hands over to reachNextPoint, which
 * updates the player and possibly the game, and the answer is read from those same objects
 * afterwards. Positions live on the player, are replaced by each new one and go out only to
 * teammates.
 */
import * as v from "valibot"
import { CHECKIN_LIMITS, haversineMeters } from "@/features/expeditions/rules/gates"
import type { Community } from "../../community"
import { memberRouter, readBody } from "../../http/context"
import { isoTime } from "../../time"
import { isHiddenInPod, storedPods } from "../pods/pods"
import { hasBlocked } from "../safety/blocks"
import { expeditionArchiveOf } from "./archive"
import {
  coded,
  FIX_FIELDS,
  readFix,
  requireGame,
  requireGoodFix,
  requirePlayer,
  requireRunning,
} from "./checks"
import { announceWin, reachNextPoint, settleGame } from "./course"
import { matesOf, type Player, PRESENCE_TTL_SEC, playerIn } from "./games"
import { CHECKIN_RADIUS_M } from "./landmarks"
import { noteSighting } from "./sightings"
import { detailView, hostReport, playerReport } from "./views"

export const playEndpoints = memberRouter()

// Has to be registered before the route with :id, whose pattern matches "me" as well.
playEndpoints.get("/api/expedition/me", (c) => c.json(expeditionArchiveOf(c.var.community, c.var.member.id)))

playEndpoints.get("/api/expedition/:id", (c) =>
  c.json(detailView(c.var.community, requireGame(c), c.var.member.id)),
)

playEndpoints.post("/api/expedition/:id/checkin", async (c) => {
  const { community, member } = c.var
  const body = await readBody(c, v.object({ pointId: v.string(), ...FIX_FIELDS }))
  const game = requireGame(c)
  const player = requirePlayer(c, game)
  requireRunning(game)
  // Both the number of points reached and the index of the next one: with 2 done, route[0] and
  // route[1] are behind the player and route[2] is due.
  const done = player.checkedAt.length
  if (game.route.slice(0, done).some(({ id }) => id === body.pointId))
    throw coded(409, "checkin_conflict", "这个地标已经打过卡了")
  // Undefined once the whole route is done; the optional access below turns that into a refusal
  // instead of a crash.
  const point = game.route[done]
  if (point?.id !== body.pointId) throw coded(409, "out_of_order", "只能按顺序打卡")
  const { lat, lng, accuracy } = requireGoodFix(c, body, CHECKIN_LIMITS)
  // An imprecise fix widens the circle: with an accuracy of 25 the limit is 85 m, so a player
  // measured at 80 m gets in, while an accuracy of 10 would keep them out.
  if (haversineMeters(lat, lng, point.lat, point.lng) > CHECKIN_RADIUS_M + accuracy)
    throw coded(400, "gps_out_of_range", "还没进入打卡范围")

  reachNextPoint(community, game, player)
  noteSighting(community, member.id, game.campus)
  // Has to be read after reachNextPoint. A player with a rank has the whole route behind them and
  // can't get past the order checks again, so the win is announced once.
  const first = player.rank === 1
  if (first) announceWin(community, game, player)
  return c.json({
    ok: true,
    reachedTreasure: player.rank !== undefined,
    first,
    settled: game.phase === "settled",
  })
})

playEndpoints.post("/api/expedition/:id/presence", async (c) => {
  const body = await readBody(c, v.object({ sharing: v.boolean(), ...FIX_FIELDS }))
  const game = requireGame(c)
  const player = requirePlayer(c, game)
  // A stop is always taken: the last one comes after the game has ended.
  if (!body.sharing) {
    player.position = undefined
    return c.json({ ok: true })
  }
  requireRunning(game)
  const { lat, lng, capturedAt } = readFix(body)
  // Carries two times: capturedAt comes with the fix, receivedAt from the service's clock, and the
  // latter becomes lastSeenAt for the mates.
  player.position = { lat, lng, capturedAt, receivedAt: c.var.community.clock.now() }
  return c.json({ ok: true })
})

/** Whether the mate's position is kept from the player, who can't tell that from a mate who shows none. */
function isPositionHidden(community: Community, { memberId }: Player, { memberId: mateId, seat }: Player) {
  const pod = storedPods(community).get(seat?.podId ?? "")
  // Either ground is enough: the block, asked with the mate as the first party, or being hidden in
  // the pod of the mate's seat.
  return hasBlocked(community, mateId, memberId) || (pod && isHiddenInPod(community, pod, memberId, mateId))
}

/** Whoever shows no position sees none. */
playEndpoints.get("/api/expedition/:id/presence", (c) => {
  const { community } = c.var
  const game = requireGame(c)
  const player = requirePlayer(c, game)
  // Before the start nobody has a seat, so matesOf gives nobody and the list stays empty.
  const teammates = (player.position ? matesOf(game, player) : []).flatMap((mate) => {
    const { position } = mate
    if (!position || isPositionHidden(community, player, mate)) return []
    const { receivedAt, ...fix } = position
    // A mate is named by the ref of the seat; the member id doesn't go out.
    return [{ ref: mate.seat?.ref, ...fix, lastSeenAt: isoTime(receivedAt) }]
  })
  // Otherwise the positions rest in the HTTP cache on the device.
  c.header("Cache-Control", "no-store")
  return c.json({ ttlSec: PRESENCE_TTL_SEC, teammates })
})

playEndpoints.post("/api/expedition/:id/settle", (c) => {
  const game = requireGame(c)
  if (game.hostId !== c.var.member.id) throw coded(403, "not_host", "只有主理人可以收局")
  // Settling a settled game again succeeds without a second settleGame, so a repeated press does
  // no harm.
  if (game.phase !== "settled") {
    requireRunning(game)
    settleGame(c.var.community, game)
  }
  return c.json({ ok: true })
})

/** Null until the game is settled. A host who plays gets a player's report. */
playEndpoints.get("/api/expedition/:id/report", (c) => {
  const { community, member } = c.var
  const game = requireGame(c)
  // Decided before the phase is looked at, so an outsider is refused rather than told null. Only a
  // host can end up without a player here, and then gets the host's report.
  const player = game.hostId === member.id ? playerIn(game, member.id) : requirePlayer(c, game)
  if (game.phase !== "settled") return c.json(null)
  return c.json(player ? playerReport(community, game, player) : hostReport(game))
})
