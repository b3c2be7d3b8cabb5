/*
 * Validates one matched member; the relay result schema applies it to the entries of candidates.
 */
import * as v from "valibot"
import { filledText, looseText, peerName } from "@/core/queries/recordFields"

export const RelayCandidateSchema = v.object({
  id: filledText,
  name: peerName,
  role: looseText,
  company: looseText,
  school: looseText,
  grade: looseText,
  /** Why this member matches. */
  reason: looseText,
})
