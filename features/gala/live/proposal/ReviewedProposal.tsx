/*
 * Shows the host one proposal with a button to approve and one to reject it. Nothing is kept here:
 * a press goes up through `onDecide`, and the card changes only when a `submission` with a new
 * status comes back as a prop. Only the button of the present status is switched off, so an
 * earlier decision can still be turned round.
 */
import { StyleSheet, View } from "react-native"
import { joinFacts } from "@/core/textLine"
import { GalaCopy } from "../../look/GalaCopy"
import { GalaPillButton } from "../../look/GalaPillButton"
import { LINE, ZUR_BLUE } from "../../look/palette"
import { Wrap } from "../../look/Wrap"
import { useAuctionText } from "../auction/auctionText"
import { trackAuctionAction } from "../auction/itemRequests"
import type { GalaItemSubmission } from "./proposalRecord"

/**
 * `GalaAuctionReview` sends this object unchanged as the request body, so renaming a field here
 * changes the request.
 */
export type Decision = { submissionId: string; status: "approved" | "rejected" }

type ReviewedProposalProps = {
  submission: GalaItemSubmission
  /**
   * Set by the card for all proposals together, while a request runs or the passphrase is empty.
   */
  disabled: boolean
  onDecide: (decision: Decision) => void
}

export function ReviewedProposal({ submission, disabled, onDecide }: ReviewedProposalProps) {
  const t = useAuctionText()
  const { id, title, donorName, donorClassLabel, description, availability } = submission
  // Both flags are false for a proposal not yet decided, which leaves both buttons open.
  const isApproved = submission.status === "approved"
  const isRejected = submission.status === "rejected"

  // Tracks the press, not the result, so a decision the service refuses is counted too.
  function decide(status: Decision["status"]): void {
    trackAuctionAction(status === "approved" ? "review_approve" : "review_reject")
    onDecide({ submissionId: id, status })
  }

  return (
    <View role="group" aria-label={title} style={[styles.card, isApproved && styles.approved]}>
      <GalaCopy variant="heading">{title}</GalaCopy>
      <GalaCopy variant="caption" tone="blue">
        {joinFacts(donorName, donorClassLabel)}
      </GalaCopy>
      <GalaCopy variant="small" tone="dim">
        {joinFacts(description, availability)}
      </GalaCopy>
      <Wrap style={styles.buttons}>
        <GalaPillButton
          size="small"
          tone={isApproved ? "solid" : "outline"}
          label={t(isApproved ? "gala.auction.reviewApproved" : "gala.auction.reviewApprove")}
          disabled={disabled || isApproved}
          onPress={() => decide("approved")}
          style={isApproved && styles.chosen}
        />
        <GalaPillButton
          size="small"
          tone="danger"
          label={t(isRejected ? "gala.auction.reviewRejected" : "gala.auction.reviewReject")}
          disabled={disabled || isRejected}
          onPress={() => decide("rejected")}
        />
      </Wrap>
    </View>
  )
}

const styles = StyleSheet.create({
  card: { gap: 2, padding: 12, borderWidth: 1, borderColor: LINE, borderRadius: 6 },
  approved: { borderColor: ZUR_BLUE },
  buttons: { marginTop: 8 },
  // It tells a state, and so does not pale like a button that is merely off.
  chosen: { opacity: 1 },
})
