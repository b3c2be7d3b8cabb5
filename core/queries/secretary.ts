import * as v from "valibot"
import { looseText, readableList } from "./readableList"
import { serverQuery } from "./serverQuery"

const ProposalSchema = v.object({
  id: v.pipe(v.string(), v.nonEmpty()),
  /** "out" for one of the member's own; anything else was received. */
  direction: looseText,
  peer: v.fallback(v.optional(v.object({ name: looseText })), undefined),
  /** "pending", "chosen", "declined" or "expired". */
  status: looseText,
  topic: looseText,
  // An unreadable slot keeps its place, since a choice names it by its index.
  slots: v.fallback(v.array(v.fallback(v.object({ label: looseText }), { label: "" })), []),
  chosenIdx: v.fallback(v.optional(v.number()), undefined),
  convId: looseText,
})

/** Three times for a short meeting, of which its receiver picks one. */
export type SecretaryProposal = v.InferOutput<typeof ProposalSchema>

export const secretaryQuery = () =>
  serverQuery({
    key: ["secretary"],
    path: "/api/secretary",
    schema: v.object({ items: readableList(ProposalSchema) }),
    staleTime: 30_000,
  })
