/*
 * Maps a tone's name to a set of props for the kit's `Tag`.
 */
import { Tag, type TagProps } from "@/ui/Tag"
import { ARC, CARD, DIM, GOLD, GOLD_INK, INK, LINE, RED_INK, ZUR_BLUE, ZUR_RED } from "./palette"

/**
 * `satisfies` checks each look against the tag's props yet keeps the names literal, and the type
 * of `tone` is built from those.
 */
const LOOKS = {
  blue: { bold: true, tone: { color: ZUR_BLUE, fill: ARC.blue } },
  gold: { bold: true, tone: { color: GOLD_INK, fill: ARC.gold } },
  plain: { tone: { color: INK, border: LINE } },
  dim: { tone: { color: DIM, border: LINE } },
  gilded: { tone: { color: GOLD_INK, fill: "#FFF8E4", border: GOLD } },
  lit: { tone: { color: CARD, fill: ZUR_BLUE } },
  /** How something stands, and the same for what is happening now. */
  state: { variant: "meta", numberOfLines: 1, tone: { color: ZUR_BLUE, fill: CARD, border: LINE } },
  now: { variant: "meta", numberOfLines: 1, tone: { color: RED_INK, fill: ARC.red, border: ZUR_RED } },
} satisfies Record<string, Partial<TagProps>>

type GalaTagProps = Omit<TagProps, "tone"> & { tone?: keyof typeof LOOKS }

/** The kit's `Tag` in the gala's colours. */
export function GalaTag({ tone = "blue", ...tag }: GalaTagProps) {
  // The caller's props come last, so `numberOfLines={2}` beats the 1 that `state` sets.
  return <Tag {...LOOKS[tone]} {...tag} />
}
