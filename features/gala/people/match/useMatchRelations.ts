/*
 * Combines what the page knows about each match with what the member's own greetings and
 * invitations have just brought about. A successful action stores its outcome in `learnt`, and the
 * returned function merges that with the page's relation for a given ticket. It is a plain
 * function and not a hook, so a caller may use it for one ticket after another.
 */
import { useState } from "react"
import { useText } from "@/ui/texts/locale"
import type { GalaGreetingState, GalaPanelProps } from "../../panels/panelInputs"
import type { GalaTicket } from "../../records/wall"
import { usePersonAction } from "../usePersonAction"
import { matchTable } from "./matchTexts"

/** The page's word holds; what the card learnt from its own actions only fills the gaps. */
function merged(page: GalaGreetingState | undefined, learnt: GalaGreetingState | undefined) {
  // Gaps are filled just when both sides are mutual: a page convId of null with a learnt "c1"
  // gives "c1". Otherwise the page's relation is taken whole, or the learnt one where the page has
  // none.
  if (page?.state !== "mutual" || learnt?.state !== "mutual") return page ?? learnt
  return {
    ...page,
    convId: page.convId ?? learnt.convId,
    meetupStatus: page.meetupStatus ?? learnt.meetupStatus,
  }
}

/** Where the member stands with each match, and the two actions that move it on. */
export function useMatchRelations({ relationships, onGreet, onPlanMeet }: GalaPanelProps<"dailyMatch">) {
  const t = useText(matchTable)
  const [learnt, setLearnt] = useState<Record<string, GalaGreetingState>>({})
  const learn = (ticketId: string, relation: GalaGreetingState) =>
    setLearnt((all) => ({ ...all, [ticketId]: relation }))

  const greetings = usePersonAction({
    async send({ ticket }: { ticketId: string; ticket: GalaTicket }) {
      const { mutual, convId } = await onGreet(ticket)
      // Runs after the await, so a failed greeting leaves the relation as it was.
      learn(ticket.id, { state: mutual ? "mutual" : "sent", convId, meetupStatus: null })
    },
    failed: t("gala.match.greetFailed"),
  })
  const plans = usePersonAction({
    async send({ ticketId, convId }: { ticketId: string; convId: string | null }) {
      await onPlanMeet(ticketId)
      // Replaces the whole learnt entry, which is why plan() passes the known convId along;
      // without it the conversation id would be lost here.
      learn(ticketId, { state: "mutual", convId, meetupStatus: "pending" })
    },
    failed: t("gala.connection.meetFailed"),
  })

  return (ticket: GalaTicket) => {
    const ticketId = ticket.id
    const relation = merged(relationships[ticketId], learnt[ticketId])
    const greeting = greetings.stateOf(ticketId)
    const planning = plans.stateOf(ticketId)
    return {
      relation,
      isGreeting: greeting?.kind === "busy",
      isPlanning: planning?.kind === "busy",
      failure: planning?.msg ?? greeting?.msg,
      greet: () => greetings.run({ ticketId, ticket }),
      plan: () => plans.run({ ticketId, convId: relation?.convId ?? null }),
    }
  }
}

export type MatchStanding = ReturnType<ReturnType<typeof useMatchRelations>>
