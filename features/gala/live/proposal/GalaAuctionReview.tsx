/*
 * Lets the host load the auction proposals with a passphrase and decide on each of them. Loading
 * and deciding share one `useWrite`, so they also share its running state, its failure and the
 * handling of the answer: `load` runs it with `undefined`, a `ReviewedProposal` with its
 * `Decision`. Each good answer replaces the list on the card, and the line at the bottom tells how
 * the last request ended.
 */
import { useState } from "react"
import { StyleSheet } from "react-native"
import * as v from "valibot"
import { failureText } from "@/core/failureText"
import { listOrNone, numberOrNull } from "@/core/queries/recordFields"
import { useWrite } from "@/ui/useWrite"
import { galaWrite } from "../../actions/galaWrite"
import { GalaCard } from "../../look/GalaCard"
import { GalaCopy } from "../../look/GalaCopy"
import { GalaPillButton } from "../../look/GalaPillButton"
import { OutcomeLine } from "../../look/OutcomeLine"
import { SectionHead } from "../../look/SectionHead"
import { useAuctionText } from "../auction/auctionText"
import { trackAuctionAction } from "../auction/itemRequests"
import { HostPassField } from "../host/HostPassField"
import { useHostPass } from "../host/useHostPass"
import {
  GALA_AUCTION_MAX_APPROVED,
  type GalaItemSubmission,
  GalaItemSubmissionSchema,
} from "./proposalRecord"
import { type Decision, ReviewedProposal } from "./ReviewedProposal"

const ReviewSchema = v.object({
  submissions: listOrNone(GalaItemSubmissionSchema),
  maxApproved: numberOrNull,
})

/** The host's card: every proposal, to approve or reject. The limit and the freeze are the service's to enforce. */
export function GalaAuctionReview() {
  const t = useAuctionText()
  const hostPass = useHostPass("auctionReview")
  const [submissions, setSubmissions] = useState<GalaItemSubmission[]>([])
  // Starts from the constant so that the introduction can name a limit before anything is loaded;
  // an answer that carries a number replaces it.
  const [max, setMax] = useState<number>(GALA_AUCTION_MAX_APPROVED)
  const [isSaved, setIsSaved] = useState(false)

  // Without a decision it only loads; either way the answer is the whole list.
  const review = useWrite({
    async send(decision: Decision | undefined) {
      // Cleared before the request goes out, so an earlier "saved" does not stand beside a running
      // one. It also keeps the outcome line right: a failure leaves this false, and `bad` is its
      // opposite.
      setIsSaved(false)
      const { body = {} } = await galaWrite("/api/gala/auction/review", {
        hostPass: hostPass.value,
        body: decision,
        refused: ({ msg }) => msg ?? t("gala.auction.reviewFailed"),
      })
      // Reached only once the request has gone through, so a passphrase whose request threw is not
      // kept. It comes before the parse, so an answer that does not fit the schema still keeps it.
      hostPass.keep()
      return v.parse(ReviewSchema, body)
    },
    onDoneHere(answer, decision) {
      setSubmissions(answer.submissions)
      // Without a limit in the answer the last known one stays.
      if (answer.maxApproved !== null) setMax(answer.maxApproved)
      // A plain load must not report that a review was saved.
      setIsSaved(decision !== undefined)
    },
    failed: (error) => failureText(error, t("gala.auction.reviewOffline")),
    showsFailure: "inline",
  })
  // Also switches off the buttons of every proposal, so a second decision cannot start from them
  // while one is under way.
  const canAsk = hostPass.value !== "" && !review.isRunning

  function load(): void {
    // The passphrase field calls this on submit as well, where the disabled state of the button
    // does not help.
    if (!canAsk) return
    trackAuctionAction("review_load")
    review.run(undefined)
  }

  // Counted from the list rather than stored, so it follows each answer: two approved among five
  // proposals give `approved` 2 and `all` 5.
  const approved = submissions.filter(({ status }) => status === "approved").length
  const text = review.failure ?? (isSaved ? t("gala.auction.reviewSaved") : undefined)
  return (
    <GalaCard testID="auction-review">
      <SectionHead title={t("gala.auction.reviewTitle")} />
      <GalaCopy variant="small" tone="dim">
        {t("gala.auction.reviewSub", { n: max })}
      </GalaCopy>
      <HostPassField hostPass={hostPass} label={t("gala.auction.reviewPass")} onSubmit={load} />
      <GalaPillButton
        tone="solid"
        label={t(review.isRunning ? "gala.auction.reviewLoading" : "gala.auction.reviewLoad")}
        description={t("gala.auction.reviewLoadA11y")}
        disabled={!canAsk}
        onPress={load}
        style={styles.load}
      />
      {submissions.length > 0 && (
        <GalaCopy variant="meta" tone="blue">
          {t("gala.auction.reviewCount", { approved, max, all: submissions.length })}
        </GalaCopy>
      )}
      {submissions.map((submission) => (
        <ReviewedProposal
          key={submission.id}
          submission={submission}
          disabled={!canAsk}
          onDecide={review.run}
        />
      ))}
      <OutcomeLine outcome={text ? { text, bad: !isSaved } : undefined} />
    </GalaCard>
  )
}

const styles = StyleSheet.create({ load: { alignSelf: "flex-start" } })
