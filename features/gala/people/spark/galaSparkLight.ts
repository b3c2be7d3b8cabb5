/*
 * Sends a light for a guest and reports the outcome as a value, so callers check `ok` and need no
 * catch. A confirmed light is also noted in the local spark ledger, provided the session is still
 * the one that sent it. Failures carry words that can be shown as they are.
 */
import { presentableServerText } from "@/core/api/errors"
import { holdIdentity } from "@/core/session/session"
import { unlessRefused } from "@/core/stores/unlessRefused"
import { wallErrorCopy } from "../../request/errorCopy"
import { GALA_TIME_LIMIT_MS, galaRequest, HttpError } from "../../request/galaRequest"
import { galaText } from "../../texts/galaText"
import { galaSparkMarkLit } from "./sparkLedger"

const GALA_SPARK_TIMEOUT_MS = GALA_TIME_LIMIT_MS

/**
 * A convId exists just on a mutual light, and may be null even there.
 */
type Lit = { ok: true; mutual: false } | { ok: true; mutual: true; convId: string | null }

/** The status is 0 where no answer came. */
export type GalaSparkResult = Lit | { ok: false; msg: string; status: number }

/**
 * The service's own words come first, then the texts for 401 and 429, then the wall's general
 * wording for the status.
 */
function galaSparkErrorCopy(status: number, body?: Record<string, unknown>): string {
  const words = presentableServerText(body?.msg)
  if (words) return words
  if (status === 401 || status === 429) return galaText(`gala.err.meetup${status}`)
  return wallErrorCopy(new HttpError(status))
}

/** Lights an anonymous lamp for a guest. Never rejects. */
export async function galaSparkLight(targetUserId: string): Promise<GalaSparkResult> {
  // Taken before the request, so that a light is not noted for whoever has signed in while it was
  // under way.
  const identity = holdIdentity()
  try {
    const { status, body } = await galaRequest("/api/glow/light", {
      body: { targetUserId },
      timeLimitMs: GALA_SPARK_TIMEOUT_MS,
    })
    if (status >= 300) return { ok: false, msg: galaSparkErrorCopy(status, body), status }
    // A 200 whose body lacks `ok: true` is a failure too, and keeps its status of 200.
    if (body?.ok !== true) return { ok: false, msg: galaText("gala.err.unknown"), status }
    // An empty string becomes null.
    const convId = (typeof body.convId === "string" && body.convId) || null
    const lit: Lit = body.mutual === true ? { ok: true, mutual: true, convId } : { ok: true, mutual: false }
    // The service has the light. A full store only means that a later visit offers the button again.
    if (identity.isCurrent()) unlessRefused(() => galaSparkMarkLit(targetUserId, lit))
    return lit
  } catch (error) {
    return { ok: false, msg: wallErrorCopy(error), status: 0 }
  }
}
