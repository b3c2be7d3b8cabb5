/*
 * Puts guests into a community by lighting their tickets. For each guest it finds the ticket by
 * name, takes the member of that name or makes one, and hands both to `light`. Other scene steps
 * look up tickets here too, and those that need a lit one have to run after `admit`.
 */
import { GALA_EVENT_AT, GALA_SHOW_FROM } from "@/core/gala/clock"
import type { Community } from "../../../community"
import { toMember } from "../../../members"
import type { Member } from "../../../members/member"
import { DAY_MS, MINUTE_MS } from "../../../time"
import { type LitTicket, light, type Ticket, tickets } from "../tickets"
import type { Guest } from "./guests"

export function ticketNamed(community: Community, name: string): Ticket {
  const ticket = [...tickets(community).values()].find((one) => one.name === name)
  if (!ticket) throw new Error(`"${name}" is not on the gala's roster.`)
  return ticket
}

/** A guest who is no member yet joins for the gala, and can sign in like the others. */
function accountOf({ members, clock }: Community, ticket: Ticket, guest: Guest, joinedAt: number): Member {
  const everybody = [...members.values()]
  // A member who exists keeps their own card: the guest's bio, archetype and tags are not applied.
  const known = everybody.find(({ name }) => name === ticket.name)
  if (known) return known
  // The member number is one above the highest so far, so each new member must be stored before
  // the next guest is handled.
  const member = toMember(
    {
      id: `u-guest-${ticket.serial}`,
      name: ticket.name,
      email: `guest${ticket.serial}@zur.example`,
      school: "zu",
      grade: ticket.classLabel === "师兄师姐" ? "2008 · MBA" : "2026 · MBA",
      tags: guest.industry ? [guest.industry] : [],
      bio: guest.bio ?? "",
      portraitDimKeys: guest.archetype ? { social: guest.archetype } : {},
      portrait: {
        zh: guest.industry ? `从团圆会上船，本行是「${guest.industry}」` : "是从团圆会上船的",
        en: "came aboard at the reunion",
      },
      joinedDaysAgo: (clock.now() - joinedAt) / DAY_MS,
    },
    Math.max(...everybody.map(({ memberNo }) => memberNo)) + 1,
    clock.now(),
  )
  members.set(member.id, member)
  return member
}

/** Lights the guests' names one after the other, from the page's first day until a moment ago or the evening's start. */
export function admit(community: Community, guests: Guest[]): LitTicket[] {
  const until = Math.min(community.clock.now(), GALA_EVENT_AT) - 10 * MINUTE_MS
  return guests.map((guest, index) => {
    // With 4 guests they light at a quarter, half, three quarters and the whole of the span, so
    // the list's order is the order of lighting.
    const at = Math.round(GALA_SHOW_FROM + ((until - GALA_SHOW_FROM) * (index + 1)) / guests.length)
    const ticket = Object.assign(ticketNamed(community, guest.name), { industry: guest.industry })
    const memberId = accountOf(community, ticket, guest, at).id
    return light(community, ticket, { memberId, motto: guest.motto, at })
  })
}
