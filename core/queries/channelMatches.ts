import { queryOptions } from "@tanstack/react-query"
import * as v from "valibot"
import { api } from "../api/api"
import { readableList } from "./readableList"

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
  queryOptions({
    queryKey: ["channel-matches"],
    queryFn: async () => v.parse(ChannelMatchesSchema, await api("/api/channel/matches?limit=30")),
  })
