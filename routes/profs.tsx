/*
 * Shows a lazily imported screen without any props.
 */
import { lazyScreen } from "@/ui/lazyScreen"

const ProfsScreen = lazyScreen(async () => (await import("@/features/courses/ProfsScreen")).ProfsScreen)

export default function ProfsRoute() {
  return <ProfsScreen />
}
