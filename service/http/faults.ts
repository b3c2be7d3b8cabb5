import { setTimeout as pause } from "node:timers/promises"
import type { HttpBindings } from "@hono/node-server"
import { RESPONSE_ALREADY_SENT } from "@hono/node-server/utils/response"
import type { Context } from "hono"
import { createMiddleware } from "hono/factory"
import type { ContentfulStatusCode } from "hono/utils/http-status"
import * as v from "valibot"
import { type Community, defineState } from "../community"
import { pathMatches, pathWithQuery, type ServiceEnv } from "./context"
import { bearerToken } from "./session"

export const FaultSchema = v.object({
  method: v.optional(v.string()),
  /** A trailing `*` matches any rest. */
  path: v.pipe(v.string(), v.minLength(1)),
  /** Only this member's requests, so that another open app can't use the fault up. */
  memberId: v.optional(v.string()),
  times: v.optional(v.pipe(v.number(), v.integer(), v.minValue(1)), 1),
  delayMs: v.optional(v.pipe(v.number(), v.minValue(0))),
  /** The request waits until the faults are ended, however long a test takes to look at the page meanwhile. */
  isHeld: v.optional(v.boolean()),
  status: v.optional(v.pipe(v.number(), v.integer(), v.minValue(200), v.maxValue(599))),
  body: v.optional(v.unknown()),
  /** The connection ends before the handler runs, or after it has done its work. */
  drop: v.optional(v.picklist(["before", "after"])),
})

/** What the next requests for an endpoint, a picture or any other file get in place of their answer. */
export type Fault = v.InferOutput<typeof FaultSchema>

export const pendingFaults = defineState((): Fault[] => [])

const heldRequests = defineState((): Array<() => void> => [])

/** Resolves once the faults are ended. */
export const untilFaultsEnd = (community: Community): Promise<void> =>
  new Promise((release) => heldRequests(community).push(release))

/** No later request meets a fault, and those that are held go on to what their fault has in store. */
export function endFaults(community: Community): void {
  pendingFaults(community).length = 0
  for (const release of heldRequests(community).splice(0)) release()
}

function takeFault(c: Context<ServiceEnv>): Fault | undefined {
  const { community } = c.var
  const faults = pendingFaults(community)
  const senderId = community.tokens.get(bearerToken(c) ?? "")
  const fault = faults.find(
    ({ method, path, memberId }) =>
      (!method || method.toUpperCase() === c.req.method) &&
      (!memberId || memberId === senderId) &&
      pathMatches(path, pathWithQuery(c)),
  )
  if (fault && --fault.times <= 0) faults.splice(faults.indexOf(fault), 1)
  return fault
}

/**
 * Breaks the connection. A browser silently retries a request whose connection closes without a byte, and the page
 * would never know; after an invalid response it gives up.
 */
export function dropConnection({ incoming, outgoing }: HttpBindings): Response {
  if (!outgoing.headersSent) incoming.socket.write("connection lost\r\n\r\n")
  incoming.socket.destroySoon()
  return RESPONSE_ALREADY_SENT
}

function answerOf(c: Context, { status = 200, body = { ok: false } }: Fault): Response {
  const code = status as ContentfulStatusCode
  return typeof body === "string" ? c.text(body, code) : c.json(body, code)
}

export const applyFault = createMiddleware<ServiceEnv>(async (c, next) => {
  const fault = takeFault(c)
  if (!fault) return next()
  if (fault.isHeld) await untilFaultsEnd(c.var.community)
  if (fault.delayMs) await pause(fault.delayMs)
  if (fault.drop === "before") return dropConnection(c.env)
  if (fault.status !== undefined || fault.body !== undefined) return answerOf(c, fault)
  await next()
  if (fault.drop === "after") {
    await c.res.body?.cancel()
    c.res = dropConnection(c.env)
  }
})
