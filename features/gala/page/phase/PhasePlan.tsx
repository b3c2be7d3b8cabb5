/*
 * Picks the plan of the viewed tab and binds it to the page's state and actions. `PhasePlan`
 * decides whether a plan can be shown and which one. The three wrappers under it turn the member's
 * record into what their plan shows, and its buttons into jumps to anchors, trips to the wall or
 * the opening of a thread.
 */
import { openThread } from "@/ui/navigation"
import { followMeeting } from "../../actions/departures"
import { SHARE_NOTICES } from "../../actions/useShellTasks"
import { GalaAfterPlan } from "../../plans/GalaAfterPlan"
import { GalaBeforePlan } from "../../plans/GalaBeforePlan"
import { GalaLivePlan } from "../../plans/GalaLivePlan"
import { useGalaText } from "../../texts/galaText"
import { useGala, useGalaActions } from "../GalaContext"
import { useGalaNow } from "../useGalaClock"

/**
 * The three wrappers are named here before their own lines. That works because function
 * declarations are hoisted; as `const` arrows they would not be ready when the module loads.
 */
const PLANS = { before: BeforePlan, live: LivePlan, after: AfterPlan }

/**
 * The plan's names differ from the anchors': `mutual` leads to the response step and `action` to
 * the relationship step. The values must match the native IDs that `GalaStep` builds from its step
 * keys, or a jump finds nothing.
 */
const STEP_ANCHORS = {
  identity: "gala-flow-before-identity",
  signal: "gala-flow-before-signal",
  mutual: "gala-flow-before-response",
  action: "gala-flow-before-relationship",
} as const

/** The viewed phase's plan. It waits for the member's record: without it, it would send them to claim a name. */
export function PhasePlan() {
  const { viewing, meState, hasTicket, profile } = useGala()
  if (meState === "loading" || meState === "failed") return null
  // The key goes from "false false" to "true false" when a ticket is lit, and React then mounts a
  // new plan that remembers no earlier step.
  const Plan = PLANS[viewing]
  // The plan jumps to each step that the member reaches. Not when their profile merely arrives, nor past a new ticket.
  return <Plan key={`${hasTicket} ${!!profile}`} />
}

/**
 * Meeting someone leads to the signal step while no greeting has been sent, and to the response
 * step from the first one on. Relationships count as actions from depth 3: depths 1, 3 and 4 give
 * 2.
 */
function BeforePlan() {
  const t = useGalaText()
  const { hasTicket, isDiscoverable, me, relationships, shareState } = useGala()
  const { jumpTo, goToWall, editProfile } = useGalaActions()
  const notice = shareState ? SHARE_NOTICES[shareState] : undefined
  return (
    <GalaBeforePlan
      hasTicket={hasTicket}
      hasProfile={isDiscoverable}
      signalCount={me.sentGreetings.length}
      mutualCount={me.mutualGreets}
      actionCount={relationships.filter(({ depth }) => depth >= 3).length}
      notice={notice && t(notice.text)}
      noticeTone={notice?.tone}
      onFindTicket={goToWall}
      onEditProfile={() => editProfile()}
      onMeetSomeone={() => jumpTo(me.sentGreetings.length > 0 ? STEP_ANCHORS.mutual : STEP_ANCHORS.signal)}
      onOpenConstellation={() => jumpTo(STEP_ANCHORS.action)}
      onOpenStep={(step) => jumpTo(STEP_ANCHORS[step])}
    />
  )
}

/**
 * The clock is read in this wrapper and not in `PhasePlan`, so an update of that hook renders the
 * live plan alone.
 */
function LivePlan() {
  const { hasTicket, me } = useGala()
  const { jumpTo, goToWall } = useGalaActions()
  return (
    <GalaLivePlan
      now={useGalaNow()}
      hasTicket={hasTicket}
      mutualCount={me.mutualGreets}
      edgeCount={me.edges.length}
      onFindTicket={goToWall}
      onMeetSomeone={() => jumpTo("gala-flow-live-meet")}
      onRecordPetals={goToWall}
      onOpenAuction={() => jumpTo("gala-auction")}
    />
  )
}

/**
 * The jump to `gala-edges` has fallbacks in its anchor's home, so it can still end at the follow
 * step when the board draws nothing.
 */
function AfterPlan() {
  const { hasTicket, me } = useGala()
  const { jumpTo, goToWall } = useGalaActions()
  return (
    <GalaAfterPlan
      hasTicket={hasTicket}
      edges={me.edges}
      pendingBackCount={me.pendingBack.length}
      onFindTicket={goToWall}
      onRecordPetals={goToWall}
      onOpenConnections={() => jumpTo("gala-edges")}
      onFollowMeeting={followMeeting}
      onOpenDm={openThread}
    />
  )
}
