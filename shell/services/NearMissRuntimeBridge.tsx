import { useEffect } from "react"
import { resumeNearMissIfEnabled } from "@/core/nearMiss/nearMiss"
import { pauseNearMiss, stopNearMissForAccountTransition } from "@/core/nearMiss/nearMissRun"
import { holdIdentity } from "@/core/session/session"
import { captureError } from "@/core/telemetry/hooks"

/** Goes on with the near-miss pings of a member who has switched them on. */
export function NearMissRuntimeBridge() {
  useEffect(() => {
    const { userId } = holdIdentity()
    stopNearMissForAccountTransition(userId)
    if (userId) resumeNearMissIfEnabled(userId).catch(captureError)
    return pauseNearMiss
  }, [])
  return null
}
