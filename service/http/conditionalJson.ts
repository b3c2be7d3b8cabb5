import { createHash } from "node:crypto"
import type { Context } from "hono"

/** Answers a polled read with an `ETag` of what this viewer gets, and with 304 when they hold that already. */
export function conditionalJson(c: Context, record: object): Response {
  const text = JSON.stringify(record)
  const etag = `"${createHash("sha256").update(text).digest("base64url").slice(0, 22)}"`
  // The page keeps the validator itself; the browser's cache would keep the record on disk.
  const headers = { etag, "cache-control": "no-store" }
  if (c.req.header("if-none-match") === etag) return c.body(null, 304, headers)
  return c.body(text, 200, { ...headers, "content-type": "application/json" })
}
