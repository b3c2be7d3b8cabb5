/*
 * Reads one opened link and hands what it carries to the pending stores. The link is first made
 * canonical, and one that yields no address or no route stores nothing. The readers work
 * independently, so one link can fill several stores.
 */
import { parseUrl } from "@/core/parseUrl"
import { capturePendingInviteFromUrl } from "@/core/stores/pendingInvites"
import { readAddress } from "../links/address"
import { canonicalNativeDeepLink, nativeRouteFromDeepLink } from "../links/deepLink"
import { readShareRelay } from "../links/sharedPages"
import { storeAuthReturnOf } from "./authReturn"
import { brinnRelayIntentFromParams, storePendingBrinnRelay } from "./brinnRelay"
import { pendingRelayFromUrl, storePendingRelay } from "./contextRelay"
import { courseTaskRelayFromParams, savePendingCourseTask } from "./courseTask"
import { groupHandoffIntentFromParams, storePendingGroupHandoff } from "./groupHandoff"

function keep<Entry>(entry: Entry | null, store: (entry: Entry) => void): boolean {
  if (entry !== null) store(entry)
  return entry !== null
}

/** Keeps what a link hands over until somebody is signed in; false when there was nothing. */
export async function captureNativeDeepLink(link: string): Promise<boolean> {
  const url = parseUrl(canonicalNativeDeepLink(link) ?? "")
  const route = nativeRouteFromDeepLink(link)
  if (!url || !route) return false
  // Has to come before the address is read and before `url.href` is searched for an invite, or the
  // sender would be kept after all. Ordinary addresses give undefined here, not false, and keep
  // their `u`.
  if (readShareRelay(url.pathname)?.introducesSender === false) url.searchParams.delete("u")

  const { path, parameters } = readAddress(url)
  const isChat = path === "/chat"
  // The list is built in full before it is searched; a chain of `||` would stop at the first hit
  // and lose the rest.
  const kept = [
    keep(pendingRelayFromUrl({ path, parameters }), storePendingRelay),
    isChat && keep(groupHandoffIntentFromParams(parameters), storePendingGroupHandoff),
    isChat && keep(brinnRelayIntentFromParams(parameters), storePendingBrinnRelay),
    (isChat || path === "/(tabs)/chat") && keep(courseTaskRelayFromParams(parameters), savePendingCourseTask),
    await capturePendingInviteFromUrl(url.href),
    storeAuthReturnOf(route),
  ]
  return kept.includes(true)
}
