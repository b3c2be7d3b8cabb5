/*
 * Decides whether this build may name itself to the service, and puts the headers of a request
 * together. `apiClientIdentityHeaders` judges the surroundings and gives either both identity
 * headers or none; `apiRequestHeaders` takes that result for each request and adds it only on the
 * listed paths. Whatever a caller sets under those two names is dropped, so they can come only
 * from the identity passed in.
 */
import { isLoopback, parseUrl } from "../parseUrl"

const SILTPATH_CLIENT_FAMILY_HEADER = "x-siltpath-client-family"
const SILTPATH_CLIENT_VERSION_HEADER = "x-siltpath-client-version"

const IDENTITY_PATHS = ["/api/capabilities", "/api/exploration-reflection"]
/**
 * Only a base for resolving relative paths; no request is sent to it.
 */
const PLACEHOLDER_ORIGIN = "https://siltpath.invalid"

/** The part of a page's global object that tells a plain browser from an embedding host. */
export type PageEnvironment = {
  location?: { protocol: string; origin: string; hostname: string }
  navigator?: { userAgent?: string }
  __SILTPATH_PLATFORM__?: unknown
  ReactNativeWebView?: unknown
  electronAPI?: unknown
  process?: { versions?: { electron?: string } }
}

const hasControlCharacter = (text: string) =>
  [...text].some((character) => character < " " || character === "\u007f")

const isTidy = (text: string) => text !== "" && text === text.trim()

function isApiClientIdentityPath(path: string): boolean {
  // A path that starts with "//" would be resolved as another host.
  if (!path.startsWith("/") || path.startsWith("//")) return false
  // Resolving first removes dot segments: "/api/capabilities/../inbox" becomes "/api/inbox" and
  // doesn't match.
  const url = parseUrl(path, PLACEHOLDER_ORIGIN)
  if (url?.origin !== PLACEHOLDER_ORIGIN) return false
  // The slash after the listed path keeps "/api/capabilities-more" out, while
  // "/api/exploration-reflection/7" matches.
  return IDENTITY_PATHS.some((listed) => url.pathname === listed || url.pathname.startsWith(`${listed}/`))
}

/**
 * One sign of a host is enough. A user agent of more than 1024 characters counts as one too.
 */
function isEmbedded(page: PageEnvironment): boolean {
  const userAgent = page.navigator?.userAgent ?? ""
  return Boolean(
    page.__SILTPATH_PLATFORM__ ||
      page.ReactNativeWebView ||
      page.electronAPI ||
      page.process?.versions?.electron ||
      userAgent.length > 1024 ||
      /electron/i.test(userAgent),
  )
}

function isOwnService(apiOrigin: string, location: NonNullable<PageEnvironment["location"]>): boolean {
  // A page on a loopback host passes before the service's address is looked at, so local
  // development can talk to a service elsewhere.
  if (isLoopback(location.hostname)) return true
  // A relative address such as "/" resolves to the page's own origin. An empty or padded one is
  // refused before it is resolved.
  const url = isTidy(apiOrigin) ? parseUrl(apiOrigin, location.origin) : undefined
  // `origin` leaves out the user name and password, so they need a check of their own.
  return url !== undefined && url.origin === location.origin && !url.username && !url.password
}

/** The headers by which the web build names itself; none on the phone or inside another program. */
export function apiClientIdentityHeaders(
  platform: string,
  buildVersion: string,
  apiOrigin: string,
  page: PageEnvironment,
): Record<string, string> {
  const { location } = page
  if (platform !== "web" || !location || isEmbedded(page)) return {}
  // `isTidy` sees only the ends of the text; a line break inside, as in "1\n0", is caught by the
  // control character check.
  if (!isTidy(buildVersion) || buildVersion.length > 256 || hasControlCharacter(buildVersion)) return {}
  const isWebPage = location.protocol === "http:" || location.protocol === "https:"
  // The origin must survive parsing unchanged and agree with the page's protocol, which rules out
  // the opaque origin "null".
  const pageUrl = parseUrl(location.origin)
  if (!isWebPage || pageUrl?.origin !== location.origin || pageUrl.protocol !== location.protocol) return {}
  if (!isOwnService(apiOrigin, location)) return {}
  return { [SILTPATH_CLIENT_FAMILY_HEADER]: "web", [SILTPATH_CLIENT_VERSION_HEADER]: buildVersion }
}

export function apiRequestHeaders(
  path: string,
  token: string | null,
  callerHeaders: RequestInit["headers"],
  identityHeaders: Record<string, string>,
): Headers {
  const headers = new Headers({ "Content-Type": "application/json" })
  if (token) headers.set("Authorization", `Bearer ${token}`)
  // Set after the defaults, so a caller's `Content-Type` or `Authorization` replaces the one
  // above.
  new Headers(callerHeaders).forEach((value, name) => {
    headers.set(name, value)
  })
  // Must come after the caller's headers are copied and before the identity is added: earlier, a
  // caller's value would stay; later, the real one would be lost.
  headers.delete(SILTPATH_CLIENT_FAMILY_HEADER)
  headers.delete(SILTPATH_CLIENT_VERSION_HEADER)
  if (isApiClientIdentityPath(path)) {
    for (const [name, value] of Object.entries(identityHeaders)) headers.set(name, value)
  }
  return headers
}
