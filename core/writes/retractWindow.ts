import { MINUTE_MS } from "../shanghaiTime"

/** How long an invitation, a request for an introduction or a message can be taken back. */
export const RETRACT_WINDOW_MS = MINUTE_MS
export const RETRACT_SECONDS = RETRACT_WINDOW_MS / 1_000
