/*
 * Fetches the wall with a pass and returns it parsed and sanitized, or throws an error whose type
 * tells the caller what can be done next. The checks run from the special replies to the general
 * one, and the pass is stored after the last step that can refuse the reply.
 */
import * as v from "valibot"
import { WordedError } from "@/core/api/errors"
import { PAGE_KEYS } from "@/core/stores/keys"
import { events, track } from "@/core/telemetry/track"
import { pageRecord } from "../records/pageRecord"
import { type GalaWall, GalaWallSchema, sanitizeGalaRosterWall } from "../records/wall"
import { GALA_TIME_LIMIT_MS, galaRequest, HttpError } from "../request/galaRequest"
import { galaText } from "../texts/galaText"

/** Holds only a pass that the service has accepted. */
export const storedPass = pageRecord(PAGE_KEYS.galaPass)

/** The pass may have been wrong, so another can be typed. */
export class TooManyTriesError extends WordedError {}

export const isPassRefused = (error: unknown): boolean => error instanceof HttpError && error.status === 401

/**
 * A missing header becomes 0 and a header holding a date becomes NaN; both fail the comparisons
 * and give the vague text. Minutes are rounded up, so 90 seconds read as 2 minutes and nobody is
 * told to return too early.
 */
function waitText(retryAfter: string | null): string {
  const seconds = Number(retryAfter)
  if (seconds >= 60) return galaText("gala.err.waitMinutes", { n: Math.ceil(seconds / 60) })
  return seconds > 0 ? galaText("gala.err.waitSeconds", { n: seconds }) : galaText("gala.err.waitAWhile")
}

export async function loadWall(pass: string): Promise<GalaWall> {
  const { ok, status, headers, body } = await galaRequest("/api/gala/wall", {
    pass,
    timeLimitMs: GALA_TIME_LIMIT_MS,
  })
  // A refused pass is just recorded here. It is thrown further down as an HttpError with 401,
  // which `isPassRefused` recognises.
  if (status === 401) track(events.galaPassSubmit, { ok: false })
  if (status === 429)
    throw new TooManyTriesError(
      galaText("gala.err.rateLimited", { wait: waitText(headers.get("retry-after")) }),
    )
  // A `live` of another type tells nothing; the wall's reader refuses it.
  if (status === 403 || (ok && body && !body.live)) throw new WordedError(galaText("gala.err.notOpen"))
  if (!ok) throw new HttpError(status)

  // Parsing throws on a reply of the wrong shape, so neither the write nor the success event below
  // happens for it.
  const wall = sanitizeGalaRosterWall(v.parse(GalaWallSchema, body))
  storedPass.write(pass)
  track(events.galaPassSubmit, { ok: true, phase: wall.phase, lit: wall.lit, total: wall.total })
  return wall
}
