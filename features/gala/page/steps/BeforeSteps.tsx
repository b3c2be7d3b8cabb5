/*
 * Lists the five steps of the tab before the gala, from the member's own name to the community.
 * The signal step has a choice in it: the route in the page's state picks the panel under the
 * route buttons, and a new choice goes back through `chooseRoute`. The ticket and the bio draw
 * nothing until the member has a ticket.
 */
import { GalaCheckinOverview } from "../../crew/GalaCheckinOverview"
import { GalaPanel } from "../../panels/GalaPanel"
import { GalaConnectionRoutes } from "../../plans/GalaConnectionRoutes"
import { RosterWall } from "../../wall/RosterWall"
import { useGala, useGalaActions } from "../GalaContext"
import { ConversationStarters } from "./ConversationStarters"
import { GalaStep } from "./GalaStep"
import { OwnBio } from "./OwnBio"
import { OwnTicket } from "./OwnTicket"
import { ShellsAndCrew } from "./ShellsAndCrew"

/**
 * Only the chosen route's panel is on the page, so what stands in another cannot be reached before
 * its route is chosen. The route is also the panel's key, so each choice mounts a fresh one.
 */
const ROUTE_PANELS = { match: "dailyMatch", bottle: "bottle", aid: "mutualAid", codex: "codex" } as const

export function BeforeSteps() {
  // `isAboveWall` follows the place of the wall: under `canClaim` it is up in the first step,
  // otherwise it comes after all the steps and so below the overview.
  const { canClaim, authed, route, wall, relationships } = useGala()
  const { chooseRoute } = useGalaActions()
  return (
    <>
      <GalaStep step="before.identity">
        {canClaim && <RosterWall />}
        <OwnTicket />
        <OwnBio />
        {authed && <GalaPanel name="systemProfileCard" />}
      </GalaStep>
      <GalaStep step="before.signal">
        <GalaConnectionRoutes selected={route} onSelect={chooseRoute} directCount={relationships.length} />
        <GalaPanel key={route} name={ROUTE_PANELS[route]} />
      </GalaStep>
      <GalaStep step="before.response">
        <GalaPanel name="greetedMe" />
      </GalaStep>
      <GalaStep step="before.relationship">
        <GalaPanel name="starMap" />
      </GalaStep>
      <GalaStep step="before.community">
        <ShellsAndCrew />
        <ConversationStarters />
        <GalaPanel name="auction" />
        <GalaCheckinOverview
          lit={wall.lit}
          total={wall.total}
          classes={wall.classes}
          isAboveWall={!canClaim}
        />
      </GalaStep>
    </>
  )
}
