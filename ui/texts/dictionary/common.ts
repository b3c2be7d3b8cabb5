import type { TextPairs } from "../pairs"

/** Words that many screens share: Chinese, English. */
export const common = {
  back: ["← 返回", "← Back"],
  ok: ["好", "OK"],
  later: ["稍后再试", "Try again later"],
} satisfies TextPairs
