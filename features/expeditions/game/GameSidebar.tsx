/*
 * Chooses between the entry panel for a viewer who is not in the game and the role, team and
 * progress blocks for one who is.
 */
import { hasAssignedExpeditionRole } from "../records/detail"
import { EntryPanel } from "./EntryPanel"
import { ProgressBlock } from "./ProgressBlock"
import { RoleCard } from "./RoleCard"
import { standingIn } from "./standing"
import { TeamStrip } from "./TeamStrip"
import type { GamePartProps } from "./useGameActions"

/** The viewer's own part in the game: the way in, or their role, team and progress. */
export function GameSidebar(props: GamePartProps) {
  const { me, mates, podId, teamLabel } = props.game
  const { canEnter, hasBegun, progress, tone } = standingIn(props.game)
  // When canEnter is false this returns false, which React renders as nothing. Below this line me
  // is set, as RoleCard requires.
  if (!me) return canEnter && <EntryPanel {...props} />
  return (
    <>
      {hasAssignedExpeditionRole(me) && <RoleCard me={me} tone={tone} teamLabel={teamLabel} />}
      <TeamStrip mates={mates} podId={podId} teamLabel={teamLabel} />
      {hasBegun && <ProgressBlock {...progress} tone={tone} />}
    </>
  )
}
