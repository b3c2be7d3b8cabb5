import type { RelaySource } from "@/core/relaySources"
import { MARITIME } from "@/ui/palette"

/** The app's name as headers, posters and links print it; the bar belongs to it. */
export const BRAND = "SilTPath.|漾"
export const BRAND_EN = "SilTPath."
export const BRAND_POSITION = "清北 AI 原生社交"
export const BRAND_TAGLINE = "漾现你的稀缺"
/** The two schools' colours. */
export const BRAND_PURPLE = MARITIME.purple
export const BRAND_RED = MARITIME.red

/** The course planner's name, wherever a screen says it. */
export const VEXO_BRAND = "Vexo.|闸"

const SISTER_NAMES: Record<RelaySource, string> = { vexo: VEXO_BRAND, brinn: "Brinn.|坞", tolva: "Tolva.|渚" }

/** The same in both languages. */
export const relaySourceDisplayName = (source: RelaySource): string => SISTER_NAMES[source]
