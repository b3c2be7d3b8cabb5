// The result poster is made from its address alone. Any link may lead there, so every parameter is a stranger's text.
import { parseJson } from "@/core/json"
import { readStanceRows, type StancePosterToArchive } from "@/core/queries/spectrumArchive"
import { BRAND_TAGLINE } from "@/shell/links/brand"
import { captainVariantFor } from "../captainVariants"
import { dimensionEnglishTitle } from "../dimensionLines"
import type { ProfilePosterTexts } from "../profilePosterContent"
import type { ProfilePosterContentSource } from "../profilePosterSource"
import { profilePosterFullSource } from "../profilePosterTemplates"
import { DEFAULT_POSTER_KICKER } from "../profilePosterText"
import { formatPosterRarityBadge, socialTierLabel } from "../rarityTiers"
import { spectrumPosterTemplateSource } from "../spectrum/spectrumPosterScene"
import { buildSpectrumPosterModel, type SpectrumPosterModel } from "../spectrumPosterModel"
import { styleTemplate } from "./styleTemplates"

/**
 * ResultParams takes its keys from this list, so a new parameter must be named here before the
 * readers below can use it. `as const` keeps the names literal; without it any string would pass
 * as a key.
 */
export const RESULT_PARAMS = [
  "variant",
  ...([
    "title",
    "rarity",
    "kicker",
    "subtitle",
    "quote",
    "tags",
    "dim",
    "arch",
    "captain",
    "style",
    "theme",
  ] as const),
  ...([
    "specTitle",
    "specEnglish",
    "readMind",
    "rareCount",
    "answered",
    "samePct",
    "rarestPct",
    "srows",
  ] as const),
] as const

/** An empty one counts as absent. */
export type ResultParams = Partial<Record<(typeof RESULT_PARAMS)[number], string>>

/**
 * Testing `variant` is what gives access to `texts`, or to `model` and `forArchive`. `template`
 * and `dim` can be read without that test.
 */
export type ResultPosterContent = { template: ProfilePosterContentSource | number; dim?: string } & (
  | { variant: "persona"; texts: ProfilePosterTexts }
  | { variant: "spectrum"; model: SpectrumPosterModel; forArchive: StancePosterToArchive }
)

/**
 * Counted on the raw array, before readStanceRows drops anything, so unusable rows take up places
 * too.
 */
const MAX_STANCE_ROWS = 8

/** A text that is no number counts as absent. */
function numberIn(text: string | undefined): number | undefined {
  // Number("") and Number(" ") are 0, so blank text is made NaN first. Otherwise an empty samePct
  // would read as a real 0 instead of as absent. A written "0" stays 0, and "Infinity" is refused
  // by the finite check.
  const number = text?.trim() ? Number(text) : Number.NaN
  return Number.isFinite(number) ? number : undefined
}

function personaPoster(params: ResultParams): ResultPosterContent {
  // `||` also turns an empty text into undefined, which then selects a style background instead of
  // one for a dimension.
  const dim = params.dim || undefined
  const title = params.title || "操盘手"
  // `??` keeps a given rarity of 0, where `||` would replace it with 5.
  const rarity = numberIn(params.rarity) ?? 5
  // A given archetype goes before the title here, though the poster still prints the title.
  // Without either, the default title takes part in the choice.
  const captain = captainVariantFor(dim, params.arch || title, params.captain)
  // An empty text splits into one empty tag. The filter below removes such blanks before the cut
  // at four, so "a, ,b,c,d,e" gives a, b, c and d.
  const tags = (params.tags ?? "").split(",").map((tag) => tag.trim())
  return {
    variant: "persona",
    dim,
    template: dim ? profilePosterFullSource(dim, captain.id) : styleTemplate(params),
    texts: {
      dim,
      title,
      english: dimensionEnglishTitle(dim) ?? (captain.id === "dinner-intel" ? "DINNER RADAR" : captain.role),
      kicker: params.kicker || DEFAULT_POSTER_KICKER,
      subtitle: params.subtitle || BRAND_TAGLINE,
      quote: params.quote || BRAND_TAGLINE,
      tags: tags.filter(Boolean).slice(0, 4),
      badgeLabel: socialTierLabel(rarity),
      badgeValue: formatPosterRarityBadge(rarity),
    },
  }
}

function spectrumPoster(params: ResultParams): ResultPosterContent {
  const given = parseJson(params.srows)
  const rows = readStanceRows(Array.isArray(given) ? given.slice(0, MAX_STANCE_ROWS) : [])
  // The same figures go to the model and to the archive, so the drawn poster and the archived one
  // start from equal numbers. A percentage that is absent stays null, distinct from 0, while an
  // absent rareCount does become 0.
  const figures = {
    samePct: numberIn(params.samePct) ?? null,
    rarestPct: numberIn(params.rarestPct) ?? null,
    rareCount: numberIn(params.rareCount) ?? 0,
    answeredCount: numberIn(params.answered) ?? rows.length,
    readMindTopPct: params.readMind ?? "",
    rows,
  }
  const model = buildSpectrumPosterModel({ ...figures, title: params.specTitle, english: params.specEnglish })
  return {
    variant: "spectrum",
    dim: params.dim || undefined,
    template: spectrumPosterTemplateSource(model.templateId),
    model,
    forArchive: { title: model.title, ...figures },
  }
}

/**
 * Only the exact text "spectrum" leads to a stance poster. Any other value, or none, gives a
 * persona poster.
 */
export const readResultPoster = (params: ResultParams): ResultPosterContent =>
  params.variant === "spectrum" ? spectrumPoster(params) : personaPoster(params)
