/*
 * Binds three parts of the field kit to the page's state, its clock and its actions.
 */
import { GalaCapsule } from "../../fieldKit/GalaCapsule"
import { GalaStancePrompt } from "../../fieldKit/GalaStancePrompt"
import { GalaTribes } from "../../fieldKit/GalaTribes"
import { useGala, useGalaActions } from "../GalaContext"
import { useGalaNow } from "../useGalaClock"

/** The field kit's tribes, question of the day and capsule. */
export function ConversationStarters() {
  // `onGoLight` is passed only under `canClaim`, so nobody is sent to light a name while their
  // record is still loading or has failed.
  const { wall, myWallTicket, canClaim, authed } = useGala()
  const act = useGalaActions()
  const now = useGalaNow()
  // Wrapped so that no argument of the caller, such as a press event, reaches `signIn`, which
  // takes options like a class label.
  const signIn = () => act.signIn()
  return (
    <>
      <GalaTribes
        tickets={wall.tickets}
        myTicket={myWallTicket}
        onPickPerson={({ id }) => act.openPerson(id)}
        onGoLight={canClaim ? act.goToWall : undefined}
      />
      <GalaStancePrompt authed={authed} onAnswer={() => act.openShellTask("stance")} onSignIn={signIn} />
      <GalaCapsule authed={authed} now={now} onSignIn={signIn} />
    </>
  )
}
