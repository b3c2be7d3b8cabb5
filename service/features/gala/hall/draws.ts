/*
 * Draws one lit ticket for each round and serves the results. The map of draws is the only state:
 * the GET lists it, the POST adds to it, and the choice of a winner reads it back to see who has
 * won already. Every request needs the event's pass, and a draw needs the host's pass too.
 */
import { randomInt } from "node:crypto"
import * as v from "valibot"
import { galaPhaseLocal } from "@/core/gala/clock"
import { GALA_DRAW_PATH, GALA_LAST_ROUND, type GalaDraw } from "@/features/gala/records/draws"
import { type Community, defineState } from "../../../community"
import { conditionalJson } from "../../../http/conditionalJson"
import { openRouter, readBody, refusal } from "../../../http/context"
import { requireHostPass, requirePass } from "../pass"
import { litTickets, type Ticket } from "../tickets"
import { rosterLine } from "../wallRecord"

/** By round, in the order in which they were drawn. */
const draws = defineState(() => new Map<number, GalaDraw>())

export function addDraw(community: Community, round: number, ticket: Ticket): GalaDraw {
  const draw = { round, ticketId: ticket.id, serial: ticket.serial, ...rosterLine(ticket) }
  // A second call for the same round would replace its winner, so the POST handler looks for an
  // earlier draw first.
  draws(community).set(round, draw)
  return draw
}

export const drawsWonBy = (community: Community, ticket: Ticket): GalaDraw[] =>
  [...draws(community).values()].filter(({ ticketId }) => ticketId === ticket.id)

/** Nobody wins a second time before everybody has won once. */
function pickWinner(community: Community): Ticket | undefined {
  const lit = litTickets(community)
  const unlucky = lit.filter((ticket) => drawsWonBy(community, ticket).length === 0)
  // With A, B and C lit and A already a winner, only B and C are in the pool. Once all three have
  // won, all three are in it again.
  const pool = unlucky.length > 0 ? unlucky : lit
  // randomInt(n) gives 0 to n - 1 and throws on 0, hence the check for an empty pool.
  return pool.length > 0 ? pool[randomInt(pool.length)] : undefined
}

const RoundSchema = v.object({
  round: v.pipe(v.number(), v.integer(), v.minValue(1), v.maxValue(GALA_LAST_ROUND)),
})

export const drawEndpoints = openRouter()

drawEndpoints.get(GALA_DRAW_PATH, requirePass, (c) =>
  conditionalJson(c, { draws: [...draws(c.var.community).values()] }),
)

drawEndpoints.post(GALA_DRAW_PATH, requirePass, requireHostPass, async (c) => {
  const { community } = c.var
  const { round } = await readBody(c, RoundSchema)
  if (galaPhaseLocal(community.clock.now()) === "before")
    throw refusal(403, "8·28 当晚 17:00 开场后才能开奖", { err: "not_live" })
  const earlier = draws(community).get(round)
  // Asking again returns the first winner. Nothing is awaited between this lookup and addDraw, so
  // two requests for one round can't both draw.
  if (earlier) return c.json({ ok: true, winner: earlier, replayed: true })

  const ticket = pickWinner(community)
  if (!ticket) throw refusal(409, "还没有人点亮名字，没有票可抽", { err: "no_tickets" })
  return c.json({ ok: true, winner: addDraw(community, round, ticket), replayed: false })
})
