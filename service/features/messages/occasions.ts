import type { Community } from "../../community"
import { type MemberContext, refusal } from "../../http/context"
import { type Conversation, conversations, type Occasion } from "./conversations"
import type { Invitation } from "./invitations"

/**
 * The meetup that a thread shows the member unless a link names another: the oldest of which they haven't said how it
 * went. A plan ahead comes first, or who never says so would never see it, and an invitation without a plan last.
 */
function currentOccasion(c: MemberContext, { occasions }: Conversation): Occasion {
  const now = c.var.community.clock.now()
  const open = occasions.filter(({ reviews }) => !reviews.has(c.var.member.id))
  return (
    open.find(({ plan }) => plan && Date.parse(plan.meetingAt) > now) ??
    open.find(({ plan }) => plan) ??
    open[0] ??
    occasions.at(-1) ??
    occasions[0]
  )
}

const named = ({ occasions }: Conversation, wanted: string | undefined) =>
  occasions.find(({ id }) => id === wanted)

/** The one that the query names. A link may outlast its meetup: it then leads to the current one. */
export const requestedOccasion = (c: MemberContext, conversation: Conversation): Occasion =>
  named(conversation, c.req.query("relayCaseId")) ?? currentOccasion(c, conversation)

/** The screen shows `reason`. */
export const conflict = (reason: string) => refusal(409, reason, { reason })

/** For a write, which never goes to another meetup than it names. A relay's is named in the body. */
export function requireOccasion(
  c: MemberContext,
  conversation: Conversation,
  relayCaseId?: string,
): Occasion {
  const wanted = relayCaseId ?? c.req.query("relayCaseId")
  const occasion = wanted ? named(conversation, wanted) : currentOccasion(c, conversation)
  if (!occasion || (occasion.relayIntentId && !relayCaseId)) throw conflict("这场约见已经变了 · 请刷新后再试")
  return occasion
}

/** What an accepted invitation has led to. */
export const occasionOf = (community: Community, { id, convId = "" }: Invitation) => {
  const conversation = conversations(community).get(convId)
  return conversation && named(conversation, id)
}
