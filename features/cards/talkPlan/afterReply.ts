/*
 * Brings a plan into line with the reply to its question. afterReply first settles which offer is
 * still in doubt, then lets a known person id or a missing reply decide by itself. What remains
 * goes to seatedBy if the reply sets a table or the table still lacks guests, and to agreedOn
 * otherwise. Both read names from the reply, narrow them by the people shown with it, and move
 * those replaced into `formerly`.
 */
import type { ChatMatches } from "@/core/chat/messages"
import { readPeople } from "@/core/chat/suggestedPeople"
import { passedOn } from "@/core/plan/passedOn"
import { JOINS } from "@/core/plan/plan"
import type { Person } from "@/core/sentences/names"
import { namedIn, peopleMeant, placeIn, refusedIn } from "@/core/sentences/people"
import type { AskedBefore } from "../askedBefore"
import { setsTable, settledOn, writesTo } from "../directMeetup/agrees"
import { invitedBy, isSame, type TalkPlan } from "./talkPlan"

const shownIn = (matches?: ChatMatches) => (matches ? readPeople(matches) : [])

type Replied = AskedBefore & { reply: string }

/** They stand in bold. */
const guestsListedIn = (reply: string) => reply.match(/\*\*.+?\*\*/g)?.join("、") ?? ""

/** Who sits at a table that the reply has set. */
function seatedBy<P extends Person>(
  plan: TalkPlan<P>,
  { query, reply, matches, hasGoneOut }: Replied,
  members: readonly P[],
): TalkPlan<P> {
  const state = hasGoneOut ? "sent" : plan.state
  const shown = shownIn(matches)
  const listed = guestsListedIn(reply)
  // Bold names count before any others in the reply. People shown with it also decide which of
  // several members with one name is meant.
  const guests = namedIn(listed || reply, members).filter(
    (person) => shown.length === 0 || shown.some(({ id }) => id === person.id),
  )
  // Of "这一桌不叫陆一帆了" he is out, and stays so.
  const known = plan.people.length > 0 ? [...plan.people, ...plan.formerly] : []
  // While the table has guests, former ones count as known, so a reply that mentions somebody
  // removed doesn't seat them again.
  const isKnown = (guest: P) => known.some((row) => isSame(row, [guest]))
  const others = guests.filter((guest) => !isKnown(guest))
  // A table already sent goes back to "open" when the reply adds somebody new, unless this
  // exchange has itself gone out.
  const isSent = hasGoneOut || (state === "sent" && others.length === 0)
  const left = refusedIn(reply, members)
  // A bold list is taken as complete, so rows missing from it leave. Without one, everybody stays
  // except those the reply refuses.
  const stay = plan.people.filter((row) => (listed ? isSame(row, guests) : !isSame(row, left)))
  const named = namedIn(query, members)
  // `picked` gains only those newcomers whom the member's question didn't name, that is, those the
  // reply brought in.
  return {
    ...plan,
    picked: [...(plan.picked ?? []), ...others.filter((one) => !named.includes(one)).map((one) => [one])],
    state: isSent ? state : "open",
    isTable: true,
    people: [...stay, ...others.map((one) => [one])],
    formerly: [...plan.formerly, ...plan.people.filter((row) => !stay.includes(row))],
  }
}

/** Whom the reply has agreed on or found, where it sets no table. */
function agreedOn<P extends Person>(
  plan: TalkPlan<P>,
  { query, reply, matches, hasGoneOut }: Replied,
  members: readonly P[],
): TalkPlan<P> {
  const shown = shownIn(matches)
  const isShown = (person: P) => shown.some(({ id }) => id === person.id)
  const settled = settledOn(reply, members)
  const invited = invitedBy(query, members)
  const formerly = [...plan.formerly, ...plan.people]
  // Others were asked for, and nobody is agreed on yet.
  const brought = matches ? members.filter(isShown) : namedIn(reply, members)
  // Two or more different names, none settled on and none in the plan, are results to choose from.
  // Two members with the same name don't make a search.
  const isSearch =
    settled.length === 0 &&
    new Set(brought.map(({ name }) => name)).size > 1 &&
    !plan.people.some((row) => isSame(row, brought))
  // The results go into `found`, not `people`, and a later message can choose among them.
  if (isSearch && !invited?.length) return { ...plan, state: "none", people: [], formerly, found: brought }
  // "就她吧" and "约她看展": the reply says who that is, and its people which one of that name.
  const isOpen = plan.people.length === 0 && invited !== undefined
  const told = settled.length > 0 || !isOpen ? settled : peopleMeant(members, { aiContent: reply })
  // Where several share the name, those shown with the reply are preferred; if none was shown, all
  // stay.
  const meant = told.some(isShown) ? told.filter(isShown) : told
  const isPointedAt = settled.length > 0 && placeIn(query) !== undefined
  const isKnown = plan.people.some((row) => isSame(row, meant))
  // The people stay unchanged if nobody is meant, if they are in the plan already, or if the
  // question has invited somebody itself. Pointing at a place in what was shown overrides the last
  // two.
  if (meant.length === 0 || (isKnown && !isPointedAt) || (invited?.length && !isPointedAt)) {
    const isOne = brought.length > 0 && brought.every(({ name }) => name === brought[0]?.name)
    const state = hasGoneOut ? "sent" : plan.state
    return { ...plan, state, ...(plan.isTable && isOne && { about: brought }) }
  }
  // A message merely passed on replaces the meeting: the spread below clears its time, deed, place
  // and matters, so that none of them ends up in the note.
  const wording = writesTo(reply) ? passedOn(query, meant[0]?.name ?? "") : undefined
  return {
    ...plan,
    ...(wording && {
      wording,
      isNote: true,
      when: {},
      deed: undefined,
      place: undefined,
      matters: [],
      sentences: [],
    }),
    // "那个弹吉他的也叫上吧"
    ...(plan.state === "sent" &&
      JOINS.test(query) &&
      !wording && { joined: { people: plan.people, isTable: plan.isTable, deed: plan.deed } }),
    state: hasGoneOut ? "sent" : "open",
    people: [meant],
    formerly,
  }
}

/** The plan after the reply to a question that has changed it. */
export function afterReply<P extends Person>(
  plan: TalkPlan<P>,
  asked: AskedBefore,
  members: readonly P[],
  isTableUndone: boolean,
): TalkPlan<P> {
  const { reply, personId, hasGoneOut } = asked
  // What wasn't asked back isn't answered by the next "好".
  if (reply && plan.doubtful && !reply.includes(plan.doubtful))
    return afterReply({ ...plan, doubtful: undefined }, asked, members, isTableUndone)
  // "要不要写上「谁有相机能借我两天」？", of what was wished before anybody was found for it
  const [, offered] = /要不要写上「([^」]+)」？|Shall I write "[^"]+"\?/.exec(reply ?? "") ?? []
  // The repeated call ends here, because `doubtful` is now set and the reply contains it, so
  // neither condition holds again.
  if (offered && !plan.doubtful)
    return afterReply({ ...plan, doubtful: offered }, asked, members, isTableUndone)
  const state = hasGoneOut ? "sent" : plan.state
  // An explicit id outranks any name in the reply, which isn't searched for people then.
  if (personId) return { ...plan, state, people: [members.filter(({ id }) => id === personId)] }
  if (!reply) return { ...plan, state }
  // A table that has lost nobody needs two rows, so one guest leaves it open (1 < 2). After
  // somebody has left, or for a plan that isn't a table, one row is enough.
  const isTableOpen =
    asked.intent === "meetup" && plan.people.length < (plan.isTable && plan.formerly.length === 0 ? 2 : 1)
  const isTableSet = (setsTable(reply) && !isTableUndone) || isTableOpen
  return (isTableSet ? seatedBy : agreedOn)(plan, { ...asked, reply }, members)
}
