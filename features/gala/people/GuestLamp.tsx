import type { GalaTicket } from "../records/wall"
import { galaSparkOpener } from "../rules/openers"
import { useGalaText } from "../texts/galaText"
import { GalaSpark } from "./GalaSpark"

type GuestLampProps = { ticket: GalaTicket; onConversation: (convId: string, opener?: string) => void }

/** The lamp among a card's buttons, with the opener that suits this guest. */
export function GuestLamp({ ticket, onConversation }: GuestLampProps) {
  const opener = galaSparkOpener(ticket, useGalaText())
  return (
    <GalaSpark
      pill
      userId={ticket.userId}
      name={ticket.name}
      opener={opener}
      onConversation={onConversation}
    />
  )
}
