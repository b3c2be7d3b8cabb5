import type { HttpBindings } from "@hono/node-server"
import { type Context, Hono } from "hono"
import { HTTPException } from "hono/http-exception"
import type { ContentfulStatusCode } from "hono/utils/http-status"
import * as v from "valibot"
import { parseJson } from "@/core/json"
import type { Community } from "../community"
import type { FeatureHooks } from "../featureHooks"
import type { Member } from "../members/member"

type EnvWith<Requester> = {
  Bindings: HttpBindings
  Variables: {
    community: Community
    /** Whose token came with the request. */
    member: Requester
    features: readonly FeatureHooks[]
    /** Writes a line to the service's terminal. */
    print: (line: string) => void
  }
}

export type ServiceEnv = EnvWith<Member | undefined>
export type MemberEnv = EnvWith<Member>
export type MemberContext = Context<MemberEnv>

/** A router for a feature's `endpoints`. */
export const memberRouter = () => new Hono<MemberEnv>()

/** A router for a feature's `visitorEndpoints` or `controls`, where there may be no member. */
export const openRouter = () => new Hono<ServiceEnv>()

/** Thrown by a handler; `msg` is what the member reads, `details` are further fields of the answer. */
export const refusal = (status: ContentfulStatusCode, msg: string, details: Record<string, unknown> = {}) =>
  new HTTPException(status, { res: Response.json({ ok: false, msg, ...details }, { status }) })

/** By this mark a reply writes on its reader's card. Also in spellings that a model may mend when it quotes them. */
const SAVE_MARK = /[<＜][\s/]*save_profile([^<>＜＞]*[>＞])?/gi

/** The blank keeps what stood round one mark from making another. */
const withoutSaveMark = (_key: string, value: unknown) =>
  typeof value === "string" ? value.replace(SAVE_MARK, " ") : value

/**
 * The request's JSON body; one that doesn't fit the schema is refused with 400. The assistant quotes what members write,
 * so no mark by which replies act gets past here.
 */
export async function readBody<Output>(c: Context, schema: v.GenericSchema<unknown, Output>) {
  const result = v.safeParse(schema, parseJson(await c.req.text(), withoutSaveMark))
  if (!result.success) throw refusal(400, "提交内容有误，请检查后重试")
  return result.output
}

/** Thrown by a control, whose caller is a developer. */
export const controlError = (error: string) =>
  new HTTPException(400, { res: Response.json({ error }, { status: 400 }) })

/** The JSON body of a control call, which may be left out; the 400 says what is wrong with it. */
export async function readControlBody<Output>(c: Context, schema: v.GenericSchema<unknown, Output>) {
  const result = v.safeParse(schema, parseJson((await c.req.text()) || "{}"))
  if (!result.success) throw controlError(v.summarize(result.issues))
  return result.output
}

/** The member whom a control call names. */
export function requireKnownMember({ members }: Community, memberId: string): Member {
  const member = members.get(memberId)
  if (!member) throw controlError(`no member "${memberId}"`)
  return member
}

/** The path with its query, as the client sent it. */
export function pathWithQuery(c: Context): string {
  const { pathname, search } = new URL(c.req.url)
  return pathname + search
}

/** A pattern matches a path with or without its query; a trailing `*` matches any rest. */
export function pathMatches(pattern: string, path: string): boolean {
  if (pattern.endsWith("*")) return path.startsWith(pattern.slice(0, -1))
  return path === pattern || path.split("?")[0] === pattern
}

/** How many items a list is asked for. */
export const requestedLimit = (c: Context, usual = 30) => Number(c.req.query("limit")) || usual
