import { GalaMilestones } from "../../crew/GalaMilestones"
import { GalaTodayAboard } from "../../crew/GalaTodayAboard"
import { GalaShellWallet } from "../../wallet/GalaShellWallet"
import { useGala, useGalaActions } from "../GalaContext"
import { useGalaNow } from "../useGalaClock"

/** What the member has earned, and how the whole roster is coming along. */
export function ShellsAndCrew() {
  const { wall, me, meState, myTicket, canClaim, mutualEdges } = useGala()
  const { openShellTask, openPerson } = useGalaActions()
  const now = useGalaNow()
  return (
    <>
      {(meState === "ready" || meState === "visitor") && (
        <GalaShellWallet
          // Opens its details once there is a ticket to earn shells with.
          key={String(canClaim)}
          compact={canClaim}
          tasks={me.tasks}
          referrals={me.referrals}
          myTicket={myTicket}
          mutualEdges={mutualEdges}
          onGo={openShellTask}
        />
      )}
      <GalaTodayAboard tickets={wall.tickets} now={now} onPick={openPerson} />
      <GalaMilestones litCount={wall.lit} />
    </>
  )
}
