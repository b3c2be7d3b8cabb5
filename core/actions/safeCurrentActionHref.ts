/*
 * Turns a link sent by the service into a path that the app may open, or into the inbox when no
 * rule knows it. The action's family chooses the rules, and the guard resolves the link against
 * the web origin before it tries them in order. A rule checks the parsed address and answers with
 * a path put together from it, so the service's own string is never handed on as it came.
 */
import { webOrigin } from "../api/origin"
import { deedScenePath, resolveDeedScene } from "../deeds/deedScene"
import { parseUrl } from "../parseUrl"
import { RECORD_UUID } from "../uuid"
import type { CurrentActionFamily } from "./currentAction"

/** Where every refused link leads. */
export const FALLBACK_ACTION_HREF = "/inbox"
export const TOLVA_ACTIVITY_ITEM = /^tolva:activity:[a-z0-9][a-z0-9:._~-]*$/i
/**
 * Measured over the whole item id: the prefix takes 15 characters and leaves 165 for the rest.
 */
export const ACTION_ITEM_MAX_LENGTH = 180

const HREF_MAX_LENGTH = 600

/** The link as the app will open it, or nothing for one that the rule doesn't accept. */
type LinkRule = (url: URL) => string | false | null

/**
 * A leading slash isn't enough: //other.example/x has one too, yet resolves to another host, which
 * the comparison of origins refuses. Of the rules' answers the first that isn't empty, false or
 * null wins.
 */
function guard(href: unknown, rules: readonly LinkRule[]): string {
  const isPath = typeof href === "string" && href.length <= HREF_MAX_LENGTH && href.startsWith("/")
  const url = isPath ? parseUrl(href, webOrigin()) : undefined
  if (url?.origin !== webOrigin()) return FALLBACK_ACTION_HREF
  return rules.map((rule) => rule(url)).find(Boolean) || FALLBACK_ACTION_HREF
}

const parameter = (url: URL, name: string) => url.searchParams.get(name) ?? ""

/**
 * Tolerates further parameters, which exactSearchParams refuses.
 */
const hasSearchParams = (url: URL, expected: Record<string, string>) =>
  Object.entries(expected).every(([name, value]) => url.searchParams.get(name) === value)

/**
 * Counts repeated parameters as well: ?seg=shouts&tab=mine&tab=x has three entries where two are
 * expected, though get() would see only the first tab.
 */
const exactSearchParams = (url: URL, expected: Record<string, string>) =>
  [...url.searchParams].length === Object.keys(expected).length && hasSearchParams(url, expected)

const isRecordBelow = ({ pathname }: URL, folder: string) =>
  pathname.startsWith(folder) && RECORD_UUID.test(pathname.slice(folder.length))

/**
 * A conversation, either bare or with relayCaseId as its one parameter. Any other query or a
 * fragment refuses the link.
 */
const thread: LinkRule = (url) => {
  if (!isRecordBelow(url, "/dm/") || url.hash) return null
  if (!url.search) return url.pathname
  const relayCaseId = parameter(url, "relayCaseId")
  return (
    RECORD_UUID.test(relayCaseId) &&
    exactSearchParams(url, { relayCaseId }) &&
    `${url.pathname}?relayCaseId=${relayCaseId}`
  )
}

/**
 * Query and fragment don't refuse the link; they are dropped.
 */
const expedition: LinkRule = (url) => isRecordBelow(url, "/expedition/") && url.pathname

/**
 * A missing chain or deed reads as "" here but as null in exactSearchParams, so both must be
 * present. The path comes from the resolved scene, not from the link.
 */
const deedScene: LinkRule = (url) => {
  const [chain, deed] = [parameter(url, "chain"), parameter(url, "deed")]
  const scene = resolveDeedScene({ contextType: "deed", contextId: deed, contextMeta: { chainId: chain } })
  return url.pathname === "/deeds" && exactSearchParams(url, { chain, deed }) && scene && deedScenePath(scene)
}

const ownShouts: LinkRule = (url) => {
  const tab = parameter(url, "tab")
  return (
    url.pathname === "/channel" &&
    ["mine", "claimed-by-me"].includes(tab) &&
    exactSearchParams(url, { seg: "shouts", tab }) &&
    `/channel?seg=shouts&tab=${tab}`
  )
}

/**
 * Further parameters pass through, written anew by URLSearchParams; a fragment is lost.
 */
const activityRelay: LinkRule = (url) =>
  url.pathname === "/activities" &&
  hasSearchParams(url, { relaySource: "tolva", relayGoal: "go_together" }) &&
  parameter(url, "relayItem").startsWith("tolva:activity:") &&
  `/activities?${url.searchParams}`

const courseRelay: LinkRule = (url) =>
  url.pathname === "/courses" &&
  hasSearchParams(url, { from: "vexo", c: "relay" }) &&
  parameter(url, "item").startsWith("vexo:course:") &&
  parameter(url, "relayGoal") !== "" &&
  `/courses?${url.searchParams}`

const galaFollowups: LinkRule = (url) =>
  url.pathname === "/gala" &&
  !url.hash &&
  exactSearchParams(url, { focus: "followups" }) &&
  "/gala?focus=followups"

/** The link of an activity that the member wants to try may only open that very activity. */
function safeActivityCommitmentHref(href: unknown, itemId: string | null): string {
  // With an itemId the parameter must equal it. Without one it is compared with itself, so any
  // well-formed activity passes: tolva:activity:walk gives
  // /activities?activity=tolva%3Aactivity%3Awalk.
  const ownActivity: LinkRule = (url) => {
    const activity = parameter(url, "activity")
    return (
      url.pathname === "/activities" &&
      !url.hash &&
      exactSearchParams(url, { activity: itemId ?? activity }) &&
      activity.length <= ACTION_ITEM_MAX_LENGTH &&
      TOLVA_ACTIVITY_ITEM.test(activity) &&
      `/activities?activity=${encodeURIComponent(activity)}`
    )
  }
  return guard(href, [ownActivity])
}

/** The page that an action's link may open. The link comes from the service, so only known shapes pass. */
export function safeCurrentActionHref(
  href: unknown,
  family: CurrentActionFamily,
  itemId: string | null,
): string {
  // These two families have one shape of link each, so a follow-up to an event that points at a
  // conversation ends in the inbox.
  if (family === "activity_commitment") return safeActivityCommitmentHref(href, itemId)
  if (family === "event_followup") return guard(href, [galaFollowups])
  return guard(href, [thread, expedition, deedScene, ownShouts, activityRelay, courseRelay])
}
