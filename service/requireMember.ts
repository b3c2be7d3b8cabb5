/*
 * Looks up the bearer token's member and puts it on the context for later handlers. A request
 * without a known token passes only when its exact path is on the list, and ends with 401
 * otherwise.
 */
import { createMiddleware } from "hono/factory"
import { refusal, type ServiceEnv } from "./context"

/** Everything else is for members alone. */
const OPEN_TO_VISITORS = [
  "/api/auth/rivuru",
  "/api/invite/redeem",
  "/api/invite/alumni-verify",
  "/api/landing",
  "/api/me/delete/status",
  "/api/realtime-config",
  "/api/track",
]

export const requireMember = createMiddleware<ServiceEnv>(async (c, next) => {
  const { members, tokens, lastSeenAt } = c.var.community
  const token = c.req.header("Authorization")?.replace(/^Bearer /, "")
  const member = members.get(tokens.get(token ?? "") ?? "")
  if (member) {
    c.set("member", member)
    // Done on open paths too, if the token is known.
    lastSeenAt.set(member.id, Date.now())
  } else if (!OPEN_TO_VISITORS.includes(c.req.path)) {
    throw refusal(401, "请先登录")
  }
  await next()
})
