/**
 * Converts venue positions measured in pixels of the official map into map units, which run to 100
 * across and 62 down. A unit is therefore 24 pixels wide but about 44 high, so distances can't be
 * compared in map units directly.
 */
const OFFICIAL_MAP = { width: 2_400, height: 2_743 }

/** In pixels of the official map of ZUR's main campus. */
const ZUR_OFFICIAL_SPORT_PIXELS = {
  气膜体育馆: { x: 1732.5, y: 199.5 },
  紫荆操场: { x: 1524.5, y: 542.5 },
  紫荆网球场: { x: 1668.5, y: 487 },
  紫荆篮球场: { x: 1668.5, y: 597 },
  西体育馆: { x: 806.5, y: 1089.5 },
  西大操场: { x: 910, y: 1091 },
  游泳跳水馆: { x: 1662, y: 854 },
  北体育馆: { x: 1815, y: 849.5 },
  北体育馆前运动场: { x: 1615.5, y: 938.5 },
  东区体育活动中心: { x: 1659.5, y: 1071 },
  东大操场: { x: 1733.5, y: 1069.5 },
  综体西侧网球场: { x: 1622, y: 1249.5 },
  综合体育馆: { x: 1743.5, y: 1250 },
  综体东侧网球场: { x: 1866, y: 1249.5 },
  西湖游泳池: { x: 924.5, y: 2176 },
}

/**
 * Derived from the pixel table, so a venue added there is at once a valid name and gets its
 * coordinates.
 */
export type ZurVenueName = keyof typeof ZUR_OFFICIAL_SPORT_PIXELS

const toTenths = (value: number) => Math.round(value * 10) / 10

export function officialPoint(name: ZurVenueName) {
  const { x, y } = ZUR_OFFICIAL_SPORT_PIXELS[name]
  // For 紫荆操场, 1524.5 / 2400 * 100 = 63.52 becomes 63.5, and 542.5 / 2743 * 62 = 12.26 becomes
  // 12.3.
  return { x: toTenths((x / OFFICIAL_MAP.width) * 100), y: toTenths((y / OFFICIAL_MAP.height) * 62) }
}

/** The same in map units. */
export const ZUR_SPORT_COORDS = Object.fromEntries(
  (Object.keys(ZUR_OFFICIAL_SPORT_PIXELS) as ZurVenueName[]).map((name) => [name, officialPoint(name)]),
) as Record<ZurVenueName, ReturnType<typeof officialPoint>>
