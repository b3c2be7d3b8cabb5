/*
 * Shows a guest the form for offering a lot before the event, and afterwards what became of the
 * offer. `useProposal` supplies the submission, the requests and the message; the component itself
 * keeps only whether the form is open. The rail appears in any phase once something is offered,
 * while the form needs the phase "before". Later on the whole panel disappears unless there is an
 * offer or a failed read to repeat.
 */
import { useState } from "react"
import { StyleSheet, View } from "react-native"
import { events, track } from "@/core/telemetry/track"
import { GalaPillButton } from "../../look/GalaPillButton"
import { OutcomeLine } from "../../look/OutcomeLine"
import { PanelLead } from "../../look/PanelLead"
import { LINE, PAPER } from "../../look/palette"
import { Wrap } from "../../look/Wrap"
import { useAuctionText } from "../auction/auctionText"
import { ProposalForm } from "./ProposalForm"
import { trackSupplyAction } from "./proposalRequests"
import { SubmissionRail } from "./SubmissionRail"
import { type ProposalProps, useProposal } from "./useProposal"

/** Where a guest offers a lot, and later follows what became of it. */
export function GalaAuctionSubmission(props: ProposalProps) {
  const { phase, authed, hasTicket } = props
  const t = useAuctionText()
  const isBefore = phase === "before"
  // The phase sets only the first value. If it moves on while the form is open, this stays true,
  // and the check of `isBefore` at the form is what hides it.
  const [isOpen, setIsOpen] = useState(isBefore)
  const proposal = useProposal(props)
  const { submission } = proposal
  // A withdrawn proposal counts as none: it gets no rail, and after the phase "before" it does not
  // keep the panel on the page.
  const isOffered = !!submission && submission.status !== "withdrawn"
  // From the doors on there is no form to open: what is left is to read the proposal once more.
  const canOpen = isBefore ? !isOpen : proposal.hasFailedRead

  // Serves both uses of the button. Before the event it opens the form and reads again; later
  // opening has no visible effect, and the repeated read is what counts.
  function open(): void {
    trackSupplyAction("open")
    track(events.galaAuctionSubmitOpen, { authed, hasTicket })
    setIsOpen(true)
    proposal.readAgain()
  }

  // Has to stay below the hooks, which must run in the same order in every render. A read still
  // under way shows nothing here, while a failed one keeps the panel so that its button can be
  // pressed.
  if (!isBefore && !isOffered && !proposal.hasFailedRead) return null
  return (
    <View testID="auction-proposal" style={styles.card}>
      <Wrap>
        <PanelLead
          eyebrow={t(isBefore ? "gala.auction.supplyEyebrow" : "gala.auction.myLotEyebrow")}
          title={t(isBefore ? "gala.auction.supplyTitle" : "gala.auction.myLotTitle")}
          lead={t("gala.auction.supplySub")}
          variant="heading"
          level={4}
          style={styles.heading}
        />
        {canOpen && (
          <GalaPillButton
            label={t("gala.auction.supplyOpen")}
            busy={!isBefore && proposal.isBusy}
            onPress={open}
          />
        )}
      </Wrap>
      {isOffered && <SubmissionRail submission={submission} phase={phase} />}
      {isOpen && isBefore && (
        <ProposalForm
          proposal={proposal}
          authed={authed}
          hasTicket={hasTicket}
          onCollapse={() => setIsOpen(false)}
        />
      )}
      <OutcomeLine outcome={proposal.message} />
    </View>
  )
}

const styles = StyleSheet.create({
  card: { gap: 12, padding: 14, borderWidth: 1, borderColor: LINE, borderRadius: 6, backgroundColor: PAPER },
  heading: { flexGrow: 1, flexShrink: 1, flexBasis: 240 },
})
