/*
 * Builds what the hall's big screen shows: counts, a short feed of recent happenings and the
 * approved messages. Five collectors turn lit tickets, petals, meetings, bids and finished
 * follow-ups into one common shape, which the record counts, merges, sorts and cuts. Everything is
 * computed from the other records on each request. People appear by class label only, and the
 * feed's entries carry hashed ids.
 */
import { createHash, randomUUID } from "node:crypto"
import { GALA_AUCTION_END_AT } from "@/features/gala/live/auction/bidRules"
import { GALA_ROSTER_TOTAL } from "@/features/gala/records/classes"
import { GALA_LIVE_FEED_PATH, type GalaLiveFeed } from "@/features/gala/records/liveFeed"
import type { Community } from "../../../community"
import { conditionalJson } from "../../../http/conditionalJson"
import { openRouter } from "../../../http/context"
import { isoTime } from "../../../time"
import { bids, hasGavelFallen, leaderOf, sales } from "../auction/bids"
import { lots } from "../auction/proposals"
import { agreedMeetings } from "../meetings"
import { requirePass } from "../pass"
import { tickKey, ticks } from "../petals"
import { litTickets, ticketOf, tickets } from "../tickets"
import { publicMessages } from "./wallMessages"

const FEED_LENGTH = 12

/**
 * The source is an internal id that goes into the hash and is then dropped. The time stays a
 * number until the feed has been sorted.
 */
type Happening = { source: string; kind: string; text: string; detail: string; at: number }

/** Without it, anybody could hash the roster's ids and find who is behind an entry. */
const SALT = randomUUID()
/**
 * The kind is part of the hash because one tick can yield both a petal and an outcome, which then
 * get different ids. An entry keeps its id while the process runs and gets another after a
 * restart, as the salt is new.
 */
const anonymousId = (kind: string, source: string) =>
  createHash("sha256").update(`${SALT} ${kind} ${source}`).digest("base64url").slice(0, 16)

const arrivals = (community: Community): Happening[] =>
  litTickets(community).map(({ id, classLabel, lighting }) => ({
    source: id,
    kind: "aboard",
    text: `${classLabel}又有一位同学登船`,
    detail: "名字已在墙上点亮",
    at: lighting.at,
  }))

/** Each pair once, at the tick that made it mutual. */
const mutualPetals = (community: Community): Happening[] =>
  [...ticks(community).values()].flatMap(({ id, fromTicketId, toTicketId, at }) => {
    const [from, to] = [fromTicketId, toTicketId].map((ticketId) => tickets(community).get(ticketId))
    // The reverse tick makes the pair mutual. If either ticket is gone, there is nothing to look
    // up and the pair is skipped.
    const back = from && to && ticks(community).get(tickKey(to, from))
    // The loop meets a mutual pair twice, once from each side. Between tickets a and b only the
    // tick from a to b goes on, and the one from b to a is dropped here.
    if (!back || fromTicketId > toTicketId) return []
    const text = `${from.classLabel}与${to.classLabel}完成花瓣互认`
    return { source: id, kind: "petal", text, detail: "散场后可继续约咖啡", at: Math.max(at, back.at) }
  })

const meetings = (community: Community): Happening[] =>
  agreedMeetings(community).flatMap(({ id, fromUserId, toUserId, createdAt }) => {
    const [from, to] = [fromUserId, toUserId].map((memberId) => ticketOf(community, memberId))
    // Invitations name members, not tickets, so a meeting drops out of the feed and its count when
    // either side has no ticket.
    if (!from || !to) return []
    const text = `${from.classLabel}与${to.classLabel}约下一次见面`
    return { source: id, kind: "coffee", text, detail: "双方已回应，私聊与见面入口已打开", at: createdAt }
  })

/** Only the bid that the board shows: one that was outbid leaves the feed. */
const leadingBids = (community: Community): Happening[] =>
  lots(community).flatMap((lot) => {
    const sale = sales(community).get(lot)
    // After the gavel only a sale counts, so a lot that found no buyer yields nothing. Before it,
    // the current leader stands for the lot.
    const bid = hasGavelFallen(community) ? sale : leaderOf(community, lot)
    if (!bid) return []
    const { classLabel } = bid.bidder
    const text = sale ? `${classLabel}拍得《${lot.title}》` : `${classLabel}为《${lot.title}》写下新价`
    const detail = `${bid.amount} 颗同心贝，公屏不显示姓名`
    // A sale is dated to the end of the auction, not to its winning bid, so it sorts among what
    // happened at that moment.
    return { source: lot.id, kind: "auction", text, detail, at: sale ? GALA_AUCTION_END_AT : bid.at }
  })

const outcomes = (community: Community): Happening[] =>
  [...ticks(community).values()].flatMap(({ id, fromTicketId, followUp }) => {
    // A follow-up that is reopened leaves the feed and the count again, since only its present
    // status is read.
    if (followUp?.status !== "done") return []
    const text = `${tickets(community).get(fromTicketId)?.classLabel}有人把下一步做成了`
    return {
      source: id,
      kind: "outcome",
      text,
      detail: "结果已记录，内容只有本人可见",
      at: Date.parse(followUp.updatedAt),
    }
  })

function liveFeedRecord(community: Community): GalaLiveFeed {
  // The lists are built once and serve both parts. The counts use them in full and the feed is cut
  // afterwards: with 30 arrivals, lit is 30 while the feed shows at most 12 entries.
  const aboard = arrivals(community)
  const petals = mutualPetals(community)
  const coffees = meetings(community)
  const leads = leadingBids(community)
  const done = outcomes(community)
  // The approved messages aren't cut to the feed's length. Their approvedAt is the last change,
  // which for an approved message is the decision.
  return {
    stats: {
      lit: aboard.length,
      total: GALA_ROSTER_TOTAL,
      petalRecords: ticks(community).size,
      mutualPairs: petals.length,
      coffeeStarted: coffees.length,
      followupsOpen: [...ticks(community).values()].filter(({ followUp }) => followUp?.status === "open")
        .length,
      outcomesDone: done.length,
      bids: bids(community).size,
      activeLots: leads.length,
      auctionFulfilled: [...sales(community).values()].filter(
        (sale) => sale.bidderConfirmed && sale.donorConfirmed,
      ).length,
    },
    feed: [...aboard, ...petals, ...coffees, ...leads, ...done]
      .sort((one, other) => other.at - one.at)
      .slice(0, FEED_LENGTH)
      .map(({ source, at, ...told }) => ({ id: anonymousId(told.kind, source), ...told, at: isoTime(at) })),
    messages: publicMessages(community)
      .filter(({ status }) => status === "approved")
      .sort((one, other) => other.updatedAt - one.updatedAt)
      .map(({ id, content, writer, updatedAt }) => ({
        id,
        content,
        classLabel: writer.classLabel,
        approvedAt: isoTime(updatedAt),
      })),
  }
}

export const liveFeedEndpoints = openRouter()

liveFeedEndpoints.get(GALA_LIVE_FEED_PATH, requirePass, (c) =>
  conditionalJson(c, { ok: true, ...liveFeedRecord(c.var.community) }),
)
