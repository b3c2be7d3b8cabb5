import { GalaBioEditor } from "../../bio/GalaBioEditor"
import { useGala, useGalaActions } from "../GalaContext"

/** Under the ticket, for a member who has one. */
export function OwnBio() {
  const { myWallTicket, ownBio } = useGala()
  const act = useGalaActions()
  if (!myWallTicket) return null
  return <GalaBioEditor bio={ownBio} onEdit={act.editBio} onOpenCardEditor={() => act.editProfile("bio")} />
}
