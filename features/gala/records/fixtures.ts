import * as v from "valibot"
import { GalaMeSchema } from "./me"
import { type GalaTicket, GalaTicketSchema } from "./wall"

/** For tests: a lit guest. */
export const aTicket = (id: string, fields: Partial<GalaTicket> = {}): GalaTicket =>
  v.parse(GalaTicketSchema, { id, name: id, lit: true, ...fields })

/** For tests: a member's record, from as much of the service's answer as matters. */
export const aRecord = (answer: object) => v.parse(GalaMeSchema, answer)
