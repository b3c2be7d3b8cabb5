import type { QueryClient } from "@tanstack/react-query"
import { MemberLeftError, WordedError } from "@/core/api/errors"
import { holdIdentity } from "@/core/session/session"
import { reloadGalaWall } from "../gate/useWall"
import { ticketOn } from "../page/galaFacts"
import type { GalaWall } from "../records/wall"
import { galaText } from "../texts/galaText"

/** The member who holds a ticket. They may have lit it since the wall was loaded, so a miss reads it once more. */
export async function memberBehind(ticketId: string | undefined, wall: GalaWall, cache: QueryClient) {
  const identity = holdIdentity()
  let ticket = ticketOn(wall, ticketId)
  if (!ticket?.userId) ticket = ticketOn((await reloadGalaWall(cache)) ?? wall, ticketId)
  // What follows goes out with the cookie of whoever is signed in by then.
  if (!identity.isCurrent()) throw new MemberLeftError()
  if (!ticket?.userId) throw new WordedError(galaText("gala.err.peerNotOnboard"))
  return { userId: ticket.userId, name: ticket.name }
}
