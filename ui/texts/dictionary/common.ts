import type { TextPairs } from "../pairs"

/** Words that several screens share: Chinese, English. */
export const common = {
  back: ["← 返回", "← Back"],
  open: ["开", "On"],
  close: ["关", "Off"],
  save: ["保存", "Save"],
  cancel: ["取消", "Cancel"],
  ok: ["好", "OK"],
  retry: ["重试", "Retry"],
  loading: ["加载中…", "Loading…"],
  later: ["稍后再试", "Try again later"],
} satisfies TextPairs
