import type { Context, Next } from "hono"

/**
 * Members' photos are stored without a host, since a page's policy lets in those from its own alone. Each reader gets them
 * from the host that they have asked.
 */
export const withPhotoHosts = (c: Context, json: string) =>
  json.replaceAll('"avatarUrl":"/', `"avatarUrl":"${new URL(c.req.url).origin}/`)

export async function addPhotoHosts(c: Context, next: Next) {
  await next()
  if (!c.res.headers.get("content-type")?.includes("json")) return
  const stored = await c.res.clone().text()
  const sent = withPhotoHosts(c, stored)
  if (sent !== stored) c.res = new Response(sent, c.res)
}
