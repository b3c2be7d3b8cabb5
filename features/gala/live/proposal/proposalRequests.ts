import * as v from "valibot"
import { WordedError } from "@/core/api/errors"
import { events, track } from "@/core/telemetry/track"
import { galaWrite } from "../../actions/galaWrite"
import { galaRead } from "../../request/galaRequest"
import { auctionText } from "../auction/auctionText"
import { GalaItemSubmissionSchema, type ProposalTexts } from "./proposalRecord"

const OWN_PROPOSAL = "/api/gala/auction/submission"

export const trackSupplyAction = (action: string) => void track(events.galaAuctionSupplyAction, { action })

export const readOwnProposal = (pass: string) =>
  galaRead(OWN_PROPOSAL, v.object({ submission: v.nullish(GalaItemSubmissionSchema) }), { pass })

/** A write that is answered without the proposal has not been taken. */
async function writeProposal(request: Omit<Parameters<typeof galaWrite>[1], "refused">, failedText: string) {
  const { body, msg } = await galaWrite(OWN_PROPOSAL, { ...request, refused: ({ msg }) => msg ?? failedText })
  const kept = v.safeParse(GalaItemSubmissionSchema, body?.submission)
  if (!kept.success) throw new WordedError(msg ?? failedText)
  return kept.output
}

export const submitProposal = (
  pass: string,
  body: ProposalTexts & { clientRequestId: string },
  { update }: { update: boolean },
) =>
  writeProposal(
    { pass, body, report: ({ ok, status }) => track(events.galaAuctionSubmit, { ok, status, update }) },
    auctionText("gala.auction.submitFailed"),
  )

export const withdrawProposal = (pass: string) =>
  writeProposal(
    { method: "DELETE", pass, report: ({ ok, status }) => track(events.galaAuctionWithdraw, { ok, status }) },
    auctionText("gala.auction.withdrawFailed"),
  )
