import type { LocationObject } from "expo-location"
import type { Location, PrecisePosition } from "./types"

const READ_TIMEOUT_MS = 20_000

const load = () => import("expo-location")

const toPrecise = ({
  coords: { latitude, longitude, accuracy },
  timestamp,
}: LocationObject): PrecisePosition => ({
  latitude,
  longitude,
  accuracy,
  timestamp,
})

export const location: Location = {
  permission: async () => (await (await load()).getForegroundPermissionsAsync()).status,

  askPermission: async () => (await (await load()).requestForegroundPermissionsAsync()).granted,

  position: async () => {
    const { Accuracy, getCurrentPositionAsync } = await load()
    const accuracy = Accuracy.Low
    // Otherwise the phone may ask for better positioning, out of the blue.
    const { coords } = await getCurrentPositionAsync({ accuracy, mayShowUserSettingsDialog: false })
    return { latitude: coords.latitude, longitude: coords.longitude }
  },

  precisePosition: async () => {
    const { Accuracy, getCurrentPositionAsync } = await load()
    return new Promise((resolve, reject) => {
      // expo-location has no time-out, and indoors a read may never end.
      const timer = setTimeout(() => reject(new Error("location_timeout")), READ_TIMEOUT_MS)
      getCurrentPositionAsync({ accuracy: Accuracy.High })
        .then(toPrecise)
        .then(resolve, reject)
        .finally(() => clearTimeout(timer))
    })
  },

  watch: ({ everyMs, everyMeters, onPosition, onFailure }) => {
    let isLive = true
    const started = load()
      .then(({ Accuracy, watchPositionAsync }) =>
        watchPositionAsync(
          { accuracy: Accuracy.High, timeInterval: everyMs, distanceInterval: everyMeters },
          (position) => isLive && onPosition(toPrecise(position)),
        ),
      )
      .catch(() => {
        if (isLive) onFailure()
      })
    return () => {
      isLive = false
      started.then((subscription) => subscription?.remove())
    }
  },
}
