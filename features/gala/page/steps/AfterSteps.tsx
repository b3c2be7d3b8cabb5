/*
 * Lists the steps of the tab after the gala: follow-up, relationships and archive. The wall stands
 * in the first one under `canClaim`, exactly when `GalaProgramme` leaves it out at the end of an
 * open tab, so the two conditions must change together.
 */
import { GalaPanel } from "../../panels/GalaPanel"
import { RosterWall } from "../../wall/RosterWall"
import { useGala } from "../GalaContext"
import { GalaStep } from "./GalaStep"
import { PetalBoard } from "./PetalBoard"

export function AfterSteps() {
  const { canClaim } = useGala()
  return (
    <>
      <GalaStep step="after.follow">
        {canClaim && <RosterWall />}
        <PetalBoard />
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
