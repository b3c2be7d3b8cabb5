import { readStanceRows, type SpectrumArchiveCard, type StanceRow } from "@/core/queries/spectrumArchive"
import type { StanceSpectrum } from "@/core/queries/stanceSpectrum"
import type { Href } from "@/ui/navigation"
import { ownTexts } from "@/ui/texts/locale"

const TEXTS = { title: ["我的立场底色", "My stance profile"] } as const

/** More than the poster reads. Hundreds would make an address that a server refuses when the page is reloaded. */
const MOST_ROWS = 24

type StanceFigures = Pick<
  SpectrumArchiveCard,
  "readMindTopPct" | "rareCount" | "answeredCount" | "samePct" | "rarestPct"
>

const posterPage = (figures: StanceFigures, rows: StanceRow[], sample?: { sameProps: string }): Href => ({
  pathname: "/share-result",
  params: {
    variant: "spectrum",
    specTitle: ownTexts(TEXTS).title,
    specEnglish: "STANCE PROFILE",
    readMind: String(figures.readMindTopPct),
    rareCount: String(figures.rareCount),
    answered: String(figures.answeredCount),
    samePct: String(figures.samePct ?? ""),
    rarestPct: String(figures.rarestPct ?? ""),
    ...sample,
    srows: JSON.stringify(rows.slice(0, MOST_ROWS)),
  },
})

export const stanceFigures = ({ answered, rareCount, same, readMind }: StanceSpectrum): StanceFigures => ({
  readMindTopPct: readMind.topPct,
  rareCount,
  answeredCount: answered,
  samePct: same.pct,
  rarestPct: same.rarestPct,
})

/** The page with the poster of all stances so far. */
export const stancePosterPage = (record: StanceSpectrum): Href =>
  posterPage(stanceFigures(record), readStanceRows(record.spectrum), {
    sameProps: String(record.same.sampleProps),
  })

/** The page that draws an archived stance poster again, from the figures of its day. */
export const archivedStancePosterPage = (card: SpectrumArchiveCard): Href =>
  posterPage(card, readStanceRows(card.rows))
