import * as v from "valibot"
import { apiPath } from "@/core/apiPath"
import { looseText, numberOrNull, orNull } from "@/core/queries/recordFields"
import { serverQuery } from "@/core/queries/serverQuery"
import { ShoutSchema } from "@/core/queries/shouts"

const VisitorSchema = v.object({ idCard: looseText, phone: looseText })

/** What the gate asks of somebody who visits a campus. */
export type Visitor = v.InferOutput<typeof VisitorSchema>

/** A shout with its booking data, which the service sends to its author and its catcher alone. */
const PinnedShoutSchema = v.object({
  ...ShoutSchema.entries,
  ...VisitorSchema.entries,
  /** How many guests come with the applicant. */
  companions: numberOrNull,
  /** One for each guest; null in a shout from before they were asked for. */
  companionPii: orNull(v.array(VisitorSchema)),
})

const DeedHelpReceiptSchema = v.object({
  id: v.string(),
  /** "pending", "confirmed" or "disputed". */
  state: looseText,
})

/** The catcher's word that the help was given. */
export type DeedHelpReceipt = v.InferOutput<typeof DeedHelpReceiptSchema>

const DmShoutDetailSchema = v.object({
  item: PinnedShoutSchema,
  deed: orNull(DeedHelpReceiptSchema),
  /** "author", "claimer" or empty. */
  viewerRole: looseText,
})

export type DmShoutDetail = v.InferOutput<typeof DmShoutDetailSchema>

/** Holds ID numbers, which must never rest on the device. */
export const dmShoutQuery = (shoutId: string) =>
  serverQuery({
    key: ["dm-shout", shoutId],
    path: () => apiPath`/api/shouts/${shoutId}`,
    schema: DmShoutDetailSchema,
    // No event tells of the other member's record or answer, and the notice of either leads here.
    staleTime: 0,
  })
