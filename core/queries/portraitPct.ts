import { queryOptions } from "@tanstack/react-query"
import * as v from "valibot"
import { api } from "../api/api"

const UserKindSchema = v.picklist(["builder", "scout", "mover", "thinker", "curator", "lurker"])

const PortraitPctSchema = v.object({
  pct: v.number(),
  kind: v.fallback(v.nullable(UserKindSchema), null),
})

/** What a member is mostly here for. */
export type UserKind = v.InferOutput<typeof UserKindSchema>
export const USER_KINDS = UserKindSchema.options

/** How complete the member's profile is, in percent, and the member's kind. */
export type PortraitPct = v.InferOutput<typeof PortraitPctSchema>

export const portraitPctQuery = () =>
  queryOptions({
    queryKey: ["portrait-pct"],
    queryFn: async () => v.parse(PortraitPctSchema, await api("/api/portrait-pct")),
  })
