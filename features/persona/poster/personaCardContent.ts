import type { PersonaCacheScope } from "@/core/persona/personaCache"
import { dimensionEnglishTitle } from "@/features/posters/dimensionLines"
import { formatPosterRarityBadge, personaTierLabel } from "@/features/posters/rarityTiers"
import { resultFromKey, testById } from "../personaTests"
import { readStoredResult } from "../result/storedResults"
import { type Persona, type PersonaResult, resultKeyOf } from "../scoring/persona"

/** Not `resolved` is the placeholder of a test that is finished, but whose result nobody knows. */
export type PersonaCardContent = PersonaResult & { resolved: boolean }

export type PersonaCardDisplay = {
  title: string
  dimensionTitle: string
  kicker: string
  subtitle: string
  quote: string
  tags: readonly string[]
  tierLabel: string
  rarityMetric: string
  raritySuffix: string
  /** Empty where the test's callsign stands. */
  footerTitle: string
  accessibilityLabel: string
}

function placeholderFor(dimId: string): PersonaResult {
  const title = testById(dimId)?.label ?? "人格航图"
  const persona: Persona = {
    title,
    kicker: "已点亮",
    subtitle: "结果已保存 · 待重新显影",
    desc: "这张旧卡缺少历史结果键，重测后会恢复完整结论。",
    glyph: title.charAt(0),
    accent: "#755323",
    quote: "航迹还在，答案等待重新显影。",
    rarity: 20,
    blindspot: "",
    matchWith: "",
    serial: "",
  }
  return { persona, tags: [title, "结果留存", "人格航图", "清北同频"] }
}

/**
 * A card shows what others see of the member, so the service's key wins over a different result on the device.
 * Without a scope, as for another member's card, the device is not asked.
 */
export function resolvePersonaCardContent(
  dimId: string,
  personaKey?: string | null,
  cacheOwnerUserId?: PersonaCacheScope,
): PersonaCardContent {
  const stored = readStoredResult(cacheOwnerUserId, dimId)
  const key = personaKey?.trim()
  const isSameResult = stored && resultKeyOf(stored.persona) === key
  const result = isSameResult ? stored : (resultFromKey(dimId, key) ?? stored)
  return { ...(result ?? placeholderFor(dimId)), resolved: result !== undefined }
}

const titleCase = (text: string): string =>
  text
    .replace(/([a-z])([A-Z])/g, "$1 $2")
    .replace(/[-_\s]+/g, " ")
    .trim()
    .toLowerCase()
    .replace(/(?:^| )\S/g, (initial) => initial.toUpperCase())

type CardWords = Omit<PersonaCardDisplay, "dimensionTitle" | "rarityMetric">

const inChinese = ({ persona, tags, resolved }: PersonaCardContent): CardWords => ({
  title: persona.title,
  kicker: persona.kicker,
  subtitle: persona.subtitle,
  quote: persona.quote || persona.desc || "这张航迹已经留在你的卡册里。",
  tags: [...new Set([...tags, "人格航图", "清北同频", "结果留存", "已点亮"])].slice(0, 4),
  tierLabel: resolved ? personaTierLabel(persona.rarity) : "历史卡已点亮",
  raritySuffix: "同款",
  footerTitle: "",
  accessibilityLabel: `完整人格卡 ${persona.title}`,
})

/** The archetypes are written in Chinese only: an English card is made of the result's key and the test's name. */
function inEnglish({ persona, resolved }: PersonaCardContent, dimensionTitle: string): CardWords {
  const key = persona.key?.trim() ?? ""
  const title = titleCase(/^[\w-]+$/.test(key) ? key : dimensionTitle)
  return {
    title,
    kicker: resolved ? "YOUR RESULT" : "SAVED RESULT",
    subtitle: resolved
      ? `A distinct ${dimensionTitle.toLowerCase()} pattern`
      : "Result saved · retake to reveal",
    quote: resolved ? "Your profile pattern is saved." : "Retake to reveal your full reading.",
    tags: ["PROFILE", "RESULT", "ALUMNI", "SAVED"],
    tierLabel: resolved ? personaTierLabel(persona.rarity, "en") : "HISTORY CARD LIT",
    raritySuffix: "MATCH",
    footerTitle: "PROFILE MAP",
    accessibilityLabel: `Complete persona card ${title}`,
  }
}

export function personaCardDisplayContent(
  content: PersonaCardContent,
  dimId: string,
  lang: "zh" | "en" = "zh",
): PersonaCardDisplay {
  const dimensionTitle = dimensionEnglishTitle(dimId) ?? "PROFILE CARD"
  const [rarityMetric = ""] = formatPosterRarityBadge(content.persona.rarity).split(" ")
  const words = lang === "en" ? inEnglish(content, dimensionTitle) : inChinese(content)
  return { ...words, dimensionTitle, rarityMetric }
}
