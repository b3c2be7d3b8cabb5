/** A point of a path, on a bearing from the origin. */
export function rosePoint(radius: number, degrees: number): string {
  const angle = (degrees * Math.PI) / 180
  return `${(radius * Math.sin(angle)).toFixed(1)} ${(-radius * Math.cos(angle)).toFixed(1)}`
}

export const CARDINAL_BEARINGS = [0, 90, 180, 270]
export const DIAGONAL_BEARINGS = [45, 135, 225, 315]

/** The paths of a star's points on these bearings, each of which has a dark and a light half. */
export function starPoints(
  bearings: readonly number[],
  { length, waist }: { length: number; waist: number },
) {
  const halves = (side: 1 | -1) =>
    bearings
      .map((degrees) => `M0 0L${rosePoint(length, degrees)}L${rosePoint(waist, degrees + 45 * side)}Z`)
      .join("")
  return { dark: halves(1), light: halves(-1) }
}
