/*
 * Holds the wake flow's colours, markers and words. Each text is a pair, Chinese first and English
 * second, from which `useOwnTexts` gives the one for the current language.
 */
import { MARITIME } from "@/ui/palette"

/**
 * Keyed by lane id, as are the `lanes` texts below, so a new lane needs an entry in both.
 */
export const WAKE_LANE_LOOKS = {
  answer: { color: MARITIME.red, marker: "↘" },
  advance: { color: MARITIME.purple, marker: "→" },
  signal: { color: MARITIME.brassDeep, marker: "↗" },
}

/**
 * The section's tests look for several of the Chinese texts word for word, so those change
 * together. `error` and `empty` share one shape because WakeNotice picks between them by kind. A
 * lane's `step` is the short label in the route, while its title and subtitle head the lane
 * itself.
 */
export const WAKE_TEXTS = {
  title: ["今日航迹", "Today's wake"],
  caption: ["从回应到下一次更准", "FROM REPLY TO A SHARPER NEXT STEP"],
  eyebrow: ["TODAY’S ROUTE · 今天只走一条线", "TODAY’S ROUTE · ONE CLEAR LINE"],
  route: [
    "先接住已经发生的回应与结果，再推进一个具体的人；每一次结果，都会成为下一次更准的线索。",
    "Answer what is already happening, move one concrete relationship forward, then turn the outcome into a sharper signal.",
  ],
  loading: ["正在加载今天的回应与行动…", "Loading today’s replies and actions…"],
  retry: ["重试 →", "RETRY →"],
  lanes: {
    answer: {
      step: ["接住", "ANSWER"],
      title: ["先接住", "Answer first"],
      subtitle: [
        "回应、未完对话和已经留下的结果，先在这里收口",
        "Close replies, open conversations, and recorded outcomes first",
      ],
    },
    advance: {
      step: ["推进", "ADVANCE"],
      title: ["再推进", "Then advance"],
      subtitle: ["约一个具体的人，把下一步说清楚", "Invite one person and make the next step explicit"],
    },
    signal: {
      step: ["留航标", "SIGNAL"],
      title: ["留航标", "Leave a marker"],
      subtitle: [
        "用一次回答、站队或共鸣，让下一次匹配更准",
        "One answer or reaction sharpens the next match",
      ],
    },
  },
  error: {
    title: ["部分内容加载失败", "Some content failed to load"],
    body: [
      "其他内容已正常显示。你可以重试未加载的内容。",
      "Other content is still visible. You can retry what did not load.",
    ],
  },
  empty: {
    title: ["今天没有悬着的回合", "No open loops today"],
    body: [
      "这不是空白：回应已经收口。想继续向前，可从上面的「撒一张网」或「约一个搭子」发起下一段。",
      "Nothing is missing: current replies are closed. Cast a net or choose a companion above to begin the next leg.",
    ],
  },
} as const
