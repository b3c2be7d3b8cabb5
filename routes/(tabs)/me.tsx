/*
 * Wraps a screen asked for ahead, and gives it no props from the link.
 */
import { lazyScreen } from "@/ui/lazyScreen"

const MeScreen = lazyScreen(async () => (await import("@/features/me/MeScreen")).MeScreen, { ahead: true })

export default function MeRoute() {
  return <MeScreen />
}
