import * as v from "valibot"
import { listOrNone, looseFlag, looseText, orUndefined, peerName, readableList } from "./recordFields"
import { serverQuery } from "./serverQuery"

const FRESHNESS = { staleTime: 300_000, retry: false }

const BerthPickSchema = v.object({
  id: v.string(),
  name: peerName,
  avatarUrl: looseText,
  initials: looseText,
  memberNo: orUndefined(v.union([v.number(), v.string()])),
  grade: looseText,
  subtitle: looseText,
  /** What the two have in common, in one of the forms that an invitation's draft can quote. */
  reason: looseText,
})

/** A member with whom the reader has no conversation yet. */
export type BerthPick = v.InferOutput<typeof BerthPickSchema>

const BerthSchema = v.object({ berth: readableList(BerthPickSchema), empty: looseFlag })

/** The few members picked for the reader, anew each noon. */
export const berthQuery = () =>
  serverQuery({
    key: ["berth", "today"],
    path: "/api/berth",
    schema: BerthSchema,
    ...FRESHNESS,
    keptOnDevice: true,
  })

const BottleSchema = v.object({ peerId: looseText, peerName: v.string(), reasons: listOrNone(v.string()) })

export type WeeklyBottle = v.InferOutput<typeof BottleSchema>

/** The one member picked for the reader this week, until the reader has answered. */
export const weeklyBottleQuery = () =>
  serverQuery({
    key: ["weekly-bottle"],
    path: "/api/weekly-bottle",
    schema: v.object({ bottle: v.nullish(BottleSchema) }),
    ...FRESHNESS,
    keptOnDevice: true,
  })
