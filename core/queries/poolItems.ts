import * as v from "valibot"
import { filledText, looseText, optionalNumber, orUndefined, readableList } from "./recordFields"
import { serverQuery } from "./serverQuery"

const PoolItemSchema = v.object({
  id: filledText,
  body: looseText,
  createdAt: looseText,
  /** The coffees that a bounty offers. */
  reward: optionalNumber,
  payload: orUndefined(v.object({ peerIds: orUndefined(v.array(v.unknown())), reward: optionalNumber })),
  /** Told in the public list only. */
  viewerIsAuthor: orUndefined(v.boolean()),
  /** Sent to one member alone, who finds it in the public list too. */
  isForOne: orUndefined(v.boolean()),
  /** A bounty whose coffee is given. It stands among its author's own alone. */
  isSettled: orUndefined(v.boolean()),
})

/** An idea or a bounty: sent to a few chosen members, and shown to all without its author. */
export type PoolItem = v.InferOutput<typeof PoolItemSchema>
export type PoolKind = "idea" | "bounty"
export type PoolScope = "public" | "sent" | "received"

/** The field of the service's answer that holds what the member sent. */
const SENT_FIELDS = { idea: "sent", bounty: "posted" } as const

const PoolListSchema = readableList(PoolItemSchema)

export const allPoolItems = (kind: PoolKind) => ({ queryKey: [kind] })

/** The lists by scope. What the member sent and received comes in one answer, which either scope reads. */
export const poolItemsQuery = (kind: PoolKind, scope: PoolScope) =>
  serverQuery({
    key: [kind, scope === "public" ? "all" : "own"],
    path: scope === "public" ? `/api/${kind}?scope=public&limit=30` : `/api/${kind}`,
    schema: v.pipe(
      v.record(v.string(), v.unknown()),
      v.transform((answer) => ({
        public: answer.items,
        sent: answer[SENT_FIELDS[kind]],
        received: answer.received,
      })),
      v.object({ public: PoolListSchema, sent: PoolListSchema, received: PoolListSchema }),
    ),
    staleTime: 20_000,
    retry: false,
    keptOnDevice: true,
  })

/** One to three coffees; null for any other figure. */
export function bountyReward({ reward, payload }: Pick<PoolItem, "reward" | "payload">): number | null {
  const coffees = reward ?? payload?.reward
  return coffees !== undefined && coffees >= 1 && coffees <= 3 ? Math.round(coffees) : null
}

/** To how many members it was sent. */
export const poolPeerCount = (payload: PoolItem["payload"]): number => payload?.peerIds?.length ?? 0
