/*
 * Holds the Chinese and English words for the raffle board and for the host's console, and offers
 * both through one hook. Each pair is Chinese first, then English, with `{{…}}` marking what the
 * caller fills in.
 */
import { useText } from "@/ui/texts/locale"
import { galaTextsWith } from "../../texts/galaText"

/**
 * Some lines speak of their place on the board: `staleWarn` points to the line below it, which is
 * `emptyStale`, and several name a Refresh button further down. Moving those parts means rewording
 * these texts.
 */
const drawTexts = {
  title: ["今晚的抽奖", "Tonight's raffle"],
  subLive: ["开一轮，这里就多一行", "A new line with every round"],
  subAfter: ["今晚开出的全部轮次", "Every round drawn tonight"],
  youWon: ["是你 —— 去前面领奖", "It's you — go up and collect your prize"],
  loading: ["读取中…", "Loading…"],
  retryA11y: ["重新读取抽奖结果", "Retry loading the raffle results"],
  staleWarn: [
    "更新没接上 —— 下面这句是最后一次读到时的情况，可能已经不准了。",
    "Updates aren't getting through — the line below is from the last read and may be out of date.",
  ],
  emptyStale: [
    "（上次读到时还没开出）点下面刷新重试。",
    "(Nothing was drawn at the last read.) Tap Refresh below.",
  ],
  emptyPolling: [
    "还没开出过。这一屏每分钟自动看一次，也可以点下面手动刷新。",
    "Nothing drawn yet. This board checks every minute, or you can refresh it below.",
  ],
  emptyManual: ["还没开出过。点下面刷新看看。", "Nothing drawn yet. Tap Refresh below to check."],
  staleList: [
    "更新暂时没接上（下面是最后拿到的结果）· 点「刷新」重试",
    "Updates aren't getting through (these are the last results) · tap Refresh to retry",
  ],
  round: ["第 {{n}} 轮", "Round {{n}}"],
  refresh: ["刷新", "Refresh"],
  refreshA11y: ["刷新抽奖结果", "Refresh the raffle results"],
} as const

/**
 * `restored` takes a whole sentence as its `note`, made from `restoredRound`, so the two have to
 * read well together in each language.
 */
const hostTexts = {
  title: ["主持人台", "Host console"],
  sub: [
    "按一次开一轮。同一轮按两次不会抽出第二个人，也不会再广播一次。",
    "One press draws one round. Pressing twice for a round neither picks a second person nor announces it again.",
  ],
  passA11y: ["开奖口令", "Draw passphrase"],
  passPlaceholder: ["开奖口令", "Draw passphrase"],
  restored: ["刷新后已自动接上：{{note}}", "Picked up after the reload: {{note}}"],
  restoredRound: [
    "已开到第 {{done}} 轮，下一轮是第 {{next}} 轮",
    "round {{done}} has been drawn, next up is round {{next}}",
  ],
  nextRound: ["下一轮：第 {{n}} 轮", "Next: round {{n}}"],
  roundDownA11y: ["往前调一轮，当前第 {{n}} 轮", "One round back, now at round {{n}}"],
  roundUpA11y: ["往后调一轮，当前第 {{n}} 轮", "One round on, now at round {{n}}"],
  draw: ["开第 {{n}} 轮", "Draw round {{n}}"],
  drawing: ["抽取中…", "Drawing…"],
  drawA11y: ["开第 {{n}} 轮奖", "Draw round {{n}} of the raffle"],
  drawFailed: ["开奖没成功", "The draw didn't go through"],
  noName: ["（读不到姓名）", "(name unavailable)"],
  drawn: ["第 {{n}} 轮开出：{{winner}}", "Round {{n}} drew: {{winner}}"],
  replayed: [
    "第 {{n}} 轮之前已经开过了：{{winner}}。没有重新抽，也没有再广播一次。",
    "Round {{n}} was drawn before: {{winner}}. Nothing was drawn or announced again.",
  ],
} as const

/**
 * The names given here become the key prefixes `gala.draw` and `gala.host`. The board also asks
 * this table for `gala.common.retry`, which `galaTextsWith` adds.
 */
const drawTable = galaTextsWith({ draw: drawTexts, host: hostTexts })

export const useDrawText = () => useText(drawTable)
