/*
 * Makes the props of each panel that loads on demand. `GalaPanel` finds a panel's function by
 * name, calls it with the page's state, its actions and the present language and day, and spreads
 * the result onto the component. The functions hold no state: they work out what to show on each
 * draw, and their callbacks mostly turn what a panel hands over, such as a ticket, into what a
 * page action takes. The panel names and prop types are derived from this table, so a change to an
 * entry also changes what the panel table and the component must match.
 */
import { openProfile, openThread } from "@/ui/navigation"
import { openTalk } from "../actions/departures"
import type { SealedLot } from "../live/auction/board"
import { roundDrawn } from "../live/draw/roundDrawn"
import { hasOpened } from "../page/anchors"
import type { GalaActions, GalaState } from "../page/GalaContext"
import { ticketOn } from "../page/galaFacts"
import { classColorOf } from "../records/classes"
import type { GalaGreeting, GalaMutualPerson } from "../records/me"
import type { GalaTicket } from "../records/wall"
import { galaDailyMatchPool } from "../rules/dailyMatch"
import { awaitsAnswer } from "../rules/meetings"
import { galaConnectionQuestion, galaSparkOpener } from "../rules/openers"
import type { GalaLookUp } from "../texts/galaText"

/** The live tab before its time, where the panels show samples. */
const isRehearsal = ({ viewing, phase }: GalaState) => !hasOpened(viewing, phase)

export type GalaGreetingState = {
  state: "sent" | "mutual"
  convId: string | null
  meetupStatus: string | null
  /** The other has asked for the ten minutes, and waits for the member. */
  isAsked?: boolean
}

function greetingStates({ me }: GalaState): Record<string, GalaGreetingState> {
  const states: Record<string, GalaGreetingState> = {}
  for (const { ticketId } of me.sentGreetings)
    states[ticketId] = { state: "sent", convId: null, meetupStatus: null }
  // Runs second on purpose: someone who is in both lists is first set to "sent" and then
  // overwritten with "mutual". A ticket in neither list has no entry at all.
  for (const { ticketId, convId, meetup } of me.mutualPeople) {
    const meetupStatus = meetup?.status ?? null
    states[ticketId] = { state: "mutual", convId, meetupStatus, isAsked: awaitsAnswer(meetup) }
  }
  return states
}

/** What stands between the member and a recommendation. */
function matchEmptyState({
  hasTicket,
  canClaim,
  isDiscoverable,
}: GalaState): "ticket" | "profile" | "waiting" | undefined {
  // The ticket is asked about first, so without one it makes no difference whether the member can
  // be found. With a ticket, a card that can be found gives "waiting", and any other gives
  // "profile".
  if (!hasTicket) return canClaim ? "ticket" : undefined
  return isDiscoverable ? "waiting" : "profile"
}

/** A card that can be found and has no bio of its own shows the one on the wall. */
function profileShown({ profile, isDiscoverable, myWallTicket }: GalaState) {
  // A bio of nothing but spaces counts as none after the trim. In the other cases the profile goes
  // through as it is, null included. The line below makes a copy, so the cached profile keeps its
  // own empty bio.
  if (!profile || !isDiscoverable || profile.bio.trim() || !myWallTicket) return profile
  return { ...profile, bio: myWallTicket.bio.trim() }
}

/** What changes without the page's state doing so: the language, and the device's day. */
type Moment = { t: GalaLookUp; dayKey: string }

/** The props of each panel, from the page's state and actions. */
export const PANEL_INPUTS = {
  systemProfileCard: (gala, act) => ({
    profile: profileShown(gala),
    classLabel: gala.myTicket?.classLabel,
    classColor: classColorOf(gala.myTicket ?? {}),
    loading: gala.profileLoading,
    error: gala.profileFailed,
    onEdit: act.editProfile,
    onShare: act.openShareCard,
    onRetry: act.reloadProfile,
  }),
  // `relaySnapshot` is undefined until the member's record is ready, which keeps "not known yet"
  // apart from the null that a loaded record may hold.
  dailyMatch: (gala, act, { t, dayKey }) => ({
    matches: galaDailyMatchPool(gala.wall.tickets, gala.myWallTicket, dayKey, { t }),
    mode: gala.phase,
    emptyState: matchEmptyState(gala),
    relationships: greetingStates(gala),
    relaySnapshot: gala.meState === "ready" ? gala.me.preMatchRelay : undefined,
    relayPool: { lit: gala.wall.lit, total: gala.wall.total },
    onGreet: ({ id }: GalaTicket) => act.greet(id),
    onOpenProfile: ({ id }: GalaTicket) => act.openPerson(id),
    onSparkConversation: openTalk,
    onEmptyAction: () => {
      // Read from the same state as `emptyState`, so the action fits the message shown. "waiting"
      // and undefined both end in the last branch and lead to the codex.
      const state = matchEmptyState(gala)
      if (state === "ticket") act.goToWall()
      else if (state === "profile") act.editProfile()
      else act.chooseRoute("codex")
    },
    onBrowse: () => act.chooseRoute("codex"),
    onRelaySnapshotChange: act.replaceRelaySnapshot,
    onOpenRelayCandidate: act.openRelayCandidate,
    onEditProfile: () => act.editProfile(),
    onInvitePeer: act.shareTicketLink,
    // No meetup is given here, so the conversation opens with a `meetupId` of null even where the
    // two have agreed on one.
    onOpenConversation: (convId: string, { id }: GalaTicket) =>
      act.openConversation({ convId, ticketId: id }),
    onPlanMeet: act.planMeet,
    onAnswerInvitation: () => act.answerInvitation("ledger"),
  }),
  greetedMe: ({ me, meState, wall, phase }, act, { t }) => ({
    /** Its empty lists would then claim that nobody was ever greeted. */
    isRecordMissing: meState === "loading" || meState === "failed",
    greeted: me.greetedMe,
    sent: me.sentGreetings,
    mutualCount: me.mutualGreets,
    mutualPeople: me.mutualPeople.map((person) => {
      // Someone whose ticket is not on the wall stays in the list, but with a null question, as
      // there is no bio or motto to make one from.
      const ticket = ticketOn(wall, person.ticketId)
      return { ...person, question: ticket ? galaConnectionQuestion(ticket.bio, ticket.motto, t) : null }
    }),
    phase,
    onWaveBack: ({ ticketId }: GalaGreeting) => act.greet(ticketId),
    onMeet: ({ ticketId }: GalaMutualPerson) => act.planMeet(ticketId),
    onRespondMeet: act.respondToMeet,
    onOpen: act.openPerson,
    onOpenConversation: act.openConversation,
    onFindPeople: () => act.chooseRoute("match"),
  }),
  // `highlightIds` comes from the same call with the same arguments as the matches of
  // `dailyMatch`, so change the two together. This panel lags, so its highlights may follow a
  // moment later.
  starMap: (gala, act, { t, dayKey }) => ({
    tickets: gala.wall.tickets,
    // Without the member's record the graph would claim that they know nobody.
    myTicketId: gala.meState === "ready" ? gala.myTicketId : null,
    highlightIds: galaDailyMatchPool(gala.wall.tickets, gala.myWallTicket, dayKey, { t }).map(
      ({ ticket }) => ticket.id,
    ),
    // With one greeting received or more it leads to the list of greetings, with none to the
    // recommendations.
    onStartRelationship: () =>
      gala.me.greetedMe.length > 0 ? act.jumpTo("gala-greetings") : act.chooseRoute("match"),
    // For who knows no mentor yet: only the codex can show their class alone.
    onFindPeople: () => act.chooseRoute("codex"),
    onOpenFollowUps: () => act.jumpTo("gala-edges"),
    onAnswerInvitation: act.answerInvitation,
    connections: gala.relationships,
    onOpenConversation: act.openConversation,
    onPlanMeet: act.planMeet,
    onPick: act.openPerson,
  }),
  codex: (gala, act) => ({
    tickets: gala.wall.tickets,
    myTicket: gala.myTicket,
    authed: gala.authed,
    readIds: gala.codexRead,
    onRead: act.markCodexRead,
    // Opens the person sheet and greets nobody yet, unlike `onGreet` of the daily match.
    onGreet: ({ id }: GalaTicket) => act.openPerson(id),
    // A liaison who isn't aboard has no profile; their sheet says how things stand.
    onOpenProfile: ({ id, userId }: GalaTicket) =>
      gala.authed && userId ? openProfile(userId, { from: "gala" }) : act.openPerson(id),
    onShareLink: act.shareTicketLink,
    onOpenWall: act.goToWall,
    onSparkConversation: openTalk,
  }),
  /** The lamp in the person sheet, which closes by itself when the conversation opens. */
  personSpark: ({ selectedPerson: person }, _, { t }) => ({
    userId: person?.userId,
    name: person?.name ?? "",
    idleLabel: t("gala.person.match"),
    idleA11y: t("gala.person.matchA11y", { name: person?.name ?? "" }),
    opener: person ? galaSparkOpener(person, t) : undefined,
    onConversation: openTalk,
  }),
  bottle: ({ authed, hasTicket }, act) => ({
    authed,
    hasTicket,
    onSignIn: () => act.signIn({ focus: "bottle" }),
    onOpenDm: openTalk,
  }),
  mutualAid: ({ authed, wall }, act) => ({
    authed,
    tickets: wall.tickets,
    onSignIn: () => act.signIn(),
    onOpenDm: openThread,
  }),
  // `openByDefault` looks for the same word that `onSignIn` below hands over as the focus, so the
  // two must stay alike.
  auction: (gala, act) => ({
    pass: gala.pass,
    phase: gala.phase,
    preview: isRehearsal(gala),
    authed: gala.authed,
    tasks: gala.me.tasks,
    referrals: gala.me.referrals,
    myTicket: gala.myTicket,
    mutualEdges: gala.mutualEdges,
    openByDefault: gala.focus === "auction",
    onSeal({ donor }: SealedLot): void {
      // The donor is matched by name and class, which two tickets can share. One match opens that
      // person. With two, `namesake` is set and the wall is shown instead of a guess, as it is
      // when there is no match or no donor.
      const [ticket, namesake] = gala.wall.tickets.filter(
        (one) => one.name === donor?.name && one.classLabel === donor.classLabel,
      )
      if (ticket && !namesake) act.openPerson(ticket.id)
      else act.goToWall()
    },
    onOpenTicket: act.openPerson,
    onSignIn: () => act.signIn({ focus: "auction" }),
    onFindName: act.goToWall,
    onSubmissionChange: act.reloadMe,
  }),
  drawBoard: ({ pass, phase, myTicketId }) => ({ pass, phase, myTicketId }),
  livePulse: (gala, act) => ({
    pass: gala.pass,
    preview: isRehearsal(gala),
    onRecordPetals: act.goToWall,
    onOpenAuction: () => act.jumpTo("gala-auction"),
    onOpenConnections: () => act.jumpTo("gala-edges"),
    onOpenMessage: act.goToMessageWall,
  }),
  messageComposer: (gala, act) => ({
    pass: gala.pass,
    preview: isRehearsal(gala),
    authed: gala.authed,
    hasTicket: gala.hasTicket,
    onSignIn: () => act.signIn(),
    onFindName: act.goToWall,
  }),
  messageReview: (gala) => ({ preview: isRehearsal(gala) }),
  // Takes nothing from the page, yet the entry is needed: `GalaPanel` calls a function for every
  // name, and the names are the keys of this table.
  auctionReview: () => ({}),
  // `tell` is handed over detached from `roundDrawn`, so it must go on working without `this`.
  hostPanel: ({ pass }) => ({ pass, onDrawn: roundDrawn.tell }),
  broadcastLauncher: (_, act) => ({ onOpen: act.openBigScreen }),
  liveBroadcast: ({ pass, phase, wall }, act) => ({ pass, phase, wall, onExit: act.leaveBigScreen }),
} satisfies Record<string, (gala: GalaState, act: GalaActions, moment: Moment) => object>

/**
 * Works because `satisfies` checks the table without widening it. With a `Record<string, ...>`
 * annotation in its place, any string would pass as a name and each panel's props would be a mere
 * `object`.
 */
export type GalaPanelName = keyof typeof PANEL_INPUTS

/** What a panel's component takes: `function GalaAuction(props: GalaPanelProps<"auction">)`. */
export type GalaPanelProps<Name extends GalaPanelName> = ReturnType<(typeof PANEL_INPUTS)[Name]>
