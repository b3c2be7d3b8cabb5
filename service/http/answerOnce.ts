import { createHash } from "node:crypto"
import type { Context, MiddlewareHandler, Next } from "hono"
import type { ContentfulStatusCode } from "hono/utils/http-status"
import { isRecord, parseJson } from "@/core/json"
import { type Community, defineState, deleteWhere } from "../community"
import type { ServiceEnv } from "./context"

type StoredAnswer = { digest: string; answer: Promise<{ status: number; body: unknown }> }

const storedAnswers = defineState(() => new Map<string, StoredAnswer>())

/** Tells two requests apart. The request itself may hold what no record is to keep, such as an ID number. */
const digestOf = (request: unknown) =>
  createHash("sha256").update(JSON.stringify(request, sortFields)).digest("base64url")

const sortFields = (_key: string, value: unknown) =>
  isRecord(value) ? Object.fromEntries(Object.entries(value).sort()) : value

/** They hold what the member wrote. */
export const forgetAnswers = (community: Community, memberId: string) =>
  deleteWhere(storedAnswers(community), (_answer, key) => key.startsWith(`${memberId} `))

/** Marks a route that handles a repeated `clientRequestId` itself: `router.post(path, skipAnswerOnce, handler)`. */
export const skipAnswerOnce: MiddlewareHandler = (_c, next) => next()

/**
 * Makes a write with a `clientRequestId` idempotent: sent again it gets the first answer, marked as replayed; with
 * another body it gets 409. A refusal, also `{ok: false}` with status 200, leaves the id free.
 */
export async function answerOnce(c: Context<ServiceEnv>, next: Next) {
  if (c.req.method === "GET") return next()
  const request = parseJson(await c.req.text())
  if (!isRecord(request) || typeof request.clientRequestId !== "string") return next()

  const answers = storedAnswers(c.var.community)
  const key = [c.var.member?.id, c.req.method, c.req.path, request.clientRequestId].join(" ")
  const digest = digestOf(request)
  const stored = answers.get(key)
  if (stored) {
    if (stored.digest !== digest) {
      return c.json({ ok: false, error: "idempotency_conflict", msg: "内容变过了，请重新发一次" }, 409)
    }
    const { status, body } = await stored.answer
    return c.json(isRecord(body) ? { ...body, replayed: true } : body, status as ContentfulStatusCode)
  }

  const answer = next().then(async () => {
    const body = parseJson(await c.res.clone().text())
    if (!c.res.ok || (isRecord(body) && body.ok === false)) answers.delete(key)
    return { status: c.res.status, body }
  })
  answers.set(key, { digest, answer })
  await answer
}
