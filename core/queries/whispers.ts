import * as v from "valibot"
import { filledText, looseFlag, looseText, orUndefined, peerName, readableList } from "./recordFields"
import { serverQuery } from "./serverQuery"

const PeerSchema = v.object({ userId: v.string(), name: peerName, school: looseText })

const WhisperSchema = v.object({
  id: filledText,
  /** "out" for one of the member's own; anything else was received. */
  direction: looseText,
  body: looseText,
  createdAt: looseText,
  /** Both have agreed to be known. */
  unlocked: looseFlag,
  myUnlocked: looseFlag,
  peer: orUndefined(PeerSchema),
})

/** A short message whose sender stays unknown until both sides reveal. */
export type WhisperItem = v.InferOutput<typeof WhisperSchema>

export const whispersQuery = () =>
  serverQuery({
    key: ["whispers"],
    path: "/api/whisper",
    schema: v.object({ items: readableList(WhisperSchema) }),
    staleTime: 30_000,
    keptOnDevice: true,
  })
