import { CAMPUS_META, type CampusId } from "./campuses"

const TILES_ROUND_THE_WORLD = 2 ** 17
/** The box round a campus in Web Mercator tiles, and the same box in a campus map's units. */
const TILES = { across: 4, down: 3 }
const MAP = { across: 100, down: 62 }

const lonToTileX = (lng: number) => ((lng + 180) / 360) * TILES_ROUND_THE_WORLD
const latToTileY = (lat: number) =>
  ((1 - Math.asinh(Math.tan((lat * Math.PI) / 180)) / Math.PI) / 2) * TILES_ROUND_THE_WORLD

/**
 * A WGS-84 position in the box of tiles round an extension campus's centre; one outside the box lies outside the map.
 * The main campuses have no centre. The drawn maps don't follow this box, and have a conversion of their own.
 */
export function geoToCampusPoint(
  campus: CampusId,
  lat: number,
  lng: number,
): { x: number; y: number } | null {
  const { center } = CAMPUS_META[campus]
  if (!center) return null
  const left = Math.floor(lonToTileX(center[1])) - 1
  const top = Math.floor(latToTileY(center[0])) - 1
  return {
    x: ((lonToTileX(lng) - left) / TILES.across) * MAP.across,
    y: ((latToTileY(lat) - top) / TILES.down) * MAP.down,
  }
}
