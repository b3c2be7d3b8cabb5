/*
 * Exports the lazily imported screen as the route, without reading link parameters.
 */
import { lazyScreen } from "@/ui/lazyScreen"

export default lazyScreen(async () => (await import("@/features/ferry/DuScreen")).DuScreen)
