/*
 * Draws a small bold tag in one of a fixed set of fill and text colours.
 */
import { MARITIME, withAlpha } from "@/ui/palette"
import { Tag } from "@/ui/Tag"

const TONES = {
  urgent: { fill: MARITIME.red, color: "#fffaf0" },
  wait: { fill: "#fceceb", color: MARITIME.red },
  mine: { fill: withAlpha(MARITIME.brassLight, 0.4), color: MARITIME.brassDeep },
  mutual: { fill: MARITIME.ink, color: MARITIME.brassLight },
  dim: { fill: withAlpha(MARITIME.dim, 0.14), color: MARITIME.dim },
}

/**
 * Taken from the table's keys, so a tone without colours fails the type check.
 */
export type PillTone = keyof typeof TONES

export function StatusPill({ label, tone }: { label: string; tone: PillTone }) {
  return <Tag bold variant="meta" label={label} tone={TONES[tone]} />
}
