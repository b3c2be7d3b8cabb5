import { settings } from "@/core/settings"
import { withoutBlanks } from "@/core/textLine"
import type { GalaTicket } from "../../records/wall"

const GALA_CLASS_CONTACTS = settings.galaClassContacts

export const galaContactFor = (classLabel: string, contacts = GALA_CLASS_CONTACTS) =>
  contacts.find((contact) => contact.classLabel === classLabel.trim()) ?? null

/** The organisers and the roster don't always space a name alike. */
export function galaContactTicketFor(
  classLabel: string,
  roster: readonly GalaTicket[],
  contacts = GALA_CLASS_CONTACTS,
): GalaTicket | null {
  const contact = galaContactFor(classLabel, contacts)
  if (!contact) return null
  const name = withoutBlanks(contact.ticketName ?? contact.display)
  const label = withoutBlanks(contact.classLabel)
  return (
    roster.find(
      (ticket) => withoutBlanks(ticket.classLabel) === label && withoutBlanks(ticket.name) === name,
    ) ?? null
  )
}
