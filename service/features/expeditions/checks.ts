/*
 * Guards the expedition endpoints: each check either returns what the handler needs or throws a
 * refusal. Most refusals carry a code besides the text, by which a client can tell them apart. The
 * location checks build on one another, from readFix for the shape through requireGoodFix for age
 * and accuracy to requireFixOnCampus for the place. The game checks go from requireGame to
 * requirePlayer and requireRunning, which take the game it found.
 */
import * as v from "valibot"
import type { Campus } from "@/core/queries/expeditionArchive"
import { campusNamed } from "@/core/queries/expeditionCampus"
import { campusMapPointFromWgs84 } from "@/features/campusMap/wgs84"
import { ENTRY_LIMITS } from "@/features/expeditions/rules/gates"
import { EXPEDITION_SAFETY_VERSION } from "@/features/expeditions/rules/safety"
import { type MemberContext, refusal } from "../../http/context"
import { currentGames } from "./course"
import { type Game, isHiddenFrom, type Player, playerIn, takesPart } from "./games"

/**
 * The name is mapped before it is checked, so the output is one of the two keys whatever spelling
 * came in.
 */
export const CampusSchema = v.pipe(v.unknown(), v.transform(campusNamed), v.picklist(["zur", "dod"]))

/** Each is checked by hand, since its refusal has a code of its own. */
export const SAFETY_FIELDS = { age18: v.optional(v.unknown()), safetyVersion: v.optional(v.unknown()) }
export const FIX_FIELDS = {
  lat: v.optional(v.unknown()),
  lng: v.optional(v.unknown()),
  accuracy: v.optional(v.unknown()),
  capturedAt: v.optional(v.unknown()),
}

const within = (min: number, max: number) => v.pipe(v.number(), v.minValue(min), v.maxValue(max))

const FixSchema = v.object({
  lat: within(-90, 90),
  lng: within(-180, 180),
  accuracy: v.pipe(v.number(), v.minValue(0)),
  capturedAt: v.pipe(v.string(), v.isoTimestamp()),
})

type Fix = v.InferOutput<typeof FixSchema>

export const coded = (status: 400 | 403 | 409, code: string, msg: string) => refusal(status, msg, { code })

/**
 * Compared strictly: a string "true" or a 1 doesn't confirm the age. Age is checked first, so a
 * body lacking both fields gets the age code.
 */
export function requireConfirmation({ age18, safetyVersion }: { age18?: unknown; safetyVersion?: unknown }) {
  if (age18 !== true) throw coded(400, "age_confirmation_required", "请先确认已满 18 周岁")
  if (safetyVersion !== EXPEDITION_SAFETY_VERSION)
    throw coded(400, "safety_version_unsupported", "安全确认已更新，请重新确认")
}

/**
 * The factor counts as missing when both coordinates are absent. With just one of them the schema
 * fails, and the answer is invalid_location.
 */
export function readFix(body: { lat?: unknown; lng?: unknown }): Fix {
  if (body.lat === undefined && body.lng === undefined) throw coded(400, "missing_factor", "没有收到定位信息")
  const result = v.safeParse(FixSchema, body)
  if (!result.success) throw coded(400, "invalid_location", "定位数据无效，请重新定位")
  return result.output
}

export function requireGoodFix(c: MemberContext, body: { lat?: unknown }, limits: typeof ENTRY_LIMITS): Fix {
  const fix = readFix(body)
  // Positive for a reading in the past, negative for one ahead of the service's clock. Both
  // directions have their own limit, and a reading exactly at a limit passes.
  const age = c.var.community.clock.now() - Date.parse(fix.capturedAt)
  if (age > limits.oldestMs || age < -limits.aheadMs)
    throw coded(400, "location_stale", "定位读数已过期，请重新定位")
  if (fix.accuracy > limits.accuracyM) throw coded(400, "location_inaccurate", "定位误差太大，请到开阔处重试")
  return fix
}

/** A campus reaches as far as its map. */
export const isOnCampus = (campus: Campus, { lat, lng }: { lat: number; lng: number }) =>
  campusMapPointFromWgs84(campus === "dod" ? "DOD" : "ZUR", lat, lng) !== null

/**
 * Quality comes before place: a stale or inaccurate reading is refused as such, even if it lies
 * off campus.
 */
export function requireFixOnCampus(c: MemberContext, body: { lat?: unknown }, campus: Campus): void {
  if (isOnCampus(campus, requireGoodFix(c, body, ENTRY_LIMITS))) return
  throw coded(403, "off_campus", "你现在不在这个校区 · 到校后再试")
}

/** Across a block a game stays open to those who are in it already, who may have a position to withdraw. */
export function requireGame(c: MemberContext): Game {
  const { community, member } = c.var
  // currentGames applies what is due first, so the phase that later checks read is up to date.
  const game = currentGames(community).find(({ id }) => id === c.req.param("id"))
  if (game && (takesPart(game, member.id) || !isHiddenFrom(community, game, member.id))) return game
  // The same answer for an unknown id and a hidden game, so it doesn't tell that a hidden one
  // exists.
  throw refusal(404, "没有找到这一局")
}

export function requirePlayer(c: MemberContext, game: Game): Player {
  const player = playerIn(game, c.var.member.id)
  if (!player) throw coded(403, "not_member", "你不在这一局里")
  return player
}

export function requireRunning({ phase }: Game): void {
  if (phase !== "running") throw coded(409, "not_running", "这一局还没开始或已经结束")
}
