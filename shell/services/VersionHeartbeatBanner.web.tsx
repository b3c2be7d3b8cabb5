/*
 * Asks the web server every half hour which version it hands out, and offers a reload once two
 * checks in a row have named another than the running one. Each answer passes through `compare`
 * into a streak. The newest version is kept beside it, because a dismissal holds for that version
 * only and a later one brings the banner back.
 */
import Constants from "expo-constants"
import { useEffect, useState } from "react"
import * as v from "valibot"
import { parseJson, readRecord } from "@/core/json"
import { kv } from "@/core/stores/kv"
import { Button } from "@/ui/Button"
import { useOwnTexts } from "@/ui/texts/locale"
import { BannerBar } from "./BannerBar"
import {
  HEARTBEAT_DISMISS_KEY,
  HEARTBEAT_INTERVAL_MS,
  type HeartbeatResult,
  nextMismatchStreak,
  shouldShowVersionBanner,
  versionHeartbeatPath,
} from "./versionHeartbeat"

const TEXTS = {
  newer: ["新版本已经上线", "A newer version is live"],
  reload: ["刷新页面", "Reload"],
  later: ["先不用", "Not now"],
} as const

const VersionSchema = v.object({ version: v.string() })

/** The version that the service hands out now; undefined when it doesn't say. */
async function fetchVersion(): Promise<string | undefined> {
  try {
    // A cached answer could go on naming the old version.
    const response = await fetch(versionHeartbeatPath(window.location.pathname), { cache: "no-store" })
    return readRecord(VersionSchema, parseJson(await response.text()))?.version
  } catch {
    // A failed check ends up as "unknown", which sets the streak back to 0.
    return undefined
  }
}

function compare(version: string | undefined): HeartbeatResult {
  if (version === undefined) return "unknown"
  return version === Constants.expoConfig?.version ? "same" : "different"
}

/** Tells whoever has had the page open for long that there is a newer one. */
export function VersionHeartbeatBanner() {
  const t = useOwnTexts(TEXTS)
  const [newest, setNewest] = useState<string>()
  const [streak, setStreak] = useState(0)
  const [dismissed, setDismissed] = useState(() => kv.getString(HEARTBEAT_DISMISS_KEY))

  useEffect(() => {
    const timer = setInterval(async () => {
      const version = await fetchVersion()
      setNewest(version)
      // The timer keeps the first render's closure, so the streak has to come from the updater.
      // Different, unknown, different gives 1, 0, 1 and no banner.
      setStreak((before) => nextMismatchStreak(before, compare(version)))
    }, HEARTBEAT_INTERVAL_MS)
    return () => clearInterval(timer)
  }, [])

  if (!newest || !shouldShowVersionBanner(streak, dismissed === newest)) return null
  const dismiss = () => {
    // The store remembers it for the next page load, the state hides the banner now.
    kv.set(HEARTBEAT_DISMISS_KEY, newest)
    setDismissed(newest)
  }
  return (
    <BannerBar text={t.newer}>
      <Button look="link" size="small" label={t.reload} onPress={() => window.location.reload()} />
      <Button look="link" size="small" label={t.later} onPress={dismiss} />
    </BannerBar>
  )
}
