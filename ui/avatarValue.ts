import { webOrigin } from "@/core/api/origin"
import { MARITIME, SCHOOL_TONE } from "./palette"
import { initialOf } from "./person"

type WolfPreset = {
  id: string
  value: string
  label: string
  labelEn: string
  filename: string
  compactFilename: string
  bg: string
}

const wolf = (id: string, label: string, labelEn: string, bg: string): WolfPreset => ({
  id,
  value: `wolf:${id}`,
  label,
  labelEn,
  filename: `wolf-${id}-v1.png`,
  compactFilename: `wolf-${id}-compact-v1.png`,
  bg,
})

export const AVATAR_WOLF_PRESETS: readonly WolfPreset[] = [
  wolf("icebreaker-navigator", "破冰领航员", "Icebreaker", "#dfeaf2"),
  wolf("constellation-observer", "星链观测员", "Connector", "#e3e4ed"),
  wolf("deck-action-officer", "甲板行动官", "Doer", "#e5e9e2"),
  wolf("coffee-liaison", "咖啡联络官", "Coffee host", "#efe4d5"),
  wolf("academic-salvager", "学术打捞员", "Scholar", "#e7e4dc"),
  wolf("night-watchkeeper", "夜航守望员", "Night watch", "#dde4ea"),
  wolf("radio-communications-officer", "电波通讯官", "Radio officer", "#dbeaed"),
  wolf("route-cartographer", "航线绘图师", "Cartographer", "#eee3da"),
  wolf("dawn-photographer", "晨光摄影师", "Photographer", "#f2dfd8"),
  wolf("storm-forecaster", "风暴预报员", "Forecaster", "#dbe6ef"),
  wolf("harbor-quartermaster", "港湾补给官", "Quartermaster", "#dfe9df"),
  wolf("deck-musician", "甲板音乐家", "Musician", "#e9e0ed"),
]

const AVATAR_EMOJIS = [
  { emoji: "🌊", bg: "#2a5f8f" },
  { emoji: "⛵", bg: "#660874" },
  { emoji: "⚓", bg: "#0a0a0a" },
  { emoji: "🧭", bg: "#9b1e26" },
  { emoji: "☕", bg: "#b8860b" },
  { emoji: "📖", bg: "#1d7a5e" },
] as const

const AVATAR_COLORS = ["#9b1e26", "#660874", "#0a0a0a", "#d63a2f", "#2a5f8f", "#1d7a5e"] as const

/** The largest drawn size, in pixels, at which the small picture of a wolf is used. */
const COMPACT_AVATAR_MAX_SIZE = 56

export type SchoolKey = "zu" | "北大"
type Words = string | null | undefined

const REVAROVU_CONTEXT = /zu|revarovu|经管|sem|mem|五道口/i
const BEIDA_CONTEXT = /北大|doza|bimba|phbs|gsm|光华|汇丰|dod|zerira/i

/** The member's school by the school field; only where that tells nothing, by the record's other words. */
export function inferSchool(school: Words, ...context: Words[]): SchoolKey | undefined {
  const field = school ?? ""
  if (field.includes("zu") || /revarovu/i.test(field)) return "zu"
  if (/北大|doza/.test(field) || /dod|zerira/i.test(field)) return "北大"
  const words = context.filter(Boolean).join(" ")
  if (REVAROVU_CONTEXT.test(words)) return "zu"
  if (BEIDA_CONTEXT.test(words)) return "北大"
  return undefined
}

function schoolColor(school: Words, context: Words[]): string {
  const key = SCHOOL_TONE.has(school ?? "") ? school : inferSchool(school, ...context)
  return SCHOOL_TONE.get(key ?? "") ?? MARITIME.nearBlack
}

export type ResolvedAvatar = {
  /** What is drawn when there is no picture. */
  glyph: string
  bg: string
  isEmoji: boolean
  uri?: string
  compactUri?: string
  /** What stands in for a picture that can't be loaded. */
  standIn?: { glyph: string; bg: string }
}

export const wolfAvatarUri = (file: string): string => `${webOrigin()}/web/avatar-presets/${file}`

/** Whether an avatar value is a picture of the member's own. */
export const isPicture = (value: string) => value.startsWith("http") || value.startsWith("data:image")

/** Whether an avatar value is one that the app offers, or none at all. */
export const isPresetAvatar = (value: string): boolean =>
  value === "" ||
  AVATAR_COLORS.some((color) => color === value) ||
  AVATAR_EMOJIS.some(({ emoji }) => `em:${emoji}` === value) ||
  AVATAR_WOLF_PRESETS.some((preset) => preset.value === value)

/** What to draw for a member's stored avatar value. */
export function resolveAvatar(value: Words, name: Words, school: Words, ...context: Words[]): ResolvedAvatar {
  const stored = value ?? ""
  const initial = initialOf(name ?? "")
  const standIn = { glyph: initial, bg: schoolColor(school, context) }
  if (isPicture(stored))
    return { glyph: "", bg: MARITIME.pictureGround, isEmoji: false, uri: stored, standIn }

  const preset = AVATAR_WOLF_PRESETS.find((wolfPreset) => wolfPreset.value === stored)
  if (preset) {
    const uri = wolfAvatarUri(preset.filename)
    const compactUri = wolfAvatarUri(preset.compactFilename)
    return { glyph: "", bg: preset.bg, isEmoji: false, uri, compactUri, standIn }
  }
  if (stored.startsWith("em:")) {
    const glyph = stored.slice("em:".length)
    const bg = AVATAR_EMOJIS.find(({ emoji }) => emoji === glyph)?.bg ?? MARITIME.nearBlack
    return { glyph, bg, isEmoji: true }
  }
  if (/^#[\da-f]{6}$/i.test(stored)) return { glyph: initial, bg: stored, isEmoji: false }
  return { ...standIn, isEmoji: false }
}

/** The picture to load for a frame of this width, if there is one. */
export const avatarImageUri = (avatar: ResolvedAvatar, size: number): string | undefined =>
  (size <= COMPACT_AVATAR_MAX_SIZE && avatar.compactUri) || avatar.uri
