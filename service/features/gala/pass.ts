import type { Context } from "hono"
import { createMiddleware } from "hono/factory"
import { type Community, defineState } from "../../community"
import { refusal, type ServiceEnv } from "../../http/context"
import { limitWrongTries } from "../../http/wrongTries"
import { MINUTE_MS } from "../../time"

export const GALA_PASS = "同舟共济"
export const GALA_HOST_PASS = "今晚我主持"

const EVENT = { header: "x-gala-pass", pass: GALA_PASS }
const HOST = { header: "x-gala-admin", pass: GALA_HOST_PASS }
type Gate = typeof EVENT

const wrongTries = limitWrongTries({ most: 5, withinMs: MINUTE_MS })

/** Who has been let in. The guests in a hall may share an address, and one's wrong tries must not shut out the rest. */
const admitted = defineState(() => new Set<string>())

function sentPass(c: Context, header: string): string | undefined {
  try {
    return decodeURIComponent(c.req.header(header) ?? "").trim()
  } catch {
    return undefined
  }
}

const keyOf = ({ header }: Gate, sender: string) => `${header} ${sender}`

/** Undefined lets the request in. Each member counts alone, and so does each address that visitors come from. */
function refusePass(c: Context<ServiceEnv>, gate: Gate) {
  const { community, member } = c.var
  const key = keyOf(gate, member?.id ?? c.env.incoming.socket.remoteAddress ?? "")
  const isRight = sentPass(c, gate.header) === gate.pass
  if (isRight && admitted(community).has(key)) return undefined
  const waitMs = wrongTries.waitMs(community, key)
  if (waitMs > 0) {
    const headers = { "retry-after": String(Math.ceil(waitMs / 1000)) }
    return c.json({ ok: false, err: "rate_limited", msg: "试得有点频繁，稍后再试" }, 429, headers)
  }
  if (isRight) {
    admitted(community).add(key)
    return undefined
  }
  wrongTries.count(community, key)
  if (gate === HOST) throw refusal(403, "主持人口令不对", { err: "bad_host_pass" })
  return c.json({ ok: false, err: "bad_pass", msg: "口令不对，在班群里再确认一下" }, 401)
}

export function forgetPasses(community: Community, memberId: string): void {
  for (const key of [EVENT, HOST].map((gate) => keyOf(gate, memberId))) {
    wrongTries.forget(community, key)
    admitted(community).delete(key)
  }
}

/** Stands before every handler that the event's passphrase guards. */
export const requirePass = createMiddleware<ServiceEnv>(async (c, next) => refusePass(c, EVENT) ?? next())

/** Stands before every handler of the host's tools. */
export const requireHostPass = createMiddleware<ServiceEnv>(async (c, next) => refusePass(c, HOST) ?? next())
