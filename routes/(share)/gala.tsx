/*
 * Exports the lazy screen as the route itself, so no link parameters are read here.
 */
import { lazyScreen } from "@/ui/lazyScreen"

export default lazyScreen(async () => (await import("@/features/gala/GalaScreen")).GalaScreen)
