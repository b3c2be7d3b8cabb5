/*
 * Draws the sheets over the page, each from its own piece of the page's state: a claim, a selected
 * person, the open bio editor, a follow-up. A sheet is mounted only while its piece is set, and
 * the four conditions are independent of each other. What is done in a sheet goes back through the
 * page's actions. The keys by person and by peer ticket mount a sheet afresh when someone else
 * takes its place, so its local state does not pass from one person to the next.
 */
import { BioEditorSheet } from "../bio/BioEditorSheet"
import { GalaPetalFollowUpSheet } from "../edges/GalaPetalFollowUpSheet"
import { GalaPanel } from "../panels/GalaPanel"
import { PersonSheet } from "../person/PersonSheet"
import { ClaimSheet } from "../wall/ClaimSheet"
import { useGala, useGalaActions } from "./GalaContext"

/** What covers the page for a while. */
export function GalaSheets() {
  const gala = useGala()
  // The person sheet's relationship is looked up in `me.mutualPeople` by ticket id, and is
  // undefined for whoever is not in that list.
  const { claim, selectedPerson, followUpSheet, authed, phase, me, myTicketId, myWallTicket } = gala
  // The bio editor reloads wall, record and profile together, because the member's bio and whether
  // they can be discovered are worked out from more than one of them.
  const act = useGalaActions()
  return (
    <>
      {claim && <ClaimSheet {...claim} />}
      {selectedPerson && (
        <PersonSheet
          key={selectedPerson.id}
          person={selectedPerson}
          authed={authed}
          phase={phase}
          myTicketId={myTicketId}
          myArchetype={myWallTicket?.archetype}
          relationship={me.mutualPeople.find(({ ticketId }) => ticketId === selectedPerson.id)}
          sparkLamp={<GalaPanel name="personSpark" />}
          onClose={act.closePerson}
          onSignIn={({ classLabel }) => act.signIn({ classLabel })}
          onOpenConversation={act.openConversation}
          onMeet={({ ticketId }) => act.planMeet(ticketId)}
          onAnswerInvitation={() => act.answerInvitation("ledger")}
          onProgressChange={act.reloadMe}
        />
      )}
      {gala.isBioOpen && (
        <BioEditorSheet
          bio={gala.ownBio}
          reload={() => Promise.all([act.reloadWall(), act.reloadMe(), act.reloadProfile()])}
          onClose={act.closeBio}
        />
      )}
      {followUpSheet && (
        <GalaPetalFollowUpSheet
          key={followUpSheet.peerTicketId}
          {...followUpSheet}
          onChange={act.changeEntry}
          onSave={act.saveFollowUp}
          onSkip={act.skipFollowUp}
          onClose={act.closeFollowUp}
        />
      )}
    </>
  )
}
