import { webOrigin } from "@/core/api/origin"
import type { ShareRelayKind } from "./sharedPages"

/** Below this lie the app's pages on the web. */
export const INVITE_BASE = `${webOrigin()}/web/`
/** Below this lie short links, which show a preview wherever they are posted. */
const SHARE_RELAY_BASE = `${webOrigin()}/api/s/`

/** The public invite code, for a link that must carry one when the member has none. */
export const CAMPAIGN_CODE = "PLOVER"

/** Whom a link's invitation comes from. */
export type LinkSender = { code?: string; ownerId?: string }

export function inviteLink(code: string, ownerId?: string, { path = "" } = {}): string {
  const owner = ownerId ? `&u=${encodeURIComponent(ownerId)}` : ""
  return `${INVITE_BASE}${path.replace(/^\/+/, "")}?invite=${encodeURIComponent(code)}${owner}`
}

const SHARE_RELAY_ID = /^[A-Za-z0-9_-]{1,64}$/

export const isShareRelayId = (value: unknown): value is string =>
  typeof value === "string" && SHARE_RELAY_ID.test(value)

/** A short link to one thing; an id that can't stand in one gives an invitation to the app. */
export function shareRelayLink(kind: ShareRelayKind, id: string, { code, ownerId }: LinkSender = {}): string {
  if (!isShareRelayId(id)) return inviteLink(code || CAMPAIGN_CODE, ownerId)
  const query = [
    code && `invite=${encodeURIComponent(code)}`,
    ownerId && `u=${encodeURIComponent(ownerId)}`,
  ].filter(Boolean)
  return `${SHARE_RELAY_BASE}${kind}/${id}${query.length > 0 ? `?${query.join("&")}` : ""}`
}
