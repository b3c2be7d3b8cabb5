import { galaCodexHash } from "../../../rules/dailyOrder"

export type StarPoint = { x: number; y: number }

/** Every choice of a place is drawn from it, so that the picture is the same on every device. */
export const galaStarHash = galaCodexHash

const UNIT_STEPS = 1_000_003

/** A text's own number in [0, 1). */
export const unitOfText = (text: string): number => (galaStarHash(text) % UNIT_STEPS) / UNIT_STEPS

/** The radical inverse: a sequence in [0, 1) that fills the range evenly however early it is cut off. */
export function halton(index: number, base: number): number {
  let result = 0
  for (let rest = index, share = 1 / base; rest > 0; rest = Math.floor(rest / base), share /= base)
    result += share * (rest % base)
  return result
}

export const round3 = (value: number): number => Math.floor(value * 1_000 + 0.5) / 1_000

export const roundPoint = ({ x, y }: StarPoint): StarPoint => ({ x: round3(x), y: round3(y) })

export const pointDistance = (a: StarPoint, b: StarPoint): number => Math.hypot(a.x - b.x, a.y - b.y)
