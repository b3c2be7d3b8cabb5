import * as v from "valibot"
import { looseText, looseTexts, peerName, readableList } from "@/core/queries/recordFields"
import { serverQuery } from "@/core/queries/serverQuery"

const BridgeSchema = v.object({
  id: v.string(),
  name: peerName,
  initials: looseText,
  sharedTags: looseTexts,
  evidence: v.fallback(v.object({ withTarget: looseTexts, withRequester: looseTexts }), {
    withTarget: [],
    withRequester: [],
  }),
})

const CandidatesSchema = v.object({
  trusted: v.nullish(readableList(BridgeSchema), []),
  /** They know the member, but nothing shows that they know the target. */
  askAround: v.nullish(readableList(v.object({ id: looseText, name: peerName })), []),
})

/** Somebody with a real tie to both sides. */
export type Bridge = v.InferOutput<typeof BridgeSchema>

export const bridgesQuery = (targetId: string) =>
  serverQuery({
    key: ["intro-bridge-candidates", targetId],
    path: `/api/intros/candidates?targetUserId=${encodeURIComponent(targetId)}`,
    schema: CandidatesSchema,
    staleTime: 30_000,
    retry: false,
    keptOnDevice: true,
  })
