import type { ReplyStep } from "../community"
import type { Reply } from "./answer"

const SHORTEST_PAUSE_MS = 15
const PAUSE_SPREAD_MS = 16

/** A reply as it is said: a few letters at a time, then the people. */
export function speak({ text, people }: Reply): ReplyStep[] {
  const pieces = text.match(/[\u4e00-\u9fff]{1,3}|[^\u4e00-\u9fff]{1,8}/gu) ?? []
  const said = pieces.map((piece, index) => ({
    text: piece,
    waitMs: SHORTEST_PAUSE_MS + ((index * 7) % PAUSE_SPREAD_MS),
  }))
  return people ? [...said, { people }] : said
}
