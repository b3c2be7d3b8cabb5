import { GALA_ROSTER_TOTAL } from "../../records/classes"
import type { GalaLiveFeed } from "../../records/liveFeed"

/** For the rehearsal alone. */
export const GALA_LIVE_FEED_PREVIEW: GalaLiveFeed = {
  stats: {
    lit: 126,
    total: GALA_ROSTER_TOTAL,
    petalRecords: 89,
    mutualPairs: 24,
    coffeeStarted: 7,
    followupsOpen: 11,
    outcomesDone: 3,
    bids: 31,
    activeLots: 6,
    auctionFulfilled: 0,
  },
  feed: [
    {
      id: "preview-petal",
      kind: "petal",
      text: "5班与师兄师姐完成花瓣互认",
      detail: "散场后可继续约咖啡",
      at: "2026-08-28T11:46:00.000Z",
    },
    {
      id: "preview-auction",
      kind: "auction",
      text: "G班为《一次认真陪练》写下新价",
      detail: "6 颗同心贝，公屏不显示姓名",
      at: "2026-08-28T11:45:00.000Z",
    },
    {
      id: "preview-coffee",
      kind: "coffee",
      text: "3班与4班约下一次见面",
      detail: "双方已回应，私聊与见面入口已打开",
      at: "2026-08-28T11:44:00.000Z",
    },
  ],
  messages: [
    {
      id: "preview-voice-1",
      content: "今晚认识了一位愿意把难题讲清楚的新朋友，也约好了下次继续聊。",
      classLabel: "3班",
      approvedAt: "2026-08-28T11:47:00.000Z",
    },
    {
      id: "preview-voice-2",
      content: "谢谢今晚愿意认真交换问题，也愿意把下一步真的做出来。",
      classLabel: "G班",
      approvedAt: "2026-08-28T11:46:30.000Z",
    },
  ],
}
