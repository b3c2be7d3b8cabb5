import { createMiddleware } from "hono/factory"
import { type ServiceEnv, sentPath } from "./context"

/** Notes a request when it comes, so that one still waiting for its answer can be seen as well. */
export const logRequest = createMiddleware<ServiceEnv>(async (c, next) => {
  c.var.community.log.push({
    at: Date.now(),
    method: c.req.method,
    path: sentPath(c),
    headers: c.req.header(),
    body: await c.req.text(),
  })
  await next()
})
