import { GalaBioEditor } from "../../bio/GalaBioEditor"
import { useGala, useGalaActions } from "../GalaContext"

/** Under the ticket, for a member who has one. */
export function OwnBio() {
  const { myWallTicket, profile } = useGala()
  const act = useGalaActions()
  if (!myWallTicket) return null
  return (
    <GalaBioEditor
      bio={profile?.bio || myWallTicket.bio}
      onSaved={() => Promise.all([act.reloadWall(), act.reloadMe(), act.reloadProfile()])}
      onOpenCardEditor={() => act.editProfile("bio")}
    />
  )
}
