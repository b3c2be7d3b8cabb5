import * as v from "valibot"
import {
  listOrNone,
  looseFlag,
  looseNumber,
  looseText,
  optionalNumber,
  orNull,
  orUndefined,
} from "@/core/queries/recordFields"

/** Without the entries that can't be read, even where that is all of them: these lists only adorn an answer. */
const extras = <Item>(schema: v.GenericSchema<unknown, Item>) => v.fallback(listOrNone(schema), [])

const QuestionSchema = v.object({
  id: v.string(),
  emoji: looseText,
  q: v.string(),
  sub: looseText,
  /** An option's index is the answer. */
  opts: v.pipe(v.array(v.object({ t: v.string(), tag: looseText })), v.minLength(1)),
})

const PayoffSchema = v.object({
  /** The share of each option, in their order. */
  dist: v.fallback(v.array(v.fallback(v.object({ pct: optionalNumber }), {})), []),
  myPct: optionalNumber,
  /** Too few have answered for the shares to be more than a sample. */
  distSeeded: looseFlag,
  probeNo: optionalNumber,
  sameAnswerCount: looseNumber,
  matchTeaser: orNull(v.object({ label: v.string() })),
  samePeers: extras(v.object({ userId: v.string(), masked: v.string() })),
})

const ShareSchema = v.object({
  probeId: v.string(),
  qr: v.fallback(v.object({ pending: v.boolean(), url: looseText }), { pending: true, url: "" }),
})

const OUTCOME = {
  insight: looseText,
  /** How complete the member's profile is. */
  pct: optionalNumber,
  echoes: extras(v.object({ label: v.string() })),
  share: orNull(ShareSchema),
}

const AnsweredSchema = v.object({
  ...OUTCOME,
  probe: QuestionSchema,
  picked: v.number(),
  payoff: orUndefined(PayoffSchema),
})

export const TodayProbeSchema = v.pipe(
  v.object({
    done: v.optional(v.boolean()),
    // A service may write null for none; a question that can't be read fails.
    probe: v.pipe(
      v.nullish(QuestionSchema),
      v.transform((question) => question ?? undefined),
    ),
    pct: optionalNumber,
    generated: looseFlag,
    answered: orUndefined(AnsweredSchema),
  }),
  v.check(({ done, probe }) => done !== false || probe !== undefined, "question_missing"),
)

export const ProbeAnswerReplySchema = v.object({ ...OUTCOME, ...PayoffSchema.entries, insight: v.string() })

export const SameSideSchema = v.object({
  /** "cohort", or anything else while too few have revealed themselves. */
  status: looseText,
  roster: listOrNone(v.object({ peerToken: v.string(), masked: looseText, connectState: looseText })),
  connections: listOrNone(
    v.object({ peerToken: v.string(), displayName: looseText, conversationId: looseText }),
  ),
})

export type DailyProbeQuestion = v.InferOutput<typeof QuestionSchema>
export type ProbePayoff = v.InferOutput<typeof PayoffSchema>
export type DailyProbeAnswered = v.InferOutput<typeof AnsweredSchema>
/** Without `done` there is no question today. */
export type TodayProbe = v.InferOutput<typeof TodayProbeSchema>
export type ProbeAnswerReply = v.InferOutput<typeof ProbeAnswerReplySchema>
export type ProbeSameSide = v.InferOutput<typeof SameSideSchema>
