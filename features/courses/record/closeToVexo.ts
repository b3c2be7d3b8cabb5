import { DEFAULT_VEXO_RETURN_URL } from "@/core/vexoReturn"
import { openPage } from "@/ui/navigation"
import { openOutside } from "@/ui/openOutside"

/** Back to the planner; where nothing can open it, to the Explore tab. */
export const closeToVexo = () =>
  openOutside(DEFAULT_VEXO_RETURN_URL, () => openPage("/(tabs)/activities", { replace: true }))
