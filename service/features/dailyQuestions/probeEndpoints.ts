/*
 * Serves the daily question to signed-in members: reading today's, answering, revealing oneself to
 * those who chose alike, asking to connect, and the archive of past cards. An answer comes first,
 * since connecting and revealing both need one, and it is changed in place on the question. Two
 * members are brought together once both have revealed the same choice and each has asked for the
 * other. Names stay masked until then, so a peer is addressed by a token made for the one viewer,
 * not by member id.
 */
import * as v from "valibot"
import type { ProbeArchiveRecord } from "@/core/queries/probeArchive"
import type { ProbeAnswerReply, TodayProbe } from "@/features/rituals/probe/probeRecords"
import { type MemberContext, memberRouter, readBody, refusal } from "../../http/context"
import { namelessLabels } from "../../members/crowd"
import { portraitPct } from "../../members/member"
import { bringTogether } from "../messages/bringTogether"
import { sendEvent } from "../realtime/channels"
import { isBlockedBetween } from "../safety/blocks"
import {
  type Answer,
  answersOf,
  askedQuestions,
  type DailyQuestion,
  recordAnswer,
  todaysQuestion,
} from "./dailyQuestions"
import { payoffOf } from "./payoff"
import { fellowsOf, revealedPeersOf, sameSideOf } from "./sameSide"
import { shareQr } from "./shareTokens"

export const probeEndpoints = memberRouter()

/**
 * Takes any question that was asked, not just today's. A probeId missing from the query is looked
 * up as an empty one, so callers needn't check for it.
 */
function requireQuestion(c: MemberContext, probeId = ""): DailyQuestion {
  const question = askedQuestions(c.var.community).get(probeId)
  if (!question) throw refusal(404, "没有这道题")
  return question
}

/**
 * Returns the stored object itself, not a copy: the handlers below set isRevealed and asked on it
 * directly.
 */
function requireAnswer(c: MemberContext, question: DailyQuestion): Answer {
  const answer = question.answers.get(c.var.member.id)
  if (!answer) throw refusal(403, "先答完这道题")
  return answer
}

/**
 * Shared by the first reply to an answer and by later readings of it. The answer must already be
 * in question.answers, because payoffOf looks there for the member's own entry.
 */
function outcomeOf(c: MemberContext, question: DailyQuestion, { optionIndex, at }: Answer) {
  const { community, member } = c.var
  const { probeId } = question
  const fellows = fellowsOf(community, question, member).map((fellow) => fellow.member)
  return {
    insight: question.options[optionIndex]?.insight ?? "",
    pct: portraitPct(member),
    echoes: namelessLabels(community, fellows).map((label) => ({ label })),
    share: { probeId, qr: shareQr(c.req.url, probeId, member.id, at) },
    payoff: payoffOf(community, question, member, optionIndex),
  }
}

probeEndpoints.get("/api/probe", (c) => {
  const { community, member } = c.var
  const today = todaysQuestion(community)
  // On a day without a question the reply is an empty object, without even `done`.
  if (!today) return c.json({})
  const probe = {
    id: today.probeId,
    emoji: today.emoji,
    q: today.question,
    sub: today.sub,
    opts: today.options,
  }
  const answer = today.answers.get(member.id)
  if (!answer)
    return c.json({ done: false, probe, pct: portraitPct(member), generated: false } satisfies TodayProbe)
  const answered = { probe, picked: answer.optionIndex, ...outcomeOf(c, today, answer) }
  return c.json({ done: true, answered } satisfies Partial<TodayProbe>)
})

// Any question that was asked is taken: a card that was opened before midnight is answered after it.
probeEndpoints.post("/api/probe", async (c) => {
  const { probeId, optionIndex } = await readBody(
    c,
    v.object({ probeId: v.string(), optionIndex: v.number() }),
  )
  const question = requireQuestion(c, probeId)
  // The schema lets through any number. A negative, fractional or too large index finds no option
  // and ends here, before anything is stored.
  if (!question.options[optionIndex]) throw refusal(400, "没有这个选项")
  // An answer is final: recordAnswer reports a second one by a falsy result, and the first stays
  // as it was.
  if (!recordAnswer(c.var.community, question, c.var.member, optionIndex))
    throw refusal(409, "这道题你已经答过了")
  // The payoff is spread into the top level here, whereas GET leaves it nested under `answered`.
  const { payoff, ...outcome } = outcomeOf(c, question, requireAnswer(c, question))
  return c.json({ ...outcome, ...payoff } satisfies ProbeAnswerReply)
})

probeEndpoints.post("/api/probe/discoverable", async (c) => {
  const { probeId, discoverable } = await readBody(
    c,
    v.object({ probeId: v.string(), discoverable: v.boolean() }),
  )
  // Works in both directions. Taking it back removes the member from the others' lists and empties
  // their own, but leaves `asked` untouched.
  requireAnswer(c, requireQuestion(c, probeId)).isRevealed = discoverable
  return c.json({ ok: true })
})

// No answer is required: a viewer who hasn't answered or revealed gets status "thin" and empty
// lists instead of a refusal.
probeEndpoints.get("/api/probe/same-side", (c) =>
  c.json(sameSideOf(c.var.community, requireQuestion(c, c.req.query("probeId")), c.var.member)),
)

probeEndpoints.post("/api/probe/connect", async (c) => {
  const { community, member } = c.var
  const { probeId, peerToken } = await readBody(c, v.object({ probeId: v.string(), peerToken: v.string() }))
  const question = requireQuestion(c, probeId)
  // The tokens aren't stored; they are worked out again for this viewer and compared. Whoever has
  // since hidden their answer is no longer among the peers, hence the 404.
  const peer = revealedPeersOf(community, question, member).find((one) => one.peerToken === peerToken)
  if (!peer) throw refusal(404, "这位船员已经不在同岸了")
  // A repeated request changes nothing, so the isLost settled at the first one stands.
  if (peer.isAsked) return c.json({ ok: true })
  const pair: [string, string] = [peer.member.id, member.id]
  const isLost = isBlockedBetween(community, ...pair)
  // Across a block the request is still stored, and the asker sees "pending" as usual. Being lost,
  // it never counts as having reached the peer.
  requireAnswer(c, question).asked.set(peer.member.id, { isLost })
  // True for the second of the two to ask. If A asks B, only A's entry is written; when B then
  // asks A, A's entry is found and both get the event.
  if (peer.hasAsked && !isLost) {
    bringTogether(community, pair, { kind: "同题同岸", message: question.question })
    for (const id of pair) sendEvent(community, id, "probe-connected", { probeId })
  }
  return c.json({ ok: true })
})

probeEndpoints.get("/api/probe/archive", (c) => {
  const { community, member } = c.var
  // The token is signed over the time of the answer, not of this request, so a card has the same
  // one here as when it was answered.
  const cards = answersOf(community, member.id).map(
    ({ question: { probeId, probeNo, question }, answer, option }) => ({
      probeId,
      probeNo,
      question,
      senderChoice: option.t,
      qr: shareQr(c.req.url, probeId, member.id, answer.at),
    }),
  )
  return c.json({ cards } satisfies ProbeArchiveRecord)
})
