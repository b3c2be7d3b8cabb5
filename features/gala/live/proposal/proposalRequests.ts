/*
 * Reads, submits and withdraws the member's own proposal, all at one address. Both writes go
 * through one helper, which gives `sendOrFind` two functions: one sends and checks the answer, the
 * other reads the proposal back. Each write brings its own test of whether the proposal found
 * there shows it.
 */
import * as v from "valibot"
import { WordedError } from "@/core/api/errors"
import { events, track } from "@/core/telemetry/track"
import { sendOrFind } from "@/core/writes/sendOrFind"
import { galaWrite } from "../../actions/galaWrite"
import { galaRead } from "../../request/galaRequest"
import { auctionText } from "../auction/auctionText"
import {
  type GalaItemSubmission,
  GalaItemSubmissionSchema,
  PROPOSAL_FIELDS,
  type ProposalTexts,
} from "./proposalRecord"

const OWN_PROPOSAL = "/api/gala/auction/submission"

export const trackSupplyAction = (action: string) => void track(events.galaAuctionSupplyAction, { action })

/**
 * An answer whose submission is null or left out is valid too: it stands for having no proposal.
 */
export const readOwnProposal = (pass: string) =>
  galaRead(OWN_PROPOSAL, v.object({ submission: v.nullish(GalaItemSubmissionSchema) }), { pass })

/**
 * `refused` is left out because the helper builds it from `failedText`. `pass` is declared anew as
 * a plain string, since the lookup needs it as well as the write.
 */
type ProposalWrite = Omit<Parameters<typeof galaWrite>[1], "refused" | "pass"> & {
  pass: string
  failedText: string
  /** Whether the member's proposal shows the write, whose answer may have been lost. */
  isTaken: (kept: GalaItemSubmission) => boolean
}

/** A write that is answered without the proposal has not been taken. */
const writeProposal = ({ failedText, isTaken, ...request }: ProposalWrite) =>
  sendOrFind(
    async () => {
      // Words both a refusal and an answer without a valid proposal: the service's own message if
      // there is one, else the fallback.
      const refused = ({ msg }: { msg: string | undefined }) => msg ?? failedText
      const answer = await galaWrite(OWN_PROPOSAL, { ...request, refused })
      const kept = v.safeParse(GalaItemSubmissionSchema, answer.body?.submission)
      if (!kept.success) throw new WordedError(refused(answer))
      return kept.output
    },
    async () => {
      const { submission } = await readOwnProposal(request.pass)
      return submission && isTaken(submission) ? submission : undefined
    },
  )

export const submitProposal = (
  pass: string,
  body: ProposalTexts & { clientRequestId: string },
  { update }: { update: boolean },
) =>
  writeProposal({
    pass,
    body,
    report: ({ ok, status }) => track(events.galaAuctionSubmit, { ok, status, update }),
    failedText: auctionText("gala.auction.submitFailed"),
    // Compares every text exactly. If "Dinner for two" was sent and the service still holds
    // "Dinner", that is the earlier version, so this write doesn't count as taken.
    isTaken: (kept) =>
      kept.status === "submitted" && PROPOSAL_FIELDS.every((field) => kept[field] === body[field]),
  })

export const withdrawProposal = (pass: string) =>
  writeProposal({
    method: "DELETE",
    pass,
    report: ({ ok, status }) => track(events.galaAuctionWithdraw, { ok, status }),
    failedText: auctionText("gala.auction.withdrawFailed"),
    isTaken: ({ status }) => status === "withdrawn",
  })
