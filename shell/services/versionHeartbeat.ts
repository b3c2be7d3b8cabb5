import { KEYS } from "@/core/stores/keys"

export const HEARTBEAT_INTERVAL_MS = 1_800_000
export const HEARTBEAT_DISMISS_KEY = KEYS.dismissedVersion

/** One odd answer may come from a server that is just being renewed. */
const MISMATCHES_NEEDED = 2

export const versionHeartbeatPath = (pagePath: string): string =>
  pagePath === "/web" || pagePath.startsWith("/web/") ? "/web/version.json" : "/version.json"

export type HeartbeatResult = "same" | "different" | "unknown"

/** How many checks in a row have found another version. */
export const nextMismatchStreak = (streak: number, result: HeartbeatResult): number =>
  result === "different" ? streak + 1 : 0

export const shouldShowVersionBanner = (streak: number, dismissed: boolean): boolean =>
  !dismissed && streak >= MISMATCHES_NEEDED
