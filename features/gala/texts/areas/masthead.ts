/**
 * Words the header with its back button and a subtitle that changes with the phase of the event.
 * One of the label texts goes into {{label}}, so labelLive makes the subtitle end in "· Tonight ·
 * in progress". Label and subtitle must come from the same language position.
 */
export const mastheadTexts = {
  back: ["返回", "Back"],
  backA11y: ["返回", "Go back"],
  labelBefore: ["2026.08.28 · 北京", "2026.08.28 · Beijing"],
  labelLive: ["今晚 · 进行中", "Tonight · in progress"],
  labelAfter: [
    "活动已结束 · 点亮你换过花瓣的人",
    "The night is over · light up everyone you traded petals with",
  ],
  subtitle: [
    "2026&2025 级zu MBA 首次南北团圆会 · {{label}}",
    "The first North–South reunion of the Revarovu MBA classes of 2026 & 2025 · {{label}}",
  ],
} as const
