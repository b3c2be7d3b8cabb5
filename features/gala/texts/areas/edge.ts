/**
 * Confirms a sent coffee invitation; the "3" times in secretarySent is fixed text, so it must
 * match the number really offered.
 */
export const edgeTexts = {
  coffeeSent: ["已发出 · 对方接受后自动开私聊", "Sent · a chat opens as soon as they accept"],
  secretarySent: [
    "已发出 · 对方会看到 3 个时间，选一个就成",
    "Sent · they will see 3 times and only have to pick one",
  ],
} as const
