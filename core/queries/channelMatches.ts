import * as v from "valibot"
import { readableList } from "./readableList"
import { serverQuery } from "./serverQuery"

const ChannelMatchSchema = v.looseObject({
  id: v.string(),
  status: v.string(),
  viewerDismissed: v.optional(v.boolean()),
  viewerRevealed: v.optional(v.boolean()),
})

export type ChannelMatch = v.InferOutput<typeof ChannelMatchSchema>

const ChannelMatchesSchema = v.object({ items: readableList(ChannelMatchSchema) })

export type ChannelMatches = v.InferOutput<typeof ChannelMatchesSchema>

export const channelMatchesQuery = () =>
  serverQuery({
    key: ["channel-matches"],
    path: "/api/channel/matches?limit=30",
    schema: ChannelMatchesSchema,
  })
