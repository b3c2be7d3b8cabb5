/*
 * Draws a badge as a square tag, with its label in capitals and its colours looked up by kind.
 */
import { Tag } from "@/ui/Tag"

const LOOKS = {
  sent: { fill: "#eef4fb", color: "#2a5f8f" },
  accept: { fill: "rgba(240, 213, 139, 0.4)", color: "#755323" },
  pending: { fill: "#fff6d9", color: "#8a6a0e" },
  decline: { fill: "#f3e6e6", color: "#8a1a10" },
  new: { fill: "#fceceb", color: "#9b1e26" },
} as const

/**
 * Kinds are the keys of LOOKS, so adding a look there allows a new kind.
 */
export type Badge = { kind: keyof typeof LOOKS; label: string }

export function BadgePill({ badge }: { badge: Badge }) {
  return <Tag square bold variant="kicker" label={badge.label.toUpperCase()} tone={LOOKS[badge.kind]} />
}
