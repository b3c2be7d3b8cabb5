import { clamp } from "@/core/numbers"

/** A figure of the service, which may come as a text. */
export function finiteNumber<Fallback>(value: unknown, fallback: Fallback): number | Fallback {
  const number = Number(value)
  return Number.isFinite(number) ? number : fallback
}

export const fillRatio = (count: number, target: number): number =>
  target > 0 ? clamp(count / target, 0, 1) : 1
