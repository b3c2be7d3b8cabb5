import { type Language, textsIn } from "./texts/pairs"

const TEXTS = {
  justNow: ["刚刚", "Just now"],
  minutes: [(count: number) => `${count} 分钟前`, (count: number) => `${count}m ago`],
  hours: [(count: number) => `${count} 小时前`, (count: number) => `${count}h ago`],
  days: [(count: number) => `${count} 天前`, (count: number) => `${count}d ago`],
} as const

/** The age of something in the open sea, in whole minutes, hours or days however old; empty for an unreadable time. */
export function agoOf(time: string, language: Language, now: number): string {
  const t = textsIn(TEXTS, language)
  const minutes = Math.floor((now - Date.parse(time)) / 60_000)
  if (Number.isNaN(minutes)) return ""
  if (minutes < 1) return t.justNow
  if (minutes < 60) return t.minutes(minutes)
  const hours = Math.floor(minutes / 60)
  return hours < 24 ? t.hours(hours) : t.days(Math.floor(hours / 24))
}
