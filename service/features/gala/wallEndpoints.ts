/*
 * Serves the gala's wall, a member's own gala record, and the lighting of a ticket. The wall can
 * be read without a member, while lighting ties one ticket to one account for good as far as these
 * routes go.
 */
import * as v from "valibot"
import { GALA_MOTTOS } from "@/features/gala/ticket/mottos"
import type { Community } from "../../community"
import { memberRouter, openRouter, readBody, refusal } from "../../http/context"
import { memberRecord } from "./memberRecord"
import { requirePass } from "./pass"
import { WAITING_SLOT } from "./roster"
import { light, litTickets, ticketOf, tickets } from "./tickets"
import { ticketRecord, wallRecord } from "./wallRecord"

const LightSchema = v.object({
  ticketId: v.string(),
  motto: v.optional(v.picklist(GALA_MOTTOS.map(({ key }) => key))),
  via: v.optional(v.string()),
})

const isMembersName = ({ members }: Community, name: string) =>
  [...members.values()].some((member) => member.name === name)

export const wallEndpoints = openRouter()

// Without a member the wall still answers, but its tickets carry no card and `me` is null.
wallEndpoints.get("/api/gala/wall", requirePass, (c) => c.json(wallRecord(c.var.community, c.var.member)))

export const ticketEndpoints = memberRouter()

ticketEndpoints.get("/api/gala/me", (c) => c.json(memberRecord(c.var.community, c.var.member)))

ticketEndpoints.post("/api/gala/light", requirePass, async (c) => {
  const { community, member } = c.var
  const { ticketId, motto, via } = await readBody(c, LightSchema)
  const ticket = tickets(community).get(ticketId)
  if (!ticket || ticket.name === WAITING_SLOT) throw refusal(404, "名单里没有这个名字", { err: "not_found" })

  const own = ticketOf(community, member.id)
  // A ticket that is already the member's own skips the checks and the lighting, so a repeated
  // request succeeds and keeps the first number, time and motto.
  if (own !== ticket) {
    if (own) throw refusal(409, `你已经点亮了「${own.name}」，一个人只能领一张票`, { err: "already_lit" })
    if (ticket.lighting)
      throw refusal(409, "这个名字已经被点亮了。如果是你本人，请联系班委", { err: "taken" })
    // Members may share a name. A guest who goes by another one on their card can change it there.
    if (member.name !== ticket.name && isMembersName(community, ticket.name))
      throw refusal(409, "这是另一位同学的名字。如果是你本人，先把名片上的姓名改得和名单一致", {
        err: "taken",
      })
    // Only a lit ticket has a link, so nobody comes in by their own.
    const viaTicketId = litTickets(community).find(({ serial }) => serial === via)?.id
    // The body is the last thing awaited, so no other request can take the ticket between the
    // checks and this line. An unknown `via` is no error: the ticket is then lit without one.
    light(community, ticket, { memberId: member.id, motto, viaTicketId, at: community.clock.now() })
  }
  return c.json({ ok: true, ticket: ticketRecord(community, ticket, member) })
})
