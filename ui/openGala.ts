import { galaRoute } from "@/core/gala/entry"
import { openPage } from "./navigation"

/** Can be a press handler itself: an event in place of the focus counts as none. */
export const openGala = (focus?: unknown): void => openPage(galaRoute(focus))
