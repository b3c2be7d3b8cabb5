/*
 * Answers a chat question as a stream of prefixed lines. The steps come from the queue in
 * `scriptedReplies` if it holds any, and otherwise from `answer`, whose result `speak` turns into
 * steps. `reply` plays both kinds in the same way, with their waits and cuts.
 */
import { setTimeout as pause } from "node:timers/promises"
import { stream } from "hono/streaming"
import * as v from "valibot"
import { answer } from "../assistant/answer"
import { speak } from "../assistant/speak"
import { visibleTo } from "../blocks"
import type { ReplyStep } from "../community"
import { endpoints, readBody, refusal, type ServiceContext } from "../context"
import { hangUp } from "../faults"

/** What was said before a cut must have left, and the end of the stream must not follow it. */
const DELIVERY_MS = 20

const QuestionSchema = v.object({
  messages: v.array(v.object({ role: v.picklist(["user", "assistant"]), content: v.string() })),
  contextRelay: v.optional(v.object({ label: v.string() })),
})

/**
 * A bare array gets the default label and weakness. An object is spread last, so it brings its own
 * fields and may even replace `type`.
 */
const peopleBlock = (people: unknown) => ({
  type: "matches",
  ...(Array.isArray(people) ? { demandLabel: null, weak: false, items: people } : (people as object)),
})

/** Streams a reply step by step, until it ends or either side hangs up. */
function reply(c: ServiceContext, steps: ReplyStep[]) {
  const { socket } = c.env.incoming
  const { replying } = c.var.community
  c.header("Content-Type", "text/plain; charset=utf-8")
  c.header("Cache-Control", "no-store")
  return stream(c, async (out) => {
    replying.add(socket)
    // The fields of a step are independent and take effect in a fixed order: text, people, raw
    // bytes, wait, cut. A step with text and `cut` therefore still delivers its text.
    for (const { text, people, raw, waitMs, cut } of steps) {
      if (out.aborted) break
      if (text !== undefined) await out.write(`0:${JSON.stringify(text)}\n`)
      if (people !== undefined) await out.write(`2:${JSON.stringify([peopleBlock(people)])}\n`)
      // Raw bytes go out without prefix or newline, so a step can carry any bytes, even half a
      // character.
      if (raw !== undefined) await out.write(new Uint8Array(Buffer.from(raw, "base64")))
      if (waitMs) await pause(waitMs)
      if (cut) {
        await pause(DELIVERY_MS)
        hangUp(c)
        await pause(DELIVERY_MS)
        break
      }
    }
    replying.delete(socket)
  })
}

export const chat = endpoints()

chat.post("/api/chat", async (c) => {
  const { messages, contextRelay } = await readBody(c, QuestionSchema)
  const { member, community } = c.var
  // Taken before the check below, so a scripted reply is used up and played even when no user
  // message was sent.
  const scripted = community.scriptedReplies.shift()
  if (scripted) return reply(c, scripted)
  if (!messages.some(({ role }) => role === "user") && !contextRelay)
    throw refusal(400, "先说一句话，我才好掌舵")
  return reply(c, speak(answer(messages, member, visibleTo(member, community), contextRelay?.label)))
})
