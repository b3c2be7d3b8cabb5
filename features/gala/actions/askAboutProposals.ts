/*
 * Puts the fixed question about proposals to the captain with the secretary card.
 */
import { askCaptain } from "@/shell/askCaptain"
import { PROPOSALS_QUESTION } from "../rules/meetings"

export const askAboutProposals = (options?: { staysBelow: true }): void =>
  askCaptain(PROPOSALS_QUESTION, { card: "secretary" }, options)
