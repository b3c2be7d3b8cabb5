/*
 * Makes requests fail on demand. The middleware takes the first fitting fault from the community's
 * list and delays the request, cuts its connection or answers in its place; without a fault the
 * request passes untouched. `hangUp` also serves the chat stream.
 */
import { setTimeout as pause } from "node:timers/promises"
import { RESPONSE_ALREADY_SENT } from "@hono/node-server/utils/response"
import { createMiddleware } from "hono/factory"
import type { ContentfulStatusCode } from "hono/utils/http-status"
import type { Fault } from "./community"
import { pathMatches, type ServiceContext, type ServiceEnv, sentPath } from "./context"

/**
 * A fault without a method fits them all. Each match uses up one of its `times`: with 2, the
 * second match brings it to 0 and removes it.
 */
function takeFault(faults: Fault[], method: string, path: string): Fault | undefined {
  const fault = faults.find(
    (one) => (!one.method || one.method.toUpperCase() === method) && pathMatches(one.path, path),
  )
  if (fault && --fault.times <= 0) faults.splice(faults.indexOf(fault), 1)
  return fault
}

/**
 * Loses the connection. A browser quietly repeats a request whose connection closes without a word, and the
 * page would never know; after nonsense it gives up.
 */
export function hangUp(c: ServiceContext): Response {
  const { incoming, outgoing } = c.env
  // Once headers are out, this text would land inside the response, so then the connection is just
  // closed.
  if (!outgoing.headersSent) incoming.socket.write("connection lost\r\n\r\n")
  // Unlike `destroy`, this lets what has been written leave first.
  incoming.socket.destroySoon()
  return RESPONSE_ALREADY_SENT
}

/**
 * A fault with only a status answers `{ ok: false }`, and one with only a body answers 200.
 */
function answerOf(c: ServiceContext, { status = 200, body = { ok: false } }: Fault): Response {
  const code = status as ContentfulStatusCode
  return typeof body === "string" ? c.text(body, code) : c.json(body, code)
}

export const applyFault = createMiddleware<ServiceEnv>(async (c, next) => {
  const fault = takeFault(c.var.community.faults, c.req.method, sentPath(c))
  if (!fault) return next()
  // The delay comes first, so it combines with every kind of fault; a fault with nothing else lets
  // the request go on afterwards.
  if (fault.delayMs) await pause(fault.delayMs)
  if (fault.drop === "before") return hangUp(c)
  if (fault.status !== undefined || fault.body !== undefined) return answerOf(c, fault)
  await next()
  if (fault.drop === "after") {
    // The handler has run and its changes stand; only its answer is lost. The unread body is
    // cancelled because nobody will consume it.
    await c.res.body?.cancel()
    c.res = hangUp(c)
  }
})
