import type { Context } from "hono"
import { deleteCookie, getCookie, setCookie } from "hono/cookie"
import { endTokens, issueToken } from "../community"
import type { Member } from "../members/member"
import { DAY_MS } from "../time"
import type { MemberContext, ServiceEnv } from "./context"

export const SESSION_COOKIE = "siltpath_session"
const COOKIE_LIFE_S = (365 * DAY_MS) / 1000

export const bearerToken = (c: Context) => c.req.header("Authorization")?.replace(/^Bearer /, "")

/** What a sign-in answers. The token also goes into a cookie, for the pages that send no bearer token. */
export function startSession(c: Context<ServiceEnv>, member: Member) {
  const session = issueToken(c.var.community, member)
  setCookie(c, SESSION_COOKIE, session.token, { httpOnly: true, sameSite: "Lax", maxAge: COOKIE_LIFE_S })
  return session
}

export function endSession(c: MemberContext): boolean {
  const token = bearerToken(c) ?? ""
  // The cookie may already be that of the next sign-in, which this one's end must not take away.
  if ((getCookie(c, SESSION_COOKIE) ?? token) === token) deleteCookie(c, SESSION_COOKIE)
  return endTokens(c.var.community, (_memberId, ended) => ended === token) > 0
}

/** A bearer token goes first, even an ended one: the cookie may be another member's. */
export function requestToken(c: Context, cookieRequests: RegExp[]): string {
  const takesCookie = cookieRequests.some((request) => request.test(`${c.req.method} ${c.req.path}`))
  return bearerToken(c) ?? (takesCookie ? getCookie(c, SESSION_COOKIE) : undefined) ?? ""
}
