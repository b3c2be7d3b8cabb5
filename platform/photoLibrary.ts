import type { PhotoLibrary } from "./types"

export const photoLibrary: PhotoLibrary = {
  pickPhoto: async () => {
    const picker = await import("expo-image-picker")
    const permission = await picker.requestMediaLibraryPermissionsAsync()
    if (permission.status !== "granted") return { outcome: "refused" }
    const result = await picker.launchImageLibraryAsync({ mediaTypes: ["images"], quality: 1, base64: false })
    const uri = result.assets?.[0]?.uri
    return result.canceled || !uri ? { outcome: "cancelled" } : { outcome: "picked", uri }
  },
}
