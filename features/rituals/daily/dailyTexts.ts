/** What the question and the divide both say. */
export const DAILY_TEXTS = {
  skip: ["跳过 ›", "Skip ›"],
  collapse: ["收起 ›", "Collapse ›"],
  sample: ["示例", "Sample"],
  notSent: ["提交没成功 · 再点一次试试", "Submission failed · tap again"],
} as const
