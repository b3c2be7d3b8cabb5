import * as v from "valibot"
import {
  looseFlag,
  looseNumber,
  looseText,
  optionalNumber,
  orUndefined,
  peerName,
  readableList,
  textOrNull,
} from "./recordFields"
import { serverQuery } from "./serverQuery"

const LIST_FRESH_MS = 20_000
const PEEK_FRESH_MS = 60_000

const VisitorSchema = v.object({
  /** Of a masked visitor, only good for a wave; null when the service withholds it. */
  userId: textOrNull,
  /** A code in place of the name, unless the two are connected. */
  name: peerName,
  memberNo: orUndefined(v.union([v.number(), v.string()])),
  connected: looseFlag,
  subtitle: looseText,
  /** The masked line. */
  identity: looseText,
  lastAt: looseText,
  visits: looseNumber,
})

const VisitorsSchema = v.object({
  total: optionalNumber,
  items: readableList(VisitorSchema),
  optedOut: looseFlag,
})

const PeekSchema = v.object({ unseen: looseNumber, optedOut: looseFlag })

export type VisitorEntry = v.InferOutput<typeof VisitorSchema>
export type VisitorsPage = v.InferOutput<typeof VisitorsSchema>
export type VisitorsPeek = v.InferOutput<typeof PeekSchema>

/** Who has looked at the member's profile. The service takes this read as having seen them. */
export const visitorsQuery = () =>
  serverQuery({
    key: ["profile", "visitors"],
    path: "/api/profile/visitors",
    schema: VisitorsSchema,
    staleTime: LIST_FRESH_MS,
    keptOnDevice: true,
  })

/** How many visitors are new. Unlike `visitorsQuery`, this read doesn't count as having seen them. */
export const visitorsPeekQuery = () =>
  serverQuery({
    key: ["visitors-pull"],
    path: "/api/profile/visitors?peek=1",
    schema: PeekSchema,
    staleTime: PEEK_FRESH_MS,
    keptOnDevice: true,
  })
