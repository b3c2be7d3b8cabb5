import { isDeepStrictEqual } from "node:util"
import { createMiddleware } from "hono/factory"
import type { ContentfulStatusCode } from "hono/utils/http-status"
import { parseJson, type ServiceEnv } from "./context"

const isObject = (value: unknown): value is Record<string, unknown> =>
  typeof value === "object" && value !== null && !Array.isArray(value)

/**
 * A write that carries a `clientRequestId` is done once: sent again it gets the first answer, marked as
 * replayed; with another content it is refused. A refused write leaves its id free.
 */
export const answerOnce = createMiddleware<ServiceEnv>(async (c, next) => {
  if (c.req.method === "GET") return next()
  const request = parseJson(await c.req.text())
  if (!isObject(request) || typeof request.clientRequestId !== "string") return next()

  const { givenAnswers } = c.var.community
  const key = [c.var.member?.id, c.req.method, c.req.path, request.clientRequestId].join(" ")
  const given = givenAnswers.get(key)
  if (given) {
    if (!isDeepStrictEqual(given.request, request)) {
      return c.json({ ok: false, error: "idempotency_conflict", msg: "内容变过了，请重新发一次" }, 409)
    }
    const { status, body } = await given.answer
    return c.json(isObject(body) ? { ...body, replayed: true } : body, status as ContentfulStatusCode)
  }

  const answer = next().then(async () => {
    if (!c.res.ok) givenAnswers.delete(key)
    return { status: c.res.status, body: parseJson(await c.res.clone().text()) }
  })
  givenAnswers.set(key, { request, answer })
  await answer
})
