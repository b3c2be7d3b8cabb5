import { twoDigits } from "@/core/numbers"

/** A counter with at least two digits. */
export const two = (count: number): string => twoDigits(Math.max(0, count))
