import { ImpactFeedbackStyle, impactAsync, selectionAsync } from "expo-haptics"
import type { Haptics } from "./types"

const ignore = () => {}

export const haptics: Haptics = {
  lightTap: () => void impactAsync(ImpactFeedbackStyle.Light).catch(ignore),
  selectionTick: () => void selectionAsync().catch(ignore),
}
