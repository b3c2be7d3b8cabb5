import { webOrigin } from "@/core/api/origin"
import { parseUrl } from "@/core/parseUrl"
import { settings } from "@/core/settings"
import { cleanLine, withoutEndSlash, withoutWeb } from "./address"
import { sharedPageOf } from "./sharedPages"

/** The host of the links by which the development tools start the app. */
const LAUNCHER_HOST = "expo-development-client"

const SEED_MAX_LENGTH = 500

/** These make a screen act by itself. Only the app may give them: a link that somebody sent must not. */
const ONE_SHOT_PARAMETERS = ["autoSend", "requestId", "autoRunTask"]

/** Taken out of a link to the chat, which would ask about them at once. They wait in stores of their own. */
const HAND_OFF_PARAMETERS = [
  ...["relaySource", "relayItem", "relayGoal", "relayLabel", "relayPath"],
  ...["courseTask", "courseId", "courseName", "courseData", "courseOrigin"],
  ...["courseRelayFrom", "courseRelayItem", "courseRelayC"],
  ...["matrixSource", "matrixHandoff", "matrixReturn"],
]

/** What chat apps add to a link that is passed on in them, also beside a `from` of its own. */
const isChatAppMark = ([name, value]: [string, string]): boolean =>
  name === "isappinstalled" ||
  (name === "from" && ["groupmessage", "singlemessage", "timeline"].includes(value))

/** Any link to this app as an address of its service; null for everything else. */
export function canonicalNativeDeepLink(link: string): string | null {
  const url = parseUrl(link)
  const service = new URL(webOrigin())
  if (!url) return null
  if (url.protocol === service.protocol) return url.hostname === service.hostname ? url.href : null
  if (!settings.linkSchemes.includes(url.protocol.slice(0, -1)) || url.host === LAUNCHER_HOST) return null
  const path = (url.host && `/${url.host}`) + url.pathname || "/"
  return path.startsWith("/") ? service.origin + path + url.search : null
}

/** The route that a link opens in the app, or null when it opens nothing. */
export function nativeRouteFromDeepLink(link: string): string | null {
  const url = parseUrl(canonicalNativeDeepLink(link) ?? "")
  if (!url) return null
  const { pathname, searchParams } = sharedPageOf(url) ?? url
  const query = new URLSearchParams([...searchParams].filter((parameter) => !isChatAppMark(parameter)))
  const path = withoutEndSlash(withoutWeb(pathname).replace(/^\/\((?:tabs|auth)\)(?=\/)/, ""))
  // The navigator would leave the app for "//host", and take a second "/web" away like the first.
  if (path.startsWith("//") || path.startsWith("/web")) return null

  for (const name of ONE_SHOT_PARAMETERS) query.delete(name)
  if (path === "/chat") {
    for (const name of HAND_OFF_PARAMETERS) query.delete(name)
    const seed = cleanLine((query.get("seed") ?? "").normalize("NFKC"), SEED_MAX_LENGTH)
    query.delete("seed")
    if (seed) query.set("seed", seed)
  }
  const search = query.toString()
  return search ? `${path}?${search}` : path
}
