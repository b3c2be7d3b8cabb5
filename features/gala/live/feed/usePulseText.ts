/*
 * Holds the wording of the live card in Chinese and English, and the hook through which the card's
 * parts look it up. The parts often build their keys from a status or from a table entry, so a
 * text that no search finds by its full key may still be in use.
 */
import { useText } from "@/ui/texts/locale"
import { galaTextsWith } from "../../texts/galaText"

/**
 * Every entry is a pair, Chinese first and English second, and swapping the two would show the
 * wrong language. `{{n}}` is filled from the values given to `t`: `{ n: 24 }` turns `mutual` into
 * "24 mutual pairs". The names must match `PulseStatus` and the tables in `PulseBoxes` and
 * `StageActions`. The "8 s" in `sync` is plain text, so it has to be changed by hand together with
 * `GALA_LIVE_FEED_POLL_MS`.
 */
const livePulseTexts = {
  title: ["每次互动，都落到一个下一步", "Every interaction lands on a next step"],
  body: [
    "手机记录和行动，主持端看状态，现场屏只播匿名公共事实；散场后继续回到同一条关系。",
    "You record and act on your phone, the host keeps watch, and the big screen shows only anonymous, public facts. Afterwards you pick up where you left off.",
  ],
  aboard: ["已登船", "aboard"],
  stream: ["现场动态", "In the room"],
  stale: ["同步中断", "Sync lost"],
  preview: ["示意数据", "Sample data"],
  loading: ["正在读取真实现场数据", "Loading live data"],
  sync: ["8 秒同步", "Syncs every 8 s"],
  loadingBody: [
    "正在读取真实现场动态；拿到响应前不显示任何示意数据。",
    "Loading what's happening in the room. No samples are shown in the meantime.",
  ],
  failure: [
    "现场数据暂时没读到，将按同步节奏自动重试；这里不会显示示意数字。",
    "Couldn't load the live data. We'll retry at the next sync, and won't show sample figures.",
  ],
  empty: [
    "还没有现场动态；第一条真实互动发生后会出现在这里。",
    "Nothing yet. The evening's first interaction will appear here.",
  ],
  loop: ["闭环刻度", "Following through"],
  loadingStats: ["正在读取真实统计…", "Loading the totals…"],
  failureStats: ["真实统计暂时不可用，自动重试中。", "The totals are unavailable. Retrying."],
  emptyStats: ["现场统计尚未生成。", "No totals yet."],
  petals: ["花瓣留痕", "Petals recorded"],
  mutual: ["{{n}} 对互认", "{{n}} mutual pairs"],
  coffee: ["后续约见", "Meetings planned"],
  outcomes: ["{{n}} 项已留结果", "{{n}} with an outcome"],
  auction: ["现场竞价", "Bids placed"],
  lots: ["{{n}} 件有出价", "on {{n}} of the lots"],
  next: ["按发生顺序继续", "One thing after another"],
  recordTitle: ["交换后立即记人", "Note who you traded with"],
  recordBody: [
    "点对方名，记录花瓣；再选一个真实后续。",
    "Tap their name to record the petal, then choose a next step.",
  ],
  record: ["记录交换对象", "Record a trade"],
  opensLive: ["当晚开放记录", "Opens on the night"],
  connectTitle: ["回应并约下一次", "Answer and plan to meet"],
  connectBody: [
    "互认后直接私聊、约咖啡，并在见面后留结果。",
    "Once it's mutual, message them, ask for a coffee and note how it went.",
  ],
  connections: ["查看我的关系", "See my connections"],
  opensAfter: ["互认后开放", "Opens once it's mutual"],
  auctionTitle: ["手机竞价，现场落锤", "Bid here, hear the gavel"],
  auctionBody: [
    "同心贝出价；大屏同步领先，成交双方确认兑现。",
    "Bid with shells. The big screen shows the lead, and both sides confirm the hand-over.",
  ],
  openAuction: ["进入同心拍卖", "Go to the auction"],
  opensAuction: ["当晚进入竞价", "Bidding opens on the night"],
  messageTitle: ["留言上墙", "Write for the wall"],
  messageBody: [
    "写下 2–80 个字；安全检查和主持审核通过后，匿名加入现场轮播。",
    "Write 2–80 characters. After a safety check and the host's review they go on screen, without your name.",
  ],
  openMessage: ["写一句留言", "Write a message"],
  messagePreview: ["活动当天开放留言", "Messages open on the day"],
} as const

/**
 * Built once, when the module loads, so that every component calling the hook shares one table.
 * The name `livePulse` becomes the middle part of the keys, as in `gala.livePulse.title`.
 */
const pulseTable = galaTextsWith({ livePulse: livePulseTexts })

export const usePulseText = () => useText(pulseTable)
