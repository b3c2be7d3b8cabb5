/*
 * Joins the gala's parts into the one feature object that the service is given: its endpoints,
 * scenes, open actions and the handling of a member's data. Petals, bids and proposals hang on the
 * ticket that the member lit, so the actions, the export and the deletion each look that ticket
 * up. The deletion frees the ticket for someone else, and therefore clears what still refers to
 * it.
 */
import { type Community, deleteWhere } from "../../community"
import type { Feature } from "../../feature"
import type { OpenAction } from "../../featureHooks"
import type { Member } from "../../members/member"
import { bidEndpoints } from "./auction/bidEndpoints"
import { exportAuction, forgetAuction } from "./auction/ownRecords"
import { proposalEndpoints } from "./auction/proposalEndpoints"
import { drawEndpoints } from "./hall/draws"
import { liveFeedEndpoints } from "./hall/liveFeed"
import { messageEndpoints } from "./hall/messageEndpoints"
import { exportHall, forgetHall } from "./hall/ownRecords"
import { forgetPasses, GALA_HOST_PASS, GALA_PASS } from "./pass"
import { petalEndpoints } from "./petalEndpoints"
import { petalsOf, ticks } from "./petals"
import { EVENING_OVER, GALA_SCENES } from "./scenes/galaScenes"
import { litTickets, ticketOf, tickets } from "./tickets"
import { ticketEndpoints, wallEndpoints } from "./wallEndpoints"
import { ticketRecord } from "./wallRecord"

/**
 * Gives one action for each petal the member gave whose follow-up is open; an empty array from
 * flatMap drops the others. Without a lit name there are none.
 */
function openFollowUps(community: Community, { id }: Member): OpenAction[] {
  const own = ticketOf(community, id)
  return (own ? petalsOf(community, own) : []).flatMap(({ peer, given }): OpenAction[] => {
    if (given?.followUp?.status !== "open") return []
    const { followUp } = given
    return [
      {
        id: `event_followup:${followUp.id}`,
        family: "event_followup",
        state: "needs_followup",
        role: "self",
        title: `${peer.name} · 团圆会之后`,
        itemId: given.id,
        href: "/gala?focus=followups",
        dueAt: followUp.dueAt,
        meta: { followupKind: followUp.kind },
        at: Date.parse(followUp.updatedAt),
      },
    ]
  })
}

/**
 * The cookie patterns match method and path as one string: any method under /api/gala/, but of the
 * inbox only the POST that responds, so `GET /api/inbox` matches none.
 */
export const gala: Feature = {
  endpoints: [ticketEndpoints, petalEndpoints],
  visitorEndpoints: [
    wallEndpoints,
    proposalEndpoints,
    bidEndpoints,
    drawEndpoints,
    messageEndpoints,
    liveFeedEndpoints,
  ],
  cookieRequests: [
    /^\w+ \/api\/gala\//,
    /^GET \/api\/(profile\/me|probe)$/,
    /^POST \/api\/(touch|meetup|secretary|bio|capsules|inbox\/[^/]+\/respond)$/,
  ],
  scenes: GALA_SCENES,
  defaultSteps: EVENING_OVER,
  startMessage: (_, url) =>
    `The gala page is ${url}/web/gala, its passphrase ${GALA_PASS}; the host's (?host=1) is ${GALA_HOST_PASS}.`,
  currentActions: openFollowUps,
  exportMember(community, member) {
    const own = ticketOf(community, member.id)
    const petals = [...ticks(community).values()]
      .filter(({ fromTicketId }) => fromTicketId === own?.id)
      .map(({ toTicketId, at, followUp }) => ({
        with: tickets(community).get(toTicketId)?.name,
        at,
        followUp,
      }))
    return {
      galaTicket: own ? ticketRecord(community, own, member) : null,
      galaPetals: petals,
      ...exportAuction(community, own),
      ...exportHall(community, own),
    }
  },
  /** The name stays on the roster, unlit. Whoever lights it next inherits neither petals nor referrals. */
  forgetMember(community, { id }) {
    // Comes before the early return, since passes go by member id and have to be forgotten even
    // for someone who never lit a name.
    forgetPasses(community, id)
    const own = ticketOf(community, id)
    if (!own) return 0
    // Otherwise the next holder of this ticket would be credited with the last one's referrals.
    for (const { lighting } of litTickets(community))
      if (lighting.viaTicketId === own.id) lighting.viaTicketId = undefined
    Object.assign(own, { lighting: undefined, industry: undefined })
    // Ticks go in both directions, given and received. The 1 counts the ticket itself, so a guest
    // who left nothing else still gives 1, not 0.
    return (
      1 +
      forgetAuction(community, own) +
      forgetHall(community, own) +
      deleteWhere(ticks(community), (tick) => [tick.fromTicketId, tick.toTicketId].includes(own.id))
    )
  },
}
