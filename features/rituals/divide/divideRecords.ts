import * as v from "valibot"
import { listOrNone, looseFlag, looseNumber, looseText, orUndefined } from "@/core/queries/recordFields"

export const SIDES = ["accept", "reject"] as const
/** "note" abstains. */
const STANCES = [...SIDES, "note"] as const

const PropositionSchema = v.object({
  id: v.string(),
  text: v.string(),
  category: looseText,
  /** What each side stands for. */
  axisAcceptTag: looseText,
  axisRejectTag: looseText,
})

export const RevealSchema = v.object({
  split: v.object({ acceptPct: v.number(), rejectPct: v.number(), total: looseNumber }),
  /** Too few have answered for the figures to be more than a sample. */
  seeded: looseFlag,
  /** The member's place among those who took a side; 0 without one. */
  openerOrdinal: looseNumber,
  slices: v.fallback(listOrNone(v.object({ label: v.string(), acceptPct: v.number() })), []),
  me: v.object({
    stance: orUndefined(v.picklist(STANCES)),
    predictSide: orUndefined(v.picklist(SIDES)),
    correct: looseFlag,
    readMindPct: v.fallback(v.union([v.string(), v.number()]), ""),
  }),
  rareBadge: orUndefined(v.object({ pctInCohort: v.number(), axis: v.string() })),
})

export const TodayDivideSchema = v.pipe(
  v.object({
    skip: v.optional(v.unknown()),
    done: looseFlag,
    prop: orUndefined(PropositionSchema),
    reveal: orUndefined(RevealSchema),
  }),
  v.check(({ skip, done, prop }) => skip !== undefined || done || prop !== undefined, "proposition_missing"),
)

/** The labels of some members on the same side. */
export const TakeReplySchema = v.fallback(v.object({ echo: v.object({ sample: listOrNone(v.string()) }) }), {
  echo: { sample: [] },
})

export type Side = (typeof SIDES)[number]
export type Stance = (typeof STANCES)[number]
export type StanceProposition = v.InferOutput<typeof PropositionSchema>
export type StanceReveal = v.InferOutput<typeof RevealSchema>
/** With a `skip`, whatever its value, there is no divide today. */
export type TodayDivide = v.InferOutput<typeof TodayDivideSchema>

export const mineIsMinority = (stance: Stance, { acceptPct, rejectPct }: StanceReveal["split"]): boolean =>
  (stance === "accept" && acceptPct < rejectPct) || (stance === "reject" && rejectPct < acceptPct)
