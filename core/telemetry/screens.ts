/**
 * Turns paths and durations into a small fixed set of names. A path is judged by its first segment
 * after an optional web prefix, and deeper segments never reach telemetry.
 */
const NAMED_SCREENS = new Set([
  "activities",
  "activity-detail",
  "courses",
  "course-detail",
  "chat",
  "inbox",
  "channel",
  "deeds",
  "collection",
  "sign-in",
  "onboarding",
  "me",
  "search",
])
const SCREENS_WITH_ID = new Set(["profile", "dm", "referrals", "expedition"])

/** A path as telemetry names it: no ids, and "other" for whatever has no name of its own. */
export function canonicalTelemetryScreen(path: string): string {
  const segments = path.split("/").filter(Boolean)
  if (segments[0] === "web") segments.shift()
  const [first, ...rest] = segments
  if (first === undefined) return "home"
  const name = first.replace(/[()]/g, "")
  // An id has to follow: /profile/u-1 gives profile/:id, while /profile alone is no named screen
  // and gives other.
  if (SCREENS_WITH_ID.has(name) && rest.length > 0) return `${name}/:id`
  return NAMED_SCREENS.has(name) ? name : "other"
}

/**
 * The first match wins, so the bounds must rise; 30 is not below 30 and lands in 30_59s.
 */
const DWELL_BUCKETS = [
  { below: 10, name: "lt10s" },
  { below: 30, name: "10_29s" },
  { below: 60, name: "30_59s" },
  { below: 180, name: "1_2m" },
  { below: 600, name: "3_9m" },
]

export const dwellBucket = (seconds: number): string =>
  DWELL_BUCKETS.find(({ below }) => seconds < below)?.name ?? "10m_plus"
