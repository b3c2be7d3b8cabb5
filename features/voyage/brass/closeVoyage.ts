import { openPage } from "@/ui/navigation"

/** To the Me tab, whichever page has opened this one. */
export const closeVoyage = () => openPage("/(tabs)/me", { replace: true })

export const CLOSE_VOYAGE = { label: "关闭 ✕", description: "关闭", onPress: closeVoyage }
