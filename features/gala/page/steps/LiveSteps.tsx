/*
 * Lists the three steps of the live tab, and the single rehearsal step that takes their place
 * until that tab opens. Both show the pulse, the message composer and the auction; the draw board
 * and the host panel come only with the open tab. What the host sees beyond a guest hangs on
 * `hostMode`.
 */
import { GalaPanel } from "../../panels/GalaPanel"
import { RosterWall } from "../../wall/RosterWall"
import { useGala } from "../GalaContext"
import { GalaStep } from "./GalaStep"
import { OwnBio } from "./OwnBio"
import { OwnTicket } from "./OwnTicket"
import { PetalBoard } from "./PetalBoard"

export function LiveSteps() {
  // Under `canClaim` the wall comes first here, before a ticket and a bio that draw nothing until
  // a name is lit.
  const { canClaim, hostMode } = useGala()
  return (
    <>
      <GalaStep step="live.meet">
        {canClaim && <RosterWall />}
        <OwnTicket />
        <OwnBio />
        <GalaPanel name="greetedMe" />
        <GalaPanel name="dailyMatch" />
        <GalaPanel name="starMap" />
      </GalaStep>
      <GalaStep step="live.now">
        <GalaPanel name="livePulse" />
        <GalaPanel name="messageComposer" />
        <GalaPanel name="auction" />
        <GalaPanel name="drawBoard" />
        {hostMode && (
          <>
            <HostReviews />
            <GalaPanel name="hostPanel" />
          </>
        )}
      </GalaStep>
      <GalaStep step="live.capture">
        <PetalBoard />
      </GalaStep>
    </>
  )
}

/** Above the preview of the live tab, and nowhere else. Nothing can be drawn yet. */
export function RehearsalStep() {
  const { hostMode } = useGala()
  return (
    <GalaStep step="live.rehearsal">
      <GalaPanel name="livePulse" />
      <GalaPanel name="messageComposer" />
      <GalaPanel name="auction" />
      {hostMode && <HostReviews />}
    </GalaStep>
  )
}

/**
 * Shared by the live step and the rehearsal, so a panel added here shows up in both. That is why
 * `hostPanel` stands outside it.
 */
function HostReviews() {
  return (
    <>
      <GalaPanel name="messageReview" />
      <GalaPanel name="auctionReview" />
      <GalaPanel name="broadcastLauncher" />
    </>
  )
}
