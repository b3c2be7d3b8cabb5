import { createMiddleware } from "hono/factory"
import { refusal, type ServiceEnv } from "./context"

const LOOPBACK_HOST = /^(localhost|127\.0\.0\.1|\[::1\])(:\d+)?$/i
const READS = ["GET", "HEAD", "OPTIONS"]

/**
 * Refuses what other pages in the same browser send: under a host name of their own that leads here, or as a write with
 * the member's cookie. A browser names the page's origin with every write; curl and the phone name none.
 */
export const refuseForeignPages = createMiddleware<ServiceEnv>(async (c, next) => {
  const host = c.req.header("host") ?? ""
  if (!LOOPBACK_HOST.test(host)) throw refusal(403, "这个地址不属于本服务")
  const origin = c.req.header("origin")
  const isOwn = origin === undefined || origin.toLowerCase() === `http://${host.toLowerCase()}`
  if (!isOwn && !READS.includes(c.req.method)) throw refusal(403, "别的网页不能替你操作")
  await next()
})
