/**
 * Reports whether copying the group message worked; the failure text gives a manual route through
 * the e-ticket instead.
 */
export const beforePlanTexts = {
  shareCopied: ["活动群消息已复制，去粘贴发送即可 ✓", "Event-group message copied — paste and send it ✓"],
  shareFailed: [
    "没有复制成功，请在电子票上长按保存后发送",
    "It was not copied. Press and hold your e-ticket to save and share it instead.",
  ],
} as const
