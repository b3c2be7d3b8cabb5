import * as v from "valibot"
import { filledText, looseText } from "@/core/queries/recordFields"

export const RelayCandidateSchema = v.object({
  id: filledText,
  name: v.string(),
  role: looseText,
  company: looseText,
  school: looseText,
  grade: looseText,
  /** Why this member matches. */
  reason: looseText,
})
