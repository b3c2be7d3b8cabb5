/*
 * Stands in for push in a browser: permission is refused, taps never come, and channel and token
 * reject.
 */
import type { Push } from "./types"

const unsupported = () => Promise.reject(new Error("A browser has no such push service"))

export const push: Push = {
  isPhysicalDevice: async () => false,
  openChannel: unsupported,
  askPermission: async () => false,
  fetchToken: unsupported,
  onTap: () => () => {},
}
