const FNV_OFFSET_BASIS = 2166136261
const FNV_PRIME = 16777619

/** 32-bit FNV-1a over UTF-16 code units, not bytes. */
export function galaCodexHash(text: string): number {
  let hash = FNV_OFFSET_BASIS
  for (let at = 0; at < text.length; at++) hash = Math.imul(hash ^ text.charCodeAt(at), FNV_PRIME)
  return hash >>> 0
}

/** "2026-08-28", by the device's own calendar. */
export function galaDateKey(instant: Date | number): string {
  const date = new Date(Number(instant) || 0)
  const monthAndDay = [date.getMonth() + 1, date.getDate()].map((part) => String(part).padStart(2, "0"))
  return [date.getFullYear(), ...monthAndDay].join("-")
}
