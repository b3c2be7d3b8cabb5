import * as v from "valibot"
import { looseFlag, looseText, orUndefined } from "@/core/queries/recordFields"
import { serverQuery } from "@/core/queries/serverQuery"

const whoEntries = { name: looseText, school: looseText, mine: looseFlag }

const CuratorSchema = v.object({
  ...whoEntries,
  initials: looseText,
  monthKey: looseText,
  theme: looseText,
  /** Whether a member wrote the theme, and by what it is reported. */
  isUserAuthored: looseFlag,
  viewerIsAuthor: orUndefined(v.boolean()),
  ugcTargetType: looseText,
  ugcTargetId: looseText,
})

const RotationSchema = v.object({
  current: v.nullish(CuratorSchema, null),
  next: v.nullish(v.object(whoEntries), null),
})

export type Curator = v.InferOutput<typeof CuratorSchema>
/** This month's curator and the next one. */
export type CuratorRotation = v.InferOutput<typeof RotationSchema>

export const curatorQuery = () =>
  serverQuery({
    key: ["curator"],
    path: "/api/curator",
    schema: RotationSchema,
    staleTime: 60_000,
    keptOnDevice: true,
  })
