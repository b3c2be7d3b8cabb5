/*
 * Holds the wording of the spark lamp, from the offer to light one through the wait to the opened
 * chat, and hands it to galaTextsWith as one table.
 */
import { galaTextsWith } from "../../texts/galaText"

/**
 * A pair is Chinese first, then English; `{{name}}` must stay in both halves.
 */
export const sparkTable = galaTextsWith({
  spark: {
    light: ["悄悄点个灯", "Quietly light a lamp"],
    lightA11y: [
      "悄悄给 {{name}} 点个灯，TA 不会知道是谁点的",
      "Quietly light a lamp for {{name}} — they won't know who did it",
    ],
    lighting: ["点灯中…", "Lighting…"],
    litNote: [
      "灯已点上 —— TA 不知道是谁点的；TA 也点你，就自动开聊",
      "Lamp lit — they don't know who did it; if they light you back, a chat opens automatically",
    ],
    waiting: ["已点灯 · 等 TA", "Lamp lit · waiting for them"],
    mutual: ["对上了！聊天已开", "It's mutual! Your chat is open"],
    go: ["去聊", "Open chat"],
    goA11y: ["进入和 {{name}} 的聊天", "Open your chat with {{name}}"],
    openerHint: [
      "开场白会先放进输入框，由你确认后再发送",
      "The opener will be placed in the composer for you to review before sending",
    ],
  },
} as const)
