/*
 * Shows the shared partner guide with its kind fixed to "music", whatever the link says.
 */
import { lazyScreen } from "@/ui/lazyScreen"

const SocialPartnerGuide = lazyScreen(
  async () => (await import("@/features/places/SocialPartnerGuide")).SocialPartnerGuide,
)

export default function MusicSpotsRoute() {
  return <SocialPartnerGuide kind="music" />
}
