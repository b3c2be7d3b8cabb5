import { galaRoute } from "@/core/gala/entry"
import { openPage } from "./navigation"

/** Can be a press handler itself: the event is no focus. */
export const openGala = (focus?: unknown): void => openPage(galaRoute(focus))
