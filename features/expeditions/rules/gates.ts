import { isFiniteNumber } from "@/core/numbers"

export type LatLng = { lat: number; lng: number }

/** One reading of the device: WGS-84 degrees, the accuracy in metres, and its time as ISO text. */
export type Fix = LatLng & { acc: number | null; capturedAt: string }

export const CHECKIN_LIMITS = { oldestMs: 20_000, aheadMs: 5_000, accuracyM: 50 }
export const ENTRY_LIMITS = { oldestMs: 60_000, aheadMs: 30_000, accuracyM: 150 }
const DEFAULT_CHECKIN_RADIUS_M = 60

const EARTH_DIAMETER_M = 12_742_000

/** A stamp that can't be read is not fresh. */
export function isFresh(
  stamp: string,
  { oldestMs, aheadMs }: { oldestMs: number; aheadMs: number },
  now: number,
) {
  const age = now - Date.parse(stamp)
  return age >= -aheadMs && age <= oldestMs
}

const isAccuracy = (meters: unknown): meters is number => isFiniteNumber(meters) && meters >= 0

/** Why the fix won't do for a check-in, or null. */
export function validateExpeditionCheckinPosition(
  fix: Pick<Fix, "acc" | "capturedAt"> | null | undefined,
  now = Date.now(),
): string | null {
  if (!fix) return "还没有可用定位 · 请等待新读数后再打卡"
  if (!isFresh(fix.capturedAt, CHECKIN_LIMITS, now)) return "这次位置读数已超过 20 秒 · 请重新定位并打卡"
  if (!isAccuracy(fix.acc)) return "定位精度数据无效 · 请重新定位并打卡"
  if (fix.acc <= CHECKIN_LIMITS.accuracyM) return null
  return `当前位置误差约 ${Math.ceil(fix.acc)} 米 · 需在 50 米以内，请到开阔处重新定位`
}

/** Why the fix won't do for starting or joining a game on the spot, or null. */
export function validateExpeditionRealtimeEntryPosition(
  fix: { accuracy: number | null; capturedAt: string } | null | undefined,
  now = Date.now(),
): string | null {
  if (!fix) return "还没有可用定位 · 请刷新当前位置后再开局"
  if (!isFresh(fix.capturedAt, ENTRY_LIMITS, now))
    return "定位读数需为最近 60 秒内的新鲜结果 · 请刷新当前位置后再试"
  if (isAccuracy(fix.accuracy) && fix.accuracy <= ENTRY_LIMITS.accuracyM) return null
  return "当前定位精度需在 150 米以内 · 请到窗边或开阔处等待新读数"
}

export function haversineMeters(lat1: number, lng1: number, lat2: number, lng2: number): number {
  const radians = (degrees: number) => (degrees * Math.PI) / 180
  const haversine = (degrees: number) => Math.sin(radians(degrees) / 2) ** 2
  const a =
    haversine(lat2 - lat1) + Math.cos(radians(lat1)) * Math.cos(radians(lat2)) * haversine(lng2 - lng1)
  return EARTH_DIAMETER_M * Math.asin(Math.min(1, Math.sqrt(a)))
}

type Target = { lat?: number | null; lng?: number | null; radiusM?: number | null }

export const checkinRadius = ({ radiusM }: Target): number =>
  isFiniteNumber(radiusM) && radiusM > 0 ? radiusM : DEFAULT_CHECKIN_RADIUS_M

/** Says how far off the point is, or null within its range. A point without a position is the service's to judge. */
export function expeditionCheckinRangeMessage(fix: Omit<Fix, "capturedAt">, point: Target): string | null {
  if (!isFiniteNumber(point.lat) || !isFiniteNumber(point.lng)) return null
  const radius = checkinRadius(point)
  const distance = haversineMeters(fix.lat, fix.lng, point.lat, point.lng)
  if (distance <= radius + (isAccuracy(fix.acc) ? fix.acc : 0)) return null
  return `距当前地标约 ${Math.round(distance)} 米 · 请进入 ${Math.round(radius)} 米打卡范围后再试`
}
