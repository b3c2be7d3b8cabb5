import { useEffect, useState } from "react"
import { Platform } from "react-native"
import { decideWebPushNudge } from "@/core/push/decideWebPushNudge"
import {
  syncWebPushSubscription,
  webPushConfigured,
  webPushEnabledLocally,
  webPushPermission,
  webPushSupported,
} from "@/core/push/webPush"
import {
  currentWebPushArm,
  disarmWebPushNudge,
  subscribeWebPushArm,
  type WebPushNudge,
} from "@/core/push/webPushNudge"
import { readDismissals } from "./dismissals"
import { WebPushNudgeCard } from "./WebPushNudgeCard"

function nudgeToShow(ownerUserId: string): WebPushNudge | null {
  const kind = currentWebPushArm()
  const { show } = decideWebPushNudge({
    platformWeb: Platform.OS === "web",
    supported: webPushSupported(),
    configured: webPushConfigured(),
    signedIn: true,
    permission: webPushPermission(),
    enabledLocally: webPushEnabledLocally(ownerUserId),
    armed: kind !== null,
    ...readDismissals(),
    now: Date.now(),
  })
  return show ? kind : null
}

/** Keeps up the browser notices of a member who has them, and offers them to one who waits for an answer. */
export function WebPushOffer({ ownerUserId }: { ownerUserId: string }) {
  const [kind, setKind] = useState(() => nudgeToShow(ownerUserId))

  useEffect(() => {
    void syncWebPushSubscription(ownerUserId)
    const unsubscribe = subscribeWebPushArm(() => setKind(nudgeToShow(ownerUserId)))
    return () => {
      unsubscribe()
      // The next member waits for no answer, since they have sent nothing.
      disarmWebPushNudge()
    }
  }, [ownerUserId])

  return kind && <WebPushNudgeCard kind={kind} ownerUserId={ownerUserId} />
}
