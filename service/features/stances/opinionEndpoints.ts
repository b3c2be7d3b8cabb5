/*
 * Serves the daily proposition: a member reads today's, takes a side or abstains, and may then see
 * how the others split. The answer goes into the proposition's own map of takes, which the reveal
 * and the spectrum are worked out from on each request. The reveal is refused until the member has
 * answered.
 */
import * as v from "valibot"
import { SIDES, type TodayDivide } from "@/features/rituals/divide/divideRecords"
import { type MemberContext, memberRouter, readBody, refusal } from "../../http/context"
import { namelessLabels } from "../../members/crowd"
import { countedAnswers } from "../dailyQuestions/shares"
import { revealOf } from "./reveal"
import { todaysProposition } from "./scenes"
import { type Proposition, propositions, sidedTakes, spectrumOf } from "./stances"

export const opinionEndpoints = memberRouter()

/**
 * An abstention has no guess: v.object drops unknown keys, so a predictSide sent along with "note"
 * is never stored.
 */
const TakeSchema = v.variant("stance", [
  v.object({ propId: v.string(), stance: v.picklist(SIDES), predictSide: v.optional(v.picklist(SIDES)) }),
  v.object({ propId: v.string(), stance: v.literal("note") }),
])

function requireProposition(c: MemberContext, propId = ""): Proposition {
  const proposition = propositions(c.var.community).get(propId)
  if (!proposition) throw refusal(404, "没有这道分水岭")
  return proposition
}

opinionEndpoints.get("/api/opinion/today", (c) => {
  const { community, member } = c.var
  // This read can also write: the first request on a new Shanghai day puts that day's proposition.
  const today = todaysProposition(community)
  if (!today) return c.json({ skip: true })
  const { id, text, category, axis } = today
  const take = today.takes.get(member.id)
  return c.json({
    done: take !== undefined,
    prop: { id, text, category, axisAcceptTag: axis.accept, axisRejectTag: axis.reject },
    reveal: take && revealOf(community, today, member, take),
  } satisfies TodayDivide)
})

opinionEndpoints.post("/api/opinion/take", async (c) => {
  const { community, member } = c.var
  const { propId, ...take } = await readBody(c, TakeSchema)
  const proposition = requireProposition(c, propId)
  const { takes } = proposition
  // The first answer stands; a second would otherwise overwrite it in the map.
  if (takes.has(member.id)) throw refusal(409, "这道分水岭你已经站过队了")
  // Gathered before the member's own take is stored, so they don't meet themselves in the echo.
  // Ids without a member are dropped, and an abstention matches nobody, since only sided takes are
  // compared.
  const alike = countedAnswers(sidedTakes(proposition)).flatMap(([id, { stance }]) => {
    const fellow = community.members.get(id)
    return fellow && stance === take.stance ? [fellow] : []
  })
  takes.set(member.id, { ...take, at: community.clock.now() })
  return c.json({
    ok: true,
    echo: { sample: namelessLabels(community, alike) },
  })
})

opinionEndpoints.get("/api/opinion/reveal", (c) => {
  const { community, member } = c.var
  const proposition = requireProposition(c, c.req.query("propId"))
  const take = proposition.takes.get(member.id)
  if (!take) throw refusal(403, "先站个队，再看开牌")
  return c.json(revealOf(community, proposition, member, take))
})

opinionEndpoints.get("/api/opinion/spectrum", (c) => c.json(spectrumOf(c.var.community, c.var.member.id)))
