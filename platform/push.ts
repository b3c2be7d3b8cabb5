/*
 * Handles notices on the phone through expo-notifications, whose code is loaded when a method
 * needs it. `onTap` sets how notices show while the app is in front, listens for taps and then
 * looks up the one that started the app. Both ways lead through `tell`, where `isNew` drops a
 * repeat. As `lastTapped` is shared by all listeners, only the first of several to be called hears
 * of a tap.
 */
import type { NotificationResponse } from "expo-notifications"
import type { Push } from "./types"

const loadNotifications = () => import("expo-notifications")

/** The notice whose tap was told last: the one that started the app may come twice, when asked for and by itself. */
let lastTapped = ""

function isNew({ notification: { request, date } }: NotificationResponse): boolean {
  // With the date in it, a notice that comes again under the same identifier counts as new.
  const tapped = `${request.identifier} ${date}`
  if (tapped === lastTapped) return false
  lastTapped = tapped
  return true
}

export const push: Push = {
  isPhysicalDevice: async () => (await import("expo-device")).isDevice,

  openChannel: async ({ id, ...look }) => {
    const { AndroidImportance, setNotificationChannelAsync } = await loadNotifications()
    await setNotificationChannelAsync(id, { ...look, importance: AndroidImportance.DEFAULT })
  },

  askPermission: async () => {
    const { getPermissionsAsync, requestPermissionsAsync } = await loadNotifications()
    const { granted } = await getPermissionsAsync()
    return granted || (await requestPermissionsAsync()).granted
  },

  fetchToken: async (projectId) => {
    const { getExpoPushTokenAsync } = await loadNotifications()
    return (await getExpoPushTokenAsync({ projectId })).data
  },

  onTap(listener) {
    let subscription: { remove(): void } | undefined
    let isStopped = false
    loadNotifications()
      .then((notifications) => {
        if (isStopped) return
        notifications.setNotificationHandler({
          handleNotification: async () => ({
            shouldShowBanner: true,
            shouldShowList: true,
            shouldPlaySound: false,
            shouldSetBadge: true,
          }),
        })
        const tell = (response: NotificationResponse) => {
          if (isNew(response)) listener(response.notification.request.content.data)
        }
        subscription = notifications.addNotificationResponseReceivedListener(tell)
        const startedBy = notifications.getLastNotificationResponse()
        if (startedBy) tell(startedBy)
      })
      .catch((error) => console.warn("[push] listening for taps failed:", error))
    // May be called before the module has loaded: `subscription` is still undefined then, and the
    // flag keeps the listener from being added later.
    return () => {
      isStopped = true
      subscription?.remove()
    }
  },
}
