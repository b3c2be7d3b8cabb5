/** The lines of which a guest picks one for the ticket. They are never translated. */
export const GALA_MOTTOS = [
  { key: "deeds", text: "行胜于言" },
  { key: "strive", text: "自强不息" },
  { key: "virtue", text: "厚德载物" },
  { key: "vision", text: "器识为先" },
  { key: "renew", text: "人文日新" },
  { key: "legacy", text: "立德立言" },
] as const

export type GalaMotto = (typeof GALA_MOTTOS)[number]
type GalaMottoKey = GalaMotto["key"]

/** A ticket holds its motto's key or its text. */
export const galaMottoOf = (value: string | null | undefined): GalaMotto | undefined =>
  GALA_MOTTOS.find(({ key, text }) => value === key || value === text)

export const galaMottoText = (value: string | null | undefined): string | null =>
  galaMottoOf(value)?.text ?? null

/** @public No screen calls this yet. */
export const isGalaMotto = (value: unknown): value is GalaMottoKey =>
  GALA_MOTTOS.some(({ key }) => key === value)
