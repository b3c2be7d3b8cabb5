/*
 * Shows the member's ticket with their referrals, or nothing while there is no ticket.
 */
import { GalaTicketCard } from "../../ticket/GalaTicketCard"
import { useGala } from "../GalaContext"

export function OwnTicket() {
  const { myTicket, me } = useGala()
  return myTicket && <GalaTicketCard ticket={myTicket} referrals={me.referrals} />
}
