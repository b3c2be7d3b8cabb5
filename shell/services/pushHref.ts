import * as v from "valibot"
import { apiPath } from "@/core/apiPath"
import { parseJson, readRecord } from "@/core/json"
import { parseUrl } from "@/core/parseUrl"
import { optionalText } from "@/core/queries/recordFields"
import { readAddress } from "../links/address"

/** What a notice may carry. */
const PushPayloadSchema = v.object({
  dmId: optionalText,
  /** Of the conversation's meetups the one that the notice is about. */
  relayCaseId: optionalText,
  matchId: optionalText,
  podId: optionalText,
  href: optionalText,
  seed: optionalText,
})

type PushPayload = v.InferOutput<typeof PushPayloadSchema>

function hrefOf({ dmId, relayCaseId, matchId, podId, href, seed }: PushPayload): string | undefined {
  const meetup = relayCaseId ? `?relayCaseId=${encodeURIComponent(relayCaseId)}` : ""
  if (dmId) return href ?? apiPath`/dm/${dmId}` + meetup
  if (matchId !== undefined) return "/(tabs)/inbox?tab=match"
  if (podId !== undefined) return "/(tabs)/inbox?tab=pod"
  if (!href || !seed) return href
  return `${href}${href.includes("?") ? "&" : "?"}seed=${encodeURIComponent(seed)}&autoSend=1`
}

/** The route that a tap on a notice opens, or null when it opens nothing. Some services send the payload as text. */
export function resolvePushHref(payload: unknown): string | null {
  const read = readRecord(PushPayloadSchema, typeof payload === "string" ? parseJson(payload) : payload)
  try {
    const href = read && hrefOf(read)
    // Anything else would leave the app; a browser drops tabs and line breaks from an address before it reads it.
    return href && /^\/(?![\s/\\])/.test(href) ? href : null
  } catch {
    return null // An id or a text that no address can hold.
  }
}

/** The conversation to which a route leads, and which of its meetups the route names; null for any other page. */
export function threadAt(route: string): { id: string; relayCaseId?: string } | null {
  const url = parseUrl(route, "http://app")
  if (!url) return null
  const { path, parameters } = readAddress(url)
  const id = /^\/dm\/([^/]+)$/.exec(path)?.[1]
  return id ? { id, relayCaseId: parameters.relayCaseId } : null
}
