/*
 * Stores what members get from the personality tests. Results live on the member, one key for each
 * test, and can arrive singly or as a batch; the answers to the social test are kept apart, by
 * member. That is why the export and the erasure here deal with those answers alone.
 */
import * as v from "valibot"
import { TESTS } from "@/features/persona/personaTests"
import { type Community, defineState } from "../../community"
import type { Feature } from "../../feature"
import { memberRouter, readBody, requireKnownMember } from "../../http/context"
import { LIN } from "../../members/ids"

/**
 * The first test in the list is taken as the social one, so reordering the list would change which
 * questions a burst must answer.
 */
const [SOCIAL_TEST] = TESTS

const text = (maxLength: number) => v.pipe(v.string(), v.minLength(1), v.maxLength(maxLength))
const ResultSchema = v.object({ dim: text(80), key: text(200) })
/**
 * At most as many results as there are tests.
 */
const FlushSchema = v.object({ dims: v.pipe(v.array(ResultSchema), v.maxLength(TESTS.length)) })

const AnswerSchema = v.object({ probeId: v.string(), optionIndex: v.number() })
type Answer = v.InferOutput<typeof AnswerSchema>

/**
 * Together with the exact length below, this leaves no room for a question answered twice. An
 * index of -1 or 1.5 points to no option and is refused as well.
 */
const answersEveryQuestion = (answers: Answer[]) =>
  SOCIAL_TEST.probes.every(({ id, opts }) =>
    answers.some(({ probeId, optionIndex }) => probeId === id && opts[optionIndex] !== undefined),
  )

const BurstSchema = v.object({
  answers: v.pipe(v.array(AnswerSchema), v.length(SOCIAL_TEST.probes.length), v.check(answersEveryQuestion)),
})

/** Each member's latest answers to the social test. */
const socialAnswers = defineState(() => new Map<string, Answer[]>())

const router = memberRouter()

router.post("/api/portrait/dim", async (c) => {
  const { dim, key } = await readBody(c, ResultSchema)
  const { member } = c.var
  // Merges into a new object: the result of this test is replaced and the others stay.
  member.portraitDimKeys = { ...member.portraitDimKeys, [dim]: key }
  return c.json({ ok: true })
})

router.post("/api/portrait/dim/flush", async (c) => {
  const { dims } = await readBody(c, FlushSchema)
  const { member } = c.var
  // If a test occurs twice in the batch, its last result counts.
  const given = Object.fromEntries(dims.map(({ dim, key }) => [dim, key]))
  member.portraitDimKeys = { ...member.portraitDimKeys, ...given }
  return c.json({ ok: true })
})

router.post("/api/probe/burst", async (c) => {
  const { answers } = await readBody(c, BurstSchema)
  // A later burst replaces the earlier answers entirely.
  socialAnswers(c.var.community).set(c.var.member.id, answers)
  return c.json({ ok: true })
})

/** The first member has finished every test. */
function fullAtlas(community: Community) {
  // Goes round the possible results so that the tests differ: the test at index 5 with 4 results
  // takes the one at index 1. Earlier results are dropped, not merged.
  requireKnownMember(community, LIN).portraitDimKeys = Object.fromEntries(
    TESTS.map(({ id, resultKeys }, index) => [id, resultKeys[index % resultKeys.length] ?? ""]),
  )
}

export const persona: Feature = {
  endpoints: [router],
  scenes: { "full-atlas": { steps: [fullAtlas] } },
  exportMember: (community, { id }) => ({ socialTestAnswers: socialAnswers(community).get(id) ?? [] }),
  // Turns whether there was an entry into a count of 1 or 0.
  forgetMember: (community, { id }) => Number(socialAnswers(community).delete(id)),
}
