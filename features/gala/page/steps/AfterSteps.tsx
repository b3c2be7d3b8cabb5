import { GalaPanel } from "../../panels/GalaPanel"
import { RosterWall } from "../../wall/RosterWall"
import { useGala } from "../GalaContext"
import { GalaStep } from "./GalaStep"

export function AfterSteps() {
  const { canClaim } = useGala()
  return (
    <>
      <GalaStep step="after.follow">
        {canClaim && <RosterWall />}
        <GalaPanel name="greetedMe" />
      </GalaStep>
      <GalaStep step="after.relationship">
        <GalaPanel name="starMap" />
      </GalaStep>
      <GalaStep step="after.archive">
        <GalaPanel name="auction" />
        <GalaPanel name="drawBoard" />
      </GalaStep>
    </>
  )
}
