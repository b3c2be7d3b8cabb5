import * as v from "valibot"
import { postAction } from "../api/actions"
import { isRecord } from "../json"
import { looseNumber, looseText, numberOrNull, readableList } from "./recordFields"
import { serverQuery } from "./serverQuery"

const ARCHIVE_PATH = "/api/spectrum/archive"

/** One answered stance question. */
export type StanceRow = { text: string; stance: "accept" | "reject" | "note"; minority: boolean }

/** One figure of an expedition's or a quarter's report. */
export type ReportRow = v.InferOutput<typeof ReportRowSchema>

const ReportRowSchema = v.object({ label: v.string(), value: v.string() })

const archiveStance = (stance: unknown): StanceRow["stance"] =>
  stance === "accept" || stance === "reject" ? stance : "note"

/** The stances among the rows of a link or an archived card. One without a text is none. */
export const readStanceRows = (rows: readonly unknown[]): StanceRow[] =>
  rows
    .filter(isRecord)
    .map(({ text, stance, minority }) => ({
      text: typeof text === "string" || typeof text === "number" ? String(text) : "",
      stance: archiveStance(stance),
      minority: Boolean(minority),
    }))
    .filter(({ text }) => text !== "")

/** The figures among the rows of an archived report. */
export const readReportRows = (rows: readonly unknown[]): ReportRow[] =>
  rows.filter((row): row is ReportRow => v.is(ReportRowSchema, row))

const SpectrumArchiveCardSchema = v.object({
  id: v.string(),
  /** "spectrum" for a stance poster, "expedition" or "voyage" for a report. */
  kind: v.nullish(v.string(), "spectrum"),
  title: looseText,
  createdAt: looseText,
  /** The expedition's id, or the quarter's key. */
  personaKey: looseText,
  readMindTopPct: v.fallback(v.union([v.string(), v.number()]), ""),
  rareCount: looseNumber,
  answeredCount: looseNumber,
  samePct: numberOrNull,
  rarestPct: numberOrNull,
  /** Stances or a report's figures, by the card's kind. */
  rows: v.fallback(v.array(v.unknown()), []),
})

/** A poster that hangs in the member's card album. */
export type SpectrumArchiveCard = v.InferOutput<typeof SpectrumArchiveCardSchema>

const SpectrumArchiveSchema = v.object({ cards: readableList(SpectrumArchiveCardSchema) })

export type SpectrumArchive = v.InferOutput<typeof SpectrumArchiveSchema>

export const spectrumArchiveQuery = () =>
  serverQuery({
    key: ["spectrum", "archive"],
    path: ARCHIVE_PATH,
    schema: SpectrumArchiveSchema,
    keptOnDevice: true,
  })

export type StancePosterToArchive = {
  title: string
  samePct: number | null
  rarestPct: number | null
  rareCount: number
  answeredCount: number
  readMindTopPct: string
  rows: StanceRow[]
}

export type ReportToArchive = {
  kind: "expedition" | "voyage"
  title: string
  personaKey: string
  rows: ReportRow[]
}

export const archivePoster = (poster: StancePosterToArchive | ReportToArchive) =>
  postAction(ARCHIVE_PATH, poster)
