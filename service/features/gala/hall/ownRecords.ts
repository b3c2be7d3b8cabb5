import { type Community, deleteWhere } from "../../../community"
import type { LitTicket } from "../tickets"
import { drawsWonBy } from "./draws"
import { messageRecord, messagesBy, wallMessages } from "./wallMessages"

export const exportHall = (community: Community, guest: LitTicket | undefined) => ({
  galaWallMessages: guest ? messagesBy(community, guest).map(messageRecord) : [],
  galaRoundsWon: guest ? drawsWonBy(community, guest).map(({ round }) => round) : [],
})

/** A round stays drawn, but its prize doesn't pass to whoever lights the name next. */
export function forgetHall(community: Community, guest: LitTicket): number {
  for (const draw of drawsWonBy(community, guest)) draw.ticketId = ""
  return deleteWhere(wallMessages(community), ({ writer }) => writer === guest)
}
