import { isRecord, parseJson } from "@/core/json"

export type GuideGroup = { h: string; items: readonly string[] }

export type GuideSection = {
  key: string
  /** One emoji. */
  icon: string
  title: string
  sub: string
  groups: readonly GuideGroup[]
  /** How far the section can be relied on. */
  note?: string
}

const textOf = (value: unknown) => (typeof value === "string" ? value : "")
const listOf = (value: unknown): unknown[] => (Array.isArray(value) ? value : [])

/** The section in a page's address. Any link can put anything there, so only texts are kept. */
export function readGuideSection(data: string | undefined): GuideSection {
  const parsed = parseJson(data)
  const section = isRecord(parsed) ? parsed : {}
  return {
    key: textOf(section.key),
    icon: textOf(section.icon),
    title: textOf(section.title),
    sub: textOf(section.sub),
    note: textOf(section.note) || undefined,
    groups: listOf(section.groups)
      .filter(isRecord)
      .map(({ h, items }) => ({ h: textOf(h), items: listOf(items).map(textOf).filter(Boolean) }))
      .filter(({ h, items }) => h || items.length > 0),
  }
}
