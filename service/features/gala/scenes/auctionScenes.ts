/*
 * Fills the gala's auction for a scene, from tables of offers and bids. `offer` turns rows into
 * proposals, and `call` then finds each lot through its donor's ticket, so a bid needs its offer
 * to come first. Donors and bidders must have lit their names beforehand, or `guestNamed` throws.
 * Three exported steps use parts of the tables to show the auction in review, under way and over.
 */
import { GALA_EVENT_AT, GALA_SHOW_FROM } from "@/core/gala/clock"
import type { ProposalStatus } from "@/features/gala/live/proposal/proposalRecord"
import type { Community } from "../../../community"
import { DAY_MS, MINUTE_MS } from "../../../time"
import { addBid } from "../auction/bids"
import { proposals, propose } from "../auction/proposals"
import { isLit } from "../tickets"
import { ticketNamed } from "./admit"

type Offer = [donor: string, startAt: number, title: string, description: string, availability: string]

// biome-ignore format: a lot a line.
const OFFERS: Offer[] = [
  ["欧阳岚", 2, "在模拟机里亲手落一次地", "我坐右座，你坐左座。先飞一个好天气，再给你加一点侧风。摔了不要紧，按一下就能重来。", "九月的周末，浦东训练中心"],
  ["池沐春", 1, "打烊之后的一锅砂锅粥", "十点半关门，我自己下厨，虾蟹看当天的。可以带两个人来，但得有一个帮我搅粥。", "周一到周四的晚上"],
  ["邢若楠", 2, "把你的商业计划书挑一小时毛病", "我会照投委会上的样子问，不留情面，问完告诉你哪三页可以删。跟投不投你没有关系。", "视频或当面都行"],
  ["戚长风", 1, "凌晨四点的宁波港", "跟我上一个夜班的尾巴，在调度室看一条四百米的船靠泊，天亮后去码头食堂吃面。", "提前一周给我身份证号办通行"],
  ["闻笛", 1, "一个下午，学会一首曲子", "没摸过乐器最好。尤克里里我来带，走的时候你能完整弹唱一首，琴借你一个月。", ""],
  ["蔡宜蓁", 2, "明年春天，来采一天茶", "住我家，早上上山，夜里守着做青。你采的那几斤单独焙，秋天寄给你。", "谷雨前后，武夷山"],
  ["Sofia Marchetti", 1, "Bring me your wobbliest chair", "We take it apart, find out why it complains and glue it the way my grandfather did. Espresso included, sanding is yours.", "Any Saturday, Jiading workshop"],
  ["冷月白", 1, "陪你读完一份年报的附注", "公司你选，想买的、想去的都可以。我不给结论，只告诉你我会在哪几行停下来。", "年审忙季之前"],
]

// biome-ignore format: as above.
const LINS_OFFER: Offer = ["林舟", 1, "舟山出海半天，舵交给你", "二十六尺的小帆船，我教你看风、换舷。晕船药我备着，回港请你吃带鱼。", "十月之前，看天气"]

/**
 * `minute` counts from `GALA_EVENT_AT`, and the donor stands for the lot.
 */
type Call = [minute: number, bidder: string, donor: string, amount: number]

/** Nobody bids more than their shells. */
const EARLY_CALLS: Call[] = [
  [6, "童嘉树", "欧阳岚", 2],
  [11, "朴智允", "池沐春", 1],
  [17, "傅云深", "邢若楠", 2],
  [23, "纪南星", "欧阳岚", 4],
  [28, "Lukas Brenner", "戚长风", 1],
  [34, "米朵", "池沐春", 2],
  [39, "上官晴", "闻笛", 1],
  [42, "柯以宁", "邢若楠", 3],
]

/**
 * Follows on `EARLY_CALLS` with rising amounts. The night at the port goes 1, 3, 5, 7, and the
 * last is Lin's.
 */
const LATE_CALLS: Call[] = [
  [52, "白景川", "林舟", 2],
  [61, "林舟", "戚长风", 3],
  [68, "郑念慈", "蔡宜蓁", 4],
  [77, "童嘉树", "林舟", 5],
  [84, "曾以恒", "戚长风", 5],
  [89, "林舟", "戚长风", 7],
]

function guestNamed(community: Community, name: string) {
  const ticket = ticketNamed(community, name)
  if (!isLit(ticket)) throw new Error(`"${name}" has not lit their name.`)
  return ticket
}

function offer(community: Community, offers: Offer[], status: ProposalStatus) {
  for (const [donor, startAt, title, description, availability] of offers) {
    const guest = guestNamed(community, donor)
    // A guest who lit up later than three days after `GALA_SHOW_FROM` proposes at the moment of
    // lighting, so no proposal is older than its donor's lit name.
    const at = Math.max(guest.lighting.at, GALA_SHOW_FROM + 3 * DAY_MS)
    Object.assign(propose(community, guest, { title, description, availability }, at), { status, startAt })
  }
}

function call(community: Community, calls: Call[]) {
  for (const [minute, bidder, donor, amount] of calls) {
    const lot = proposals(community).get(guestNamed(community, donor).id)
    if (!lot) throw new Error(`"${donor}" has offered nothing.`)
    const at = GALA_EVENT_AT + minute * MINUTE_MS
    addBid(community, { lot, bidder: guestNamed(community, bidder), amount, at })
  }
}

/**
 * Three are approved, three are still at "submitted", and the last two rows are left out.
 */
export function proposalsInReview(community: Community) {
  offer(community, OFFERS.slice(0, 3), "approved")
  offer(community, OFFERS.slice(3, 6), "submitted")
}

export function biddingUnderWay(community: Community) {
  offer(community, OFFERS, "approved")
  call(community, EARLY_CALLS)
}

/** Lin wins the night at the port and sells a day's sailing; the chair finds no bidder. */
export function biddingOver(community: Community) {
  // The first seven rows leave out 冷月白's, so of these eight lots the chair is the only one that
  // draws no bid.
  offer(community, [LINS_OFFER, ...OFFERS.slice(0, 7)], "approved")
  call(community, [...EARLY_CALLS, ...LATE_CALLS])
}
