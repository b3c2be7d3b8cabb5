/*
 * Subscribes a browser to web push through a service worker registered under the app's base path,
 * and hands back just the subscription's endpoint. Unsubscribing finds the worker again by the
 * same scope.
 */
import type { BrowserPush } from "./types"

const SCOPE = `${process.env.EXPO_BASE_URL ?? ""}/`

const isSupported = () => "serviceWorker" in navigator && "PushManager" in window && "Notification" in window

const findSubscription = async () =>
  (await navigator.serviceWorker.getRegistration(SCOPE))?.pushManager.getSubscription()

export const browserPush: BrowserPush = {
  // The check comes first, since reading `Notification` where it is absent would throw.
  permission: () => (isSupported() ? Notification.permission : "unsupported"),

  askPermission: () => Notification.requestPermission(),

  subscribe: async (applicationServerKey) => {
    await navigator.serviceWorker.register(`${SCOPE}pushWorker.js`)
    // Only a worker that is active can subscribe.
    const { pushManager } = await navigator.serviceWorker.ready
    const { endpoint } = await pushManager.subscribe({ userVisibleOnly: true, applicationServerKey })
    return endpoint
  },

  // Without a registration or a subscription it resolves all the same.
  unsubscribe: async () => void (await (await findSubscription())?.unsubscribe()),
}
