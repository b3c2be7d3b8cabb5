/*
 * Pure rules that turn an archive or a window width into labels, percentages and column counts.
 */
import { clamp } from "@/core/numbers"
import type { ExpeditionArchive } from "@/core/queries/expeditionArchive"
import { expeditionOperationalLayoutForWidth } from "../rules/layout"

const USUAL_LANDMARKS = 12

export const rankLabel = ({ rank }: ExpeditionArchive) => rank.label || "见习水手"

/** Lit and all landmarks over both campuses, as "3/24". */
export function litShare({ pokedex: { zur, dod } }: ExpeditionArchive): string {
  // A missing or zero total counts as 12, so no zur and a dod of 10 make 22.
  const total = (zur?.total || USUAL_LANDMARKS) + (dod?.total || USUAL_LANDMARKS)
  return `${(zur?.collected ?? 0) + (dod?.collected ?? 0)}/${total}`
}

/** How full the bar to the next rank is. A sliver shows from the start. */
export function nextPct(resume: number, need: number): number {
  // The sum is where the next rank begins; at zero or below the bar stays empty, without the
  // sliver.
  const goal = resume + need
  return goal <= 0 ? 0 : clamp(Math.round((100 * resume) / goal), 4, 100)
}

function landmarkColumnsFor(width: number, wide: boolean): number {
  // Two campuses share a wide window, so each drops from 4 columns to 3 at 980.
  if (wide) return width >= 1_320 ? 4 : 3
  if (width >= 640) return 4
  return width >= 400 ? 3 : 2
}

export function expeditionPokedexLayoutForWidth(width: number) {
  const { contentPadding, wide } = expeditionOperationalLayoutForWidth(width)
  const landmarkColumns = Number.isFinite(width) ? landmarkColumnsFor(width, wide) : 2
  return { contentPadding, wide, campusColumns: wide ? 2 : 1, landmarkColumns }
}
