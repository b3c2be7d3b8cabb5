import * as v from "valibot"
import { isRecord } from "../json"
import { looseFlag, looseNumber, looseText, orUndefined, peerName, readableList } from "./recordFields"
import { serverQuery } from "./serverQuery"

const TouchSchema = v.object({
  /** Empty for a wave, whose sender stays masked. */
  fromId: looseText,
  kind: looseText,
  /** The service's words for what the member did. */
  kindLabel: looseText,
  name: peerName,
  memberNo: orUndefined(v.union([v.number(), v.string()])),
  unseen: looseFlag,
  /** What of the member's the touch was about. */
  anchor: looseText,
  at: looseText,
})

const WatchSchema = v.object({
  snippet: looseText,
  /** The new replies. */
  delta: looseNumber,
  route: v.string(),
  targetType: looseText,
  targetId: looseText,
})

const signals = <Item>(item: v.GenericSchema<unknown, Item>) =>
  v.nullish(v.object({ unseen: looseNumber, items: readableList(item) }), { unseen: 0, items: [] })

const EchoSchema = v.object({
  hasAny: looseFlag,
  unseen: looseNumber,
  touches: signals(TouchSchema),
  /** Watched threads with new replies. */
  watches: signals(WatchSchema),
  visitors: v.fallback(v.object({ unseen: looseNumber }), { unseen: 0 }),
  /** New resonance with the member's anonymous posts. */
  echoes: v.fallback(
    v.object({
      unseen: looseNumber,
      post: orUndefined(v.object({ snippet: looseText })),
    }),
    { unseen: 0, post: undefined },
  ),
})

/** What has pointed at the member while they were away. */
export type EchoSummary = v.InferOutput<typeof EchoSchema>
export type EchoTouch = v.InferOutput<typeof TouchSchema>
export type EchoWatch = v.InferOutput<typeof WatchSchema>

export const echoPageQuery = () =>
  serverQuery({
    key: ["echo", "page"],
    path: "/api/echo",
    schema: EchoSchema,
    staleTime: 15_000,
    keptOnDevice: true,
  })

/** An answer that lacks one of the three parts counts as empty. */
const DigestSchema = v.pipe(
  v.looseObject({}),
  v.transform((served) => {
    const isWhole = [served.touches, served.visitors, served.echoes].every(isRecord)
    return v.parse(EchoSchema, isWhole ? served : {})
  }),
)

/** The home's own copy: the page keeps its unseen marks while this one is read anew. */
export const echoDigestQuery = () =>
  serverQuery({
    key: ["echo", "digest"],
    path: "/api/echo",
    schema: DigestSchema,
    staleTime: 30_000,
    retry: false,
    keptOnDevice: true,
  })

export const EVERY_ECHO = { queryKey: ["echo"] }
