import type { Community } from "../../community"
import { type MemberContext, refusal } from "../../http/context"
import { type Conversation, conversations, type Occasion, type Plan } from "./conversations"
import type { Invitation } from "./invitations"

/** A proposal until its time has passed unanswered, and from then on what both had agreed on before, if anything. */
export function planAt({ plan, agreedPlan }: Occasion, now: number): Plan | undefined {
  const isLapsed = !!plan && !plan.isAgreed && Date.parse(plan.meetingAt) <= now
  return isLapsed ? (agreedPlan ?? plan) : plan
}

/** Undefined without a plan. A relay's proposal whose time is over counts as none, unless it was confirmed. */
export function plannedTime(occasion: Occasion, now: number): number | undefined {
  const plan = planAt(occasion, now)
  if (!plan) return undefined
  const time = Date.parse(plan.meetingAt)
  return plan.isAgreed || time > now ? time : undefined
}

const inOrder = (occasions: readonly Occasion[], timeOf: (occasion: Occasion) => number) =>
  [...occasions].sort((one, other) => timeOf(one) - timeOf(other))

/** What the two last met for or, if that is later, came together for. */
export function latestOccasion({ occasions }: Pick<Conversation, "occasions">, now: number): Occasion {
  const timeOf = (occasion: Occasion) => plannedTime(occasion, now) ?? occasion.begunAt
  return inOrder(occasions, timeOf).at(-1) ?? occasions[0]
}

/**
 * The meetup that a thread shows the member unless a link names another: the next one ahead, then the first of which
 * they haven't said how it went. Ahead comes first, or who never says so would never see it. Where one still needs a plan,
 * the last begun without any comes next: whoever began it was led there, and the two must not plan one coffee in two
 * forms. What is over or only talk comes last.
 */
export function currentOccasion(
  conversation: Pick<Conversation, "occasions">,
  memberId: string,
  now: number,
): Occasion {
  const timeOf = (occasion: Occasion) => plannedTime(occasion, now) ?? 0
  const open = conversation.occasions.filter(({ reviews }) => !reviews.has(memberId))
  const planned = inOrder(open.filter(timeOf), timeOf)
  const unplanned = open.filter((occasion) => !timeOf(occasion))
  return (
    planned.find((occasion) => timeOf(occasion) > now) ??
    planned[0] ??
    (unplanned.some(({ needsPlan }) => needsPlan) ? unplanned.at(-1) : undefined) ??
    latestOccasion(conversation, now)
  )
}

const currentFor = ({ var: { community, member } }: MemberContext, conversation: Conversation) =>
  currentOccasion(conversation, member.id, community.clock.now())

const named = ({ occasions }: Conversation, wanted: string | undefined) =>
  occasions.find(({ id }) => id === wanted)

/** The one that the query names. A link may outlast its meetup: it then leads to the current one. */
export const requestedOccasion = (c: MemberContext, conversation: Conversation): Occasion =>
  named(conversation, c.req.query("relayCaseId")) ?? currentFor(c, conversation)

/** The screen shows `reason`. */
export const conflict = (reason: string) => refusal(409, reason, { reason })

/** For a write, which never goes to another meetup than it names. A relay's is named in the body. */
export function requireOccasion(
  c: MemberContext,
  conversation: Conversation,
  relayCaseId?: string,
): Occasion {
  const wanted = relayCaseId ?? c.req.query("relayCaseId")
  const occasion = wanted ? named(conversation, wanted) : currentFor(c, conversation)
  if (!occasion || (occasion.relayIntentId && !relayCaseId)) throw conflict("这场约见已经变了 · 请刷新后再试")
  return occasion
}

/** What an accepted invitation has led to. */
export const occasionOf = (community: Community, { meetupId, convId = "" }: Invitation) => {
  const conversation = conversations(community).get(convId)
  return conversation && named(conversation, meetupId)
}
