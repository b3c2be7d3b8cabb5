import type { Context } from "hono"
import { createMiddleware } from "hono/factory"
import { defineState } from "../../community"
import { refusal, type ServiceEnv } from "../../http/context"
import { MINUTE_MS } from "../../time"

export const GALA_PASS = "同舟共济"
export const GALA_HOST_PASS = "今晚我主持"
const WRONG_TRIES_A_MINUTE = 5

/** The times of the last minute's wrong passes, by member id; all visitors count as one. */
export const wrongTries = defineState(() => new Map<string | undefined, number[]>())

function sentPass(c: Context, header: string): string | undefined {
  try {
    return decodeURIComponent(c.req.header(header) ?? "").trim()
  } catch {
    return undefined
  }
}

/** Stands before every handler that the event's passphrase guards. */
export const requirePass = createMiddleware<ServiceEnv>(async (c, next) => {
  if (sentPass(c, "x-gala-pass") === GALA_PASS) return next()
  const { community, member } = c.var
  const now = community.clock.now()
  const recent = (wrongTries(community).get(member?.id) ?? []).filter((at) => now - at < MINUTE_MS)
  if (recent.length >= WRONG_TRIES_A_MINUTE) {
    const waitS = Math.ceil((Math.min(...recent) + MINUTE_MS - now) / 1000)
    return c.json({ ok: false, err: "rate_limited", msg: "试得有点频繁，稍后再试" }, 429, {
      "retry-after": String(waitS),
    })
  }
  wrongTries(community).set(member?.id, [...recent, now])
  return c.json({ ok: false, err: "bad_pass", msg: "口令不对，在班群里再确认一下" }, 401)
})

/** Stands before every handler of the host's tools. */
export const requireHostPass = createMiddleware<ServiceEnv>(async (c, next) => {
  if (sentPass(c, "x-gala-admin") !== GALA_HOST_PASS)
    throw refusal(403, "主持人口令不对", { err: "bad_host_pass" })
  return next()
})
