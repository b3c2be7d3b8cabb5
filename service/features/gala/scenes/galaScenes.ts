/*
 * Assembles the gala's scenes, from the days before to the morning after. A step is a function
 * that changes the community, and a scene lists its steps with the time at which it starts. The
 * first step opens the gala by admitting guests, and the auction, requests and bottles that follow
 * need their lit tickets. Where a guest stands in the list decides when they light, since `admit`
 * spreads them over time in that order.
 */
import { randomUUID } from "node:crypto"
import { GALA_EVENT_AT } from "@/core/gala/clock"
import type { Community } from "../../../community"
import { requireKnownMember } from "../../../http/context"
import { LIN } from "../../../members/ids"
import type { Scene } from "../../../scenes"
import { DAY_MS, isoTime, MINUTE_MS } from "../../../time"
import { askNextQuestion } from "../../dailyQuestions/dailyQuestions"
import { addTick } from "../petals"
import { ROSTER, WAITING_SLOT } from "../roster"
import { admit, ticketNamed } from "./admit"
import { biddingOver, biddingUnderWay, proposalsInReview } from "./auctionScenes"
import { guestsPlanTheirTrips, guestsReachOut, linsBottles } from "./guestContacts"
import { GUESTS_WITH_CARDS, GUESTS_WITHOUT_CARDS, type Guest, LIN_BIO, MEMBER_GUESTS } from "./guests"
import { fillTheHall } from "./hall"
import { linsCircle } from "./linsCircle"

const LIN_GUEST: Guest = { name: "林舟", motto: "deeds", industry: "机器人" }
const XU_GUEST: Guest = { name: "许念安", motto: "legacy", industry: "纪录片" }

/** Takes every seventh in turn, so that the classes come in mixed. */
const mixed = (guests: Guest[]) =>
  [0, 1, 2, 3, 4, 5, 6].flatMap((turn) => guests.filter((_, index) => index % 7 === turn))

/**
 * 40 with cards, 7 members and 8 without make 55. The first turn takes indexes 0, 7, 14 up to 49,
 * the next 1, 8, 15 and so on.
 */
const EARLY_GUESTS = mixed([...GUESTS_WITH_CARDS, ...MEMBER_GUESTS, ...GUESTS_WITHOUT_CARDS.slice(0, 8)])
const LATE_GUESTS = GUESTS_WITHOUT_CARDS.slice(8)

function open(community: Community, guests: Guest[]) {
  // `admit` leaves the card of an existing member alone, so Lin's bio is set here.
  requireKnownMember(community, LIN).bio = LIN_BIO
  return admit(community, guests)
}

/** So many minutes into the evening. */
const tick = (community: Community, from: string, to: string, minute: number) =>
  addTick(
    community,
    ticketNamed(community, from),
    ticketNamed(community, to),
    GALA_EVENT_AT + minute * MINUTE_MS,
  )

function trade(community: Community, one: string, other: string, minute: number) {
  // The answer is written first so that the tick from `one` can be returned; the minutes, not the
  // calls, give the order.
  tick(community, other, one, minute + 1)
  return tick(community, one, other, minute)
}

function firstTrades(community: Community) {
  trade(community, "俞静姝", "上官晴", 8)
  trade(community, "邢若楠", "纪南星", 15)
  trade(community, "闻笛", "米朵", 22)
  trade(community, "柯以宁", "严济川", 31)
  tick(community, "虞晚舟", "蓝心屏", 38)
}

function daysBefore(community: Community) {
  open(community, EARLY_GUESTS)
  askNextQuestion(community, community.clock.now())
}

function onTheNight(community: Community) {
  open(community, [...EARLY_GUESTS, LIN_GUEST, XU_GUEST, ...LATE_GUESTS])
  firstTrades(community)
}

/** Lin has brought two classmates, traded petals, noted a next step and has one tick to return. Xu has yet to light up. */
function afterTheEvening(community: Community) {
  const lit = open(community, [...EARLY_GUESTS, LIN_GUEST, ...LATE_GUESTS])
  // The last two come from `LATE_GUESTS` and lit after Lin, which is what lets them name Lin's
  // ticket as the one that brought them.
  for (const { lighting } of lit.slice(-2)) lighting.viaTicketId = ticketNamed(community, "林舟").id
  firstTrades(community)
  trade(community, "林舟", "田守拙", 40)
  tick(community, "林舟", "崔望海", 75)
  tick(community, "蓝心屏", "林舟", 92)
  const withLaundry = trade(community, "林舟", "连映雪", 58)
  // `addTick` returns the very object it keeps in the map, so the follow-up set here is stored
  // with the tick.
  withLaundry.followUp = {
    id: randomUUID(),
    kind: "send_material",
    note: "把叠毛巾那段视频发给她，再问问洗涤厂哪天方便去看。",
    dueAt: isoTime(community.clock.now() + 2 * DAY_MS),
    status: "open",
    outcome: null,
    revision: 1,
    completedAt: null,
    createdAt: isoTime(withLaundry.at),
    updatedAt: isoTime(withLaundry.at),
  }
}

/** For measuring: 150 guests with cards, 60 of whom have traded petals with Lin. */
function fullHouse(community: Community) {
  // Cards are dealt out in turn, so with 40 of them the guest at index 40 gets the first again.
  // `name` comes after the spread and replaces the card's own.
  const others = ROSTER.filter(({ name }) => ![WAITING_SLOT, LIN_GUEST.name].includes(name))
    .slice(0, 149)
    .map(({ name }, index) => ({ ...GUESTS_WITH_CARDS[index % GUESTS_WITH_CARDS.length], name }))
  const lit = open(community, [LIN_GUEST, ...others])
  // Lin is first in `lit`, so the last 60 never include them.
  for (const [minute, { name }] of lit.slice(-60).entries()) trade(community, "林舟", name, minute)
}

/**
 * `afterTheEvening` has to stay first: the bids, requests and bottles look up lit guests and throw
 * without them.
 */
const FROM_THE_GAVEL_ON = [afterTheEvening, biddingOver, fillTheHall, guestsReachOut, linsBottles]

/** The default scene's share, in which Lin has relationships of every depth. */
export const EVENING_OVER = [...FROM_THE_GAVEL_ON, linsCircle]

export const GALA_SCENES: Record<string, Scene> = {
  "gala-before": {
    steps: [daysBefore, proposalsInReview, guestsReachOut, guestsPlanTheirTrips],
    startsAt: "2026-08-25T10:00:00+08:00",
  },
  "gala-live": {
    steps: [onTheNight, biddingUnderWay, fillTheHall, guestsReachOut, guestsPlanTheirTrips],
    startsAt: "2026-08-28T19:45:00+08:00",
  },
  "gala-settled": { steps: EVENING_OVER, startsAt: "2026-08-28T20:35:00+08:00" },
  "gala-after": { steps: FROM_THE_GAVEL_ON, startsAt: "2026-08-29T10:00:00+08:00" },
  "gala-full": { steps: [fullHouse], startsAt: "2026-08-28T20:15:00+08:00" },
}
