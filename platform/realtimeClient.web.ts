/*
 * Loads pusher-js on demand and hands over its default export, the client's class.
 */
import type { LoadRealtimeClient } from "./types"

export const loadRealtimeClient: LoadRealtimeClient = async () => (await import("pusher-js")).default
