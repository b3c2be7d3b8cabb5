/*
 * Serves a daily question to whoever opens a shared link, signed in or not, and takes their
 * answer. Each answer is kept as a reply of its device and becomes a member's own, at once if one
 * is signed in or later by a claim. The link's token names the question and the sender, but the
 * sender's choice is told, and the sender reached, only if the token proves genuine. Members also
 * get cards with a link of their own here.
 */
import type { Context } from "hono"
import * as v from "valibot"
import { type Community, deleteWhere } from "../../community"
import type { Feature } from "../../feature"
import { memberRouter, openRouter, readBody, refusal, type ServiceEnv } from "../../http/context"
import { askedQuestions, type DailyQuestion, recordAnswer } from "../dailyQuestions/dailyQuestions"
import { countedAnswers } from "../dailyQuestions/shares"
import { shareQr, shareToken } from "../dailyQuestions/shareTokens"
import { isBlockedBetween } from "../safety/blocks"
import { claimReply, replies, storeReply, tellSharer, watchedQuestion } from "./replies"

/** With fewer members on a side, the echo is thin. */
const LEAST_COHORT = 3

const recipientAnonId = v.pipe(v.string(), v.nonEmpty(), v.maxLength(80))
const AnswerSchema = v.object({
  t: v.string(),
  choiceIdx: v.number(),
  recipientAnonId,
  consentReveal: v.literal(true),
})
const MintSchema = v.object({
  probeId: v.string(),
  choiceIdx: v.number(),
  reason: v.optional(v.pipe(v.string(), v.maxLength(20))),
})
const ClaimSchema = v.object({ recipientAnonId, consentMerge: v.literal(true) })

/**
 * Callers that need only the question leave out `choiceIdx`, and the first option stands in. For
 * the others, -1, 1.5 and `NaN` find no option and are refused, so the index can be used freely
 * afterwards.
 */
function findQuestion(community: Community, probeId = "", choiceIdx = 0): DailyQuestion {
  const question = askedQuestions(community).get(probeId)
  if (!question) throw refusal(404, "没有这道题")
  if (!question.options[choiceIdx]) throw refusal(400, "没有这个选项")
  return question
}

/**
 * A token reads `p1~question~member~…`. This part is taken unchecked, as it only picks the
 * question; `senderOf` does the checking.
 */
const probeIdIn = (token: string) => token.split("~")[1]

/** Who shared the question, and their choice: only for a token that the service has signed, and not across a block. */
function senderOf(c: Context<ServiceEnv>, question: DailyQuestion, token: string) {
  const { community, member } = c.var
  const id = token.split("~")[2] ?? ""
  const answer = question.answers.get(id)
  // The token is made anew from the sender's stored answer, its time included, and has to match as
  // a whole. A changed member id or ending therefore gives no sender.
  if (!answer || token !== shareToken(question.probeId, id, answer.at)) return undefined
  return member && isBlockedBetween(community, member.id, id)
    ? undefined
    : { id, choiceIdx: answer.optionIndex }
}

const visitors = openRouter()

visitors.get("/api/probe/resolve", (c) => {
  const { t = "", probeId: asked } = c.req.query()
  // With a token, `probeId` is ignored. A token that isn't genuine still shows its question, only
  // without the sender's stance.
  const question = findQuestion(c.var.community, t ? probeIdIn(t) : asked)
  const { probeId, probeNo } = question
  const options = question.options.map((option) => ({ value: option.t, label: option.t }))
  const sender = senderOf(c, question, t)
  const senderStance = sender
    ? { senderChoiceIdx: sender.choiceIdx, senderChoiceLabel: options[sender.choiceIdx]?.label }
    : null
  return c.json({ ok: true, probe: { probeId, probeNo, question: question.question, options }, senderStance })
})

visitors.post("/api/probe/answer", async (c) => {
  const { community, member } = c.var
  const { t, choiceIdx, recipientAnonId } = await readBody(c, AnswerSchema)
  const question = findQuestion(community, probeIdIn(t), choiceIdx)
  // Stored before the sender is looked up, so an answer is kept even where the relation turns out
  // to be unknown.
  const reply = storeReply(community, question, recipientAnonId, choiceIdx)
  // An app claims its recipient id once, so what a member answers afterwards must become theirs at once.
  if (member) {
    // Also where the device's reply belongs to somebody who was signed in on it before.
    recordAnswer(community, question, member, choiceIdx)
    // Does nothing if the reply already has an owner. If it is free, it holds the same choice as
    // the line above, since `storeReply` has just put it there.
    claimReply(community, reply, member)
  }
  const sender = senderOf(c, question, t)
  if (!sender) return c.json({ ok: true, relation: "unknown" })
  tellSharer(community, reply, sender.id)
  // Compares with the choice sent now, which may differ from the one kept in a reply that has an
  // owner.
  return c.json({ ok: true, relation: sender.choiceIdx === choiceIdx ? "same" : "cross" })
})

visitors.get("/api/probe/echo", (c) => {
  const { community, member } = c.var
  const side = Number(c.req.query("side"))
  // Without `side` the number is `NaN`, which is refused here as no option.
  const { answers } = findQuestion(community, c.req.query("probeId"), side)
  // The member's own answer doesn't count: with two others on their side it is still thin, with
  // three a cohort.
  const alike = countedAnswers([...answers]).filter(
    ([id, { optionIndex }]) => optionIndex === side && id !== member?.id,
  )
  return c.json({ ok: true, status: alike.length >= LEAST_COHORT ? "cohort" : "thin" })
})

visitors.post("/api/probe/mint", async (c) => {
  const { community, member } = c.var
  const { probeId, choiceIdx, reason = null } = await readBody(c, MintSchema)
  const { answers } = findQuestion(community, probeId, choiceIdx)
  // The address stands for the stored answer, so a card for option 1 from a member who answered 0
  // stays pending too.
  const own = member && answers.get(member.id)
  // A share address names a member, so a visitor's card waits for one.
  const qr =
    member && own?.optionIndex === choiceIdx
      ? shareQr(c.req.url, probeId, member.id, own.at)
      : { pending: true }
  return c.json({ ok: true, card: { probeId, choiceIdx, reason }, qr })
})

const members = memberRouter()

members.post("/api/probe/claim", async (c) => {
  const { community, member } = c.var
  const claim = await readBody(c, ClaimSchema)
  // Goes through all replies, as one device may have answered several questions. Those with an
  // owner are passed over by `claimReply`.
  for (const reply of replies(community).values())
    if (reply.recipientAnonId === claim.recipientAnonId) claimReply(community, reply, member)
  return c.json({ ok: true })
})

export const sharedQuestions: Feature = {
  endpoints: [members],
  visitorEndpoints: [visitors],
  watchable: { probe: watchedQuestion },
  exportMember: (community, { id }) => ({
    sharedQuestionReplies: [...replies(community).values()]
      .filter(({ peerId }) => peerId === id)
      .map(({ question, optionIndex }) => ({
        probeId: question.probeId,
        choice: question.options[optionIndex]?.t,
      })),
  }),
  forgetMember(community, { id }) {
    // Other people's replies to the member's links stay and merely lose this sharer; only replies
    // that became the member's own are deleted and counted.
    for (const { sharers } of replies(community).values()) sharers.delete(id)
    return deleteWhere(replies(community), ({ peerId }) => peerId === id)
  },
}
