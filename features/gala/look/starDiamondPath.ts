/** How near the centre the outline comes between two points, as a share of their length. */
const WAIST = 0.42

/** The SVG path of a four-pointed star whose points lie `size` from its centre. */
export function starDiamondPath(x: number, y: number, size: number): string {
  const waist = size * WAIST
  const corners = [
    [x, y - size],
    [x + waist, y - waist],
    [x + size, y],
    [x + waist, y + waist],
    [x, y + size],
    [x - waist, y + waist],
    [x - size, y],
    [x - waist, y - waist],
  ]
  return `M${corners.join("L")}Z`
}
