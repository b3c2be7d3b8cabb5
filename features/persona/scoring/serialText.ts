import { twoDigits } from "@/core/numbers"

/** A place in a list as cards print it: "03 / 16" for index 2 of sixteen. */
export const serialText = (index: number, total: number): string =>
  `${twoDigits(index + 1)} / ${twoDigits(total)}`
