import { MARITIME, withAlpha } from "@/ui/palette"

/** Yellow while something still waits for the network, a pale red for what will not go out. */
export const QUEUE_TONES = {
  waiting: { backgroundColor: MARITIME.warningSoft, borderColor: withAlpha(MARITIME.warning, 0.3) },
  failed: { backgroundColor: MARITIME.dangerSoft, borderColor: withAlpha(MARITIME.danger, 0.3) },
} as const
