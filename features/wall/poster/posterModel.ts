/*
 * Turns a post's raw fields into the finished words of its poster, with the quote already broken
 * into sized lines, so that the scene only has to place them. Unknown topics and kinds fall back
 * to general words.
 */
import { hashStr } from "@/core/hashes"
import { ownValue } from "@/core/ownValue"
import { UNDERTOW_POSTER_PROMPTS, UNDERTOW_POSTER_TOPICS } from "./posterTables"
import { layoutQuote } from "./quoteLayout"

/** All that a poster learns of a post. Its author is not among it. */
export type UndertowPosterInput = {
  postId: string
  kind: string
  topic: string
  body: string
  reactionCount: number
}

export type UndertowPosterModel = ReturnType<typeof buildUndertowPosterModel>

/** "100" to "999", always the same for a post. */
export function undertowIssueNumber(postId: string): string {
  const hash = hashStr(postId, 17)
  return String((hash % 900) + 100)
}

export function buildUndertowPosterModel({ postId, kind, topic, body, reactionCount }: UndertowPosterInput) {
  const otherTopic = { topicLabel: topic || "潮下", headline: "UNDERTOW", note: "说真话。" }
  // 2.7 becomes 2. Zero, a negative number and NaN all fail the comparison with zero below and
  // give the invitation instead of a count.
  const count = Math.floor(reactionCount)
  return {
    issue: undertowIssueNumber(postId),
    ...(ownValue(UNDERTOW_POSTER_TOPICS, topic) ?? otherTopic),
    prompt: ownValue(UNDERTOW_POSTER_PROMPTS, kind) ?? "你也有话想说吗？",
    quote: layoutQuote(body),
    socialProof: count > 0 ? `${count} 个清北同学说「我也是」` : "也许你会是第一个说「我也是」的人",
  }
}
