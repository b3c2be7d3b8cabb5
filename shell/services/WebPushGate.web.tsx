import { useAuth } from "@/core/session/InviteAuthProvider"
import { settings } from "@/core/settings"
import { loadOnDemand } from "@/ui/LoadOnDemand"

const WebPushOffer = loadOnDemand(async () => (await import("./webPush/WebPushOffer")).WebPushOffer, {
  Failure: () => null,
})

/** Keeps all that browser notices need out of the main script, and out of a build that has no key for them. */
export function WebPushGate() {
  const { user } = useAuth()
  return user && settings.webPushKey ? <WebPushOffer ownerUserId={user.id} /> : null
}
