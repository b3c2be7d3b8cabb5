import { createListeners } from "@/core/listeners"

/** Tells the board on the host's own page that it need not wait for its next poll. */
export const roundDrawn = createListeners()
