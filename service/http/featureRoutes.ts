import { matchedRoutes } from "hono/route"
import type { RouterRoute } from "hono/types"
import type { Feature } from "../feature"
import { answerOnce, skipAnswerOnce } from "./answerOnce"
import { openRouter, refusal } from "./context"
import { requestToken } from "./session"

type Endpoint = { router: object; isOpenToVisitors: boolean; skipsAnswerOnce: boolean }

const keyOf = ({ method, path }: RouterRoute) => `${method} ${path}`
const parameterCount = ({ path }: RouterRoute) => path.split(":").length - 1

/** Hono lists what `use` adds among the routes, under this method. */
const isMiddleware = ({ method }: RouterRoute) => method === "ALL"

const routersOf = ({ endpoints = [], visitorEndpoints = [] }: Feature) => [
  ...endpoints.map((router) => ({ router, isOpenToVisitors: false })),
  ...visitorEndpoints.map((router) => ({ router, isOpenToVisitors: true })),
]

/** By "METHOD /path". */
export function endpointTable(features: readonly Feature[]): Map<string, Endpoint> {
  const table = new Map<string, Endpoint>()
  for (const { router, isOpenToVisitors } of features.flatMap(routersOf)) {
    for (const route of router.routes.filter((one) => !isMiddleware(one))) {
      const endpoint = table.get(keyOf(route)) ?? { router, isOpenToVisitors, skipsAnswerOnce: false }
      if (endpoint.router !== router) throw new Error(`Two routers handle ${keyOf(route)}.`)
      endpoint.skipsAnswerOnce ||= route.handler === skipAnswerOnce
      table.set(keyOf(route), endpoint)
    }
  }
  return table
}

/** The endpoints of all features in one router, behind the token check and `answerOnce`. */
export function featureRoutes(features: readonly Feature[]) {
  const table = endpointTable(features)
  const cookieRequests = features.flatMap((feature) => feature.cookieRequests ?? [])
  const app = openRouter()

  app.use(async (c, next) => {
    const route = matchedRoutes(c).find((one) => !isMiddleware(one))
    const endpoint = route && table.get(keyOf(route))
    if (!endpoint) return next()

    const { members, tokens, lastSeenAt, clock } = c.var.community
    const member = members.get(tokens.get(requestToken(c, cookieRequests)) ?? "")
    if (!member && !endpoint.isOpenToVisitors) throw refusal(401, "请先登录")
    if (member) lastSeenAt.set(member.id, clock.now())
    c.set("member", member)
    return endpoint.skipsAnswerOnce ? next() : answerOnce(c, next)
  })

  // Hono takes the first match: /api/dm/list must come before /api/dm/:id, whichever features own them.
  const routes = features.flatMap(routersOf).flatMap(({ router }) => router.routes)
  routes.sort((one, other) => parameterCount(one) - parameterCount(other))
  for (const { method, path, handler } of routes) app.on(method, path, handler)

  // The header tells a missing endpoint from a missing record; browser tests fail on it.
  app.all("/api/*", (c) => c.json({ ok: false, msg: "没有找到相关内容" }, 404, { "x-no-handler": "1" }))
  return app
}
