/*
 * Answers for browser push on a phone: the permission is "unsupported", subscribing rejects, and
 * unsubscribing succeeds with nothing done.
 */
import type { BrowserPush } from "./types"

export const browserPush: BrowserPush = {
  permission: () => "unsupported",
  askPermission: async () => "unsupported",
  subscribe: () => Promise.reject(new Error("A phone has no Push API")),
  unsubscribe: async () => {},
}
