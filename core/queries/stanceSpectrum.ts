import * as v from "valibot"
import { looseFlag, looseNumber, numberOrNull, readableList, statedNumber } from "./recordFields"
import { serverQuery } from "./serverQuery"

const textOrFigure = v.fallback(v.pipe(v.union([v.string(), v.number()]), v.transform(String)), "")

const AnsweredStanceSchema = v.object({
  propId: textOrFigure,
  text: textOrFigure,
  stance: v.fallback(v.picklist(["accept", "reject", "note"]), "note"),
  /** The member's side was the smaller one. */
  minority: looseFlag,
})

const StanceSpectrumSchema = v.object({
  answered: statedNumber,
  /** How many of the answers fell on the side of a minority. */
  rareCount: looseNumber,
  spectrum: readableList(AnsweredStanceSchema),
  /** The share of members on the same side: on average over `sampleProps` questions, and on the rarest of them. */
  same: v.fallback(v.object({ pct: numberOrNull, rarestPct: numberOrNull, sampleProps: looseNumber }), {
    pct: null,
    rarestPct: null,
    sampleProps: 0,
  }),
  /** The member's standing in guessing the majority, ready to be shown. */
  readMind: v.fallback(v.object({ topPct: textOrFigure }), { topPct: "" }),
})

export type AnsweredStance = v.InferOutput<typeof AnsweredStanceSchema>

/** Every stance that the member has taken on a daily question, and how common those are. */
export type StanceSpectrum = v.InferOutput<typeof StanceSpectrumSchema>

export const stanceSpectrumQuery = () =>
  serverQuery({
    key: ["opinion", "spectrum"],
    path: "/api/opinion/spectrum",
    schema: StanceSpectrumSchema,
    keptOnDevice: true,
  })
