/*
 * Answers chat questions as a streamed body of text lines, and lets a test set beforehand what is
 * streamed or transcribed. A posted question is noted in the member's history; the reply then
 * comes either from the queue that the control endpoints fill or from `answer`, and both kinds
 * leave as steps through `streamReply`. The queues and the set of streaming sockets belong to a
 * community, so disposing of one can close its open replies. Each request uses up at most one
 * prepared entry, the oldest first.
 */
import type { Socket } from "node:net"
import { setTimeout as pause } from "node:timers/promises"
import { stream } from "hono/streaming"
import * as v from "valibot"
import { answer } from "../../assistant/answer"
import { forgetShown } from "../../assistant/cards/shownPeople"
import { defineState } from "../../community"
import type { Feature } from "../../feature"
import {
  type MemberContext,
  memberRouter,
  openRouter,
  readBody,
  readControlBody,
  refusal,
} from "../../http/context"
import { dropConnection, untilFaultsEnd } from "../../http/faults"
import { withPhotoHosts } from "../../http/photoHosts"
import { isoTime } from "../../time"
import { tiesToCourse } from "../courses/courseTies"
import { visibleTo } from "../safety/blocks"
import { askedQuestions, noteQuestion, periodsOf, questionsOf, sampleQuestions } from "./history"
import { type ReplyStep, ReplyStepSchema, toReplySteps } from "./replySteps"

/** Time to flush what was written before a cut, and to keep the stream's proper end from following it. */
const DELIVERY_MS = 20

const QuestionSchema = v.object({
  messages: v.array(v.object({ role: v.picklist(["user", "assistant"]), content: v.string() })),
  contextRelay: v.optional(v.object({ label: v.string() })),
})
const RecordingSchema = v.object({ audio: v.pipe(v.string(), v.nonEmpty()), mimeType: v.string() })
const TranscriptSchema = v.object({ text: v.string() })
const ScriptSchema = v.object({ steps: v.array(ReplyStepSchema) })

/** Replies that a test has prepared, in the order in which they are given. */
const scriptedReplies = defineState((): ReplyStep[][] => [])
const scriptedTranscripts = defineState((): string[] => [])
const streamingSockets = defineState(() => new Set<Socket>())

/**
 * An object is spread after `type`, so it brings its own `demandLabel` and `weak` and may even
 * replace the type. A bare array gets the plain values for both.
 */
const peopleBlock = (people: unknown) => ({
  type: "matches",
  ...(Array.isArray(people) ? { demandLabel: null, weak: false, items: people } : (people as object)),
})

/** Streams a reply step by step, until it ends or either side closes the connection. */
function streamReply(c: MemberContext, steps: ReplyStep[]) {
  const { socket } = c.env.incoming
  const streaming = streamingSockets(c.var.community)
  c.header("Content-Type", "text/plain; charset=utf-8")
  c.header("Cache-Control", "no-store")
  return stream(c, async (out) => {
    // Registered only while the reply runs, so that `dispose` can find a connection that is still
    // waiting in a step.
    streaming.add(socket)
    for (const { text, people, raw, waitMs, isHeld, cut } of steps) {
      if (out.aborted) break
      // `JSON.stringify` escapes line breaks within the text, so a piece stays on one line: 你好
      // goes out as 0:"你好" and a newline.
      if (text !== undefined) await out.write(`0:${JSON.stringify(text)}\n`)
      if (people !== undefined)
        await out.write(`2:${withPhotoHosts(c, JSON.stringify([peopleBlock(people)]))}\n`)
      // Written without a prefix or a line end, so a script can send a broken line or half a
      // character.
      if (raw !== undefined) await out.write(new Uint8Array(Buffer.from(raw, "base64")))
      if (waitMs) await pause(waitMs)
      if (isHeld) await untilFaultsEnd(c.var.community)
      if (cut) {
        await pause(DELIVERY_MS)
        dropConnection(c.env)
        await pause(DELIVERY_MS)
        break
      }
    }
    streaming.delete(socket)
  })
}

const router = memberRouter()

/** Streams the reply in lines, whose form docs/api.md tells under "The assistant's reply". */
router.post("/api/chat", async (c) => {
  const { messages, contextRelay } = await readBody(c, QuestionSchema)
  const { member, community } = c.var
  const last = messages.at(-1)
  // Noted before the queue is looked at, so a question with a scripted reply enters the history
  // too.
  if (last?.role === "user") noteQuestion(community, member.id, last.content)
  // The queue comes before the check for an empty conversation: a scripted reply is given even
  // when nobody has said anything. A script without steps still counts and streams an empty body.
  const scripted = scriptedReplies(community).shift()
  if (scripted) return streamReply(c, scripted)
  // A relay's label can stand in for a question, so only a request with neither is refused.
  if (!messages.some(({ role }) => role === "user") && !contextRelay)
    throw refusal(400, "先说一句话，我才好掌舵")
  const situation = {
    community,
    asker: member,
    members: visibleTo(member, community),
    now: community.clock.now(),
    tiesToCourse: (name: string) => tiesToCourse(community, name),
  }
  return streamReply(c, toReplySteps(answer(messages, situation, contextRelay?.label)))
})

router.get("/api/history", (c) => c.json({ periods: periodsOf(c.var.community, c.var.member.id) }))

// No speech service stands behind this one: it hears only what a test has prepared.
router.post("/api/transcribe", async (c) => {
  await readBody(c, RecordingSchema)
  const text = scriptedTranscripts(c.var.community).shift()
  // Compared with `undefined`, because a prepared transcript may be the empty string and must
  // still be returned.
  if (text === undefined) throw refusal(503, "语音服务未配置")
  return c.json({ text })
})

const controls = openRouter()

controls.post("/transcript", async (c) => {
  const { text } = await readControlBody(c, TranscriptSchema)
  scriptedTranscripts(c.var.community).push(text)
  return c.json({ ok: true })
})

controls.post("/chat", async (c) => {
  const { steps } = await readControlBody(c, ScriptSchema)
  scriptedReplies(c.var.community).push(steps)
  return c.json({ ok: true })
})

export const chat: Feature = {
  endpoints: [router],
  controls,
  scenes: { "question-history": { steps: [sampleQuestions] } },
  defaultSteps: [sampleQuestions],
  exportMember: (community, { id }) => ({
    chatQuestions: questionsOf(community, id).map(({ q, at }) => ({ q, askedAt: isoTime(at) })),
  }),
  forgetMember(community, { id }) {
    // The count has to be read before the deletion, since `questionsOf` gives an empty list
    // afterwards.
    const { length } = questionsOf(community, id)
    askedQuestions(community).delete(id)
    return length + forgetShown(community, id)
  },
  dispose(community) {
    for (const socket of streamingSockets(community)) socket.destroy()
  },
}
