import { isoDayOf } from "@/core/localTime"

const FNV_OFFSET_BASIS = 2166136261
const FNV_PRIME = 16777619

/** 32-bit FNV-1a over UTF-16 code units, not bytes. */
export function galaCodexHash(text: string): number {
  let hash = FNV_OFFSET_BASIS
  for (let at = 0; at < text.length; at++) hash = Math.imul(hash ^ text.charCodeAt(at), FNV_PRIME)
  return hash >>> 0
}

/** "2026-08-28", by the device's own calendar. */
export const galaDateKey = (instant: Date | number): string => isoDayOf(Number(instant) || 0)
