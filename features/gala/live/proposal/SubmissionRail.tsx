/*
 * Shows a proposal as its title, four steps joined by arrows and a closing note. The submission's
 * status picks the second step from a table, and status and phase together decide whether the
 * third is lit. Each step's tone then colours its dot and its caption alike, while the verdict's
 * key also finds the note.
 */
import { StyleSheet, View } from "react-native"
import type { GalaPhase } from "@/core/gala/clock"
import { Dot } from "../../look/Dot"
import { GalaCopy } from "../../look/GalaCopy"
import { CARD, FAINT, ZUR_BLUE, ZUR_RED } from "../../look/palette"
import { ArrowSteps } from "../auction/ArrowSteps"
import { useAuctionText } from "../auction/auctionText"
import type { GalaItemSubmission } from "./proposalRecord"

/**
 * The dim dot is filled with the card's own colour, which is the rail's ground too, so only its
 * ring makes it visible.
 */
const DOTS = { blue: { color: ZUR_BLUE }, red: { color: ZUR_RED }, dim: { color: CARD, ring: FAINT } }

const REVIEWING = { key: "proposalReviewing", tone: "dim" } as const
/**
 * Keyed by every status the schema admits, so the lookup below always finds a step. A withdrawn
 * proposal shows the same dim step as one under review.
 */
const VERDICTS = {
  submitted: REVIEWING,
  withdrawn: REVIEWING,
  approved: { key: "proposalApproved", tone: "blue" },
  rejected: { key: "proposalRejected", tone: "red" },
} as const

/** The four steps of a lot, from the offer to its delivery. */
export function SubmissionRail({ submission, phase }: { submission: GalaItemSubmission; phase: GalaPhase }) {
  const t = useAuctionText()
  const verdict = VERDICTS[submission.status]
  // Approval alone doesn't light the third step: in the phase "before" it stays dim, and in any
  // other phase it turns blue.
  const isListed = submission.status === "approved" && phase !== "before"
  const steps = [
    { key: "proposalSubmitted", tone: "blue" },
    verdict,
    { key: "proposalListed", tone: isListed ? "blue" : "dim" },
    { key: "proposalFulfill", tone: "dim" },
  ] as const
  return (
    <View style={styles.rail}>
      <GalaCopy bold>{submission.title}</GalaCopy>
      <ArrowSteps
        steps={steps.map(({ key, tone }) => ({
          key,
          node: (
            <>
              <Dot {...DOTS[tone]} />
              <GalaCopy variant="caption" tone={tone} bold={tone !== "dim"}>
                {t(`gala.auction.${key}`)}
              </GalaCopy>
            </>
          ),
        }))}
      />
      <GalaCopy variant="caption" tone="dim">
        {t(`gala.auction.${verdict.key}Note`)}
      </GalaCopy>
    </View>
  )
}

const styles = StyleSheet.create({ rail: { gap: 6, padding: 12, borderRadius: 6, backgroundColor: CARD } })
