/*
 * Creates games and fills them with players, up to the moment a realtime game starts. A scheduled
 * game is planned by a host and waits for its dueAt, while a realtime one is drawn on the spot,
 * seats its host at once and starts when the second player joins. Both ways of joining end in
 * takeSeat, which guards mode, capacity and phase. A rally calls former teammates into a game that
 * still gathers, with the game's own rallies and calledIds keeping anyone from being called twice.
 * Each handler finishes its checks before it changes the game.
 */
import { randomInt } from "node:crypto"
import * as v from "valibot"
import type { Campus } from "@/core/queries/expeditionArchive"
import { EXPEDITION_MAX_SCHEDULE_LEAD_MS } from "@/features/expeditions/rules/times"
import { skipAnswerOnce } from "../../http/answerOnce"
import { type MemberContext, memberRouter, readBody, refusal } from "../../http/context"
import { sendNotice } from "../notices/notices"
import { isBlockedByNameOrCode } from "../pods/pods"
import { isBlockedBetween } from "../safety/blocks"
import { isInShadow } from "../safety/shadow"
import {
  CampusSchema,
  coded,
  FIX_FIELDS,
  requireConfirmation,
  requireFixOnCampus,
  requireGame,
  SAFETY_FIELDS,
} from "./checks"
import { announceStart, currentGames, startGame } from "./course"
import {
  addGame,
  addPlayer,
  formerMatesOf,
  type Game,
  gamePath,
  isHiddenFrom,
  missingPlayers,
  playerIn,
  takesPart,
} from "./games"
import { LANDMARKS, landmarksByIds } from "./landmarks"
import { noteSighting, recentlyOnCampus } from "./sightings"

const DRAWN_POINTS = 3

/**
 * A missing text becomes an empty one, so the result is a string in any case. Trimming comes
 * before the count, and graphemes are counted so that a compound emoji takes up one place.
 */
const text = (max: number) => v.pipe(v.optional(v.string(), ""), v.trim(), v.maxGraphemes(max))
/**
 * Both bounds are included: whole(4, 60) accepts 4 and 60 and refuses 4.5.
 */
const whole = (min: number, max: number) => v.pipe(v.number(), v.integer(), v.minValue(min), v.maxValue(max))

const CREATE_FIELDS = { campus: CampusSchema, mode: v.string(), ...SAFETY_FIELDS }

const ScheduledSchema = v.object({
  ...CREATE_FIELDS,
  startAt: v.pipe(v.string(), v.isoTimestamp()),
  title: text(40),
  theme: text(60),
  pointIds: v.array(v.string()),
  maxPlayers: whole(4, 60),
  minParticipants: whole(2, 60),
  venueNotified: v.literal(true),
})

const RealtimeSchema = v.object({
  ...CREATE_FIELDS,
  ...FIX_FIELDS,
  windowSec: v.optional(whole(1, 600), 60),
  clientRequestId: v.optional(v.string()),
})

function requireTreasureHunt(mode: string) {
  if (mode !== "treasure") throw coded(400, "mode_not_ready", "当前玩法还未开放")
}

/** Neighbours on the walk, so that the way is short. */
function drawRoute(campus: Campus) {
  // The upper bound of randomInt is excluded, hence the + 1. With 12 landmarks and 3 points the
  // start lies between 0 and 9, and 9 still yields three, the last ones of the walk.
  const first = randomInt(LANDMARKS[campus].length - DRAWN_POINTS + 1)
  return LANDMARKS[campus].slice(first, first + DRAWN_POINTS)
}

/**
 * Somebody who already has a seat returns quietly before the checks for room and phase, so a
 * repeated request succeeds even once the game is full or running. There is no await between the
 * count and addPlayer, so two requests can't both take the last seat.
 */
function takeSeat({ var: { community, member } }: MemberContext, game: Game, timeMode: Game["timeMode"]) {
  if (game.timeMode !== timeMode) throw coded(409, "wrong_time_mode", "这一局不能这样加入，请刷新后再试")
  if (playerIn(game, member.id)) return
  if (game.players.length >= game.capacity) throw coded(409, "full", "这一局已经满员了")
  if (game.phase !== "gathering") throw coded(409, "not_open", "这一局已经不能加入了")
  addPlayer(game, member.id, community.clock.now())
}

export const gatherEndpoints = memberRouter()

gatherEndpoints.post("/api/expedition", async (c) => {
  const { community, member } = c.var
  const body = await readBody(c, ScheduledSchema)
  requireConfirmation(body)
  requireTreasureHunt(body.mode)
  // Repeated ids are merged here and unknown ones left out by landmarksByIds, so either makes the
  // route shorter than the list that was sent. Three ids with one repeated give a route of 2
  // against a length of 3, which is refused below.
  const route = landmarksByIds(body.campus, [...new Set(body.pointIds)])
  if (route.length < 2 || route.length !== body.pointIds.length)
    throw refusal(400, "请从这个校区的点位里至少选 2 个")
  if (body.minParticipants > body.maxPlayers) throw refusal(400, "最少开局人数不能超过满员上限")
  const dueAt = Date.parse(body.startAt)
  const lead = dueAt - community.clock.now()
  // Written as a negated range so that NaN from a date that can't be parsed is refused too, since
  // every comparison with NaN is false.
  if (!(lead > 0 && lead <= EXPEDITION_MAX_SCHEDULE_LEAD_MS)) throw refusal(400, "开局时间要在未来 90 天之内")

  // The host gets no seat here and counts towards minPlayers only after signing up like anybody
  // else.
  const { id } = addGame(community, {
    campus: body.campus,
    timeMode: "scheduled",
    title: body.title || "校园寻宝内测",
    theme: body.theme,
    hostId: member.id,
    route,
    capacity: body.maxPlayers,
    minPlayers: body.minParticipants,
    dueAt,
  })
  return c.json({ ok: true, id })
})

/** A second press reads a newer fix, so a repeat is known by its id alone. */
gatherEndpoints.post("/api/expedition/now", skipAnswerOnce, async (c) => {
  const { community, member } = c.var
  const body = await readBody(c, RealtimeSchema)
  const { campus, clientRequestId: requestId } = body
  requireConfirmation(body)
  // Looked up before the mode and the position are checked, so a repeat gets its first game back
  // whatever its new fix says. Without a request id there is nothing to compare, and each request
  // creates a game.
  const first =
    requestId &&
    currentGames(community).find((game) => game.hostId === member.id && game.requestId === requestId)
  if (first) return c.json({ ok: true, id: first.id, replayed: true })
  requireTreasureHunt(body.mode)
  requireFixOnCampus(c, body, campus)

  const game = addGame(community, {
    campus,
    timeMode: "realtime",
    title: "说走就走的寻宝局",
    theme: "三个地标，一条短路线",
    hostId: member.id,
    route: drawRoute(campus),
    capacity: 2,
    minPlayers: 2,
    dueAt: community.clock.now() + body.windowSec * 1000,
    requestId,
  })
  // The host takes one of the two seats, which leaves one missing. A game just created is empty
  // and gathering, so none of the refusals in takeSeat applies.
  takeSeat(c, game, "realtime")
  noteSighting(community, member.id, campus)
  for (const toUserId of recentlyOnCampus(community, campus, member.id)) {
    // These people are passed over without a trace in the answer, which carries only the id of the
    // game.
    if (isInShadow(community, toUserId) || isBlockedBetween(community, member.id, toUserId)) continue
    sendNotice(community, {
      toUserId,
      actorId: member.id,
      actorPlace: "expeditions",
      kind: "expedition_now",
      title: "有人在你校发起实时局",
      body: `还差 1 位现场玩家，${body.windowSec} 秒内补位就能开局。`,
      payload: { href: gamePath(game) },
    })
  }
  return c.json({ ok: true, id: game.id })
})

gatherEndpoints.post("/api/expedition/:id/signup", async (c) => {
  requireConfirmation(await readBody(c, v.object(SAFETY_FIELDS)))
  // Nothing starts here, even when the last seat is taken: a scheduled game waits for its dueAt.
  takeSeat(c, requireGame(c), "scheduled")
  return c.json({ ok: true })
})

gatherEndpoints.post("/api/expedition/:id/join", async (c) => {
  const { community, member } = c.var
  const body = await readBody(c, v.object({ ...SAFETY_FIELDS, ...FIX_FIELDS }))
  requireConfirmation(body)
  const game = requireGame(c)
  // Measured against the campus of the game, and before takeSeat, so a refused position leaves no
  // seat behind.
  requireFixOnCampus(c, body, game.campus)
  takeSeat(c, game, "realtime")
  noteSighting(community, member.id, game.campus)
  // The phase has to be asked as well: takeSeat lets a seated player through again, and without
  // this test that repeat would start a running game a second time.
  if (game.phase === "gathering" && missingPlayers(game) === 0) {
    startGame(community, game)
    announceStart(community, game)
  }
  return c.json({ ok: true })
})

/** A rally that called nobody leaves its id free: the same button may find somebody later. */
gatherEndpoints.post("/api/expedition/:id/rally", skipAnswerOnce, async (c) => {
  const { community, member } = c.var
  const { clientRequestId } = await readBody(c, v.object({ clientRequestId: v.string() }))
  const game = requireGame(c)
  if (!takesPart(game, member.id)) throw coded(403, "not_member", "你不在这一局里")
  // Request ids are picked by the clients, so the sender is part of the key; two members may send
  // the same one.
  const rally = `${member.id} ${clientRequestId}`
  // Stands before the phase check, so a retry of a successful rally still gets a plain answer
  // after the game has started.
  if (game.rallies.has(rally)) return c.json({ ok: true, rallied: 0, replayed: true })
  if (game.phase !== "gathering") throw coded(409, "not_open", "这一局已经不需要补位了")
  if (game.players.length >= game.capacity)
    return c.json({ ok: true, rallied: 0, msg: "这一局已经满员，不用再喊人了" })

  // Those across a block count as called, but hear nothing: the number would tell who the hidden mates were.
  const free = [...formerMatesOf(community, member.id)].filter((id) => !takesPart(game, id))
  // The calledIds belong to the game, not to the sender. If five former mates include two who take
  // part and one whom another player has called, two are left to call.
  const called = free.filter((id) => !game.calledIds.has(id))
  // The message appears only if there were mates to call and all have been called; with no free
  // mate it is undefined and drops out of the JSON.
  if (called.length === 0)
    return c.json({ ok: true, rallied: 0, msg: free.length ? "老队友都已经喊过了" : undefined })
  game.rallies.add(rally)
  for (const toUserId of called) {
    game.calledIds.add(toUserId)
    if (isBlockedByNameOrCode(community, member.id, toUserId) || isHiddenFrom(community, game, toUserId))
      continue
    sendNotice(community, {
      toUserId,
      actorId: member.id,
      actorPlace: "expeditions",
      kind: "expedition_rally",
      title: "老队友喊你来补位",
      body: `「${game.title}」还有空位，一起再走一局？`,
      payload: { href: gamePath(game) },
    })
  }
  return c.json({ ok: true, rallied: called.length })
})
