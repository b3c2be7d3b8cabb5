import type { Refresh } from "./useRefresh"

/** Asks a list for what is new where it can't be pulled down: in the browser. On the phone nothing is drawn. */
export const RefreshButton = (_: Refresh) => null
