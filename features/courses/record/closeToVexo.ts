import { Linking } from "react-native"
import { DEFAULT_VEXO_RETURN_URL } from "@/core/vexoReturn"
import { openPage } from "@/ui/navigation"

/** Back to the planner; where nothing can open it, to the Explore tab. */
export const closeToVexo = () =>
  Linking.openURL(DEFAULT_VEXO_RETURN_URL).catch(() => openPage("/(tabs)/activities", { replace: true }))
