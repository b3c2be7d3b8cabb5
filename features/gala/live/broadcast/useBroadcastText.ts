/*
 * Holds the words of the big screen in Chinese and English and offers them through one hook. The
 * texts are plain pairs; `galaTextsWith` files them under `broadcast`, and `useText` turns the
 * finished table into the `t` that components call with keys such as `gala.broadcast.aboard`.
 * Components on the screen call the hook themselves, so no `t` has to be handed down through
 * props.
 */
import { useText } from "@/ui/texts/locale"
import { galaTextsWith } from "../../texts/galaText"

/**
 * Each entry is a pair, Chinese first and English second; swapping them would show the wrong
 * language. A `{{n}}` is filled from the second argument of `t`, so `drawRounds` with `n` 3 reads
 * "Raffle rounds drawn: 3", and the placeholder must keep its name in both halves. Some keys are
 * put together in code: the pulse slide adds `Settled` to `hero` and `heroBody`, so a search for
 * the full key won't find its use. Figures are plain words too: the "3 s" in `synced` has to be
 * changed by hand along with the polling interval.
 */
const broadcastTexts = {
  launchTitle: ["现场大屏 · 独立导播模式", "The big screen · in its own window"],
  launchBody: [
    "互动原话、拍品、领先价、落锤与开奖自动轮播；新窗口打开，手机端与主持台不受影响。会前可直接彩排。",
    "Messages, lots, leading bids, the gavel and the raffle rotate by themselves. It opens in a new window and leaves phones and the host console alone. You can rehearse beforehand.",
  ],
  launch: ["打开 16:9 现场大屏 ↗", "Open the 16:9 big screen ↗"],
  launchA11y: ["打开现场大屏导播模式", "Open the big screen in its own window"],
  syncStale: ["同步中断 · 保留最后画面", "Sync lost · showing the last picture"],
  syncing: ["正在接入现场数据", "Connecting to the room"],
  synced: ["3 秒同步中", "Syncing every 3 s"],
  refreshA11y: ["立即同步现场数据", "Sync now"],
  fullscreenA11y: ["进入全屏", "Go full screen"],
  exitA11y: ["退出现场大屏", "Leave the big screen"],
  goSlideA11y: ["切换到第 {{n}} 屏", "Go to screen {{n}}"],
  prevA11y: ["上一屏", "Previous screen"],
  nextA11y: ["下一屏", "Next screen"],
  pause: ["暂停", "Pause"],
  pauseA11y: ["暂停自动轮播", "Pause the rotation"],
  resume: ["继续", "Resume"],
  resumeA11y: ["继续自动轮播", "Resume the rotation"],

  hero: ["今晚正在发生", "Happening tonight"],
  heroSettled: ["落锤之后，去找到彼此", "The gavel is down. Go find each other"],
  heroBody: [
    "扫码留言、手机竞价，大屏同步现场进展；只广播经审核的匿名内容与公共结果。",
    "Scan to write, bid on your phone and follow it all here. Only reviewed, anonymous words and public results are shown.",
  ],
  heroBodySettled: [
    "扫码留言，大屏同步现场进展；只广播经审核的匿名内容与公共结果。",
    "Scan to write, and follow it all here. Only reviewed, anonymous words and public results are shown.",
  ],
  aboard: ["今晚已上船", "Aboard tonight"],
  drawRounds: ["已开奖 {{n}} 轮", "Raffle rounds drawn: {{n}}"],
  lots: ["拍品", "Lots"],
  withBids: ["有人出价", "With bids"],
  status: ["状态", "Status"],
  settled: ["已落锤", "Closed"],
  toGavel: ["距落锤", "To the gavel"],
  rehearsal: ["彩排", "Rehearsal"],

  messageTitle: ["把今晚想说的话，留在大屏上", "Put your words on the big screen"],
  messageBody: [
    "扫码写下 2–80 个字；安全检查后由主持人审核。通过后只显示班级，不显示姓名和票号。",
    "Scan and write 2–80 characters. After a safety check the host reviews them. Only your class is shown, never your name or ticket number.",
  ],
  messageStepWrite: ["01 写一句", "01 Write a line"],
  messageStepConsent: ["02 同意匿名上屏", "02 Agree to show it"],
  messageStepReview: ["03 主持审核", "03 Host reviews"],
  messageQr: ["扫码留言上墙", "Scan to write"],
  messageOpen: ["现在开放 · 审核后自动加入轮播", "Open now · on screen once approved"],
  messageRehearsal: ["彩排可扫码预览 · 活动进行时开放提交", "Scan for a preview · open during the event"],

  activityTitle: ["这一刻，连接正在发生", "People are connecting"],
  activityPrivacy: [
    "系统事实与经审核的匿名原话分屏轮播；姓名、私聊、跟进备注与个人败价不会上屏。",
    "Facts and reviewed messages take turns. Names, chats, private notes and losing bids never appear.",
  ],
  activityLoading: [
    "正在读取真实现场动态；拿到响应前不显示彩排内容。",
    "Loading what's happening in the room. No rehearsal content is shown in the meantime.",
  ],
  activityFailure: [
    "现场动态暂时没读到；导播会自动重试，不显示彩排数据。",
    "Couldn't load the live feed. The screen keeps trying and won't show rehearsal data.",
  ],
  activityStale: [
    "当前保留最后一次真实现场数据，导播正在重试。",
    "Showing the last live data while the screen retries.",
  ],
  activityEmpty: [
    "还没有现场动态；第一条真实互动发生后会出现在这里。",
    "Nothing yet. The evening's first interaction will appear here.",
  ],
  loopProgress: ["今晚闭环进度", "Tonight so far"],
  activityStatsLoading: ["正在读取真实统计…", "Loading the totals…"],
  activityStatsFailure: ["真实统计暂时不可用，自动重试中。", "The totals are unavailable. Retrying."],
  activityStatsEmpty: ["现场统计尚未生成。", "No totals yet."],
  petalRecords: ["花瓣留痕", "Petals recorded"],
  mutualPairs: ["双方互认", "Mutual pairs"],
  coffeeStarted: ["约下一次", "Meeting again"],
  outcomesDone: ["结果已记录", "Outcomes noted"],
  activityCta: [
    "换完花瓣，马上在手机里记下对方。",
    "Traded a petal? Note who with on your phone right away.",
  ],

  voiceTitle: ["今晚的原话", "In their own words"],
  voiceAnonymous: ["匿名 · 经主持人审核", "Anonymous · reviewed by the host"],

  donorLabel: ["拍品主人", "Offered by"],
  donorHidden: ["现场揭晓", "To be revealed"],
  finalBid: ["最终成交", "Final result"],
  currentLot: ["当前拍品", "Current lot"],
  soldFor: ["成交价", "Sold for"],
  leading: ["当前领先", "Leading bid"],
  startAt: ["起拍价", "Opening price"],
  shells: ["同心贝", "shells"],
  noBidYet: ["还没有人出价", "No bids yet"],

  boardSettled: ["今夜成交板", "Sold tonight"],
  boardLive: ["此刻领先板", "Live leaders"],
  privacy: ["只显示金额与班级，不广播姓名与落败报价", "Amounts and classes only: no names, no losing bids"],
  waitingBid: ["等待第一口价", "Waiting for a first bid"],
  noLots: ["拍品终审后会自动出现在这里", "Lots appear here after their final review"],

  drawLatest: ["刚刚开出的名字", "Just drawn"],
  drawWaiting: ["开奖即将在这里出现", "The raffle will appear here"],
  drawWaitingBody: [
    "主持人开出下一轮后，大屏和全场手机会同步更新。",
    "When the host draws the next round, this screen and every phone will show it.",
  ],
  drawHistory: ["今晚已开奖", "Rounds drawn tonight"],
  rounds: ["轮", "so far"],

  messageScanEyebrow: ["留言上墙", "Message wall"],
  messageScan: ["扫码写下今晚原话", "Scan to write a line"],
  messageScanHint: ["主持审核后匿名轮播 · 不显示姓名", "Reviewed by the host · no names"],
  scanEyebrow: ["手机竞价", "Bid by phone"],
  scan: ["扫码进入同心拍卖", "Scan for the auction"],
  scanHint: ["输入自己的心理价 · 公屏不显示姓名", "Name your price · no names on screen"],
} as const

/**
 * Built once, when the module loads, and shared by all callers. The name `broadcast` given here is
 * the middle part of every key above, so renaming it breaks each `t("gala.broadcast.…")` call,
 * including those whose ending is only known at run time.
 */
const broadcastTable = galaTextsWith({ broadcast: broadcastTexts })

/**
 * A React hook, to be called at the top of a component and not inside a condition or a callback.
 * The `t` it returns can then be used anywhere in that render, as often as needed.
 */
export const useBroadcastText = () => useText(broadcastTable)
