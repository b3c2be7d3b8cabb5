/*
 * Shows the lazily imported settings screen, which gets no props here.
 */
import { lazyScreen } from "@/ui/lazyScreen"

const SettingsScreen = lazyScreen(
  async () => (await import("@/features/settings/SettingsScreen")).SettingsScreen,
)

export default function SettingsRoute() {
  return <SettingsScreen />
}
