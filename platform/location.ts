import type { Location } from "./types"

const load = () => import("expo-location")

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
}
