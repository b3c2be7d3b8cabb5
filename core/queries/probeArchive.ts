import * as v from "valibot"
import { looseNumber, looseText, readableList } from "./recordFields"
import { serverQuery } from "./serverQuery"

const ProbeArchiveCardSchema = v.object({
  probeId: v.string(),
  /** The question's issue number. */
  probeNo: looseNumber,
  question: looseText,
  /** The words of the option that the member chose. */
  senderChoice: looseText,
  /** Where the poster's QR code leads, once the service has made that address. */
  qr: v.fallback(v.object({ pending: v.boolean(), url: looseText }), { pending: true, url: "" }),
})

/** The poster of a daily question that the member has answered. */
export type ProbeArchiveCard = v.InferOutput<typeof ProbeArchiveCardSchema>

const ProbeArchiveSchema = v.object({ cards: readableList(ProbeArchiveCardSchema) })

export type ProbeArchiveRecord = v.InferOutput<typeof ProbeArchiveSchema>

export const probeArchiveQuery = () =>
  serverQuery({
    key: ["probe", "archive"],
    path: "/api/probe/archive",
    schema: ProbeArchiveSchema,
    keptOnDevice: true,
  })
