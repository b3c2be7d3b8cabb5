import * as v from "valibot"
import type { Reply } from "../../assistant/talk"

/** A step of a streamed reply. Its parts apply in this order. */
export const ReplyStepSchema = v.object({
  text: v.optional(v.string()),
  people: v.optional(v.unknown()),
  /** Bytes in base64, which need not end where a character ends. */
  raw: v.optional(v.pipe(v.string(), v.base64())),
  waitMs: v.optional(v.pipe(v.number(), v.minValue(0))),
  /** The reply goes on once the faults are ended, however long a test takes to look at the page meanwhile. */
  isHeld: v.optional(v.boolean()),
  /** Breaks the connection. */
  cut: v.optional(v.boolean()),
})

export type ReplyStep = v.InferOutput<typeof ReplyStepSchema>

const SHORTEST_PAUSE_MS = 15
const PAUSE_SPREAD_MS = 16

/** A reply as it is streamed: a few characters at a time, then the people. */
export function toReplySteps({ text, people }: Reply): ReplyStep[] {
  const pieces = text.match(/[\u4e00-\u9fff]{1,3}|[^\u4e00-\u9fff]{1,8}/gu) ?? []
  const said = pieces.map((piece, index) => ({
    text: piece,
    waitMs: SHORTEST_PAUSE_MS + ((index * 7) % PAUSE_SPREAD_MS),
  }))
  return people ? [...said, { people }] : said
}
