/*
 * Makes the lazy screen the route itself and asks for it ahead, once the tabs layout imports this
 * file.
 */
import { lazyScreen } from "@/ui/lazyScreen"

export default lazyScreen(async () => (await import("@/features/messages/DmListScreen")).DmListScreen, {
  ahead: true,
})
