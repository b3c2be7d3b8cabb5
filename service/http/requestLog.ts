import { createMiddleware } from "hono/factory"
import { getMimeType } from "hono/utils/mime"
import { defineState } from "../community"
import { pathWithQuery, type ServiceEnv } from "./context"

/** One request as it came; `path` holds the query, `body` is the unparsed text. */
export type LoggedRequest = {
  at: number
  method: string
  path: string
  headers: Record<string, string>
  body: string
}

/** Oldest first. */
export const requestLog = defineState((): LoggedRequest[] => [])

const isLogged = (path: string) => path.startsWith("/api/") || getMimeType(path)?.startsWith("image/")

/** Logs requests for endpoints and pictures on arrival, so that one still waiting for its answer shows too. */
export const logRequest = createMiddleware<ServiceEnv>(async (c, next) => {
  if (!isLogged(c.req.path)) return next()
  const { community } = c.var
  requestLog(community).push({
    at: community.clock.now(),
    method: c.req.method,
    path: pathWithQuery(c),
    headers: c.req.header(),
    // Hono keeps the body in the form in which it was first read; as text, an upload would be damaged.
    body: Buffer.from(await c.req.arrayBuffer()).toString(),
  })
  await next()
})
