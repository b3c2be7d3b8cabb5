import { createHash } from "node:crypto"
import type { Context, MiddlewareHandler, Next } from "hono"
import type { ContentfulStatusCode } from "hono/utils/http-status"
import { isRecord, parseJson } from "@/core/json"
import { type Community, defineState, deleteWhere } from "../community"
import { MINUTE_MS } from "../time"
import { pathWithQuery, type ServiceEnv } from "./context"

type Answer = { status: number; body: unknown }
type StoredAnswer = { digest: string; answer: Promise<Answer> }

const storedAnswers = defineState(() => new Map<string, StoredAnswer>())

/** As long as the app may take over one request with all its repeats. */
const REPEATED_WITHIN_MS = 2 * MINUTE_MS

/** The last success at each place, of those that carry no `clientRequestId`. */
const lastAnswers = defineState(() => new Map<string, Answer & { digest: string; at: number }>())

function placeOf(c: Context<ServiceEnv>, request: unknown): string {
  const id = isRecord(request) && typeof request.id === "string" ? request.id : ""
  return `${c.var.member?.id} ${pathWithQuery(c)} ${id}`
}

/** Tells two requests apart. The request itself may hold what no record is to keep, such as an ID number. */
const digestOf = (request: unknown) =>
  createHash("sha256").update(JSON.stringify(request, sortFields)).digest("base64url")

const sortFields = (_key: string, value: unknown) =>
  isRecord(value) ? Object.fromEntries(Object.entries(value).sort()) : value

/** They hold what the member wrote. */
export function forgetAnswers(community: Community, memberId: string): void {
  deleteWhere(storedAnswers(community), (_answer, key) => key.startsWith(`${memberId} `))
  deleteWhere(lastAnswers(community), (_answer, key) => key.startsWith(`${memberId} `))
}

/** Marks a route that handles repeats itself: `router.post(path, skipAnswerOnce, handler)`. */
export const skipAnswerOnce: MiddlewareHandler = (_c, next) => next()

const isTaken = ({ status, body }: Answer) => status < 400 && !(isRecord(body) && body.ok === false)

/** Some say of a record that is gone already that nothing was deleted. */
const hasDone = (answer: Answer) =>
  isTaken(answer) && !(isRecord(answer.body) && answer.body.deleted === false)

async function readAnswer(c: Context): Promise<Answer> {
  return { status: c.res.status, body: parseJson(await c.res.clone().text()) }
}

const sendAnswer = (c: Context, { status, body }: Answer): Response =>
  c.json(isRecord(body) ? { ...body, replayed: true } : body, status as ContentfulStatusCode)

/**
 * The app repeats a PUT, PATCH or DELETE by itself where the answer was lost. The handler may then find the record gone or
 * settled, by this very request: so instead of a refusal the member gets the first answer again, unless they have changed
 * something else there since.
 */
async function forgiveRepeat(c: Context<ServiceEnv>, next: Next, request: unknown) {
  await next()
  const { member, community } = c.var
  if (!member || !community.members.has(member.id)) return
  const answers = lastAnswers(community)
  const now = community.clock.now()
  const place = placeOf(c, request)
  if (c.req.method === "POST") {
    // Not read: the assistant's reply goes out as it comes.
    if (c.res.ok) answers.delete(place)
    return
  }
  const digest = digestOf([c.req.method, request])
  const answer = await readAnswer(c)
  const last = answers.get(place)
  const isRepeat = last?.digest === digest && now - last.at < REPEATED_WITHIN_MS
  if (hasDone(answer)) answers.set(place, { ...answer, digest, at: now })
  else if (isRepeat) c.res = sendAnswer(c, last)
}

/**
 * Makes a write with a `clientRequestId` idempotent: sent again it gets the first answer, marked as replayed; with
 * another body it gets 409. A refusal, also `{ok: false}` with status 200, leaves the id free.
 */
export async function answerOnce(c: Context<ServiceEnv>, next: Next) {
  if (c.req.method === "GET") return next()
  const request = parseJson(await c.req.text())
  if (!isRecord(request) || typeof request.clientRequestId !== "string")
    return forgiveRepeat(c, next, request)

  const answers = storedAnswers(c.var.community)
  const key = [c.var.member?.id, c.req.method, c.req.path, request.clientRequestId].join(" ")
  const digest = digestOf(request)
  const stored = answers.get(key)
  if (stored) {
    if (stored.digest !== digest) {
      return c.json({ ok: false, error: "idempotency_conflict", msg: "内容变过了，请重新发一次" }, 409)
    }
    return sendAnswer(c, await stored.answer)
  }

  const answer = next().then(async () => {
    const given = await readAnswer(c)
    if (isTaken(given)) lastAnswers(c.var.community).delete(placeOf(c, request))
    else answers.delete(key)
    return given
  })
  answers.set(key, { digest, answer })
  await answer
}
