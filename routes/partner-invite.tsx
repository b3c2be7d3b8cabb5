/*
 * Gives a lazily imported screen the whole set of raw link parameters.
 */
import { lazyScreen } from "@/ui/lazyScreen"
import { useRawRouteParams } from "@/ui/navigation"

const PartnerInviteScreen = lazyScreen(
  async () => (await import("@/features/partners/PartnerInviteScreen")).PartnerInviteScreen,
)

export default function PartnerInviteRoute() {
  // None is picked out or normalised here, so the screen must do that itself.
  return <PartnerInviteScreen params={useRawRouteParams()} />
}
