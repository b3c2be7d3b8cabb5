import { GalaPanel } from "../../panels/GalaPanel"
import { RosterWall } from "../../wall/RosterWall"
import { useGala } from "../GalaContext"
import { ConversationStarters } from "./ConversationStarters"
import { GalaStep } from "./GalaStep"
import { OwnBio } from "./OwnBio"

const ROUTE_PANELS = { match: "dailyMatch", bottle: "bottle", aid: "mutualAid", codex: "codex" } as const

export function BeforeSteps() {
  const { canClaim, authed, route } = useGala()
  return (
    <>
      <GalaStep step="before.identity">
        {canClaim && <RosterWall />}
        <OwnBio />
        {authed && <GalaPanel name="systemProfileCard" />}
      </GalaStep>
      <GalaStep step="before.signal">
        <GalaPanel key={route} name={ROUTE_PANELS[route]} />
      </GalaStep>
      <GalaStep step="before.response">
        <GalaPanel name="greetedMe" />
      </GalaStep>
      <GalaStep step="before.relationship">
        <GalaPanel name="starMap" />
      </GalaStep>
      <GalaStep step="before.community">
        <ConversationStarters />
        <GalaPanel name="auction" />
      </GalaStep>
    </>
  )
}
