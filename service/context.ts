import type { HttpBindings } from "@hono/node-server"
import { type Context, Hono } from "hono"
import { HTTPException } from "hono/http-exception"
import type { ContentfulStatusCode } from "hono/utils/http-status"
import * as v from "valibot"
import type { Community, Mail } from "./community"
import type { Member } from "./members/member"

export type ServiceEnv = {
  Bindings: HttpBindings
  Variables: {
    community: Community
    /** Whose token came with the request; there is none on the paths that are open to visitors. */
    member: Member
    sendMail: (mail: Mail) => void
  }
}
export type ServiceContext = Context<ServiceEnv>

/** The start of a family of endpoints. */
export const endpoints = () => new Hono<ServiceEnv>()

/** Thrown by a handler; `msg` is what the member reads, `details` what a screen looks for besides. */
export const refusal = (status: ContentfulStatusCode, msg: string, details: Record<string, string> = {}) =>
  new HTTPException(status, { res: Response.json({ ok: false, msg, ...details }, { status }) })

export const MALFORMED = "提交内容有误，请检查后重试"

export function parseJson(text: string): unknown {
  try {
    return JSON.parse(text)
  } catch {
    return undefined
  }
}

export async function readBody<Output>(c: ServiceContext, schema: v.GenericSchema<unknown, Output>) {
  const result = v.safeParse(schema, parseJson(await c.req.text()))
  if (!result.success) throw refusal(400, MALFORMED)
  return result.output
}

/** The path with its query, as the client sent it. */
export function sentPath(c: ServiceContext): string {
  const { pathname, search } = new URL(c.req.url)
  return pathname + search
}

/** Whether a path is meant by a pattern: without its query, and any rest for a trailing `*`. */
export function pathMatches(pattern: string, path: string): boolean {
  if (pattern.endsWith("*")) return path.startsWith(pattern.slice(0, -1))
  return path === pattern || path.split("?")[0] === pattern
}
