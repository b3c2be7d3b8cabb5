import * as v from "valibot"
import { filledText, looseText, optionalNumber, orUndefined, readableList, timeText } from "./recordFields"
import { serverQuery } from "./serverQuery"

/** The service's words for a time are by Beijing's clock. */
const SlotSchema = v.object({ label: looseText, at: orUndefined(timeText) })

const ProposalSchema = v.object({
  id: filledText,
  /** "out" for one of the member's own; anything else was received. */
  direction: looseText,
  peer: orUndefined(v.object({ name: looseText })),
  /** "pending", "chosen", "declined" or "expired". */
  status: looseText,
  topic: looseText,
  // An unreadable slot keeps its place, since a choice names it by its index.
  slots: v.fallback(v.array(v.fallback(SlotSchema, { label: "", at: undefined })), []),
  chosenIdx: optionalNumber,
  /** The conversation of a time that was chosen, and its meetup there. */
  convId: looseText,
  meetupId: looseText,
})

/** Three times for a short meeting, of which its receiver picks one. */
export type SecretaryProposal = v.InferOutput<typeof ProposalSchema>

export const secretaryQuery = () =>
  serverQuery({
    key: ["secretary"],
    path: "/api/secretary",
    schema: v.object({ items: readableList(ProposalSchema) }),
    staleTime: 30_000,
    keptOnDevice: true,
  })
