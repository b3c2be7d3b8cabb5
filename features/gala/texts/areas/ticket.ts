/**
 * Words the e-ticket, from printing through saving to the people who joined by it. Failure to draw
 * the image is kept apart from check-in: the person stays checked in and may reload. {{n}} is the
 * full number of joiners in refTitle but only those not listed in refMore, so 8 joiners with 5
 * names shown gives 8 and 3. In refBy, {{name}} is the ticket's owner, not the reader.
 */
export const ticketTexts = {
  title: ["你的电子票", "Your e-ticket"],
  alt: ["{{name}} 的 8·28 电子票", "{{name}}'s 8·28 e-ticket"],
  printing: ["正在出票…", "Printing your ticket…"],
  failed: [
    "票图没生成出来（不影响你已报到）。刷新页面可重试。",
    "The ticket image didn't render (you are still checked in). Reload the page to try again.",
  ],
  saveHint: [
    "长按保存，发到活动群提醒还没点亮的人 —— 你的报到顺位是全场唯一的，点亮那一刻就定格了。",
    "Press and hold to save it, then post it in the event group to remind people who have not lit up yet — your check-in number is unique to you and was fixed the moment you lit your name up.",
  ],
  save: ["保存到相册", "Save to Photos"],
  screenshot: ["截屏保存", "Take a screenshot to save it"],
  refTitle: ["扫你的票进来的同学 · {{n}} 位", "Joined through your ticket · {{n}}"],
  refMore: ["…还有 {{n}} 位", "…and {{n}} more"],
  refHint: [
    "把票发到活动群，提醒还没点亮的人，这个数还会涨。",
    "Post your ticket in the event group and remind people who have not lit up yet; this number keeps growing.",
  ],
  refBy: ["你是扫 {{name}} 的票进来的。", "You came in through {{name}}'s ticket."],
} as const
