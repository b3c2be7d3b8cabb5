import * as v from "valibot"
import { listOrNone, looseFlag, looseText, orNull, readableList } from "./recordFields"
import { serverQuery } from "./serverQuery"

const PeerSchema = v.object({ id: v.string(), name: looseText, nickname: looseText, school: looseText })

const ChannelMatchSchema = v.object({
  id: v.string(),
  /** Where the two met: "idea", "bounty", "shout", "tag" or "expedition". */
  source: looseText,
  /** "pending", "one_sided", "mutual" or "expired". */
  status: v.string(),
  viewerDismissed: looseFlag,
  viewerRevealed: looseFlag,
  peerInitials: looseText,
  tags: listOrNone(v.string()),
  createdAt: looseText,
  /** These two come once both have revealed. */
  peer: orNull(PeerSchema),
  dmId: looseText,
})

/** Two members who stay hidden from each other until both have revealed. */
export type ChannelMatch = v.InferOutput<typeof ChannelMatchSchema>

const ChannelMatchesSchema = v.object({ items: readableList(ChannelMatchSchema) })

export type ChannelMatches = v.InferOutput<typeof ChannelMatchesSchema>

export const channelMatchesQuery = () =>
  serverQuery({
    key: ["channel-matches"],
    path: "/api/channel/matches?limit=30",
    schema: ChannelMatchesSchema,
    keptOnDevice: true,
  })
