// What a stance poster says of a member's answers to the stance questions.
import { BRAND_TAGLINE } from "@/shell/links/brand"
import { spectrumPersona } from "./spectrum/spectrumPersona"

export const SPECTRUM_POSTER_HEIGHT = 516
const SPECTRUM_POSTER_TEMPLATES = [
  "compass-scroll",
  "lantern-ticket",
  "bridge-flags",
  "frequency-invite",
] as const

export type SpectrumTemplateId = (typeof SPECTRUM_POSTER_TEMPLATES)[number]

export type SpectrumPosterInput = {
  rows?: readonly { stance: string }[]
  answeredCount: number
  /** How many of the answers fell on the side of a minority. */
  rareCount: number
  /** The share of members who answered the same, in percent: on average, and on the rarest stance. */
  samePct?: number | null
  rarestPct?: number | null
  readMindTopPct?: string | number | null
  title?: string
  english?: string
}

type Metric = { label: string; value: string }

export type SpectrumPosterModel = {
  title: string
  english: string
  eyebrow: string
  statement: string
  rarity: Metric & { unit: string }
  metrics: readonly [readMind: Metric, track: Metric]
  tags: readonly string[]
  templateId: SpectrumTemplateId
  answeredCount: number
  meta: string
}

const EYEBROW = "我的立场底色"
const GENERIC_TITLES = ["", EYEBROW, "我的立场光谱"]
const ROWS_THAT_COUNT = 12
/** A stance that at most this share of members took is worth a mention. */
const RARE_PCT = 15

const knownShare = (pct: number | null | undefined) => (pct && pct > 0 ? Math.round(pct) : undefined)

function rarityOf(input: SpectrumPosterInput, answered: number, rare: number): SpectrumPosterModel["rarity"] {
  const same = knownShare(input.samePct)
  const rarest = knownShare(input.rarestPct)
  if (same !== undefined) {
    const unit =
      rarest !== undefined && rarest <= RARE_PCT ? `最稀缺一道 仅 ${rarest}%` : "越低越稀缺 · 全清北"
    return { label: "立场同款率", value: `${same}%`, unit }
  }
  if (rare > 0) return { label: "稀缺立场", value: `${rare} 道`, unit: `共 ${answered} 道 · 同款率校准中` }
  return { label: "已亮立场", value: `${answered} 道`, unit: "同款率待 ≥3 人同题作答" }
}

export function buildSpectrumPosterModel(input: SpectrumPosterInput): SpectrumPosterModel {
  const answered = Math.max(0, input.answeredCount)
  const rare = Math.max(0, input.rareCount)
  const persona = spectrumPersona(input.rows?.slice(0, ROWS_THAT_COUNT) ?? [], answered, rare)
  const givenTitle = input.title?.trim() ?? ""
  const turn = Math.max(0, answered - 1) % SPECTRUM_POSTER_TEMPLATES.length
  return {
    title: GENERIC_TITLES.includes(givenTitle) ? persona.title : givenTitle,
    english: input.english || "STANCE PROFILE",
    eyebrow: EYEBROW,
    statement: persona.statement,
    rarity: rarityOf(input, answered, rare),
    metrics: [
      { label: "读心度", value: String(input.readMindTopPct || "待校准") },
      { label: "航迹", value: `${answered} 道选择` },
    ],
    tags: persona.tags,
    templateId: SPECTRUM_POSTER_TEMPLATES[turn] ?? "compass-scroll",
    answeredCount: answered,
    meta: BRAND_TAGLINE,
  }
}
