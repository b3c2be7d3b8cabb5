/*
 * Builds the same four routes for ideas and for bounties: list, post, respond and adopt. A table
 * gives each kind its body schema and the portrait percentage needed to post. Single items are
 * looked up through `findPoolItem`, so one the member may not see is answered like one that
 * doesn't exist. Posting narrows the recipients before anything is stored or sent.
 */
import * as v from "valibot"
import { HEAVY_GATE_PCT, IDEA_GATE_PCT } from "@/core/progression/gates"
import type { PoolKind } from "@/core/queries/poolItems"
import { memberRouter, readBody, refusal, requestedLimit } from "../../http/context"
import { requiredText } from "../../http/textFields"
import { visibleTo } from "../safety/blocks"
import { requirePortrait } from "../standing/portraitGate"
import { adoptAnswer, answerPoolItem } from "./answers"
import {
  addPoolItem,
  findPoolItem,
  isAsking,
  poolItemsSeenBy,
  poolItemView,
  type StoredPoolItem,
} from "./poolItems"

const text = requiredText(2000)
const peerIds = v.pipe(v.array(v.string()), v.maxLength(20))

const AdoptSchema = v.object({ actorId: v.string() })

type Kind = {
  /**
   * Both schemas must end in the same shape: an idea's `text` and a bounty's `question` become
   * `body`, so the handlers needn't tell them apart.
   */
  schema: v.GenericSchema<unknown, Pick<StoredPoolItem, "body" | "peerIds" | "reward">>
  requiredPct: number
}

const KINDS = {
  idea: {
    schema: v.pipe(
      v.object({ text, peerIds }),
      v.transform(({ text: body, ...rest }) => ({ body, ...rest })),
    ),
    requiredPct: IDEA_GATE_PCT,
  },
  bounty: {
    schema: v.pipe(
      v.object({ question: text, peerIds, reward: v.picklist([1, 2, 3]) }),
      v.transform(({ question: body, ...rest }) => ({ body, ...rest })),
    ),
    requiredPct: HEAVY_GATE_PCT,
  },
} satisfies Record<PoolKind, Kind>

/**
 * Called once per kind, and each call returns a router with its own paths.
 */
export function poolEndpoints(kind: PoolKind) {
  const { schema, requiredPct } = KINDS[kind]
  const router = memberRouter()

  router.get(`/api/${kind}`, (c) => {
    const { community, member } = c.var
    const seen = poolItemsSeenBy(community, kind, member.id)
    const views = (items: StoredPoolItem[]) => items.map((item) => poolItemView(item, member.id))
    if (c.req.query("scope") === "public") {
      // What is for one reader alone stands here for that one, who answers from here.
      const open = seen.filter(({ isForOne, authorId }) => !isForOne || authorId !== member.id)
      // Settled bounties are dropped before the limit is applied, otherwise they would use up
      // places in the list.
      return c.json({ items: views(open.filter(isAsking).slice(0, requestedLimit(c))) })
    }
    const own = views(seen.filter(({ authorId }) => authorId === member.id))
    // The author's own list keeps settled items, while `received` has only those that still ask
    // and name this member.
    return c.json({
      ...(kind === "idea" ? { sent: own } : { posted: own }),
      received: views(seen.filter((item) => item.peerIds.includes(member.id) && isAsking(item))),
    })
  })

  router.post(`/api/${kind}`, async (c) => {
    const { community, member } = c.var
    const given = await readBody(c, schema)
    requirePortrait(member, requiredPct)
    // Starts from the visible members, not from the given ids, so duplicates, unknown ids and the
    // author fall away: [XU, XU, LIN, "nobody"] sent by LIN leaves [XU].
    const reached = visibleTo(member, community)
      .map(({ id }) => id)
      .filter((id) => id !== member.id && given.peerIds.includes(id))
    // `isForOne` counts different ids as given: [XU, XU] is one reader. If that reader can't be
    // reached, the idea is still stored and only its author sees it.
    const { id } = addPoolItem(community, {
      ...given,
      kind,
      authorId: member.id,
      peerIds: reached,
      // By whom the author chose, not by whom it has reached. A bounty is always told as public.
      isForOne: kind === "idea" && new Set(given.peerIds).size === 1,
      createdAt: community.clock.now(),
    })
    return c.json({ ok: true, id, delivered: reached.length })
  })

  router.post(`/api/${kind}/:id/respond`, (c) => {
    const { community, member } = c.var
    const item = findPoolItem(community, kind, c.req.param("id"), member.id)
    if (!item) throw refusal(404, "这一条已经不在了")
    // Must come before answering, or authors could open a thread with themselves and later adopt
    // their own answer.
    if (item.authorId === member.id) throw refusal(409, "这是你自己发的，等别人来回应吧")
    // Who has answered before finds their thread by it.
    if (!isAsking(item) && !item.answeredAt.has(member.id)) throw refusal(409, "这条悬赏已经有人答上了")
    return c.json({ ok: true, dmId: answerPoolItem(community, item, member.id, community.clock.now()) })
  })

  router.post(`/api/${kind}/:id/adopt`, async (c) => {
    const { community, member } = c.var
    const { actorId } = await readBody(c, AdoptSchema)
    const item = findPoolItem(community, kind, c.req.param("id"), member.id)
    if (!item) throw refusal(404, "这一条已经不在了")
    // Only members who can see the item get this far; for others it's a 404.
    if (item.authorId !== member.id) throw refusal(403, "只有发起的人可以采纳")
    adoptAnswer(community, item, actorId)
    // An idea has no reward, so `coffee` is then missing from the JSON.
    return c.json({ ok: true, coffee: item.reward })
  })

  return router
}
